/*
 * Turns flat demo records into FHIR invoices, each with its payment notice nested inside it and
 * the payment reconciliation nested inside that notice. One Details record passes unchanged from
 * invoice to notice to reconciliation, and its number is worked into all three ids and the
 * references between them. The list is built once, while the module loads, so the constants and
 * the arrow helper have to stand above the code that uses them. Sums are typed in by hand and
 * handed to xaf; the invoice total is the one figure computed here.
 */
import type { CodeableConcept, Invoice, PaymentNotice, PaymentReconciliation, Reference } from "fhir/r4";
import { claimNote } from "./claimNote";
import { concept, reference, xaf } from "./elements";
import { type PersonId, person } from "./names";

/**
 * Takes the digits as a string because leading zeros belong to the id: "005" gives
 * Organization/organization-005. The display text comes from the caller and is not looked up in
 * the organization records, so renaming a department there changes nothing here.
 */
const department = (number: string, display: string) =>
  reference(`Organization/organization-${number}`, display);

/**
 * Spread into a record to fill recipient and issuer in one go. Both sides point to
 * organization-005 and differ in their display text alone. A recipient or issuer written after the
 * spread would replace the one from here.
 */
const GYNECOLOGY = {
  recipient: department("005", "Gyneco-Obstretric"),
  issuer: department("005", "Gynecology-Obstetrics"),
};
const ADMINISTRATION = department("003", "Administration Department of the Hospital");
const ANALYSIS = department("800", "Medical Analysis Center");
const PHARMACY = department("902", "Pharmacy");

/**
 * The payment half of a record. It feeds the notice and the reconciliation, while the invoice body
 * itself reads nothing from it.
 */
type Payment = {
  /**
   * The party that the notice is sent to, which need not be the recipient of the invoice: record
   * 001 bills organization-005 but notifies organization-003.
   */
  recipient: Reference;
  /**
   * Typed in separately and not checked against base plus tax. In records 001 to 004 the two
   * agree, for example 25000 + 2500 = 27500; record 005 pays 12500 of a total of 25000.
   */
  amount: number;
  /**
   * The notice and the reconciliation keep their own pairs of dates. This one and noticePaid go to
   * the notice; created and paid go to the reconciliation. They may differ: in record 003 paid is
   * six days later than noticePaid.
   */
  noticeCreated: string;
  noticePaid: string;
  created: string;
  /**
   * Used twice in the reconciliation, as its payment date and as the date of its single detail
   * line.
   */
  paid: string;
  period: { start: string; end: string };
  /**
   * A full reference such as Claim/claim-001, not a bare number. When it is left out, the detail
   * line gets no request key at all.
   */
  claim?: string;
  note: string;
};

/**
 * Everything that one invoice and its two nested resources are made from. Fields typed PersonId
 * are turned into references by the builders, whereas recipient and issuer arrive as finished
 * references, since they can be a person or an organization.
 */
type Details = {
  /**
   * Has to be unique in the list, because all three ids are derived from it: "001" gives
   * invoice-001, paymentnotice-001 and paymentreconciliation-001.
   */
  number: string;
  status: Invoice["status"];
  type: CodeableConcept;
  /**
   * Also becomes the payee, both among the invoice's participants and in the notice. The recipient
   * can be somebody else: record 004 is about patient-003 and goes to patient-002.
   */
  subject: PersonId;
  recipient: Reference;
  issuer: Reference;
  date: string;
  item: CodeableConcept;
  base: number;
  /**
   * An amount of money like base, not a percentage.
   */
  tax: number;
  /** What the insurer takes over, and what is then left. */
  deduction?: { amount: number; remainder: number };
  /**
   * Left out or empty, it adds no note key to the invoice. It is unrelated to payment.note, which
   * ends up as an extension of the notice.
   */
  note?: string;
  performer: PersonId;
  /**
   * The bare number of a PractitionerRole, such as "006", unlike performer, which is a whole
   * person id.
   */
  requesterRole: string;
  payment: Payment;
};

/**
 * Innermost of the three resources. It refers back to the invoice by id, and the summary amount
 * and the detail line both come from payment.amount, so they cannot drift apart.
 */
