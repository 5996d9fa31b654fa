/*
 * Offers sample states for the cards of claims, insurer tasks and payments. Three module-level
 * records feed them all, and a state that needs a variant spreads a record into a new object, so
 * the shared one stays unchanged for the others.
 */
import type { Task } from "fhir/r4";
import { Claim } from "#/components/billing/claims/Claim";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { InsurerClaim } from "#/components/billing/claims/InsurerClaim";
import { InsurerPayment } from "#/components/billing/claims/InsurerPayment";
import { InsurerTask } from "#/components/billing/claims/InsurerTask";
import { Payment } from "#/components/billing/Payment";
import type { KeptPayment } from "#/components/billing/PaymentCard";
import { Badge } from "#/components/foundation/Badge";
import type { Sample } from "../../sample";

/**
 * The item amounts add up to 1000 + 12500 = 13500 XAF, of which the benefit of 10800 is 80 %. The
 * empty objects and the empty `insurance` fill fields that a FHIR claim must have.
 */
const CLAIM: ListedClaim = {
  resourceType: "Claim",
  id: "claim-1",
  status: "active",
  use: "claim",
  created: "2025-05-03",
  type: { coding: [{ code: "pharmacy", display: "Pharmacy" }] },
  identifier: [{ value: "CLM-2025-0042" }],
  patient: {},
  provider: {},
  priority: {},
  insurance: [],
  insurer: { display: "Assurance Mutuelle du Littoral" },
  item: [
    { sequence: 1, productOrService: {}, net: { value: 1000, currency: "XAF" } },
    { sequence: 2, productOrService: {}, net: { value: 12500, currency: "XAF" } },
  ],
  exchange: { response: { totalBenefit: 10800 } },
};

/**
 * The type has a code but no display text, unlike the claim's type, which carries both.
 */
const TASK: Task = {
  resourceType: "Task",
  id: "task-1",
  status: "in-progress",
  intent: "order",
  description: "Check the admission of 3 May",
  authoredOn: "2025-05-03T09:30:00Z",
  extension: [{ url: "type", valueCodeableConcept: { coding: [{ code: "consultation" }] } }],
};

/**
 * The amount equals the sum of the claim's items, so keep the two in step when changing either.
 * The payment's type is given as plain text without a code.
 */
const PAYMENT: KeptPayment = {
  identifier: [{ system: "reference", value: "MP250503.0930.A12345" }],
  paymentDate: "2025-05-03",
  paymentAmount: { value: 13500, currency: "XAF" },
  extension: [{ url: "type", valueCodeableConcept: { text: "Mobile money" } }],
};

const ignore = () => undefined;

export const samples: Sample[] = [
  {
    name: "Claim",
    states: {
      // The state after this one sets `item` and `exchange` to undefined, which removes both
      // sources of amounts that the shared claim holds.
      complete: () => (
        <Claim item={CLAIM} onPress={ignore} exchangeBadge={<Badge value="Accepted" status="success" />} />
      ),
      "without amounts": () => <Claim item={{ ...CLAIM, item: undefined, exchange: undefined }} />,
    },
  },
  {
    name: "InsurerClaim",
    states: {
      // Here the amounts are also given outright: the total of 13500 matches the sum of the items,
      // and the adjudication of 10800 matches the benefit in `exchange`.
      complete: () => (
        <InsurerClaim
          item={{
            ...CLAIM,
            total: { value: 13500, currency: "XAF" },
            extension: [{ url: "adjudication", valueMoney: { value: 10800, currency: "XAF" } }],
          }}
          onPress={ignore}
        />
      ),
      "hardly anything": () => <InsurerClaim item={{ ...CLAIM, identifier: [], type: {}, created: "" }} />,
    },
  },
  {
    name: "InsurerTask",
    states: {
      "in progress": () => <InsurerTask item={TASK} />,
      "on hold": () => <InsurerTask item={{ ...TASK, status: "on-hold", extension: undefined }} />,
    },
  },
  {
    name: "Payment",
    states: {
      // The same record goes through both payment cards, so any difference between them comes from
      // the cards.
      payment: () => <Payment item={PAYMENT} />,
      "of an insurer": () => <InsurerPayment item={PAYMENT} />,
    },
  },
];
