/*
 * Checks how long a consent holds, what the form starts with and how answers are written back to
 * the profile. The clock is frozen at `NOW`, since both the one-month limit and the written time
 * depend on it.
 */
import { isConsentRecent, startingChoices, withConsent } from "./consentProfile";

/**
 * A month before 31 March would be 31 February, so the day is cut to the 28th: the limit is 28
 * February at the same time of day.
 */
const NOW = "2025-03-31T10:00:00.000Z";
beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
});
// Gives back the real clock, so that frozen time doesn't leak out of a test.
afterEach(() => jest.useRealTimers());

const agreedAt = (valueDateTime: string) => ({
  extension: [{ url: "consent-last-updated", valueDateTime }],
});

// The two dates are one millisecond apart. Consent given exactly at the limit has lapsed, because
// `isAfter` is strict.
test.each([
  ["2025-02-28T10:00:00.000Z", false],
  ["2025-02-28T10:00:00.001Z", true],
])("consent of %s still holds one month later: %j", (date, isRecent) => {
  expect(isConsentRecent(agreedAt(date))).toBe(isRecent);
});

test("a user who never agreed is asked", () => {
  expect(isConsentRecent({ id: "u1" })).toBe(false);
});

// Columns: whether a consent date is stored, what `isSharing` says, and the expected start. The
// stored answer is true in every row, so a false or undefined result shows that it was passed
// over.
test.each([
  ["the last choice, whatever was agreed to before", true, false, false],
  ["the last choice of who is asked for the first time", false, false, false],
  ["on, for who never chose", false, undefined, true],
  ["nothing, where the last choice can't be read", true, undefined, undefined],
])("sharing starts from %s", (_name, hasAgreed, isSharing, expected) => {
  const extension = [
    { url: "consent-authorization-2", valueBoolean: true },
    ...(hasAgreed ? agreedAt(NOW).extension : []),
  ];
  expect(startingChoices({ extension }, isSharing).authorization2).toBe(expected);
});

test("access can't be refused; the other questions start from earlier answers", () => {
  // Question 2 is left out and no consent date is stored, so sharing falls back to true in both
  // cases.
  const answered = (valueBoolean: boolean) =>
    [1, 3, 4].map((number) => ({ url: `consent-authorization-${number}`, valueBoolean }));
  const expected = { authorization1: true, authorization2: true };
  expect(startingChoices({ extension: answered(true) })).toEqual({
    ...expected,
    authorization3: true,
    authorization4: true,
  });
  expect(startingChoices({ extension: answered(false) })).toEqual({
    ...expected,
    authorization3: false,
    authorization4: false,
  });
});

test("answers keep their places among the extensions, and none is lost", () => {
  const user = {
    id: "u1",
    extension: [
      { url: "consent-authorization-2", valueBoolean: true },
      { url: "gender", valueCode: "female" },
    ],
  };
  const choices = {
    authorization1: true,
    authorization2: false,
    authorization3: true,
    authorization4: false,
  };
  // Answer 2 is replaced in its place and "gender" stays put. The missing ones follow in the order
  // in which they are written: the date first, then 1, 3 and 4.
  expect(withConsent(user, choices)).toEqual({
    id: "u1",
    extension: [
      { url: "consent-authorization-2", valueBoolean: false },
      { url: "gender", valueCode: "female" },
      { url: "consent-last-updated", valueDateTime: NOW },
      { url: "consent-authorization-1", valueBoolean: true },
      { url: "consent-authorization-3", valueBoolean: true },
      { url: "consent-authorization-4", valueBoolean: false },
    ],
  });
});
