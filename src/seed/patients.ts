/*
 * Builds three seed patients by spreading one set of common fields into each record and then
 * adding the personal ones, with the name obtained by the patient's own id. The common general
 * practitioner is practitionerrole-004, which the role seed data ties to practitioner-004.
 */
import type { CodeableConcept, Patient } from "fhir/r4";
import { reference } from "./elements";
import { humanName } from "./names";

/**
 * One object serves all three patients, so changing it in place would change each of them.
 */
const ENGLISH = { language: { coding: [{ code: "en", display: "English" }] } };

/**
 * The spread is shallow: the three patients hold the very same address and generalPractitioner
 * arrays.
 */
const SHARED = {
  resourceType: "Patient",
  address: [{ city: "New York", district: "Queens" }],
  active: true,
  generalPractitioner: [reference("PractitionerRole/practitionerrole-004")],
  language: "en",
} satisfies Patient;

/**
 * Must stay above PATIENTS, which calls it while the module loads.
 */
const maritalStatus = (code: string, display: string): CodeableConcept => ({
  coding: [{ system: "http://terminology.hl7.org/CodeSystem/v3-MaritalStatus", code, display }],
});

export const PATIENTS: Patient[] = [
  {
    ...SHARED,
    id: "patient-001",
    identifier: [{ value: "20250101-001" }],
    name: [humanName("patient-001")],
    maritalStatus: maritalStatus("M", "Married"),
    birthDate: "1988-12-12",
    gender: "female",
    communication: [ENGLISH, { language: { coding: [{ code: "fr", display: "Français" }] } }],
  },
  {
    ...SHARED,
    id: "patient-002",
    identifier: [{ value: "20250101-002" }],
    name: [humanName("patient-002")],
    maritalStatus: maritalStatus("S", "Single"),
    birthDate: "2012-12-12",
    gender: "female",
    communication: [ENGLISH],
  },
  {
    ...SHARED,
    id: "patient-003",
    identifier: [{ value: "20250101-003" }],
    name: [humanName("patient-003")],
    maritalStatus: maritalStatus("S", "Single"),
    birthDate: "2000-12-12",
    gender: "male",
    communication: [ENGLISH, { language: { coding: [{ code: "fr", display: "French" }] } }],
  },
];
