/*
 * Compares whole lists of sentences, so a missing, additional or misplaced sentence fails as well.
 * The cases cover dated and undated texts, known and unknown codes, a leading slash and a write
 * that no pattern matches.
 */
import { i18n } from "#/i18n/i18n";
import { refusalTexts } from "./refusalTexts";

// The expected sentences are English, and `refusalTexts` takes the language from the shared
// `i18n`.
beforeAll(() => i18n.changeLanguage("en"));

/**
 * It has no start, so a case that adds none gets the sentence without a date.
 */
const booking = { method: "POST", url: "patient/appointments", mayBeDone: false } as const;

test.each([
  [
    { ...booking, start: "2030-03-04T09:00:00", code: "slot_taken" },
    ["Your appointment on March 4, 2030 9:00 AM was not booked.", "This slot is no longer available."],
  ],
  [
    { ...booking, mayBeDone: true },
    [
      "Your appointment was not booked.",
      "It may have arrived earlier all the same: check before you do it again.",
    ],
  ],
  [
    { ...booking, method: "PUT", start: "2030-03-04T09:00:00" } as const,
    ["The appointment on March 4, 2030 9:00 AM was not changed."],
  ],
  [
    { method: "PUT", url: "/patient/sharing", code: "forbidden", mayBeDone: true } as const,
    ["Your choice about record sharing was not saved."],
  ],
  [{ method: "DELETE", url: "Task/1", mayBeDone: false } as const, ["A change was not saved."]],
])("says what %p means", (refused, texts) => {
  expect(refusalTexts(refused)).toEqual(texts);
});
