/*
 * Runs the coded-field hook on the real stores, with mocks in place of its two downloads. The
 * stores start empty, so a field opens without options and fills once the mocked value set has
 * gone through the store. Codes added afterwards have to show in the open field and in one opened
 * later.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { FHIR_SYSTEM } from "#/fhir/constants";
import { resource$, valueSet$ } from "../stores";
import "#/i18n/i18n";
import { useCodeSystem } from "./useCodeSystem";

jest.mock("#/catalogues/registry", () => ({
  ...jest.requireActual("#/catalogues/registry"),
  loadCatalogues: async () => undefined,
}));
jest.mock("#/fhir/valueSets", () => {
  // Built inside the factory because Jest lifts the mock above the imports, where constants of the
  // module don't exist yet.
  const maritalStatus = {
    resourceType: "ValueSet",
    id: "marital-status",
    status: "active",
    expansion: { timestamp: "2030-01-01T00:00:00Z", contains: [{ code: "M", display: "Married" }] },
  };
  const valueSets = { ValueSet: { "marital-status": maritalStatus } };
  return { loadValueSets: async () => valueSets };
});

beforeEach(() => {
  valueSet$.set({});
  resource$.set({});
});

const openField = () => renderHook(() => useCodeSystem("marital-status")).result;

test("a field that opens before its value set is here fills when it arrives", async () => {
  const field = openField();
  expect(field.current.options).toEqual({});
  await waitFor(() => expect(field.current.options).toEqual({ M: "Married" }));
});

test("added codes are offered at once, in this field and the next", async () => {
  const field = openField();
  await waitFor(() => expect(field.current.options).toHaveProperty("M"));
  for (const label of ["Engaged", "Complicated"]) {
    // The first code creates the device's own value set and the second is appended to it, so both
    // branches run. With `void` the callback returns no promise, which would make `act`
    // asynchronous.
    act(() => void field.current.onAdd({ code: label, display: label }));
  }
  const offered = { M: "Married", Engaged: "Engaged", Complicated: "Complicated" };
  expect(field.current.options).toEqual(offered);
  expect(field.current.contains).toContainEqual({
    system: FHIR_SYSTEM.TALVO_LOCAL,
    code: "Engaged",
    display: "Engaged",
  });
  // Nothing is awaited here: a new field has to find the added codes in the stores on its first
  // draw.
  expect(openField().current.options).toEqual(offered);
});
