/*
 * Seed allergies for three patients, each made of the shared RECORDED fields and its own.
 */
import type { AllergyIntolerance } from "fhir/r4";
import { concept, reference } from "./elements";

/**
 * Checked with satisfies rather than annotated as Partial, which would make resourceType optional
 * and the spread entries no longer valid resources. The spread is shallow, so the entries share
 * one clinicalStatus object.
 */
const RECORDED = {
  resourceType: "AllergyIntolerance",
  clinicalStatus: concept("active", "Active"),
  onsetDateTime: "2025-01-13T15:30:00Z",
  recordedDate: "2025-01-13T15:30:00Z",
} satisfies Partial<AllergyIntolerance>;

/**
 * RECORDED is spread first, so a field set in an entry wins over the shared one.
 */
export const ALLERGY_INTOLERANCES: AllergyIntolerance[] = [
  {
    ...RECORDED,
    id: "allergyintolerance-001",
    patient: reference("Patient/patient-001"),
    code: concept("159002", "Ferrocyanide salt"),
    type: "allergy",
    criticality: "high",
    verificationStatus: concept("confirmed", "Confirmed"),
    onsetString: "2024-10-01",
  },
  {
    ...RECORDED,
    id: "allergyintolerance-002",
    patient: reference("Patient/patient-002"),
    code: concept("261000", "Codeine phosphate"),
    criticality: "low",
    verificationStatus: concept("unconfirmed", "Unconfirmed"),
    onsetString: "2025-01-15",
  },
  {
    ...RECORDED,
    id: "allergyintolerance-003",
    patient: reference("Patient/patient-003"),
    code: concept("159002", "Ferrocyanide salt"),
    type: "allergy",
    criticality: "high",
    verificationStatus: concept("confirmed", "Confirmed"),
    onsetString: "2024-03-01",
  },
];
