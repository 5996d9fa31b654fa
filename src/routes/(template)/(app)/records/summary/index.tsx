export { SummaryPage as default } from "#/features/records/history/SummaryPage";
