/*
 * Checks how `expandPlanDefinition` turns the resources contained in a plan into orders for one
 * consultation. Each test hands it a `create` function and looks at what was passed to that
 * function, and in which order. Two tests use `recorder`, which keeps what it receives and answers
 * with new ids; the last uses a mock that refuses.
 */
import type { Encounter, FhirResource, PlanDefinition } from "fhir/r4";
import { expandPlanDefinition } from "./orderSets";

/**
 * The role comes second among the participants, yet it is the one expected as requester.
 */
const encounter = {
  resourceType: "Encounter",
  id: "e1",
  subject: { reference: "Patient/p1" },
  participant: [
    { individual: { reference: "Practitioner/x" } },
    { individual: { reference: "PractitionerRole/r1" } },
  ],
} as Encounter;

const medicationActivity = (fields: object): FhirResource => ({
  resourceType: "ActivityDefinition",
  status: "active",
  kind: "MedicationRequest",
  ...fields,
});

/**
 * The three medication activities name their medicine by reference, by title and not at all. The
 * condition has an empty subject and an old date, both to be replaced, and the substance is there
 * to be left out.
 */
const malariaCare = (): PlanDefinition => ({
  resourceType: "PlanDefinition",
  status: "active",
  contained: [
    { resourceType: "Medication", id: "m1", code: { text: "Artemether" } },
    medicationActivity({ productReference: { reference: "#m1" }, dosage: [{ text: "2 a day" }] }),
    medicationActivity({ title: "Paracetamol", name: "pcm" }),
    medicationActivity({}),
    {
      resourceType: "ActivityDefinition",
      status: "active",
      kind: "ServiceRequest",
      code: { text: "Blood smear" },
    },
    {
      resourceType: "Condition",
      id: "c1",
      subject: {},
      recordedDate: "2001-01-01",
      code: { text: "Malaria" },
    },
    { resourceType: "Substance", code: {} },
  ],
});

/** Stores like the server: each resource under a new id. */
function recorder() {
  const created: FhirResource[] = [];
  const create = async (resource: FhirResource) => {
    // A copy, so that fields set on the resource after the call don't show up in the record.
    created.push({ ...resource });
    return `new-${created.length}`;
  };
  return { created, create };
}

/**
 * A request without a medicine text stays in the list as undefined, so that positions still match
 * the activities.
 */
const medicines = (created: FhirResource[]) =>
  created.flatMap((resource) =>
    resource.resourceType === "MedicationRequest" ? [resource.medicationCodeableConcept?.text] : [],
  );

test("creates every order in turn, tied to the consultation and one moment", async () => {
  const { created, create } = recorder();
  await expandPlanDefinition(malariaCare(), encounter, create);

  const types = ["Medication", ...Array(3).fill("MedicationRequest"), "ServiceRequest", "Condition"];
  expect(created.map((resource) => resource.resourceType)).toEqual(types);
  expect(medicines(created)).toEqual(["Artemether", "Paracetamol", undefined]);
  expect(created[0]?.id).toBe("m1");
  const shared = { subject: { reference: "Patient/p1" }, encounter: { reference: "Encounter/e1" } };
  // The moment isn't known beforehand, so it is taken from the first request and expected again on
  // the service request and the condition.
  const { authoredOn } = created[1] as { authoredOn: string };
  expect(created[1]).toMatchObject({ ...shared, dosageInstruction: [{ text: "2 a day" }], intent: "order" });
  expect(created[4]).toMatchObject({
    ...shared,
    authoredOn,
    requester: { reference: "PractitionerRole/r1" },
    category: [{ coding: [{ code: "108252007" }] }],
  });
  expect(created[5]).toEqual({
    resourceType: "Condition",
    code: { text: "Malaria" },
    recordedDate: authoredOn,
    ...shared,
  });
});

test("applied again, it prescribes the same medicine without creating it twice", async () => {
  const { created, create } = recorder();
  // Both runs must share this object: a fresh plan would have its medication created again, as in
  // the first test.
  const orderSet = malariaCare();
  await expandPlanDefinition(orderSet, encounter, create);
  // Emptied in place, because `create` goes on pushing to this same array.
  created.length = 0;
  await expandPlanDefinition(orderSet, encounter, create);
  expect(created.some((resource) => resource.resourceType === "Medication")).toBe(false);
  expect(medicines(created)[0]).toBe("Artemether");
});

test("a refused create ends it and reaches the caller", async () => {
  // The medication is accepted and the first request refused. A third call would succeed on this
  // mock, so the count of two shows that nothing is sent after the refusal.
  const create = jest.fn().mockResolvedValueOnce("m").mockRejectedValueOnce(new Error("refused"));
  await expect(expandPlanDefinition(malariaCare(), encounter, create)).rejects.toThrow("refused");
  expect(create).toHaveBeenCalledTimes(2);
});
