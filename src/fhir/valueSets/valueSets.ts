/*
 * Turns the plain text code lists into complete FHIR ValueSet resources and exposes them by id.
 * Each list is parsed by codings, wrapped by expanded in the fields that all sets share, and
 * finished by published or selected; short, ofOwnSystem and ours are shortcuts for the entries of
 * SHORT_LISTS. All of this runs once, when the module is first imported, and every caller then
 * gets the same objects, so a change made to one of them is seen everywhere.
 */
import type { ValueSet, ValueSetExpansionContains } from "fhir/r4";
import { FHIR_SYSTEM } from "../constants";
import { BODY_SITES } from "./codes/bodySites";
import { CLINICAL_FINDINGS, CONDITION_OUTCOMES } from "./codes/clinicalFindings";
import { ETHNICITIES } from "./codes/ethnicities";
import { FAMILY_MEMBERS } from "./codes/familyMembers";
import { LANGUAGES } from "./codes/languages";
import { OBSERVATIONS } from "./codes/observations";
import { PRACTICE_SPECIALTIES } from "./codes/practiceSpecialties";
import { PROCEDURES } from "./codes/procedures";
import { RACES } from "./codes/races";
import { SERVICE_TYPES } from "./codes/serviceTypes";
import { SHORT_LISTS } from "./codes/short";
import { REGISTERED_VACCINES, VACCINES } from "./codes/vaccines";
import type { ValueSetMap } from "./types";

const HL7 = "http://terminology.hl7.org";
/**
 * A constant rather than the current time, so the resources come out the same on every load.
 */
const BUILT = "2025-01-15T08:00:00.000+00:00";

/**
 * A string applies to the whole list; a function picks the system code by code, as clinical does
 * for lists that mix two terminologies.
 */
type System = string | ((code: string) => string);

/** SNOMED CT codes are digits only, LOINC codes end in a hyphen and a check digit. */
const clinical = (code: string) => (code.includes("-") ? FHIR_SYSTEM.LOINC : FHIR_SYSTEM.SNOMED_CT);

/** Reads "code display" lines. */
function codings(lines: string, system?: System, version?: string): ValueSetExpansionContains[] {
  // The lists start and end with a line break inside their backticks; without trim, each would add
  // an empty coding at both ends.
  return lines
    .trim()
    .split("\n")
    .map((line) => {
      // Only the first blank separates, so a display may contain blanks but a code may not:
      // "8480-6 Systolic blood pressure" gives code "8480-6" and display "Systolic blood
      // pressure". Every line needs that blank, because indexOf returns -1 without one and the cut
      // would no longer fall between code and display.
      const blank = line.indexOf(" ");
      const code = line.slice(0, blank);
      return {
        ...(system && { system: typeof system === "string" ? system : system(code) }),
        ...(version && { version }),
        code,
        display: line.slice(blank + 1),
      };
    });
}

/** What all sets share. The expansions are fixed, so nothing in here differs between them. */
function expanded(
  id: string,
  url: string,
  contains: ValueSetExpansionContains[],
  codeSystem = `${HL7}/CodeSystem/${id}`,
): ValueSet {
  // codeSystem goes only into compose; the system on each coding was already set by codings. The
  // offset and count parameters are constants and cut nothing from contains, which is kept whole
  // even for the 1009 body sites.
  return {
    resourceType: "ValueSet",
    id,
    meta: {
      versionId: "1",
      extension: [
        {
          url: "https://talvo.example/fhir/StructureDefinition/valueset-expansion-message",
          valueString: `Expansion pre-calculated at ${BUILT}`,
        },
      ],
    },
    url,
    status: "active",
    compose: { include: [{ system: codeSystem }] },
    expansion: {
      identifier: "6f0e1d3a-52c4-4b7e-9a18-3c5d7e9f1b20",
      timestamp: BUILT,
      offset: 0,
      parameter: [
        { name: "offset", valueInteger: 0 },
        { name: "count", valueInteger: 1000 },
      ],
      contains,
    },
  };
}

/** A published set taken over whole, with the version of its code system. */
function published(
  id: string,
  url: string,
  contains: ValueSetExpansionContains[],
  codeSystem?: string,
): ValueSet {
  const valueSet = expanded(id, url, contains, codeSystem);
  // The expansion is optional in the FHIR type, so timestamp is given ahead of the spread to
  // satisfy the compiler; the spread then writes the same value again. The total follows the list,
  // 2 for vision-product.
  return { ...valueSet, expansion: { timestamp: BUILT, ...valueSet.expansion, total: contains.length } };
}

function selected(
  id: string,
  contains: ValueSetExpansionContains[],
  url = `https://hl7.org/fhir/ValueSet/${id}`,
): ValueSet {
  const valueSet = expanded(id, url, contains);
  // meta is replaced as a whole by the outer spread, so the inner one is needed to keep versionId
  // and the extension.
  return {
    ...valueSet,
    meta: {
      ...valueSet.meta,
      lastUpdated: BUILT,
      profile: ["http://hl7.org/fhir/StructureDefinition/shareablevalueset"],
    },
    text: {
      status: "generated",
      div: `<div xmlns="http://www.w3.org/1999/xhtml">Codes from ${HL7}/CodeSystem/${id}</div>`,
    },
  };
}

