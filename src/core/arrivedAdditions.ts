import type { Appointment, Claim, Coverage } from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { isRefusal } from "./answers";
import type { QueuedMutation } from "./storedWrites";

const DAY = 86_400_000;

/** By what an addition is found again among the records that the same address lists. */
const MARKS: Record<string, (record: never) => unknown> = {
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

/**
 * Whether an addition whose answer was lost is there already. Not every server can tell a repeat, and nobody wants
 * to claim or book twice.
 */
export async function hasArrived(
  { method, url, body, mayBeDone }: QueuedMutation,
  read: (path: string) => Promise<unknown>,
): Promise<boolean> {
  const markOf = MARKS[url] as ((record: unknown) => unknown) | undefined;
  if (!mayBeDone || method !== "POST" || !markOf) return false;
  try {
    const stored = await read(url);
    const isSame = (record: unknown) =>
      isOfSameTime(body, record) && compareObjects(markOf(record), markOf(body));
    return Array.isArray(stored) && stored.some(isSame);
  } catch (error) {
    if (isRefusal(error)) return false;
    throw error;
  }
}
