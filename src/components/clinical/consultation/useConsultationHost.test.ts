/*
 * Starts an addition, an update and a save of the whole consultation without waiting between them,
 * with record callbacks that reject, and then reads what the save was sent.
 */
import { renderHook } from "@testing-library/react-native";
import type { Condition, Encounter } from "fhir/r4";
import { withAdditionName } from "#/fhir/additionName";
import { useConsultationHost } from "./useConsultationHost";

const condition = (id: string, text: string): Condition => ({
  resourceType: "Condition",
  id,
  subject: {},
  code: { text },
});

test("a consultation that is stored right after records whose answers were lost doesn't undo them", async () => {
  const consultation: Encounter = {
    resourceType: "Encounter",
    id: "e",
    class: {},
    status: "in-progress",
    contained: [condition("1", "Cough")],
  };
  const lost = async () => Promise.reject(new Error("offline"));
  const onSave = jest.fn();
  const { result } = renderHook(() =>
    useConsultationHost(consultation, { onSave, onAddItem: lost, onUpdateItem: lost }),
  );
  const { items, onSave: save } = result.current;
  // The save is made from `consultation`, which has neither the fever nor the dry cough, so both
  // can reach it only through the two writes before it.
  const writes = [
    items.onAdd?.(withAdditionName(condition("new", "Fever"), "fever")),
    items.onUpdate?.(condition("1", "Dry cough")),
    save?.({ ...consultation, priority: { text: "urgent" } }, consultation),
  ];
  // Waits for all three even if one rejects, so the mock is read after its call.
  await Promise.allSettled(writes);

  const [[stored]] = onSave.mock.calls;
  expect(stored.priority.text).toBe("urgent");
  expect(stored.contained.map(({ code }: Condition) => code?.text)).toEqual(["Dry cough", "Fever"]);
});
