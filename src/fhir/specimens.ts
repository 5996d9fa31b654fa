/*
 * Turns what a collection form holds into the payload to store, and lists the types and units on
 * offer. specimenPayload tidies the type, works out body site and quantity through two helpers,
 * and leaves out the key of whichever comes back undefined. It passes the collection time on
 * untouched, so collectionDateTime has to be called separately to make an instant from a date and
 * a time.
 */
import type { CodeableConcept, Coding, Specimen } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { tidyText } from "./tidyText";
import { readNumber } from "./typedNumbers";

/** SNOMED CT specimen type → English display. */
export const SPECIMEN_TYPES: Record<string, string> = {
  "119297000": "Blood specimen",
  "122555007": "Venous blood specimen",
  "122554006": "Capillary blood specimen",
  "119364003": "Serum specimen",
  "119361006": "Plasma specimen",
  "122575003": "Urine specimen",
  "119339001": "Stool specimen",
  "119334006": "Sputum specimen",
  "258450006": "Cerebrospinal fluid sample",
  "258529004": "Throat swab",
  "258500001": "Nasopharyngeal swab",
  "309051001": "Body fluid sample",
  "119376003": "Tissue specimen",
  "445295009": "Blood specimen with EDTA",
  "122552005": "Arterial blood specimen",
  "708049000": "Plasma specimen with ethylenediamine tetraacetic acid",
  "708048008": "Plasma specimen with citrate",
  "446272009": "Blood specimen submitted in heparinized collection tube",
  "698276005": "First stream urine specimen",
  "258574006": "Mid-stream urine specimen",
  "276833005": "24 hour urine specimen",
  "258520000": "Vaginal swab",
  "276446009": "Cervical smear specimen",
  "258524009": "Cervical swab",
  "258530009": "Urethral swab",
  "258531008": "Wound swab",
  "418564007": "Pleural fluid specimen",
  "309201001": "Ascitic fluid specimen",
  "119332005": "Synovial fluid specimen",
  "119323008": "Pus specimen",
  "119347001": "Seminal fluid specimen",
  "446676001": "Expressed breast milk specimen",
  "309166000": "Ear swab specimen",
  "258498002": "Conjunctival swab",
  "119359002": "Bone marrow specimen",
  "446952006": "Specimen from skin obtained by scraping",
  "122572000": "Vomitus specimen",
  "168137004": "Gastric aspirate specimen",
};

/** Types without a SNOMED CT code, offered under their own name. */
export const SPECIMEN_LOCAL_TYPES = ["Plasma hépariné", "Plasma fluoré"] as const;

export const SPECIMEN_UNITS = ["mL", "uL", "L", "g", "mg"] as const;

/** What the collection form holds. */
export interface SpecimenInput {
  /** A code or a typed label. */
  type?: string;
  collectedDateTime: string;
  bodySite?: CodeableConcept;
  /** As typed. */
  quantity?: string;
  unit?: string;
}

export interface SpecimenPayload {
  type: string;
  collectedDateTime: string;
  bodySite?: Coding;
  /**
   * Present only for an amount above zero with a unit; the code is that unit as given.
   */
  quantity?: { value: number; code: string };
}

/** The instant of a local date and time; without a time, local midnight. */
export function collectionDateTime(date: string, time = ""): string | undefined {
  // Only the shape is checked, so Date carries a surplus day over: 2024-02-31 becomes 2 March.
  const day = /^(\d{4})-(\d{2})-(\d{2})$/.exec(date)?.slice(1).map(Number);
  if (!day) return undefined;
  const [year = 0, month = 0, dayOfMonth = 0] = day;
  // The pattern is open at its end, so "08:30:15" gives 8 and 30. A time that doesn't match, such
  // as "8:30", counts as midnight.
  const [hour = 0, minute = 0] = /^(\d{2}):(\d{2})/.exec(time)?.slice(1).map(Number) ?? [];
  // Date counts months from 0, so March goes in as 2. The parts are local and the result is UTC:
  // 08:30 at UTC+1 becomes 07:30Z.
  return new Date(year, month - 1, dayOfMonth, hour, minute).toISOString();
}

export function specimenPayload(input: SpecimenInput): SpecimenPayload {
  const bodySite = siteCoding(input.bodySite);
  const quantity = specimenQuantity(input);
  return {
    type: tidyText(input.type),
    collectedDateTime: input.collectedDateTime,
    ...(bodySite && { bodySite }),
    ...(quantity && { quantity }),
  };
}

/**
 * Reduces a concept to one coding: SNOMED CT first, then the local system, then the plain text.
 */
function siteCoding(site?: CodeableConcept): Coding | undefined {
  // A coding of the wanted system that lacks a code is passed over, and the search goes on.
  const codingOf = (wanted: string) => site?.coding?.find(({ system, code }) => system === wanted && code);
  const standard = codingOf(FHIR_SYSTEM.SNOMED_CT);
  if (standard) {
    const { system, code, display } = standard;
    return { system, code, ...(display && { display }) };
  }
  // A local code is itself the label, so the same tidied text serves as code and display.
  const text = tidyText(codingOf(FHIR_SYSTEM.TALVO_LOCAL)?.code ?? site?.text);
  return text ? { system: FHIR_SYSTEM.TALVO_LOCAL, code: text, display: text } : undefined;
}

function specimenQuantity({ quantity = "", unit }: SpecimenInput) {
  // Exactly one number is accepted. With none, value falls back to 0 and fails the test below; a
  // second one drops the quantity, since it would be unclear which is meant.
  const [value = 0, other] = readNumber(quantity);
  return unit && value > 0 && other === undefined ? { value, code: unit } : undefined;
}

/**
 * Undefined for a type without a SNOMED CT coding.
 */
export const specimenTypeCode = (specimen: Specimen) =>
  specimen.type?.coding?.find(({ system }) => system === FHIR_SYSTEM.SNOMED_CT)?.code;
