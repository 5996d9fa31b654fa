import { appConfig } from "#/config/settings";
import { environmentPathOf, environmentPathOfHost } from "#/core/environmentPath";

/** Stands in the page itself and asks for the tenant while the scripts are still on their way; see `firstFetch`. */
const path = environmentPathOfHost(location.hostname) ?? environmentPathOf(appConfig.CLIENT_ID, "patient");
const address = appConfig.FHIR_URL.replace(/\/?$/, "/") + path;
const answer = fetch(address, { headers: { Accept: "application/fhir+json" }, cache: "no-store" });
// Whoever takes the answer deals with a failure.
answer.catch(() => {});
globalThis.firstAnswers = { [address]: answer };
