/*
 * Checks deleting and its confirmation, what a facility is not shown, and the bounds of the birth
 * date filter. The first two tests draw the whole list with two patients, while the stored user
 * profile tells how the user stands to each of them.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Patient } from "fhir/r4";
import { general$ } from "#/core/stores";
import { draw, openAt } from "#/testing/draw";
import { PatientManagementList } from "./PatientManagementList";
import { isBornWithin } from "./usePatientFilters";

const patient = (id: string, family: string): Patient => ({
  resourceType: "Patient",
  id,
  name: [{ family }],
  gender: "female",
});
const RECORDS = [patient("me", "Abe"), patient("child", "Ngo")];
/**
 * A string is stored as it stands, so a case can put in a value that doesn't parse; an object is
 * written as JSON.
 */
const entry = (dependent: object | string) => ({
  url: "patient-dependents",
  valueString: typeof dependent === "string" ? dependent : JSON.stringify(dependent),
});

// The unreadable entry comes first, so the tests also show that the two after it still count: "me"
// is the user's own record, and access to "child" is refused.
beforeEach(() =>
  general$.userProfile.set({
    id: "u",
    extension: [
      entry("not JSON"),
      entry({ patientId: "me", self: true }),
      entry({ patientId: "child", accessStatus: "refused" }),
    ],
  }),
);

test("a patient deletes a dependent's record once that is confirmed, and never their own", async () => {
  const onDelete = jest.fn();
  draw(<PatientManagementList data={RECORDS} onDetail={jest.fn()} onDelete={onDelete} />);
  expect(screen.getByText("Access refused")).toBeOnTheScreen();
  expect(screen.queryByTestId("me-delete")).toBeNull();

  // The first press may only open the question; the handler runs after "Confirm", with the child's
  // record.
  fireEvent.press(screen.getByTestId("child-delete"));
  expect(onDelete).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(screen.getByText("Confirm")));
  expect(onDelete).toHaveBeenCalledWith(RECORDS[1]);
});

test("a facility sees neither whose record it is nor a way to delete it", () => {
  openAt(1400);
  draw(<PatientManagementList data={RECORDS} onDetail={jest.fn()} onDelete={jest.fn()} />, {
    tenant: { type: "ehr" },
  });
  expect(screen.getByText("ABE")).toBeOnTheScreen();
  expect(screen.queryByText("Me")).toBeNull();
  expect(screen.queryByTestId("child-delete")).toBeNull();
});

// Both bounds belong to the range, as the case with one and the same day as start, end and birth
// shows. A missing birth date passes only without bounds.
test.each([
  [undefined, {}, true],
  [undefined, { end: "2020-01-01" }, false],
  ["1990-05-01", { start: "1990-05-01", end: "1990-05-01" }, true],
  ["1990-05-01", { start: "1990-05-02" }, false],
  ["1990-05-01", { end: "1990-04-30" }, false],
])("a birth on %s lies within %j: %s", (day, range, isWithin) =>
  expect(isBornWithin(day, range)).toBe(isWithin),
);
