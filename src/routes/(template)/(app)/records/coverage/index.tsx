export { CoveragesPage as default } from "#/features/records/coverage/CoveragesPage";
