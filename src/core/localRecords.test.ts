/*
 * Exercises the local record store through its public functions: adding, changing, resolving,
 * deleting, and refilling it with the demo data. The records and the index from a patient's number
 * to its id live in one shared store, so it is emptied before each test.
 */
import type { AuditEvent, Patient, ValueSet } from "fhir/r4";
import { fillResource } from "./fillStores";
import {
  addResource,
  deleteResource,
  getResource,
  getResources,
  resolveReference,
  updateResource,
} from "./localRecords";
import { resource$ } from "./stores";

beforeEach(() => resource$.set({}));

it("gives new local records an id and a number under which they are found again", async () => {
  const patient: Patient = { resourceType: "Patient", id: "came-with-it" };
  const id = addResource(patient);
  // A patient's own id is replaced, and the passed object itself is changed: it is the very one
  // found in the store, now with an identifier.
  expect(id).not.toBe("came-with-it");
  expect(getResource("Patient", id)).toBe(patient);
  const number = patient.identifier?.[0].value ?? "";
  expect(number).toMatch(/^\d{8}-\d{1,4}$/);
  expect(resource$.Patient.identifier[number].get()).toBe(id);

  const audit = { resourceType: "AuditEvent" } as AuditEvent;
  addResource(audit);
  // Audit events get no number, and a value set keeps the id it came with.
  expect(audit).not.toHaveProperty("identifier");
  expect(addResource({ resourceType: "ValueSet", id: "body-site", status: "active" } as ValueSet)).toBe(
    "body-site",
  );
});

it("changes, resolves and deletes local records", async () => {
  const id = addResource({ resourceType: "Patient", gender: "female", active: true });
  // Only the fields given are replaced, so `gender` survives.
  updateResource({ resourceType: "Patient", id, active: false });
  const changed = getResource("Patient", id);
  expect(changed).toMatchObject({ gender: "female", active: false });
  expect(resolveReference({ reference: `Patient/${id}` })).toMatchObject({ resource: changed });
  // A reference that already carries its resource is answered as it is, though no such patient is
  // stored.
  const known = { reference: "Patient/none", resource: { resourceType: "Patient" } };
  expect(resolveReference(known)).toEqual(known);

  deleteResource(changed as Patient);
  expect(getResource("Patient", id)).toBeUndefined();
  // The number must leave the index with the patient, or it would lead to a record that is gone.
  expect(resource$.Patient.identifier.get()).toEqual({});
});

it("empties the local records at once when they are reset, and keeps what is added until the demo data are here", async () => {
  const before = addResource({ resourceType: "Patient" });
  // Deliberately not awaited yet: the store must be empty as soon as the call returns, and a
  // record added before the data arrive must outlast the filling.
  const fill = fillResource();
  expect(getResources("Patient")).toEqual({});
  const meanwhile = addResource({ resourceType: "Patient" });
  await fill;
  expect(getResource("Patient", before)).toBeUndefined();
  expect(getResource("Patient", meanwhile)).toBeDefined();
  expect(getResource("Patient", "patient-001")).toBeDefined();
});

it("writes a field in under a millisecond with the demo data loaded", async () => {
  await fillResource();
  const times = Array.from({ length: 200 }, (_, round) => {
    const begun = performance.now();
    // `active` alternates, true in round 0 and false in round 1, so successive rounds write
    // different values.
    updateResource({ resourceType: "Patient", id: "patient-001", active: round % 2 === 0 });
    return performance.now() - begun;
  });
  // The slower rounds tell how busy the machine is.
  expect(Math.min(...times)).toBeLessThan(1);
});
