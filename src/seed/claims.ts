/*
 * Builds two seed claims, each complete with its follow-up. A claim carries in its contained list
 * a response from the insurer, an activity definition and a payment notice, and the notice in turn
 * contains its reconciliation. Small builders fill in what the two claims have in common, while
 * the claims state their own ids, dates and amounts. Those amounts are written out in several
 * places and not calculated, so they have to be changed together.
 */
import type {
  ActivityDefinition,
  Claim,
  ClaimResponse,
  CodeableConcept,
  PaymentNotice,
  PaymentReconciliation,
  Reference,
} from "fhir/r4";
import { claimNote } from "./claimNote";
import { concept, reference, xaf } from "./elements";
import { displayName, insurer, type PersonId, person } from "./names";

/**
 * Serves as a payment type, a payment status and, in the first claim, the code of the activity, so
 * a change here reaches all of these.
 */
const CASH = concept("cash", "Cash");
/**
 * One reference for both claims and their responses, so that claim and answer name the same
 * insurer.
 */
const PAYER = insurer("organization-027");
const GENERAL_MEDICINE = reference("Organization/organization-004", "General Medicine");
/**
 * The first claim uses this same object for its extension, subtype and diagnosis; where a text is
 * needed, withText makes a copy.
 */
const ULTRASOUND = concept("2998001", "Ultrasound of Uterus");
const PSYCHIATRIC_REPORT = concept("21840-4", "Psychiatric evaluation report");

/**
 * Returns a copy, because the concepts passed in are shared constants and setting the text on them
 * would change each place that uses them. The coding is kept, and a text already present is
 * replaced.
 */
const withText = (value: CodeableConcept, text: string): CodeableConcept => ({ ...value, text });

/**
 * The patient has to be the one of the claim that contains the response, and the amount has to be
 * the claim's total; neither is derived from the claim.
 */
type Response = { id: string; patient: PersonId; created: string; amount: number; paid: string };

/**
 * The creation date and the payment date are separate: claimresponse-001 is created on 2025-01-02
 * and has a payment dated 2024-12-16.
 */
const response = ({ id, patient, created, amount, paid }: Response): ClaimResponse => ({
  resourceType: "ClaimResponse",
  id,
  status: "active",
  created,
  patient: person(patient),
  type: concept("557", "Inpatients"),
  insurer: PAYER,
  outcome: "complete",
  use: "claim",
  payeeType: { coding: [{}] },
  payment: { type: concept("payment", "Payment"), amount: xaf(amount), date: paid },
});

type Activity = {
  id: string;
  /**
   * Fills three fields at once: the date, the approval date and the date of the last review.
   */
  date: string;
  bodySite: CodeableConcept;
  code: CodeableConcept;
  /**
   * An id rather than a name; the display name is looked up when the activity is built.
   */
  publisher: PersonId;
  name: string;
  /**
   * Used twice, as the role of the participant and as the generic extension, so the two can't
   * differ.
   */
  specialty: CodeableConcept;
};

/**
 * The publisher is plain text here and not a reference. The replace puts a full stop after the
 * first "Dr " in the name and leaves a name without it as it is.
 */
const activity = ({
  id,
  date,
  bodySite,
  code,
  publisher,
  name,
  specialty,
}: Activity): ActivityDefinition => ({
  resourceType: "ActivityDefinition",
  id,
  status: "active",
  approvalDate: date,
  date,
  lastReviewDate: date,
  bodySite: [bodySite],
  code,
  description: "This claim comes from a request for an imaging examination.",
  publisher: displayName(publisher).replace("Dr ", "Dr. "),
  priority: "asap",
  language: "en",
  name,
  intent: "order",
  kind: "Claim",
  participant: [{ type: "practitioner", role: specialty }],
  extension: [
    { url: "generic", valueCodeableConcept: specialty },
    { url: "quantity", valuePositiveInt: 1 },
  ],
});

/**
 * Makes a payment notice with its reconciliation inside. The number goes into both ids: "001"
 * gives paymentnotice-001 and paymentreconciliation-001. The first claim passes more to add a
 * detail and an outcome; the second does without.
 */
