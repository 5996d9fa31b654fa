export { RecordPage as default } from "#/features/records/record/RecordPage";
