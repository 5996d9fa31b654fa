/*
 * Describes a message by the first record it is about and the first payload that has text, and
 * leaves the drawing to recordCard. What this description returns is spread after the props of the
 * list, so a missing received date marks the card even against the list's own selection.
 */
import type { Communication } from "fhir/r4";
import { parseReference } from "#/fhir/references";
import { resourceTypeKey } from "#/i18n/keys";
import type { IconName } from "#/icons/Icon";
import { recordCard } from "./recordCard";
import { timeFromNow } from "./recordTexts";

const ICONS = new Map<string, IconName>([
  ["Invoice", "billing"],
  ["Reimbursement", "billing"],
  ["Appointment", "appointment"],
  ["HospitalizationRequest", "appointment"],
  ["Claim", "clipboard-text"],
  ["Consultation", "calendar"],
]);

/** News for the user, marked until it was read. */
export const Notification = recordCard<Communication>(({ about, payload, sent, received }, { t }) => {
  // For "Invoice/1" the subject is "Invoice", which gives the "billing" icon; a type outside the
  // map gets "notification".
  const [subject] = parseReference(about?.[0]);
  // The text is a translation key, and payloads without one are skipped.
  const textKey = payload?.find(({ contentString }) => contentString)?.contentString;
  return {
    icon: ICONS.get(subject) ?? "notification",
    title: subject && t(resourceTypeKey(subject)),
    subtitle: textKey && t(textKey),
    date: timeFromNow(sent),
    selected: !received,
  };
});
