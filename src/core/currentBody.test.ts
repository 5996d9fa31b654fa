/*
 * Feeds chains of edits to withChanges, with a record that may hold some of them already, and
 * expects the user's last state. Patients are built from the names of their contacts, and made
 * turns successive states into one queued mutation.
 */
import type { Patient, PatientContact } from "fhir/r4";
import { withChanges } from "./currentBody";

const person = (...names: string[]): Patient => ({
  resourceType: "Patient",
  id: "p",
  contact: names.map((text): PatientContact => ({ relationship: [{ text: "Mother" }], name: { text } })),
});

/** The user's changes, each made to what the one before has left. */
const made = (...states: Patient[]) => {
  // As slice(1) shifts the places, states[place] is the one before body: none, Rosa, Rose gives
  // none to Rosa, then Rosa to Rose. The last change supplies before and body, so at least two
  // states are needed.
  const changes = states.slice(1).map((body, place) => ({ before: states[place], body }));
  return { method: "PUT", url: "patient/records", earlier: changes.slice(0, -1), ...changes.at(-1) } as const;
};

test.each([
  ["none", person()],
  ["the first", person("Rosa")],
  ["all", person("Rose")],
])(
  "a contact that was added and corrected is there once if %s of it had arrived without an answer",
  (_, current) => {
    expect(withChanges(made(person(), person("Rosa"), person("Rose")), current)).toEqual(person("Rose"));
  },
);

test.each([
  ["none", person()],
  ["the addition", person("Rosa")],
  ["the correction", person("Rose")],
])("a contact that was added, corrected and deleted is gone if %s of it had arrived", (_, current) => {
  const changes = made(person(), person("Rosa"), person("Rose"), person());
  expect(withChanges(changes, current)).toEqual(person());
});

test("what somebody else has made of one field doesn't pass for the user's change to another", () => {
  const [first, second] = [
    { ...person(), gender: "female" } as const,
    { ...person(), gender: "female", birthDate: "2000-01-01" } as const,
  ];
  // The birth date is there already but the gender isn't, so the first change still has to be
  // made.
  const current = { ...person(), birthDate: "2000-01-01" };
  expect(withChanges(made(person(), first, second), current)).toEqual(second);
});
