import { renderHook } from "@testing-library/react-native";
import type { Encounter, PlanDefinition, QuestionnaireResponse } from "fhir/r4";
import { orderSetCreation } from "./orderSetCreation";
import { useSlots } from "./useSlots";

const consultation: Encounter = { resourceType: "Encounter", id: "e", class: {}, status: "in-progress" };

test("an order that wasn't stored ends its order set, which is then completed by the next try", async () => {
  const activity = (title: string) =>
    ({ resourceType: "ActivityDefinition", status: "active", kind: "MedicationRequest", title }) as const;
  const orderSet: PlanDefinition = {
    resourceType: "PlanDefinition",
    status: "active",
    contained: ["Quinine", "Artesunate", "Paracetamol"].map(activity),
  };
  const onAdd = jest
    .fn()
    .mockResolvedValue("id")
    .mockResolvedValueOnce("id")
    .mockResolvedValueOnce(undefined);
  const create = orderSetCreation(orderSet, consultation, onAdd);
  await expect(create()).rejects.toThrow("not stored");
  await create();
  expect(onAdd.mock.calls.map(([{ medicationCodeableConcept }]) => medicationCodeableConcept.text)).toEqual([
    "Quinine",
    "Artesunate",
    "Artesunate",
    "Paracetamol",
  ]);
});

test("changed answers of a health template count as stored only if the host has taken them", async () => {
  const response: QuestionnaireResponse = {
    resourceType: "QuestionnaireResponse",
    id: "r",
    status: "completed",
  };
  const slot = {
    url: "health-template",
    id: "HPI",
    valueReference: { reference: "QuestionnaireResponse/r" },
  };
  const data = { consultation: { ...consultation, contained: [response], extension: [slot] } };
  const onUpdate = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(undefined);
  const { result } = renderHook(() => useSlots(data, { onSave: undefined, items: { onUpdate } }));
  expect(await result.current.storeResponse("HPI", response)).toBe(false);
  expect(await result.current.storeResponse("HPI", response)).toBe(true);
});
