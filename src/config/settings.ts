import { DEFAULT_API_URL } from "./defaultApiUrl";

// The bundler puts the values in place of these expressions, so each has to be written out in full.

export const appConfig = {
  /** Base address of the API, FHIR resources and the application's own paths alike. */
  FHIR_URL: process.env.EXPO_PUBLIC_API_URL || DEFAULT_API_URL,
  /** The tenant whose settings are used while the address in the browser names none. */
  CLIENT_ID: process.env.EXPO_PUBLIC_TENANT_ID || "tenant-patient",
};

/** Where the application looks for newer versions of itself. */
export const APPS_MANIFEST_URL =
  process.env.EXPO_PUBLIC_APPS_MANIFEST_URL || "https://updates.talvo.example/apps.json";

export const TERMS_URL = process.env.EXPO_PUBLIC_TERMS_URL || "https://talvo.example/terms";

/** A web page that shows the place asked for in its `query` parameter. */
export const MAP_SEARCH_URL = process.env.EXPO_PUBLIC_MAP_SEARCH_URL || "https://www.google.com/maps/search/";

const threshold = Number.parseFloat(process.env.EXPO_PUBLIC_BIOMETRICS_THRESHOLD ?? "");

/** The outside service that compares faces. Without it a photograph is taken on trust. */
export const biometricsSettings = {
  BIOMETRICS_ON: process.env.EXPO_PUBLIC_BIOMETRICS_ON === "true",
  /** Base address, without a slash at its end. */
  BIOMETRICS_API_URL: process.env.EXPO_PUBLIC_BIOMETRICS_API_URL ?? "",
  BIOMETRICS_API_KEY: process.env.EXPO_PUBLIC_BIOMETRICS_API_KEY ?? "",
  /** The lowest score of two pictures of one face. */
  BIOMETRICS_THRESHOLD: Number.isFinite(threshold) ? threshold : 55,
};
