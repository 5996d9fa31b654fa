import type { Dosage } from "fhir/r4";
import { i18n } from "#/i18n/i18n";
import { defaultDosage } from "./dosage";
import { editedDosage } from "./editedDosage";
import { formatDosageInstructionPosology, readPosology } from "./posology";

const posology = (dosage?: Dosage) => formatDosageInstructionPosology(dosage, i18n.t);
const dose = (value: number, unit?: string, code?: string): Dosage => ({
  doseAndRate: [{ doseQuantity: { value, unit, code } }],
});

test.each<[string, Dosage | undefined, string]>([
  ["nothing", undefined, "Take 1 tablet(s), 1 time(s) every 1 day(s), for 1 day(s)."],
  ["a new dosage", defaultDosage("Oral"), "Take 1 tablet(s), 1 time(s) every 1 day(s), for 1 day(s)."],
  ["milligrams", dose(10, "mg"), "Take 10 mg, 1 time(s) every 1 day(s), for 1 day(s)."],
  ["a unit by code alone", dose(90, undefined, "ug"), "Take 90 ug, 1 time(s) every 1 day(s), for 1 day(s)."],
  ["a number alone", dose(0.5), "Take 0.5 tablet(s), 1 time(s) every 1 day(s), for 1 day(s)."],
  ["tablets by code", dose(2, "cp", "{tbl}"), "Take 2 tablet(s), 1 time(s) every 1 day(s), for 1 day(s)."],
  [
    "a dose type and a timing",
    {
      ...dose(5, "mg"),
      extension: [{ url: "dose-type", valueCode: "ml" }],
      timing: { repeat: { frequency: 3, period: 2, periodUnit: "wk", duration: 1, durationUnit: "mo" } },
    },
    "Take 5 ml, 3 time(s) every 2 week(s), for 1 month(s).",
  ],
])("writes the posology of %s", async (_, dosage, sentence) => {
  await i18n.changeLanguage("en");
  expect(posology(dosage)).toBe(sentence);
});

test("writes it in French", async () => {
  await i18n.changeLanguage("fr");
  expect(posology()).toBe("Prendre 1 comprimé(s), 1 fois tous les 1 jour(s), pendant 1 jour(s).");
});

const twiceADay = { repeat: { frequency: 2, period: 1, periodUnit: "d" } } as const;

test.each<[string, Dosage, string, string]>([
  [
    "no duration",
    { ...dose(10, "mg"), timing: twiceADay },
    "Take 10 mg, 2 times a day.",
    "Prendre 10 mg, 2 fois par jour.",
  ],
  ["a dose alone", dose(1), "Take 1 tablet.", "Prendre 1 comprimé."],
  [
    "all numbers",
    {
      ...dose(2),
      timing: { repeat: { frequency: 1, period: 8, periodUnit: "h", duration: 1, durationUnit: "wk" } },
    },
    "Take 2 tablets, 1 time every 8 hours, for 1 week.",
    "Prendre 2 comprimés, 1 fois toutes les 8 heures, pendant 1 semaine.",
  ],
  [
    "a duration alone",
    { timing: { repeat: { duration: 5, durationUnit: "d" } } },
    "For 5 days.",
    "Pendant 5 jours.",
  ],
  ["the doctor's words", { ...dose(1), text: "When it hurts" }, "When it hurts", "When it hurts"],
  ["nothing", {}, "", ""],
])("reads no number into a dosage with %s", async (_, dosage, english, french) => {
  await i18n.changeLanguage("en");
  expect(readPosology(dosage, i18n.t)).toBe(english);
  await i18n.changeLanguage("fr");
  expect(readPosology(dosage, i18n.t)).toBe(french);
});

test("another dose of a stored prescription limits it to no duration", async () => {
  await i18n.changeLanguage("en");
  const stored = { ...dose(10, "mg"), text: "10 mg twice a day", timing: twiceADay };
  const edited = { ...stored, ...dose(20, "mg") };
  expect(editedDosage(edited, stored, i18n.t)).toEqual({
    ...edited,
    text: "Take 20 mg, 2 times a day.",
  });
  const explained = { ...stored, patientInstruction: "With water" };
  expect(editedDosage(explained, stored, i18n.t)).toBe(explained);
});
