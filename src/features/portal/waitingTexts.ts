/*
 * Finds the writes that concern the page at `pathname` and puts each into words. `PLACES` ties the
 * address of a write to the pages where it is told and to the function that words it. Equal texts
 * are then counted together, so `WaitingNotice` gets an empty list when there is nothing to tell.
 */
import type { Appointment, Coverage } from "fhir/r4";
import type { QueuedMutation } from "#/core/storedWrites";
import { formatDate } from "#/fhir/dates";
import { i18n } from "#/i18n/i18n";

/**
 * The two patterns are matched against different things: `url` against the write's address without
 * its leading slash, `pages` against the pathname with it.
 */
interface Place {
  url: RegExp;
  /** Where the user looks for what was written. */
  pages: RegExp;
  textOf: (write: QueuedMutation) => string;
}

/**
 * A POST is a booking whatever its status. Among the others only the status "cancelled" tells a
 * cancellation from a change.
 */
function appointmentText({ method, body }: QueuedMutation) {
  const { start, status } = body as Appointment;
  const date = formatDate(start, "LLL");
  if (method === "POST") return i18n.t("waiting_writes.booking", { date });
  if (status === "cancelled") return i18n.t("waiting_writes.cancellation", { date });
  return i18n.t("waiting_writes.appointment", { date });
}

/**
 * A write whose address matches no entry is told nowhere, so a new kind of write needs an entry
 * here.
 */
const PLACES: readonly Place[] = [
  {
    url: /^patient\/appointments$/,
    pages: /^\/(dashboard|appointments|providers)/,
    textOf: appointmentText,
  },
  {
    url: /^patient\/(tests|medication-requests|vision-prescriptions)$/,
    pages: /^\/(dashboard|records)/,
    textOf: () => i18n.t("waiting_writes.provider"),
  },
  {
    url: /^patient\/coverages$/,
    pages: /^\/records/,
    // Without a subscriber's number the placeholder is filled with nothing, and `trim` removes a
    // space left at the end.
    textOf: ({ body }) =>
      i18n.t("waiting_writes.coverage", { number: (body as Coverage).subscriberId ?? "" }).trim(),
  },
  { url: /^patient\/records$/, pages: /^\/records/, textOf: () => i18n.t("waiting_writes.record") },
  { url: /^patient\/reviews$/, pages: /^\/records/, textOf: () => i18n.t("waiting_writes.review") },
  {
    url: /^patient\/reimbursements$/,
    pages: /^\/reimbursements/,
    textOf: () => i18n.t("waiting_writes.reimbursement"),
  },
  {
    url: /^patient\/sharing$/,
    pages: /^\/account\/sharing/,
    textOf: () => i18n.t("waiting_writes.sharing"),
  },
  {
    url: /^patient\/sharing\/requests\//,
    pages: /^\/account\/sharing/,
    textOf: () => i18n.t("waiting_writes.request"),
  },
  { url: /^me\/user$/, pages: /^\/account/, textOf: () => i18n.t("waiting_writes.profile") },
];

/** What the writes would change on this page, each said once with its number. */
export function waitingTexts(writes: readonly QueuedMutation[], pathname: string): string[] {
  // The text itself is the key, so two writes count as one entry only if they read the same, date
  // included. A Map keeps the order in which texts first came.
  const counts = new Map<string, number>();
  for (const write of writes) {
    const place = PLACES.find(({ url }) => url.test(write.url.replace(/^\//, "")));
    if (!place?.pages.test(pathname)) continue;
    const text = place.textOf(write);
    counts.set(text, (counts.get(text) ?? 0) + 1);
  }
  // Two equal texts become one followed by "(2)"; a single one has no number.
  return [...counts].map(([text, count]) => (count > 1 ? `${text} (${count})` : text));
}
