export { NotFoundScreen as default } from "#/features/startUp/NotFoundScreen";
