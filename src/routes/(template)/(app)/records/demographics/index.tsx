export { DemographicsPage as default } from "#/features/records/record/DemographicsPage";
