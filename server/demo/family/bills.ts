/*
 * Produces the demo invoices of one patient from a table of short descriptions. Days in the table
 * are offsets from the demo's start, which the owner turns into dates, as it turns names into
 * references. Payments are not records of their own here: they travel inside the invoice's
 * contained list, either directly or one level deeper within a bank's notice. The helpers for
 * amounts and payments serve the claims too.
 */
import type { FhirResource, Invoice, InvoiceLineItem, Money } from "fhir/r4";
import type { ResourceOf, StoredResource } from "../../storage";
import { concept } from "../coded";
import { type Owner, organization } from "./owner";

export const xaf = (value: number): Money => ({ value, currency: "XAF" });

interface Line {
  text: string;
  price: number;
  /**
   * For the whole line, not for each piece.
   */
  tax?: number;
  quantity?: number;
}

interface Bill {
  number: string;
  day: number;
  department: string;
  status: Invoice["status"];
  lines: Line[];
  /** Older systems leave the sum out. */
  hasTotal?: boolean;
  /**
   * Amounts in the order they came in, one day apart, the first on the day of the bill.
   */
  payments?: number[];
  /** Payments that the bank announced stand within its notice. */
  isPaidByBank?: boolean;
}

const lineItem = ({ text, price, tax, quantity = 1 }: Line): InvoiceLineItem => ({
  chargeItemCodeableConcept: { text },
  priceComponent: [
    { type: "base", amount: xaf(price) },
    ...(tax ? [{ type: "tax" as const, amount: xaf(tax) }] : []),
  ],
  extension: [{ url: "quantity", valueInteger: quantity }],
});

const PAYMENT_KINDS = [concept("1", "Espèces"), concept("2", "Paiement mobile"), concept("3", "Carte")];

/**
 * The position picks the kind of payment by remainder: 1 is mobile payment, 2 a card, and 3 wraps
 * to index 0, which is cash. The readable reference comes from the id, so payment-002-1 becomes
 * PR-002-1.
 */
export const payment = (
  owner: Owner,
  id: string,
  { amount, day, position }: { amount: number; day: number; position: number },
): ResourceOf<"PaymentReconciliation"> => ({
  resourceType: "PaymentReconciliation",
  id,
  status: "active",
  created: owner.days.at(day, "12:00"),
  paymentDate: owner.days.day(day),
  paymentAmount: xaf(amount),
  identifier: [{ system: "reference", value: id.replace("payment", "PR") }],
  extension: [{ url: "type", valueCodeableConcept: PAYMENT_KINDS[position % PAYMENT_KINDS.length] }],
});

function invoice(owner: Owner, bill: Bill): ResourceOf<"Invoice"> {
  const { number, day, department, status, lines, hasTotal = true, payments = [], isPaidByBank } = bill;
  // Tax is added once per line: three boxes at 3,200 with a tax of 450 make 9,600 + 450 = 10,050.
  const total = lines.reduce((sum, { price, tax = 0, quantity = 1 }) => sum + price * quantity + tax, 0);
  // Bill 002 gets 3,000 on day -5 and 2,000 on day -4, which leaves 3,500 of its 8,500 open.
  const received = payments.map((amount, index) =>
    payment(owner, `payment-${number}-${index + 1}`, { amount, day: day + index, position: index + 1 }),
  );
  // Built for each bill but used only for one paid by the bank, where it takes the payments' place
  // in the contained list.
  const notice: FhirResource = {
    resourceType: "PaymentNotice",
    id: `notice-${number}`,
    status: "active",
    created: owner.days.at(day, "12:00"),
    amount: xaf(payments.reduce((sum, amount) => sum + amount, 0)),
    payment: {},
    recipient: organization("001"),
    contained: received,
  };
  return {
    resourceType: "Invoice",
    id: owner.id(`invoice-${number}`),
    identifier: [{ value: `FA-${owner.days.day(day).slice(0, 4)}-${number}` }],
    status,
    date: owner.days.at(day, "10:00"),
    subject: owner.subject,
    issuer: organization(department),
    lineItem: lines.map(lineItem),
    ...(hasTotal && { totalNet: xaf(total) }),
    extension: [{ url: "coverage", valueReference: owner.to("Coverage", "coverage-001") }],
    contained: isPaidByBank ? [notice] : received,
  };
}

/**
 * Shared by several bills; lineItem and the sum only read it.
 */
const CONSULTATION = { text: "Consultation de médecine générale", price: 10_000 };

/** One in each state that a bill can be in. */
const BILLS: Bill[] = [
  {
    number: "001",
    day: -6,
    department: "003",
    status: "issued",
    lines: [CONSULTATION, { text: "Surveillance de 48 heures", price: 35_000 }],
  },
  {
    number: "002",
    day: -5,
    department: "700",
    status: "issued",
    lines: [
      { text: "Goutte épaisse", price: 2_500 },
      { text: "Numération formule sanguine", price: 6_000 },
    ],
    payments: [3_000, 2_000],
  },
  {
    number: "003",
    day: -36,
    department: "003",
    status: "balanced",
    lines: [CONSULTATION],
    payments: [10_000],
  },
  {
    number: "004",
    day: -36,
    department: "902",
    status: "issued",
    lines: [{ text: "Amlodipine 5 mg, boîte de 30", price: 3_200, tax: 450, quantity: 3 }],
    hasTotal: false,
  },
  {
    number: "005",
    day: -36,
    department: "800",
    status: "issued",
    lines: [{ text: "Radiographie du thorax", price: 15_000 }],
    payments: [15_000],
    isPaidByBank: true,
  },
  {
    number: "006",
    day: -52,
    department: "005",
    status: "cancelled",
    lines: [{ text: "Frottis cervico-utérin", price: 12_000 }],
    payments: [12_000],
  },
  { number: "007", day: -1, department: "003", status: "draft", lines: [CONSULTATION] },
];

export const bills = (owner: Owner): StoredResource[] => BILLS.map((bill) => invoice(owner, bill));
