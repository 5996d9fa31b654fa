export { DispensePage as default } from "#/features/records/treatments/DispensePage";
