export { Language } from "./Language";
export { Onboarding } from "./Onboarding";
export { Splash } from "./Splash";
