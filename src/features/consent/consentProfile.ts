import dayjs from "dayjs";
import type { Extension } from "fhir/r4";
import { getExtension, withExtension } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";

const LAST_UPDATED = "consent-last-updated";

const URLS = {
  authorization1: "consent-authorization-1",
  authorization2: "consent-authorization-2",
  authorization3: "consent-authorization-3",
  authorization4: "consent-authorization-4",
} as const;

export type ConsentChoice = keyof typeof URLS;
export type ConsentChoices = Record<ConsentChoice, boolean>;

/** Consent is asked for again after one month of the calendar. */
export function isConsentRecent(user: UserProfile): boolean {
  const given = getExtension(user, LAST_UPDATED)?.valueDateTime;
  return given !== undefined && dayjs(given).isAfter(dayjs().subtract(1, "month"));
}

/** What the form starts with: access is required, sharing is on until somebody has refused it. */
export function storedChoices(user: UserProfile): ConsentChoices {
  const stored = (choice: ConsentChoice) => getExtension(user, URLS[choice])?.valueBoolean;
  return {
    authorization1: true,
    authorization2: stored("authorization2") ?? true,
    authorization3: stored("authorization3") ?? false,
    authorization4: stored("authorization4") ?? false,
  };
}

/** A copy of the user with these choices, made now. Every extension keeps its place; missing ones follow. */
export function withConsent(user: UserProfile, choices: ConsentChoices): UserProfile {
  const answers: Extension[] = [
    { url: LAST_UPDATED, valueDateTime: new Date().toISOString() },
    ...Object.entries(URLS).map(([choice, url]) => ({ url, valueBoolean: choices[choice as ConsentChoice] })),
  ];
  return { ...user, extension: answers.reduce(withExtension, user.extension ?? []) };
}
