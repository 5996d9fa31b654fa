import { isConsentRecent, storedChoices, withConsent } from "./consentProfile";

const NOW = "2025-03-31T10:00:00.000Z";
beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
});
afterEach(() => jest.useRealTimers());

const agreedAt = (valueDateTime: string) => ({
  extension: [{ url: "consent-last-updated", valueDateTime }],
});

test.each([
  ["2025-02-28T10:00:00.000Z", false],
  ["2025-02-28T10:00:00.001Z", true],
])("consent of %s still holds one month later: %j", (date, isRecent) => {
  expect(isConsentRecent(agreedAt(date))).toBe(isRecent);
});

test("a user who never agreed is asked", () => {
  expect(isConsentRecent({ id: "u1" })).toBe(false);
});

test("the form starts from earlier answers; access can't be refused", () => {
  const extension = [1, 2].map((number) => ({
    url: `consent-authorization-${number}`,
    valueBoolean: false,
  }));
  const refused = { authorization3: false, authorization4: false };
  expect(storedChoices({ extension })).toEqual({ authorization1: true, authorization2: false, ...refused });
  expect(storedChoices({})).toEqual({ authorization1: true, authorization2: true, ...refused });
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
