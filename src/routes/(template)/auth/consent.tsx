export { ConsentStep as default } from "#/features/auth/ConsentStep";
