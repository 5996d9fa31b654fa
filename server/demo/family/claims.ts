/*
 * Produces the demo's reimbursement requests for one patient, each paired with the PDF of its
 * bill. A table names the state, amounts and day of each request; claim turns a row into a FHIR
 * claim with an extra exchange part that records how the insurer handled it. The claim only names
 * the attachment, while bill makes the file itself, so both must use the same title.
 */
import type { Attachment } from "fhir/r4";
import type { Exchange, RoutedClaim } from "../../patient/claimExchange";
import { textPdf } from "../../patient/pdf";
import { concept } from "../coded";
import { payment, xaf } from "./bills";
import { type Owner, organization, role } from "./owner";

interface Request {
  number: string;
  /**
   * Offset in days from the demo's start, so negative for the past.
   */
  day: number;
  item: string;
  amount: number;
  status: Exchange["status"];
  /**
   * Absent means 027, whose coverage is coverage-001; another insurer gets coverage-002.
   */
  insurer?: string;
  response?: Exchange["response"];
  /**
   * What the insurer has paid so far; it may be less than the benefit, as with 60,000 of 120,000
   * in request 007.
   */
  payments?: number[];
}

/** One in each state that a request can be in. */
const REQUESTS: Request[] = [
  { number: "001", day: -4, item: "Consultation et surveillance", amount: 45_000, status: "submitted" },
  { number: "002", day: -34, item: "Radiographie du thorax", amount: 15_000, status: "in-review" },
  {
    number: "003",
    day: -50,
    item: "Analyses de laboratoire",
    amount: 18_500,
    status: "accepted",
    response: { outcome: "complete", totalBenefit: 14_800, disposition: "Remboursement à 80 %." },
  },
  {
    number: "004",
    day: -75,
    item: "Soins dentaires",
    amount: 60_000,
    status: "partially-accepted",
    response: {
      outcome: "partial",
      reasonCode: "tariff-exceeded",
      totalBenefit: 32_000,
      disposition: "Le tarif du contrat est de 40 000 XAF.",
    },
  },
  {
    number: "005",
    day: -90,
    item: "Lunettes de soleil",
    amount: 25_000,
    status: "rejected",
    response: {
      outcome: "error",
      reasonCode: "not-covered",
      disposition: "Les lunettes de soleil ne font pas partie du contrat.",
    },
  },
  {
    number: "006",
    day: -120,
    item: "Consultation de cardiologie",
    amount: 20_000,
    status: "paid",
    response: { outcome: "complete", totalBenefit: 16_000, disposition: "Remboursement à 80 %." },
    payments: [16_000],
  },
  {
    number: "007",
    day: -150,
    item: "Césarienne, reste à charge",
    amount: 150_000,
    status: "partially-paid",
    response: { outcome: "complete", totalBenefit: 120_000, disposition: "Versement en deux fois." },
    payments: [60_000],
  },
  {
    number: "008",
    day: -200,
    item: "Kinésithérapie",
    amount: 30_000,
    status: "off-network",
    insurer: "028",
  },
];

/**
 * Each payment comes this many days after the one before, the first one counted from the request.
 */
const DAYS_TO_PAY = 14;
/**
 * Stated on each claim with a benefit, not computed from it: in request 004 the 80 % apply to the
 * contract's 40,000, which gives 32,000 of the 60,000 asked.
 */
const COVERED = 80;

function claim(owner: Owner, request: Request): RoutedClaim {
  const { number, day, item, amount, status, insurer = "027", response, payments = [] } = request;
  const { days } = owner;
  // Positions start at 1: request 006 of day -120 is paid on day -106. The contained payments and
  // the exchange both take their dates from here, so they agree.
  const paidOn = (position: number) => day + DAYS_TO_PAY * position;
  // The 0 never reaches a claim, because cost sharing is left out when there is no benefit.
  const insurerShare = response?.totalBenefit ?? 0;
  return {
    resourceType: "Claim",
    id: owner.id(`claim-${number}`),
    identifier: [{ value: `RB-${days.day(day).slice(0, 4)}-${number}` }],
    status: "active",
    use: "claim",
    type: concept("institutional", "Institutional"),
    created: days.at(day, "18:30"),
    patient: owner.subject,
    provider: role("004"),
    priority: concept("normal", "Normale"),
    insurer: organization(insurer),
    insurance: [
      {
        sequence: 1,
        focal: true,
        coverage: owner.to("Coverage", insurer === "027" ? "coverage-001" : "coverage-002"),
      },
    ],
    item: [{ sequence: 1, productOrService: { text: item }, net: xaf(amount) }],
    total: xaf(amount),
    supportingInfo: [
      {
        sequence: 1,
        category: concept("attachment", "Pièce jointe"),
        valueAttachment: { contentType: "application/pdf", title: `facture-${number}.pdf` },
      },
    ],
    contained: payments.map((paid, index) =>
      payment(owner, `payment-claim-${number}-${index + 1}`, {
        amount: paid,
        day: paidOn(index + 1),
        position: index + 1,
      }),
    ),
    exchange: {
      routed: status !== "off-network",
      kind: "claim",
      circuit: "reimbursement",
      status,
      ...(response && { response }),
      ...(response?.totalBenefit && {
        costSharing: { coveragePercent: COVERED, insurerShare, patientShare: amount - insurerShare },
      }),
      ...(payments.length && {
        payments: payments.map((paid, index) => ({ amount: paid, date: days.day(paidOn(index + 1)) })),
      }),
    },
  };
}

/**
 * FHIR carries attachment data as base64, hence the conversion of the PDF's bytes.
 */
const bill = ({ number, item, amount }: Request): Attachment => ({
  contentType: "application/pdf",
  title: `facture-${number}.pdf`,
  data: textPdf(["Centre médical TALVO", "", `Facture ${number}`, "", `${item} : ${amount} XAF`]).toString(
    "base64",
  ),
});

/** Requests with the bill that each was sent with. */
export const claims = (owner: Owner) =>
  REQUESTS.map((request) => ({ claim: claim(owner, request), file: bill(request) }));
