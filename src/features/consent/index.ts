export { Consent } from "./Consent";
export { LaunchContext } from "./LaunchContext";
