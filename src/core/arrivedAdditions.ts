import type { Appointment, Claim, Coverage } from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { isSameIntake } from "#/fhir/intakes";
import { isRefusal } from "./answers";
import type { QueuedMutation } from "./storedWrites";

const DAY = 86_400_000;

/** By what an addition is found again among the records that the same address lists. */
const MARKS: Partial<Record<string, (record: never) => unknown>> = {
  "patient/reimbursements": ({ patient, provider, insurance, item = [], supportingInfo = [] }: Claim) => [
    patient?.reference,
    provider?.reference,
    insurance?.[0]?.coverage?.reference,
    item.map(({ net }) => net?.value),
    supportingInfo.map(({ valueAttachment }) => valueAttachment?.title),
  ],
  "patient/appointments": ({ start = "", status, participant = [] }: Appointment) => [
    Date.parse(start),
    status === "cancelled",
    participant.map(({ actor }) => actor?.reference).sort(),
  ],
  "patient/coverages": ({ subscriberId, status, beneficiary, payor }: Coverage) => [
    subscriberId,
    status,
    beneficiary?.reference,
    payor?.[0]?.reference,
  ],
};

/** The same may be asked for again on another day. */
function isOfSameTime(sent: unknown, stored: unknown) {
  const [one = "", other = ""] = [sent, stored].map((record) => (record as { created?: string }).created);
  return !(Math.abs(Date.parse(one) - Date.parse(other)) > 2 * DAY);
}

const INTAKES = /^patient\/treatments\/[^/]+\/intakes$/;

/** How an addition to this address is told from the others that it lists. */
function comparisonFor(url: string): ((stored: never, sent: never) => boolean) | undefined {
  if (INTAKES.test(url)) return isSameIntake;
  const markOf = MARKS[url];
  return (
    markOf && ((stored, sent) => isOfSameTime(sent, stored) && compareObjects(markOf(stored), markOf(sent)))
  );
}

/** Whether a record is what was to be added at this address. */
export const isSameAddition = (url: string, stored: unknown, sent: unknown): boolean =>
  comparisonFor(url)?.(stored as never, sent as never) ?? false;

/**
 * An addition whose answer was lost, where it is there already. Not every server can tell a repeat, and nobody wants
 * to claim or book twice.
 */
export async function findArrived(
  { method, url, body, mayBeDone }: QueuedMutation,
  read: (path: string) => Promise<unknown>,
): Promise<object | undefined> {
  const isSame = comparisonFor(url);
  if (!mayBeDone || method !== "POST" || !isSame) return undefined;
  try {
    const answer = await read(url);
    const stored = (answer as { intakes?: unknown } | null)?.intakes ?? answer;
    return Array.isArray(stored)
      ? stored.find((record) => isSame(record as never, body as never))
      : undefined;
  } catch (error) {
    if (isRefusal(error)) return undefined;
    throw error;
  }
}
