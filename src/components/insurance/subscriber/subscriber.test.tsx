/*
 * Checks that editing a party changes only what was edited. The first test calls the conversion
 * functions directly, reading entries from a person and writing them back. The second goes through
 * the drawn editor and saves twice, to show that the later save builds on the earlier one.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Organization, Patient } from "fhir/r4";
import { draw } from "#/testing/draw";
import { SubscriberGeneralInfo } from "./SubscriberGeneralInfo";
import { partyEntries, withPartyEntries } from "./subscriberRecord";

const INDIVIDUAL = { url: "subscriber-type", valueCodeableConcept: { coding: [{ code: "individual" }] } };
/**
 * The maiden name comes first on purpose: the second name must be the one read and changed, while
 * the other identifier and the note stay untouched.
 */
const person: Patient = {
  resourceType: "Patient",
  id: "p1",
  identifier: [{ system: "s", value: "12" }, { value: "other" }],
  name: [
    { use: "maiden", family: "Old" },
    { family: "Ngo", given: ["Ada", "May"], prefix: ["Mrs"] },
  ],
  extension: [{ url: "note", valueString: "kept" }, INDIVIDUAL],
};
const how = { system: "subscriber-type", typeLabel: "Company" } as const;

// The last name is read as "NGO" though "Ngo" is stored. Writing unchanged entries back must leave
// the stored spelling alone, which works because entries are compared with entries, not with the
// record. In the second case " 13 " is trimmed to "13".
test("a person changes in what was edited alone, and never into an organization", () => {
  const entries = partyEntries(person, how.system);
  expect(entries).toMatchObject({ code: "12", firstName: "Ada May", lastName: "NGO", type: "individual" });
  expect(withPartyEntries(person, entries, how)).toEqual(person);
  expect(withPartyEntries(person, { ...entries, code: " 13 ", firstName: "Ada" }, how)).toEqual({
    ...person,
    identifier: [{ system: "s", value: "13" }, { value: "other" }],
    name: [person.name?.[0], { ...person.name?.[1], given: ["Ada"] }],
  });
  // `toBe` asks for the very same object, so the refused change must not even make a copy.
  expect(withPartyEntries(person, { ...entries, type: "company" }, how)).toBe(person);
});

test("a contact point that is deleted stays away when the name is saved next", async () => {
  const company: Organization = {
    resourceType: "Organization",
    id: "o1",
    name: "Acme",
    telecom: [{ system: "url", value: "acme.cm" }],
  };
  const onSave = jest.fn((saved: object) => Promise.resolve(saved));
  draw(<SubscriberGeneralInfo subscriber={company} onSave={onSave} />, { tenant: { type: "insurer" } });
  // Saving is asynchronous, so the wait inside `act` lets promises and state updates settle before
  // the next step.
  const press = async (id: string) => {
    fireEvent.press(screen.getByTestId(id));
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  };
  await press("ui-subscribergeneralinfo-telecominput-item-cancelsavedelete-delete");
  fireEvent.changeText(screen.getByDisplayValue("Acme"), "Acme Cameroon");
  await press("ui-subscribergeneralinfo-cancelsavedelete-save");
  // The component is never redrawn with the saved record, so the empty `telecom` can only come
  // from what the editor remembers of its first save.
  expect(onSave).toHaveBeenLastCalledWith({ ...company, telecom: [], name: "Acme Cameroon" });
  expect(onSave).toHaveBeenCalledTimes(2);
  expect(screen.queryByTestId("ui-subscribergeneralinfo-cancelsavedelete-save")).toBeNull();
});
