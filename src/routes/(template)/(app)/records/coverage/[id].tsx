export { CoveragePage as default } from "#/features/records/CoveragePage";
