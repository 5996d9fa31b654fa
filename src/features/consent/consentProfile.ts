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
/** What wasn't asked has no answer. */
export type ConsentChoices = Record<ConsentChoice, boolean | undefined>;

/** Consent is asked for again after one month of the calendar. */
export function isConsentRecent(user: UserProfile): boolean {
  const given = getExtension(user, LAST_UPDATED)?.valueDateTime;
  return given !== undefined && dayjs(given).isAfter(dayjs().subtract(1, "month"));
}

/**
 * What the form starts with: access is required. The profile holds what was agreed to at the time; sharing may have
 * been switched since, so that an earlier choice about it stands where `isSharing` couldn't be read.
 */
export function startingChoices(user: UserProfile, isSharing?: boolean): ConsentChoices {
  const stored = (choice: ConsentChoice) => getExtension(user, URLS[choice])?.valueBoolean;
  const hasChosen = getExtension(user, LAST_UPDATED) !== undefined;
  return {
    authorization1: true,
    authorization2: isSharing ?? (hasChosen ? undefined : (stored("authorization2") ?? true)),
    authorization3: stored("authorization3") ?? false,
    authorization4: stored("authorization4") ?? false,
  };
}

/** A copy of the user with these choices, made now. Every extension keeps its place; missing ones follow. */
export function withConsent(user: UserProfile, choices: ConsentChoices): UserProfile {
  const answers: Extension[] = [
    { url: LAST_UPDATED, valueDateTime: new Date().toISOString() },
    ...Object.entries(URLS).flatMap(([choice, url]) => {
      const valueBoolean = choices[choice as ConsentChoice];
      return valueBoolean === undefined ? [] : [{ url, valueBoolean }];
    }),
  ];
  return { ...user, extension: answers.reduce(withExtension, user.extension ?? []) };
}
