import type { Claim } from "fhir/r4";
import { codeableConceptDisplay } from "#/fhir/display";
import { i18n } from "#/i18n/i18n";
import { claimTypeKey } from "#/i18n/keys";

/** What kind of care a claim is for, in the reader's words where the application has them. */
export function claimTypeText(claim?: Claim): string {
  const name = codeableConceptDisplay(claim?.type);
  return name && i18n.t(claimTypeKey(name), { defaultValue: name });
}