function payment(
  number: string,
  amount: number,
  paymentStatus: CodeableConcept,
  note: string,
  more?: Partial<PaymentReconciliation>,
): PaymentNotice {
  // The spread of more comes last, so it can replace the fixed dates, the issuer or even the id
  // set above it.
  const reconciliation: PaymentReconciliation = {
    resourceType: "PaymentReconciliation",
    paymentAmount: xaf(amount),
    paymentDate: "2024-12-16T17:15:00Z",
    status: "active",
    paymentIssuer: GENERAL_MEDICINE,
    period: { start: "2024-12-25T17:15:00Z", end: "2025-01-25T17:15:00Z" },
    id: `paymentreconciliation-${number}`,
    created: "2024-12-25T17:15:00Z",
    ...more,
  };
  // The reference reads the id from the finished reconciliation, so it still matches if more has
  // changed that id. The type extension is cash for each notice, whatever payment status is
  // passed.
  return {
    resourceType: "PaymentNotice",
    id: `paymentnotice-${number}`,
    status: "active",
    created: "2024-12-16T17:15:00Z",
    amount: xaf(amount),
    recipient: GENERAL_MEDICINE,
    paymentStatus,
    contained: [reconciliation],
    payment: reference(`PaymentReconciliation/${reconciliation.id}`),
    extension: [{ url: "type", valueCodeableConcept: CASH }, claimNote(note)],
  };
}

/**
 * A single insurance entry, which is therefore number 1 and the focal one. The number is that of
 * the coverage, not of the claim: claim-001 uses coverage-002 and claim-002 uses coverage-004.
 */
const coverage = (number: string): Claim["insurance"] => [
  {
    sequence: 1,
    focal: true,
    coverage: reference(`Coverage/coverage-${number}`, "Sahaba Famille coverage "),
  },
];

const SYMPTOMS = "The patient reported the symptoms at the first visit and they were noted in the record.";

/** The order that a claim goes back to stands in three places. */
const orderedBy = (order: Reference) => ({
  referral: order,
  originalPrescription: order,
  prescription: order,
});

/**
 * As satisfies keeps resourceType, status and use as required literals, a claim that spreads this
 * still counts as a full Claim. It is spread first, so a claim can override a field.
 */
const INSTITUTIONAL = {
  resourceType: "Claim",
  status: "active",
  use: "claim",
  fundsReserve: concept("prov", "Healthcare Provider"),
  language: "en",
  insurer: PAYER,
} satisfies Partial<Claim>;

/**
 * In each claim the price, net, total, response and payment agree: 1 × 15000 in the first, where
 * the payment detail repeats it too, and 1 × 20000 in the second. The patient likewise recurs as
 * enterer, payee and patient of the response.
 */
