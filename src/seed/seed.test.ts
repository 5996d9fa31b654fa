/*
 * Checks the assembled seed data as a whole: how many resources remain of each type, whether
 * references and demo users lead to existing resources, which duplicate wins, and whether callers
 * get independent copies. Most tests first load the rows into a map keyed by type and id, as a
 * store would.
 */
import type { FhirResource, Organization, Reference } from "fhir/r4";
import { getFhirData } from "./index";
import { USERS } from "./users";

/**
 * This has the same form as a FHIR reference, such as "Patient/patient-001", so a reference can be
 * looked up in the map as it stands.
 */
const key = (resource: FhirResource) => `${resource.resourceType}/${resource.id}`;

/** What a store ends up with: one resource an id, the last row winning. */
const stored = () => new Map(getFhirData().map((resource) => [key(resource), resource]));

function referencesIn(value: unknown): string[] {
  if (Array.isArray(value)) return value.flatMap(referencesIn);
  if (!value || typeof value !== "object") return [];
  const { reference } = value as Reference;
  // A reference starting with "#" points to a resource contained in the same one, so it has no
  // entry of its own in the map.
  const own = typeof reference === "string" && !reference.startsWith("#") ? [reference] : [];
  return [...own, ...Object.values(value).flatMap(referencesIn)];
}

/** Resources that only exist inside others, and the samples that tasks and contracts point at. */
const OUTSIDE = [
  /^PaymentReconciliation\/paymentreconciliation-00[1-5]$/,
  /^DiagnosticReport\/dr-01[57]$/,
  /^Insurance\//,
  /\/([a-z-]*example|f001|medrx002)$/,
];

test("the store holds this many resources of each type", () => {
  const counts: Record<string, number> = {};
  // Repeated ids are already merged here: the six procedure rows count as 4.
  for (const { resourceType } of stored().values()) counts[resourceType] = (counts[resourceType] ?? 0) + 1;
  // A type missing from this list fails the test too, so new seed rows usually mean a new number
  // here.
  expect(counts).toEqual({
    AllergyIntolerance: 3,
    Appointment: 28,
    Claim: 2,
    Condition: 16,
    Contract: 6,
    Coverage: 4,
    Encounter: 21,
    FamilyMemberHistory: 9,
    Immunization: 14,
    Invoice: 5,
    MedicationRequest: 11,
    Observation: 45,
    Organization: 99,
    Patient: 3,
    PlanDefinition: 1,
    PractitionerRole: 34,
    Practitioner: 24,
    Procedure: 4,
    Questionnaire: 2,
    Schedule: 28,
    ServiceRequest: 11,
    Slot: 28,
    Task: 6,
    VisionPrescription: 4,
    HealthcareService: 38,
  });
});

test("every reference leads to a resource of the set", () => {
  const resources = stored();
  // The search covers the raw rows, so even a row that a later one replaces must have working
  // references.
  const lost = getFhirData()
    .flatMap(referencesIn)
    .filter((reference) => !resources.has(reference) && !OUTSIDE.some((known) => known.test(reference)));
  expect(lost).toEqual([]);
});

test("where an id repeats, the last row is the one to keep", () => {
  const resources = stored();
  expect(resources.get("Condition/condition-006")).toMatchObject({
    code: { text: "Neurocutaneous melanosis sequence" },
  });
  expect(resources.get("Observation/observation-024")).not.toHaveProperty("subject");
  expect(resources.get("Procedure/procedure-004")).toMatchObject({ code: { coding: [{ code: "406009" }] } });
  expect(resources.get("Contract/contract-001")).toHaveProperty("subject.0.extension");
});

test("changing what was handed out leaves the next copy as it was", () => {
  const before = getFhirData();
  const untouched = JSON.stringify(before);
  // The deletion alters the objects in before, which is why the text to compare with was taken
  // first.
  for (const resource of before) delete resource.id;
  expect(JSON.stringify(getFhirData())).toBe(untouched);
});

test("the hospital's departments come in the order of its department picker", () => {
  const departments = getFhirData()
    .filter((resource): resource is Organization => resource.resourceType === "Organization")
    .filter(({ partOf }) => partOf?.reference === "Organization/organization-001");
  expect(departments.map(({ name }) => name)).toEqual([
    "Administration",
    "General Medicine",
    "Psychiatry",
    "Gynecology-Obstetrics",
    "Surgery and specialized",
    "Medical Analysis Laboratory",
    "Medical imaging center",
    "Ophtalmology",
    "Optometry",
    "Pharmacy",
    "Pediatric Medicine",
  ]);
});

test("every demo user is tied to people of the set, under the user's own id", () => {
  const resources = stored();
  expect(Object.keys(USERS)).toHaveLength(26);
  for (const [id, user] of Object.entries(USERS)) {
    expect(user.id).toBe(id);
    // Each of these links is optional, so missing ones are dropped before the lookup.
    const people = [
      user.practitionerReference,
      user.roleReference,
      ...(user.patientDependents ?? []).map(({ patientId }) => `Patient/${patientId}`),
    ].filter((reference) => reference !== undefined);
    expect(people.filter((reference) => !resources.has(reference))).toEqual([]);
    // Both references could exist and still belong to different people, so the role must name the
    // user's own practitioner.
    if (user.roleReference) {
      expect(resources.get(user.roleReference)).toMatchObject({
        practitioner: { reference: user.practitionerReference },
      });
    }
  }
});
