/*
 * Turns what was entered about a paper claim into a FHIR Claim in draft. The chosen coverage
 * supplies both the patient and the insurer, while facility and doctor arrive as plain ids and
 * become references here.
 */
import type { Claim, Coverage, InvoiceLineItem } from "fhir/r4";
import { claimItems } from "#/components/billing/claims/claimLines";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { parseReference } from "#/fhir/references";
import { ORDINARY } from "../newClaim";

export interface ClaimEntries {
  /** Id of a contract. */
  policy: string;
  /** The beneficiary's. */
  coverage?: ResolvedCoverage | Coverage;
  items: readonly InvoiceLineItem[];
  organization: string;
  doctor: string;
}

export const NO_ENTRIES: ClaimEntries = { policy: "", items: [], organization: "", doctor: "" };

/**
 * The id alone: a beneficiary of "Patient/p" gives "p".
 */
export const beneficiaryOf = ({ coverage }: ClaimEntries) => parseReference(coverage?.beneficiary)[1];

/** A claim that reached the insurer on paper. The facility bills; without one, the doctor does. */
export function enteredClaim(entries: ClaimEntries): Claim {
  const { coverage, items, organization, doctor } = entries;
  // An empty id counts as no doctor, so that no reference "Practitioner/" without an id is
  // written.
  const practitioner = doctor ? { reference: `Practitioner/${doctor}` } : undefined;
  // Only the first payor counts; without one, the claim gets no insurer key at all.
  const insurer = coverage?.payor?.[0]?.reference;
  return {
    resourceType: "Claim",
    status: "draft",
    use: "claim",
    created: new Date().toISOString(),
    ...ORDINARY,
    patient: { reference: `Patient/${beneficiaryOf(entries)}` },
    provider: organization ? { reference: `Organization/${organization}` } : (practitioner ?? {}),
    ...(organization && practitioner && { careTeam: [{ sequence: 1, provider: practitioner }] }),
    ...(insurer && { insurer: { reference: insurer } }),
    insurance: coverage?.id
      ? [{ sequence: 1, focal: true, coverage: { reference: `Coverage/${coverage.id}` } }]
      : [],
    item: claimItems(items),
  };
}