export const CLAIMS: Claim[] = [
  {
    ...INSTITUTIONAL,
    id: "claim-001",
    type: concept("institutional", "Institutional Claim", "Uterus Exam Claim"),
    patient: person("patient-001"),
    created: "2024-12-25T17:15:00Z",
    provider: reference("PractitionerRole/practitionerrole-003"),
    billablePeriod: { start: "2024-12-25T17:15:00Z", end: "2025-01-25T17:15:00Z" },
    extension: [
      { url: "generic", valueCodeableConcept: ULTRASOUND },
      claimNote("This claim covers an ultrasound examination of the uterus done in December."),
    ],
    contained: [
      response({
        id: "claimresponse-001",
        patient: "patient-001",
        created: "2025-01-02T17:15:00Z",
        amount: 15000,
        paid: "2024-12-16T17:15:00Z",
      }),
      activity({
        id: "activitydefinition-001",
        date: "2024-12-16T17:15:00Z",
        bodySite: withText(ULTRASOUND, "Ultrasound of Uterus"),
        code: CASH,
        publisher: "practitioner-006",
        name: "Ultrasound of uterus",
        specialty: concept("394585009", "Obstetrics and gynecology"),
      }),
      payment(
        "001",
        15000,
        withText(CASH, "Paid in cash"),
        "This payment settles the ultrasound examination of the uterus in one amount.",
        {
          detail: [
            {
              id: "Detail-001",
              type: CASH,
              amount: xaf(15000),
              date: "2024-12-16T17:15:00Z",
              payee: reference("Organization/organization-001"),
              responsible: reference("Practitioner/practitioner-003"),
            },
          ],
          outcome: "complete",
        },
      ),
    ],
    careTeam: [
      {
        sequence: 1,
        provider: reference("PractitionerRole/practitionerrole-006"),
        role: concept("221", "Surgery - General"),
      },
    ],
    supportingInfo: [
      { sequence: 1, category: concept("409063005", "Additional informations"), valueString: SYMPTOMS },
    ],
    subType: ULTRASOUND,
    ...orderedBy(reference("ServiceRequest/servicerequest-004", "Uterus Ultrasound")),
    implicitRules: "Gyneco-Obstretric",
    enterer: person("patient-001"),
    facility: reference("Organization/organization-005", "Gyneco-Obstretric"),
    priority: concept("normal", "Normal", "Normal"),
    insurance: coverage("002"),
    diagnosis: [
      { sequence: 1, diagnosisCodeableConcept: ULTRASOUND, type: [concept("CC", "Chief Complaint")] },
    ],
    payee: { type: concept("subscriber", "Subscriber"), party: person("patient-001") },
    item: [
      {
        sequence: 1,
        productOrService: concept("24634-5", "Ultrasound of uterus", "Ultrasound of uterus"),
        servicedDate: "2024-12-25T17:15:00Z",
        servicedPeriod: { start: "2024-12-25T17:15:00Z", end: "2025-01-25T17:15:00Z" },
        unitPrice: xaf(15000),
        quantity: { value: 1, unit: "tst" },
        net: xaf(15000),
      },
    ],
    accident: { date: "2024-12-25T17:15:00Z" },
    total: { value: 15000 },
  },
  {
    ...INSTITUTIONAL,
    id: "claim-002",
    type: concept("institutional", "Institutional Claim", "Psychiatric Evaluation Claim"),
    patient: person("patient-003"),
    created: "2025-03-03T14:15:00Z",
    provider: reference("PractitionerRole/practitionerrole-005"),
    billablePeriod: { start: "2025-03-03T14:15:00Z", end: "2025-04-03T14:15:00Z" },
    extension: [
      { url: "generic", valueCodeableConcept: PSYCHIATRIC_REPORT },
      claimNote("This claim covers a psychiatric evaluation done at the patient's own wish."),
    ],
    contained: [
      response({
        id: "claimresponse-002",
        patient: "patient-003",
        created: "2025-01-03T14:15:00Z",
        amount: 20000,
        paid: "2025-01-03T14:15:00Z",
      }),
      activity({
        id: "activitydefinition-002",
        date: "2025-01-03T14:15:00Z",
        bodySite: withText(PSYCHIATRIC_REPORT, "Ultrasound of Uterus"),
        code: PSYCHIATRIC_REPORT,
        publisher: "practitioner-005",
        name: "Psychiatric evaluation",
        specialty: concept("394587001", "Psychiatry"),
      }),
      payment(
        "002",
        20000,
        CASH,
        "This payment settles the psychiatric evaluation of the patient in one amount.",
      ),
    ],
    careTeam: [
      {
        sequence: 1,
        provider: person("practitioner-005"),
        role: concept("10165-9", "Deprecated History of psychiatric symptoms and diseases Narrative"),
      },
    ],
    supportingInfo: [{ sequence: 1, category: PSYCHIATRIC_REPORT, valueString: SYMPTOMS }],
    subType: PSYCHIATRIC_REPORT,
    ...orderedBy(reference("ServiceRequest/servicerequest-006", "Psychiatric Evaluation")),
    implicitRules: "Psychiatric",
    enterer: person("patient-003"),
    facility: reference("Organization/organization-005", "Pshychiatry"),
    priority: concept("urgent", "Urgent", "Urgent"),
    insurance: coverage("004"),
    diagnosis: [
      {
        sequence: 1,
        diagnosisCodeableConcept: PSYCHIATRIC_REPORT,
        type: [concept("CC", "Chief Complaint")],
      },
    ],
    payee: { type: concept("subscriber", "Subscriber"), party: person("patient-003") },
    item: [
      {
        sequence: 1,
        productOrService: withText(PSYCHIATRIC_REPORT, "Psychiatric Evaluation"),
        servicedDate: "2025-03-03T14:15:00Z",
        servicedPeriod: { start: "2025-03-03T14:15:00Z", end: "2025-03-03T15:15:00Z" },
        unitPrice: xaf(20000),
        quantity: { value: 1, unit: "evaluation" },
        net: xaf(20000),
      },
    ],
    accident: { date: "2025-03-03T15:15:00Z" },
    total: { value: 20000 },
  },
];
