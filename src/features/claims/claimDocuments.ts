import type { Attachment, Claim } from "fhir/r4";

/** The files of a claim, in the order in which the server counts them. */
export const claimDocuments = (claim?: Claim): Attachment[] =>
  (claim?.supportingInfo ?? []).flatMap(({ valueAttachment }) => valueAttachment ?? []);
