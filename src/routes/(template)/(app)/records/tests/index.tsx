export { TestsPage as default } from "#/features/records/tests/TestsPage";
