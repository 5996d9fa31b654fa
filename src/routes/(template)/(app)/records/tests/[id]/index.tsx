export { TestPage as default } from "#/features/records/tests/TestPage";
