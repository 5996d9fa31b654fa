export { RecordsPage as default } from "#/features/records/list/RecordsPage";
