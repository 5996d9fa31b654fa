/*
 * Turns a refused write into sentences for the user. Its method and path choose a key from
 * `WRITES`, `DATED` may exchange that for a key with a date, and the server's code may add a
 * reason. The result has at least one sentence, as writes that match nothing get a general one.
 */
import type { RefusedWrite } from "#/core/refusedWrites";
import { formatDate } from "#/fhir/dates";
import { i18n } from "#/i18n/i18n";

/**
 * The first entry with the same method and a matching path counts. The method is needed because a
 * POST to `patient/appointments` is a booking and a PUT is a change. The pattern for sharing has
 * no end, so it also takes paths below `patient/sharing`.
 */
const WRITES: readonly (readonly [method: string, path: RegExp, key: string])[] = [
  ["POST", /^patient\/appointments$/, "refused_writes.booking"],
  ["PUT", /^patient\/appointments$/, "refused_writes.appointment"],
  ["POST", /\/intakes$/, "refused_writes.intake"],
  ["PUT", /^patient\/(tests|medication-requests|vision-prescriptions)$/, "refused_writes.provider"],
  ["PUT", /^patient\/records$/, "refused_writes.record"],
  ["PUT", /^patient\/sharing/, "refused_writes.sharing"],
  ["POST", /^patient\/reimbursements$/, "refused_writes.reimbursement"],
  ["POST", /^patient\/coverages$/, "refused_writes.coverage"],
  ["POST", /^patient\/reviews$/, "refused_writes.review"],
  ["PUT", /^me\/user$/, "refused_writes.profile"],
  ["POST", /^transcribe$/, "refused_writes.dictation"],
  ["DELETE", /^me\/pin$/, "refused_writes.pin"],
  ["POST", /^$/, "refused_writes.lost"],
];

/** What has a date is told by it. */
const DATED = new Map([
  ["refused_writes.booking", "refused_writes.booking_at"],
  ["refused_writes.appointment", "refused_writes.appointment_at"],
]);

/**
 * Codes that aren't listed, such as "forbidden", give no reason, and the user is told only what
 * wasn't done.
 */
const REASONS = new Map([
  ["appointment_changed", "feature_appointment.patient_appointment_detail.changed"],
  ["slot_taken", "ui.appointment_booking.errors.slot_taken"],
  ["already_booked", "ui.appointment_booking.errors.already_booked"],
  ["already_reviewed", "ui.review_input.already"],
]);

/** Why the server refused, where its code tells. */
export function refusalReason(code = ""): string | undefined {
  const key = REASONS.get(code);
  return key && i18n.t(key);
}

/** What wasn't done, why where that is known, and what to mind before doing it again. */
export function refusalTexts({ method, url, code, start, mayBeDone }: RefusedWrite): string[] {
  // The patterns begin without a slash, so "/patient/sharing" is compared as "patient/sharing".
  const path = url.replace(/^\//, "");
  const key =
    WRITES.find(([wanted, pattern]) => wanted === method && pattern.test(path))?.[2] ??
    "refused_writes.other";
  // This stays empty if the write has no start or its key has no dated form; the plain sentence is
  // then used.
  const datedKey = start && DATED.get(key);
  const reason = refusalReason(code);
  // The order matters to `RefusalDialog`, which sets the first sentence as the heading. The advice
  // to check first is only for a POST, which could create the same thing twice.
  return [
    datedKey ? i18n.t(datedKey, { date: formatDate(start, "LLL") }) : i18n.t(key),
    ...(reason ? [reason] : []),
    ...(method === "POST" && mayBeDone ? [i18n.t("refused_writes.check_first")] : []),
  ];
}
