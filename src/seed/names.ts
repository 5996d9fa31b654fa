/*
 * Holds the names of the demo's people and insurers in one place and derives references, display
 * names and mail addresses from them. Callers pass an id; its type comes from the keys of the
 * table, so an unknown id fails to compile. Since person takes its display text from displayName,
 * a name changed in the table changes in the references as well.
 */
import type { HumanName, Reference } from "fhir/r4";

/** Everybody in the demo network. References show the same name as the person's own record. */
const PEOPLE = {
  "practitioner-001": { family: "ATANGANA", given: ["Emmanuel"] },
  "practitioner-002": { family: "FOTSO", given: ["Serge"] },
  "practitioner-003": { family: "NJOYA", given: ["Hervé"] },
  "practitioner-004": { family: "MBALLA", given: ["Solange", "Marie"], prefix: ["Dr"], suffix: ["MD"] },
  "practitioner-005": { family: "KAMGA", given: ["Estelle"], prefix: ["Dr"], suffix: ["MD"] },
  "practitioner-006": { family: "ENOW", given: ["Brigitte"], prefix: ["Dr"] },
  "practitioner-007": { family: "TCHINDA", given: ["Roland"], prefix: ["Dr"] },
  "practitioner-008": { family: "NGUEMO", given: ["Achille"], prefix: ["Dr"] },
  "practitioner-100": { family: "EBONGUE", given: ["Florence"], prefix: ["Dr"] },
  "practitioner-101": { family: "SIMO", given: ["Nadège"], prefix: ["Dr"] },
  "practitioner-102": { family: "AYUK", given: ["Patience"], prefix: ["Dr"] },
  "practitioner-013": { family: "OWONA", given: ["Didier"], prefix: ["Dr"] },
  "practitioner-014": { family: "FOKOU", given: ["Mireille"], prefix: ["Dr"] },
  "practitioner-015": { family: "BELINGA", given: ["Carine"], prefix: ["Dr"] },
  "practitioner-016": { family: "NDONGO", given: ["Rosine"], prefix: ["Dr"] },
  "practitioner-017": { family: "TABI", given: ["Vanessa"], prefix: ["Dr"] },
  "practitioner-018": { family: "NANA", given: ["Gilbert"], prefix: ["Dr"] },
  "practitioner-019": { family: "MANGA", given: ["Laure"], prefix: ["Dr"] },
  "practitioner-020": { family: "WAFFO", given: ["Cédric"], prefix: ["Dr"] },
  "practitioner-030": { family: "Ngassa", given: ["Sandrine"], prefix: ["As"] },
  "practitioner-031": { family: "Etame", given: ["Blaise"], prefix: ["As"] },
  "practitioner-032": { family: "Bello", given: ["Aïcha"], prefix: ["As"] },
  "practitioner-033": { family: "MOUKOKO", given: ["Junior"], prefix: ["As"] },
  "practitioner-713": { family: "ADMIN", given: ["Super"] },
  "patient-001": { family: "ESSOMBA", given: ["Clarisse"], prefix: ["Mrs"] },
  "patient-002": { family: "ESSOMBA", given: ["Grace Divine"] },
  "patient-003": { family: "ESSOMBA", given: ["Yannick Steve"] },
} satisfies Record<string, HumanName>;

/**
 * Grows with the table: a new entry there is enough to make its id usable everywhere.
 */
export type PersonId = keyof typeof PEOPLE;

/**
 * Hands out the table's own object, not a copy, so callers must not modify it.
 */
export const humanName = (id: PersonId): HumanName => PEOPLE[id];

/** Title, given names and family name, as references display a person. */
export function displayName(id: PersonId): string {
  // The HumanName annotation is needed because some entries have no prefix key, which their exact
  // types would not let us read. The empty defaults make a missing title vanish without leaving a
  // blank. The suffix is not part of the result.
  const { prefix = [], given = [], family }: HumanName = PEOPLE[id];
  return [...prefix, ...given, family].join(" ");
}

export function person(id: PersonId): Reference {
  // The id's prefix decides: anything that does not start with "patient" counts as a practitioner.
  const type = id.startsWith("patient") ? "Patient" : "Practitioner";
  return { reference: `${type}/${id}`, display: displayName(id) };
}

export function emailAddress(id: PersonId): string {
  const { given, family } = PEOPLE[id];
  // NFD splits an accented letter into the plain letter and a combining mark, and the replace then
  // drops the mark, so "é" ends up as "e". Without the split the accent would stay. Only the first
  // given name is used.
  const mailbox = [given[0], family]
    .join(".")
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "");
  return `${mailbox.toLowerCase()}@example.com`;
}

/**
 * Shared with the organization list, so that an insurer's record and the references to it show the
 * same name.
 */
export const INSURER_NAMES = {
  "organization-027": "Sahaba Assurances SA",
  "organization-028": "Nkol Santé Assurances SARL",
};

/**
 * Accepts just the keys of INSURER_NAMES; an insurer has to be entered there before it can be
 * referred to.
 */
export const insurer = (id: keyof typeof INSURER_NAMES): Reference => ({
  reference: `Organization/${id}`,
  display: INSURER_NAMES[id],
});