function reconciliation({ number, performer, payment }: Details): PaymentReconciliation {
  return {
    resourceType: "PaymentReconciliation",
    id: `paymentreconciliation-${number}`,
    status: "active",
    created: payment.created,
    paymentDate: payment.paid,
    paymentAmount: xaf(payment.amount),
    request: reference(`Invoice/invoice-${number}`),
    requestor: person(performer),
    paymentIssuer: department("003", "Hospital Administration Department"),
    period: payment.period,
    detail: [
      {
        type: concept("payment", "Payment"),
        amount: xaf(payment.amount),
        date: payment.paid,
        ...(payment.claim && { request: reference(payment.claim) }),
      },
    ],
  };
}

/**
 * Middle layer: embeds the reconciliation and also refers to it by id. That id is spelled out here
 * and again in reconciliation, so a change of the pattern has to be made in both.
 */
function notice(invoice: Details): PaymentNotice {
  // The parameter hides the module's invoice function inside this body; here the name means the
  // record.
  const { number, subject, payment } = invoice;
  return {
    resourceType: "PaymentNotice",
    id: `paymentnotice-${number}`,
    status: "active",
    request: reference(`Invoice/invoice-${number}`, "Imaging invoice"),
    created: payment.noticeCreated,
    recipient: payment.recipient,
    amount: xaf(payment.amount),
    extension: [{ url: "type", valueCodeableConcept: concept("cash", "Cash") }, claimNote(payment.note)],
    paymentDate: payment.noticePaid,
    contained: [reconciliation(invoice)],
    payment: reference(`PaymentReconciliation/paymentreconciliation-${number}`, "First invoice"),
    paymentStatus: concept("paid", "Paid"),
    payee: person(subject),
  };
}

/**
 * Entry point for one record. Optional parts are added through conditional spreads, so a missing
 * note or deduction leaves no key behind. A deduction adds three price components: the total, the
 * amount taken off and the remainder, the last being copied from the record rather than
 * calculated.
 */
function invoice(details: Details): Invoice {
  const { number, status, type, subject, recipient, date, issuer, item, base, tax, deduction, note } =
    details;
  // Record 001 gives 25000 + 2500 = 27500. The same object serves as gross total, net total and
  // first price component, so altering one of them in place would alter the others.
  const total = xaf(base + tax);
  return {
    resourceType: "Invoice",
    status,
    id: `invoice-${number}`,
    type,
    subject: person(subject),
    recipient,
    date,
    issuer,
    lineItem: [
      {
        sequence: 1,
        chargeItemCodeableConcept: item,
        priceComponent: [
          { type: "base", amount: xaf(base) },
          { type: "tax", amount: xaf(tax) },
        ],
      },
    ],
    totalGross: total,
    totalNet: total,
    ...(note && { note: [{ text: note }] }),
    paymentTerms: "Paid in cash",
    participant: [
      { role: concept("performer", "Performer", "Performer"), actor: person(details.performer) },
      {
        role: concept("requester", "Requester", "Requester"),
        actor: reference(`PractitionerRole/practitionerrole-${details.requesterRole}`),
      },
      { role: concept("payee", "Payee", "Payee"), actor: person(subject) },
    ],
    ...(deduction && {
      totalPriceComponent: [
        { type: "base", amount: total },
        { type: "deduction", amount: xaf(deduction.amount) },
        { type: "base", factor: 60, amount: xaf(deduction.remainder) },
      ],
    }),
    contained: [notice(details)],
  };
}

/**
 * Used by records 001 and 005, which therefore hold the same object; treat it as read-only.
 */
const ULTRASOUND = concept("24634-5", "Ultrasound of uterus", "Ultrasound of uterus");
const IMAGING = concept("imaging", "Imaging", "Imaging Service Invoice");
const LABORATORY = concept("laboratory", "Laboratory", "Laboratory Service Invoice");

/**
 * To add an invoice, append a call with an unused number. The status given here reaches the
 * invoice alone; the notice and the reconciliation are written as active whatever it says.
 */
