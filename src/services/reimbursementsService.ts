import type { Attachment, Claim } from "fhir/r4";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate } from "./requestContext";

const { reimbursements } = patientEndpoints;

export const reimbursementsService = {
  getClaims: (context: CanGet) => () => context.get<Claim[]>(reimbursements.base),
  readClaim: (context: CanGet) => (id: string) => context.get<Claim>(reimbursements.byId(id)),
  /** One of its files, counted from 0; the claim itself comes without their contents. */
  readAttachment: (context: CanGet) => (claimId: string, position: number) =>
    context.get<Attachment>(reimbursements.attachment(claimId, position)),
  /** A claim that has to wait for a connection is its own answer. */
  createClaim: (context: CanMutate) => (claim: Claim) =>
    context.mutate<Claim>(reimbursements.base, "POST", claim),
};
