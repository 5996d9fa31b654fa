/*
 * Gathers the tables of demo resources into one list. Each table is built once, when its module is
 * first imported, and getFhirData() then hands out a fresh copy per call. Values taken from the
 * clock at load, such as the vaccine expiry dates, are therefore the same in each copy.
 */
import type { FhirResource } from "fhir/r4";
import { ALLERGY_INTOLERANCES } from "./allergyIntolerances";
import { APPOINTMENTS } from "./appointments";
import { CLAIMS } from "./claims";
import { CONDITIONS } from "./conditions";
import { CONTRACTS } from "./contracts";
import { COVERAGES } from "./coverages";
import { ENCOUNTERS } from "./encounters";
import { FAMILY_MEMBER_HISTORY } from "./familyMemberHistory";
import { HEALTHCARE_SERVICES } from "./healthcareServices";
import { IMMUNIZATIONS } from "./immunizations";
import { INVOICES } from "./invoices";
import { MEDICATION_REQUESTS } from "./medicationRequests";
import { OBSERVATIONS } from "./observations";
import { ORGANIZATIONS } from "./organizations";
import { PATIENTS } from "./patients";
import { PLAN_DEFINITIONS } from "./planDefinitions";
import { PRACTITIONER_ROLES } from "./practitionerRoles";
import { PRACTITIONERS } from "./practitioners";
import { PROCEDURES } from "./procedures";
import { QUESTIONNAIRES } from "./questionnaires";
import { SCHEDULES } from "./schedules";
import { SERVICE_REQUESTS } from "./serviceRequests";
import { SLOTS } from "./slots";
import { TASKS } from "./tasks";
import { VISION_PRESCRIPTIONS } from "./visionPrescriptions";

/** In this order a store lists them. */
const TABLES: FhirResource[][] = [
  ALLERGY_INTOLERANCES,
  APPOINTMENTS,
  CLAIMS,
  CONDITIONS,
  CONTRACTS,
  COVERAGES,
  ENCOUNTERS,
  FAMILY_MEMBER_HISTORY,
  IMMUNIZATIONS,
  INVOICES,
  MEDICATION_REQUESTS,
  OBSERVATIONS,
  ORGANIZATIONS,
  PATIENTS,
  PLAN_DEFINITIONS,
  PRACTITIONER_ROLES,
  PRACTITIONERS,
  PROCEDURES,
  QUESTIONNAIRES,
  SCHEDULES,
  SERVICE_REQUESTS,
  SLOTS,
  TASKS,
  VISION_PRESCRIPTIONS,
  HEALTHCARE_SERVICES,
];

/** All demo resources, copied at each call: whoever stores them may change them. */
export function getFhirData(): FhirResource[] {
  // flat() removes one level, from tables to rows, and keeps repeated ids such as contract-001.
  // The JSON round trip also separates objects that several resources share, and drops keys whose
  // value is undefined. Its result is typed any, so the compiler doesn't check it against the
  // return type.
  return JSON.parse(JSON.stringify(TABLES.flat()));
}
