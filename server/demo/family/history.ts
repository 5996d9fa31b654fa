/*
 * Builds the conditions, vaccinations and other background of a demo patient. condition is the
 * shared builder: consultations.ts uses it for what was found at a visit, and lifelongHistory for
 * an illness tied to no visit. lifelongHistory gathers the long-standing facts, calling the
 * builders where they exist and writing out the resources that occur just once. Days are offsets
 * from today, and ids and references come from the Owner.
 */
import type { CodeableConcept, Condition } from "fhir/r4";
import type { ResourceOf, StoredResource } from "../../storage";
import { coded, concept, snomed } from "../coded";
import { type Owner, role } from "./owner";

/**
 * The key becomes the code of the category and the value its display text.
 */
const CATEGORIES = {
  "problem-list-item": "Problem",
  symptom: "Symptom",
  "encounter-diagnosis": "Encounter diagnosis",
};

interface Finding {
  name: string;
  code: CodeableConcept;
  category: keyof typeof CATEGORIES;
  day: number;
  /**
   * Name of the encounter without the owner's suffix, which is added when the reference is made.
   * Left out, the condition belongs to no encounter.
   */
  visit?: string;
  onset?: string;
  isOver?: boolean;
  /**
   * Spread last in condition, so a field given here replaces the one built there, and an extension
   * list is taken as it is.
   */
  more?: Partial<Condition>;
}

/**
 * Writes a confirmed, mild condition recorded at 09:20 on the given day, within the 09:00 to 09:30
 * span of a finished consultation. Without isOver it counts as active, so an illness that has
 * passed must say so.
 */
export function condition(
  { id, subject, to, days }: Owner,
  { name, code, category, day, visit, onset, isOver, more }: Finding,
): ResourceOf<"Condition"> {
  return {
    resourceType: "Condition",
    id: id(name),
    category: [concept(category, CATEGORIES[category])],
    code,
    subject,
    ...(visit && { encounter: to("Encounter", visit) }),
    recordedDate: days.at(day, "09:20"),
    asserter: role("004"),
    severity: snomed("255604002", "Mild"),
    clinicalStatus: isOver ? concept("resolved", "Resolved") : concept("active", "Active"),
    verificationStatus: concept("confirmed", "Confirmed"),
    ...(onset && { onsetString: onset }),
    ...more,
  };
}

/**
 * Names the CVX code system explicitly, because a short number such as "37" identifies a vaccine
 * only within that list.
 */
const vaccine = (code: string, display: string) => concept(code, display, "http://hl7.org/fhir/sid/cvx");

interface Vaccination {
  name: string;
  code: string;
  display: string;
  day: number;
}

/**
 * The record carries a time, 10:00, while the vaccination itself is dated by days.day, without a
 * time being given.
 */
export const immunization = (
  { id, subject, days }: Owner,
  { name, code, display, day }: Vaccination,
): ResourceOf<"Immunization"> => ({
  resourceType: "Immunization",
  id: id(name),
  status: "completed",
  vaccineCode: vaccine(code, display),
  patient: subject,
  recorded: days.at(day, "10:00"),
  occurrenceDateTime: days.day(day),
});

/** What a doctor should know of Clarisse before anything else. */
export function lifelongHistory(owner: Owner): StoredResource[] {
  // The owner is unpacked for the resources written out below, but still passed whole to condition
  // and immunization, which need it themselves.
  const { id, subject, days } = owner;
  // The hypertension is 420 days old and so precedes the oldest check-up, at 306 days. The
  // penicillin allergy, recorded 900 days ago, is what the instruction of the amoxicillin order in
  // treatments.ts refers to.
  return [
    condition(owner, {
      name: "condition-001",
      code: coded("dx-hypertension-arterielle"),
      category: "problem-list-item",
      day: -420,
      onset: "Depuis la deuxième grossesse",
    }),
    {
      resourceType: "AllergyIntolerance",
      id: id("allergyintolerance-001"),
      patient: subject,
      code: coded("al-penicillines"),
      type: "allergy",
      category: ["medication"],
      criticality: "high",
      clinicalStatus: concept("active", "Active"),
      verificationStatus: concept("confirmed", "Confirmed"),
      recordedDate: days.at(-900, "10:00"),
      reaction: [{ manifestation: [coded("dx-urticaire")] }],
    },
    {
      resourceType: "Procedure",
      id: id("procedure-001"),
      status: "completed",
      subject,
      code: coded("hx-cesarienne"),
      performedPeriod: { start: days.at(-760, "08:00"), end: days.at(-760, "09:00") },
    },
    {
      resourceType: "FamilyMemberHistory",
      id: id("familymemberhistory-001"),
      status: "completed",
      patient: subject,
      date: days.at(-420, "09:30"),
      relationship: concept("MTH", "Mother", "http://terminology.hl7.org/CodeSystem/v3-RoleCode"),
      condition: [{ code: coded("dx-diabete-de-type-2") }, { code: coded("dx-hypertension-arterielle") }],
    },
    immunization(owner, { name: "immunization-001", code: "37", display: "Yellow fever", day: -1500 }),
    immunization(owner, { name: "immunization-002", code: "43", display: "Hepatitis B, adult", day: -400 }),
    immunization(owner, { name: "immunization-003", code: "112", display: "Tetanus", day: -780 }),
  ];
}
