export { WebScanner as ScanCamera } from "./WebScanner";
