export { DemographicsPage as default } from "#/features/records/DemographicsPage";