export const INVOICES: Invoice[] = [
  invoice({
    number: "001",
    status: "balanced",
    type: IMAGING,
    subject: "patient-001",
    ...GYNECOLOGY,
    date: "2024-12-14T17:15:00Z",
    item: ULTRASOUND,
    base: 25000,
    tax: 2500,
    deduction: { amount: 15000, remainder: 12500 },
    performer: "practitioner-006",
    requesterRole: "006",
    payment: {
      recipient: ADMINISTRATION,
      amount: 27500,
      noticeCreated: "2024-12-16T17:15:00Z",
      noticePaid: "2024-12-16T17:15:00Z",
      created: "2024-12-16T17:15:00Z",
      paid: "2024-12-16T17:15:00Z",
      period: { start: "2024-12-14T17:15:00Z", end: "2024-12-20T17:15:00Z" },
      claim: "Claim/claim-001",
      note: "This payment covers the ultrasound examination of the uterus in December.",
    },
  }),
  invoice({
    number: "002",
    status: "balanced",
    type: concept("pharmacy", "Pharmacy Service", "Pharmacy invoice"),
    subject: "patient-001",
    recipient: PHARMACY,
    issuer: PHARMACY,
    date: "2025-02-24T18:15:00Z",
    item: concept("428341000124100", "Levonorgestrel Intrauterine System (IUD)", "Levonorgestrel IUD"),
    base: 30000,
    tax: 3000,
    note: "Payment is due within 30 days of the service.",
    performer: "practitioner-003",
    requesterRole: "006",
    payment: {
      recipient: PHARMACY,
      amount: 33000,
      noticeCreated: "2025-02-24T18:15:00Z",
      noticePaid: "2025-02-24T18:15:00Z",
      created: "2025-02-24T18:15:00Z",
      paid: "2025-02-24T18:15:00Z",
      period: { start: "2025-02-24T18:15:00Z", end: "2025-02-28T18:15:00Z" },
      note: "This payment covers an intrauterine system handed out by the pharmacist.",
    },
  }),
  invoice({
    number: "003",
    status: "balanced",
    type: LABORATORY,
    subject: "patient-002",
    recipient: person("patient-002"),
    issuer: department("700", "Medical Imaging Center"),
    date: "2024-10-24T17:15:00Z",
    item: concept("310034009", "Paediatric intensive care service", "Paediatric intensive care service"),
    base: 15000,
    tax: 1500,
    note: "Payment is due within 14 days of the service.",
    performer: "practitioner-008",
    requesterRole: "009",
    payment: {
      recipient: ANALYSIS,
      amount: 16500,
      noticeCreated: "2024-10-24T17:15:00Z",
      noticePaid: "2024-10-24T17:15:00Z",
      created: "2024-10-24T17:15:00Z",
      paid: "2024-10-30T17:15:00Z",
      period: { start: "2024-10-24T17:15:00Z", end: "2024-10-30T17:15:00Z" },
      note: "This payment covers the child's tests during the stay in intensive care.",
    },
  }),
  invoice({
    number: "004",
    status: "balanced",
    type: LABORATORY,
    subject: "patient-003",
    recipient: person("patient-002"),
    issuer: department("800", "Medical Imaging Center"),
    date: "2025-03-24T17:15:00Z",
    item: concept("7083009", "Middle phalanx of index finger", "Middle phalanx of index finger"),
    base: 25000,
    tax: 2500,
    note: "Payment is due within 14 days of the service.",
    performer: "practitioner-008",
    requesterRole: "009",
    payment: {
      recipient: ANALYSIS,
      amount: 27500,
      noticeCreated: "2025-03-24T17:15:00Z",
      noticePaid: "2025-03-30T17:15:00Z",
      created: "2025-03-24T17:15:00Z",
      paid: "2025-03-30T17:15:00Z",
      period: { start: "2025-03-24T17:15:00Z", end: "2025-03-30T17:15:00Z" },
      note: "This payment covers the X-ray examination of the patient's index finger.",
    },
  }),
  invoice({
    number: "005",
    status: "issued",
    type: IMAGING,
    subject: "patient-001",
    ...GYNECOLOGY,
    date: "2025-04-06T17:15:00Z",
    item: ULTRASOUND,
    base: 22500,
    tax: 2500,
    deduction: { amount: 15000, remainder: 12500 },
    performer: "practitioner-006",
    requesterRole: "006",
    payment: {
      recipient: ADMINISTRATION,
      amount: 12500,
      noticeCreated: "2024-12-16T17:15:00Z",
      noticePaid: "2025-04-07T17:15:00Z",
      created: "2025-04-06T17:15:00Z",
      paid: "2025-04-07T17:15:00Z",
      period: { start: "2025-04-06T17:15:00Z", end: "2025-04-07T17:15:00Z" },
      claim: "Claim/claim-001",
      note: "This payment covers half of the ultrasound examination done in April 2025.",
    },
  }),
];
