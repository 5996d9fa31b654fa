/*
 * Turns the many ways a dose unit is written into one key of a table, and a key back into the unit
 * and code that are stored. A lookup by spelling is built from the table once, when the module
 * loads. Reading a Quantity goes through that lookup, first by code and then by unit, while
 * writing takes the entry straight from the table by its key.
 */
import type { Quantity } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { ownEntry } from "./ownEntry";

/** What doses are counted in → UCUM code, the unit as it is stored, and how others write it, in lower case. */
export const DOSE_UNITS = {
  tablet: {
    code: "{tbl}",
    unit: "tablet",
    spellings: [
      "{tablet}",
      "{tab}",
      "tab",
      "tabs",
      "tablets",
      "tablet(s)",
      "tbl",
      "comprimé",
      "comprimés",
      "cp",
    ],
  },
  capsule: {
    code: "{capsule}",
    unit: "capsule",
    spellings: ["{cap}", "cap", "caps", "capsules", "capsule(s)", "gélule", "gélules"],
  },
  sachet: { code: "{sachet}", unit: "sachet", spellings: ["sachets"] },
  suppository: {
    code: "{suppository}",
    unit: "suppository",
    spellings: ["supp", "suppositories", "suppositoire", "suppositoires"],
  },
  drop: { code: "[drp]", unit: "drop", spellings: ["{drop}", "drops", "gtt", "gtts", "goutte", "gouttes"] },
  puff: { code: "{puff}", unit: "puff", spellings: ["[puff]", "puffs", "bouffée", "bouffées"] },
  application: { code: "{application}", unit: "application", spellings: ["applications"] },
  ml: { code: "mL", unit: "mL", spellings: [] },
  iu: { code: "[iU]", unit: "IU", spellings: ["ui"] },
  ug: { code: "ug", unit: "µg", spellings: ["μg", "mcg"] },
  mg: { code: "mg", unit: "mg", spellings: [] },
  g: { code: "g", unit: "g", spellings: [] },
} as const satisfies Record<string, { code: string; unit: string; spellings: readonly string[] }>;

type DoseUnit = keyof typeof DOSE_UNITS;

/**
 * A Map keeps the last value set for a key, so a spelling listed under two entries would silently
 * belong to the later one.
 */
const unitsBySpelling = new Map(
  (Object.keys(DOSE_UNITS) as DoseUnit[]).flatMap((key) => {
    const { code, unit, spellings } = DOSE_UNITS[key];
    // Code and unit are lower-cased as well, or "[iU]" and "mL" would never match the lower-cased
    // text that is looked up.
    return [code, unit, ...spellings].map((text) => [text.toLowerCase(), key] as const);
  }),
);

/**
 * " Tabs " is looked up as "tabs" and gives "tablet".
 */
const unitOf = (text = "") => unitsBySpelling.get(text.trim().toLowerCase());

/** Nothing for a unit that isn't in the table, whose own words then stand. */
export const doseUnitOf = ({ code, unit }: Quantity = {}): DoseUnit | undefined =>
  unitOf(code) ?? unitOf(unit);

/**
 * True for a unit the table doesn't know as well, where doseUnitOf gives undefined.
 */
export const hasDoseUnit = ({ code, unit }: Quantity = {}) => !!(code || unit);

/** What is stored of a chosen unit. */
export function doseUnitFields(key: string): Pick<Quantity, "unit" | "code" | "system"> {
  const chosen = ownEntry<{ code: string; unit: string }>(DOSE_UNITS, key);
  // An unknown key gives an empty object, so spreading the result overwrites nothing.
  return chosen ? { unit: chosen.unit, system: FHIR_SYSTEM.UCUM, code: chosen.code } : {};
}
