export { default as flat } from "./flat.json";
export { default as ui } from "./ui.json";
