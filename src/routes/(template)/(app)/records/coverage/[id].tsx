export { CoveragePage as default } from "#/features/records/coverage/CoveragePage";
