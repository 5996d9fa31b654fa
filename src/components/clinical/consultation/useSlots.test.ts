import { renderHook } from "@testing-library/react-native";
import type { Encounter, PlanDefinition, QuestionnaireResponse } from "fhir/r4";
import { applyOrderSet } from "./applyOrderSet";
import { useSlots } from "./useSlots";

const consultation: Encounter = { resourceType: "Encounter", id: "e", class: {}, status: "in-progress" };

test("an order that wasn't stored ends its order set, which then doesn't count as applied", async () => {
  const activity = {
    resourceType: "ActivityDefinition",
    status: "active",
    kind: "MedicationRequest",
  } as const;
  const orderSet: PlanDefinition = {
    resourceType: "PlanDefinition",
    status: "active",
    contained: [activity, activity],
  };
  const onAdd = jest.fn().mockResolvedValue(undefined);
  await expect(applyOrderSet(orderSet, consultation, onAdd)).rejects.toThrow("not stored");
  expect(onAdd).toHaveBeenCalledTimes(1);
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