/**
 * The id both picks the list and names the set, and its type rejects an id that SHORT_LISTS lacks.
 * Without a system, the codings carry none.
 */
const short = (id: keyof typeof SHORT_LISTS, system?: System) =>
  selected(id, codings(SHORT_LISTS[id], system));

const ofOwnSystem = (id: keyof typeof SHORT_LISTS) => short(id, `${HL7}/CodeSystem/${id}`);

/**
 * The codings carry no system here, and the set's URL is on our own base instead of the HL7 one.
 */
const ours = (id: keyof typeof SHORT_LISTS) =>
  selected(id, codings(SHORT_LISTS[id]), `https://talvo.example/fhir/ValueSet/${id}`);

const RACE = `${HL7}/CodeSystem/v3-Race`;
/**
 * This name differs from the set's id, so it must be passed both to codings and to published,
 * whose default would be derived from "vision-product". The French labels are keyed by its last
 * segment.
 */
const VISION_PRODUCT = `${HL7}/CodeSystem/ex-visionprescriptionproduct`;

const ALL: ValueSet[] = [
  published("v3-Race", `${HL7}/ValueSet/v3-Race`, codings(RACES, RACE, "2018-08-12")),
  published(
    "vision-product",
    "http://hl7.org/fhir/ValueSet/vision-product",
    codings(SHORT_LISTS["vision-product"], VISION_PRODUCT, "4.0.1"),
    VISION_PRODUCT,
  ),
  short("medicationrequest-status"),
  short("request-intent"),
  short("request-status"),
  short("servicerequest-category"),
  short("history-status"),
  selected("procedure-code", codings(PROCEDURES, clinical)),
  selected("body-site", codings(BODY_SITES, clinical)),
  selected("observation-code", codings(OBSERVATIONS, clinical)),
  selected("condition-outcome", codings(CONDITION_OUTCOMES, clinical)),

  short("administrative-gender", "http://hl7.org/fhir/administrative-gender"),
  {
    ...short("allergy-intolerance-criticality", "http://hl7.org/fhir/allergy-intolerance-criticality"),
    description:
      "Estimate of the potential clinical harm, or seriousness, of a reaction to an identified substance.",
  },
  ofOwnSystem("allergyintolerance-clinical"),
  ofOwnSystem("allergyintolerance-verification"),
  ofOwnSystem("condition-category"),
  ofOwnSystem("condition-clinical"),
  ofOwnSystem("condition-ver-status"),
  ofOwnSystem("diagnosis-role"),
  ofOwnSystem("observation-category"),
  short("condition-severity", FHIR_SYSTEM.SNOMED_CT),
  short("event-status", "http://hl7.org/fhir/event-status"),
  short("marital-status", `${HL7}/CodeSystem/v3-MaritalStatus`),
  short("observation-vitalsignresult", FHIR_SYSTEM.LOINC),
  ours("network-member-type"),
  ours("subscriber-type"),
  selected("languages", codings(LANGUAGES, "urn:ietf:bcp:47")),
  selected("c80-practice-codes", codings(PRACTICE_SPECIALTIES, FHIR_SYSTEM.SNOMED_CT)),
  selected("service-type", codings(SERVICE_TYPES, `${HL7}/CodeSystem/service-type`)),
  selected("vaccine-code", [
    ...codings(VACCINES, "http://hl7.org/fhir/sid/cvx"),
    ...codings(REGISTERED_VACCINES, "urn:oid:1.2.36.1.2001.1005.17"),
  ]),
  selected(
    "v2-0063",
    codings(SHORT_LISTS["v2-0063"], `${HL7}/CodeSystem/v2-0063`),
    `${HL7}/ValueSet/v2-0063`,
  ),
  selected(
    "v3-Ethnicity",
    codings(ETHNICITIES, `${HL7}/CodeSystem/v3-Ethnicity`),
    `${HL7}/ValueSet/v3-Ethnicity`,
  ),
  selected(
    "v3-FamilyMember",
    codings(FAMILY_MEMBERS, `${HL7}/CodeSystem/v3-RoleCode`),
    `${HL7}/ValueSet/v3-FamilyMember`,
  ),

  // The clinical catalogues fill the pickers of these; the codes here only name what older records hold.
  selected("condition-code", codings(CLINICAL_FINDINGS, clinical)),
  selected("clinical-findings", codings(CLINICAL_FINDINGS, clinical)),
  short("allergyintolerance-code", FHIR_SYSTEM.SNOMED_CT),
  short("medication-codes", FHIR_SYSTEM.SNOMED_CT),
];

/**
 * Of two sets with the same id, the later one in ALL would silently replace the earlier.
 */
export const VALUE_SETS: ValueSetMap = {
  ValueSet: Object.fromEntries(ALL.map((valueSet) => [valueSet.id, valueSet])),
};
