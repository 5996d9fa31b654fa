/*
 * Checks the sentences that dosages are told in, in English and French, and what becomes of a
 * stored sentence when the dosage is edited. Builders make the doses and timings; one table
 * compares whole sentences in both languages, a second sends changes through `retoldDosage` and
 * then `editedDosage`. The language is shared state in `fhirContext`: it has to be set before a
 * text is made and is put back to English after each test, which the later English expectations
 * rely on.
 */
import type { Dosage } from "fhir/r4";
import { isDosageComplete } from "./changedPrescription";
import { fhirContext } from "./context";
import { DEFAULT_ROUTE, defaultDosage, routeConcept } from "./dosage";
import { dosesText } from "./doseTexts";
import { editedDosage, retoldDosage } from "./editedDosage";
import { dosagesText, formatDosageInstructionPosology } from "./posology";

/**
 * A unit or code left out stays as a key with the value undefined, which `toEqual` treats like a
 * missing key.
 */
const dose = (value: number, unit?: string, code?: string): Dosage => ({
  doseAndRate: [{ doseQuantity: { value, unit, code } }],
});
/**
 * So many times per one day; `repeat` is spread last and can add an end or override the rhythm.
 * `daily(3)` gives frequency 3, period 1, unit "d".
 */
const daily = (frequency: number, repeat: object = {}): Dosage["timing"] => ({
  repeat: { frequency, period: 1, periodUnit: "d", ...repeat },
});

/**
 * Takes a function and not a finished text, because the words depend on the language at the moment
 * of the call. The results come in the order English, French, and the language is left at French.
 */
function inBothLanguages(text: () => string) {
  return ["en", "fr"].map((language) => {
    fhirContext.language = language;
    return text();
  });
}
// Runs after a failed test too, so that a French run can't spill over into the next one.
afterEach(() => {
  fhirContext.language = "en";
});

