import type { Names } from "#/fhir/codeNames";

/** A coding as the tables write it: nothing left out. */
interface CatalogueCoding {
  system: string;
  code: string;
  display: string;
}

/** An entry without a standard code is known by its `id` in the local code system. */
type MainCode = Pick<CatalogueCoding, "system" | "code"> | { system?: never; code?: never };

interface EntryDetails {
  /** Table prefix and slug of `fr`. Stored in patients' records where the entry has no standard code. */
  id: string;
  fr: string;
  /** The plain English name, which may be more exact than the title of the code. */
  display: string;
  /** Searched, never shown. They may say more or less than the entry. */
  synonyms?: readonly string[];
  /** Others that say exactly the same, such as the title of the code: records that use them read like the entry. */
  otherNames?: readonly string[];
  /** What the code says by itself, where that isn't the entry: "Anaemia" for severe anaemia. */
  codeNames?: Names;
  /** Codes of the same system that records were stored with before a more exact one was known. */
  formerCodes?: readonly string[];
  /** The same concept in a second code system. */
  codings?: readonly CatalogueCoding[];
  kind?: string;
  group?: string;
  /** UCUM unit of the measured value. */
  unit?: string;
  source?: string;
  /** Says that no verified standard code was found. */
  verify?: string;
  /** Laboratory tests: normal values of an adult. */
  referenceRange?: { low?: number; high?: number; text: string };
  note?: string;
  /** Vital signs: LOINC codes of a panel's components. */
  panel?: readonly string[];
  /** Medicines: item numbers in the national list of essential medicines. */
  lnme?: readonly number[];
  presentations?: readonly { dosage: string; form: string }[];
  atcLevel?: number;
}

export type CatalogueEntry = EntryDetails & MainCode;

export type CatalogueTable = readonly CatalogueEntry[];
