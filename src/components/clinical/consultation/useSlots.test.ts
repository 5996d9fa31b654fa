/*
 * Stores the same response twice in a slot that already refers to it, with a host that refuses at
 * first and then takes it.
 */
import { renderHook } from "@testing-library/react-native";
import type { Encounter, QuestionnaireResponse } from "fhir/r4";
import { useSlots } from "./useSlots";

const consultation: Encounter = { resourceType: "Encounter", id: "e", class: {}, status: "in-progress" };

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
  // The first answer is false and each later one undefined. storeResponse compares with `!==
  // false`, so undefined counts as stored.
  const onUpdate = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(undefined);
  const { result } = renderHook(() => useSlots(data, { onSave: undefined, items: { onUpdate } }));
  expect(await result.current.storeResponse("HPI", response)).toBe(false);
  expect(await result.current.storeResponse("HPI", response)).toBe(true);
});
