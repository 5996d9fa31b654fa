import type { Extension } from "fhir/r4";

/** What a claim or a payment is for, in a sentence. */
export const claimNote = (text: string): Extension => ({
  url: "https://docs.talvo.example/fhir/StructureDefinition/claim-note",
  valueString: text,
});
