import { getLocales } from "expo-localization";

/** What the device's user reads best. */
export const deviceLanguage = (): string => getLocales()[0]?.languageTag ?? "en";
