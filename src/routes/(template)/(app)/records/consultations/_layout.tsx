export { ScrollingLayout as default } from "#/features/ScrollingLayout";