// Each row has a name, a dosage, and its English and French sentence. Foreign words such as "pain"
// stay as they are stored. A doctor's sentence is kept and the one made from the numbers follows
// it, even where the two disagree: "three times a day" stands beside "1 time every 7 days". A
// stored sentence of our own is not repeated but told anew in the current language. A duration of
// 5 days is read as the length of the treatment, while 30 minutes are the length of each intake.
test.each<[string, Dosage | undefined, string, string]>([
  ["nothing", undefined, "", ""],
  [
    "a new dosage of tablets",
    defaultDosage("Oral"),
    "Take 1 tablet, 1 time a day, for 1 day.",
    "Prendre 1 comprimé, 1 fois par jour, pendant 1 jour.",
  ],
  ["a number alone", dose(0.5), "Take 0.5.", "Prendre 0,5."],
  ["tablets under another code", dose(2, "cp", "{tbl}"), "Take 2 tablets.", "Prendre 2 comprimés."],
  [
    "tablets by the code in place of the unit",
    dose(18, "{tbl}"),
    "Take 18 tablets.",
    "Prendre 18 comprimés.",
  ],
  ["international units", dose(10, "IU", "[iU]"), "Take 10 IU.", "Prendre 10 UI."],
  ["a unit that isn't in our table", dose(1, "sachet-dose"), "Take 1 sachet-dose.", "Prendre 1 sachet-dose."],
  [
    "an own kind of dose",
    { ...dose(5), extension: [{ url: "dose-type", valueCode: "ml" }] },
    "Take 5 mL.",
    "Prendre 5 ml.",
  ],
  [
    "a kind of dose that its unit contradicts",
    { ...dose(10, "mg", "mg"), extension: [{ url: "dose-type", valueCode: "tablets" }] },
    "Take 10 mg.",
    "Prendre 10 mg.",
  ],
  [
    "ranges, a condition and limits",
    {
      doseAndRate: [{ doseRange: { low: { value: 1, unit: "tablet" }, high: { value: 2, unit: "tablet" } } }],
      timing: { repeat: { frequency: 1, period: 4, periodMax: 6, periodUnit: "h" } },
      asNeededCodeableConcept: { text: "pain" },
      maxDosePerPeriod: { numerator: { value: 8, unit: "tablet" }, denominator: { value: 24, code: "h" } },
      maxDosePerAdministration: { value: 2, unit: "tablet" },
    },
    "Take 1 to 2 tablets, 1 time every 4 to 6 hours, only if needed (pain). At most 8 tablets in 24 hours. At most 2 tablets at a time.",
    "Prendre 1 à 2 comprimés, 1 fois toutes les 4 à 6 heures, seulement si besoin (pain). Au maximum 8 comprimés en 24 heures. Au maximum 2 comprimés à la fois.",
  ],
  [
    "moments of the day",
    {
      ...dose(1, "capsule"),
      timing: { repeat: { when: ["MORN", "HS"], boundsDuration: { value: 2, unit: "weeks" } } },
    },
    "Take 1 capsule, in the morning and at bedtime, for 2 weeks.",
    "Prendre 1 gélule, le matin et au coucher, pendant 2 semaines.",
  ],
  [
    "days, times and an end",
    {
      ...dose(1, "mL"),
      timing: {
        repeat: { dayOfWeek: ["mon", "thu"], timeOfDay: ["08:00:00"], boundsPeriod: { end: "2025-03-05" } },
      },
    },
    "Take 1 mL, on Monday and Thursday, at 08:00, until 05/03/2025.",
    "Prendre 1 ml, le lundi et jeudi, à 08:00, jusqu'au 05/03/2025.",
  ],
  [
    "minutes before a meal, by a code of the rhythm",
    { ...dose(1, "puff"), timing: { repeat: { when: ["AC"], offset: 30 } }, site: { text: "left nostril" } },
    "Take 1 puff, 30 minutes before meals. Where: left nostril.",
    "Prendre 1 bouffée, 30 minutes avant les repas. Où\u00a0: left nostril.",
  ],
  [
    "a rhythm by its code alone",
    { ...dose(1, "drop"), timing: { code: { coding: [{ code: "BID" }] } } },
    "Take 1 drop, 2 times a day.",
    "Prendre 1 goutte, 2 fois par jour.",
  ],
  [
    "an infusion",
    {
      doseAndRate: [
        { type: { coding: [{ code: "calculated" }] }, doseQuantity: { value: 15, unit: "mg/kg" } },
        {
          type: { coding: [{ code: "ordered" }] },
          doseQuantity: { value: 1, unit: "g" },
          rateRatio: { numerator: { value: 100, unit: "mL" }, denominator: { value: 1, unit: "h" } },
        },
      ],
      timing: daily(1, {
        duration: 30,
        durationUnit: "min",
        boundsDuration: { value: 7, unit: "d", code: "d" },
        count: 7,
      }),
    },
    "Take 1 g (15 mg/kg), at 100 mL per h, each time for 30 minutes, 1 time a day, for 7 days, 7 times in all.",
    "Prendre 1 g (15 mg/kg), à raison de 100 ml par h, chaque fois pendant 30 minutes, 1 fois par jour, pendant 7 jours, 7 fois en tout.",
  ],
  [
    "one and a half days",
    { timing: { repeat: { period: 1.5, periodUnit: "d" } } },
    "1 time every 1.5 days.",
    "1 fois tous les 1,5 jours.",
  ],
  [
    "the doctor's words beside the numbers",
    {
      ...dose(18, "{tbl}"),
      text: "Take two 300 mg tablets by mouth three times a day for 7 days.",
      timing: { repeat: { frequency: 1, period: 7, periodUnit: "d" } },
    },
    "Take two 300 mg tablets by mouth three times a day for 7 days. Take 18 tablets, 1 time every 7 days.",
    "Take two 300 mg tablets by mouth three times a day for 7 days. Prendre 18 comprimés, 1 fois tous les 7 jours.",
  ],
  [
    "our sentence and the doctor's words behind it",
    {
      ...dose(2, "tablet", "{tbl}"),
      text: "Take 2 tablets, 3 times a day. With food.",
      timing: daily(3),
    },
    "Take 2 tablets, 3 times a day. With food.",
    "Take 2 tablets, 3 times a day. With food. Prendre 2 comprimés, 3 fois par jour.",
  ],
  [
    "a sentence of ours in the other language",
    {
      ...dose(2, "tablet", "{tbl}"),
      text: "Prendre 2 comprimé(s), 3 fois tous les 1 jour(s), pendant 5 jour(s).",
      timing: daily(3, { duration: 5, durationUnit: "d" }),
    },
    "Take 2 tablets, 3 times a day, for 5 days.",
    "Prendre 2 comprimés, 3 fois par jour, pendant 5 jours.",
  ],
])("reads a dosage with %s, all of it and no more", (_, dosage, english, french) => {
  // Compares whole sentences, so a lost detail fails as much as an added or repeated one.
  expect(inBothLanguages(() => formatDosageInstructionPosology(dosage))).toEqual([english, french]);
});

