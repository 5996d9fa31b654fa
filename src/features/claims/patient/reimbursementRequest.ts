import type { Attachment, Claim, Coverage } from "fhir/r4";
import { z } from "zod";
import { dayKey } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { getReferenceId, parseReference } from "#/fhir/references";

export type ReimbursementRequest = Claim & { status: "draft"; use: "claim" };

const chosen = z.string().min(1);

export const reimbursementRequestSchema = (attachmentsRequired: string, amountAboveZero?: string) =>
  z.object({
    patient: chosen,
    coverage: chosen,
    /** Only narrows the choice of the physician. */
    provider: chosen,
    physician: chosen,
    attachments: z.array(z.custom<Attachment>()).min(1, attachmentsRequired),
    amount: z.number().positive(amountAboveZero) as z.ZodType<number, number | undefined>,
    comments: z.string().optional(),
  });

export type ReimbursementEntries = z.infer<ReturnType<typeof reimbursementRequestSchema>>;
/** While it is being filled in. */
export type ReimbursementDraft = z.input<ReturnType<typeof reimbursementRequestSchema>>;

export const NO_REQUEST: ReimbursementDraft = {
  patient: "",
  coverage: "",
  provider: "",
  physician: "",
  attachments: [],
  amount: undefined,
  comments: undefined,
};

/** What the insurer is asked to pay back, with the invoice and the proof of payment. */
export function reimbursementRequest(
  { patient, coverage, physician, attachments, amount, comments }: ReimbursementEntries,
  /** The chosen one. */
  insurance: Pick<Coverage, "payor"> | undefined,
  /** What the amount is called on the claim. */
  amountLabel: string,
): ReimbursementRequest {
  const insurer = insurance?.payor?.[0]?.reference;
  return {
    resourceType: "Claim",
    ...(comments && { extension: [{ url: "comments", valueString: comments }] }),
    created: dayKey(),
    insurance: [{ focal: false, sequence: 1, coverage: { reference: `Coverage/${coverage}` } }],
    insurer: insurer ? { reference: insurer } : {},
    patient: { reference: `Patient/${patient}` },
    priority: { coding: [{ code: "normal", display: "Normal" }] },
    provider: { reference: `PractitionerRole/${physician}` },
    status: "draft",
    type: { coding: [{ code: "institutional", display: "Institutional" }] },
    use: "claim",
    item: [{ sequence: 1, productOrService: { text: amountLabel }, net: { value: amount, currency: "XAF" } }],
    supportingInfo: attachments.map((valueAttachment, index) => ({
      sequence: index + 1,
      category: { coding: [{ code: "attachment", display: "Attachment" }], text: "Attachment" },
      valueAttachment,
    })),
  };
}

/** Who pays for themselves or their family has no insurer to ask. */
const isPaidByPerson = ({ payor }: Coverage) =>
  ["Patient", "RelatedPerson"].includes(parseReference(payor?.[0])[0]);

/** The coverages that a request can be made under, by their beneficiary and their own id. */
export function coverageOptions(coverages: readonly Coverage[] = []) {
  const options: Record<string, Record<string, Coverage>> = {};
  for (const coverage of coverages) {
    const beneficiary = getReferenceId(coverage.beneficiary);
    if (!beneficiary || !coverage.id || coverage.status !== "active" || !resourceIdentifier(coverage))
      continue;
    if (isPaidByPerson(coverage)) continue;
    options[beneficiary] ??= {};
    options[beneficiary][coverage.id] = coverage;
  }
  return options;
}