test("tells all steps in their order", () => {
  // Stored in the wrong order on purpose: `sequence` has to decide, not the place in the list.
  const steps: Dosage[] = [
    { sequence: 2, ...dose(20, "mg"), timing: daily(1) },
    {
      sequence: 1,
      ...dose(40, "mg"),
      timing: daily(1, { duration: 5, durationUnit: "d" }),
      patientInstruction: "with food",
    },
  ];
  // The step with sequence 1 leads although it is stored second, and its instruction "with food"
  // becomes a sentence of its own before the next step starts.
  expect(dosagesText(steps)).toBe(
    "Take 40 mg, 1 time a day, for 5 days. With food. Then: Take 20 mg, 1 time a day.",
  );
  // The short list of doses follows the same order, 40 mg before 20 mg.
  expect(dosesText(steps)).toBe("40 mg, 20 mg");
});

const fiveDays = daily(2, { duration: 5, durationUnit: "d" });
/**
 * The text is exactly what these numbers give: 1 tablet, 2 times a day, 5 days. That is what makes
 * it our own sentence, so dose, timing and text must be changed together here.
 */
const ours = {
  ...dose(1, "tablet", "{tbl}"),
  timing: fiveDays,
  text: "Take 1 tablet, 2 times a day, for 5 days.",
};
/**
 * Differs from `ours` in its text alone, so a different outcome can only come from the wording.
 */
const doctors = { ...ours, text: "One in the morning, one if in pain" };

// Each row has a name, the stored dosage, the changes made to it, and what must come out besides
// those changes. A new dose or route puts our sentence in place of the doctor's, while new
// instructions leave it. Words behind our own sentence survive a new dose: "With food." follows
// the sentence about 2 tablets.
test.each<[string, Dosage, Partial<Dosage>, Partial<Dosage>]>([
  [
    "our sentence follows another dose",
    ours,
    dose(2, "tablet", "{tbl}"),
    { text: "Take 2 tablets, 2 times a day, for 5 days." },
  ],
  [
    "a doctor's sentence gives way to another dose",
    doctors,
    dose(2, "tablet", "{tbl}"),
    { text: "Take 2 tablets, 2 times a day, for 5 days." },
  ],
  [
    "words behind our sentence stay with another dose",
    { ...ours, text: `${ours.text} With food.` },
    dose(2, "tablet", "{tbl}"),
    { text: "Take 2 tablets, 2 times a day, for 5 days. With food." },
  ],
  [
    "a doctor's sentence stays with other instructions",
    doctors,
    { patientInstruction: "after a meal" },
    { timing: fiveDays, text: doctors.text },
  ],
  [
    "a doctor's sentence is corrected",
    doctors,
    { text: "One in the morning" },
    { timing: fiveDays, text: "One in the morning" },
  ],
  [
    "a doctor's sentence doesn't name another route",
    doctors,
    { route: { text: "Intravenous" } },
    { text: ours.text },
  ],
  ["an emptied sentence is ours again", doctors, { text: undefined }, { text: ours.text }],
  [
    "a treatment without an end gets none",
    { ...dose(10, "mg"), timing: daily(2) },
    dose(20, "mg"),
    { timing: daily(2), text: "Take 20 mg, 2 times a day." },
  ],
])("editing: %s", (_, stored, changes, expected) => {
  // The changes are laid over the stored dosage first, then the sentence is retold, and only that
  // result goes on to `editedDosage`.
  const edited = editedDosage(retoldDosage({ ...stored, ...changes }, stored, stored), stored);
  // Only the keys named in the changes or the expectation are really checked, since all others are
  // compared with themselves. A row that cares about the timing must therefore name it, as the one
  // without an end does. The expectation is spread last, so it wins where the change set the text
  // to undefined.
  expect(edited).toEqual({ ...edited, ...changes, ...expected });
});

test("a dose that only the doctor's sentence told is asked for once that gives way", () => {
  // No dose in numbers: the 500 mg stand in the sentence alone, so whatever replaces the sentence
  // loses them.
  const stored = { text: "500 mg if the pain is strong", route: routeConcept(DEFAULT_ROUTE) };
  // `as const` keeps "d" a literal type, which the unit of a FHIR timing asks for; a plain string
  // would not fit.
  const timing = { repeat: { duration: 5, durationUnit: "d" } } as const;
  const changed = retoldDosage({ ...stored, timing }, stored, stored);
  // The new timing has replaced the doctor's sentence, and with it the only mention of a dose, so
  // the dosage counts as incomplete.
  expect(isDosageComplete(changed, stored)).toBe(false);
  // With the doctor's words put back behind the new sentence the dose is told again, and no number
  // is needed.
  expect(isDosageComplete({ ...changed, text: `${changed.text} ${stored.text}` }, stored)).toBe(true);
});
