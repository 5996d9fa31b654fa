/*
 * Draws the patient card with both save functions but without `roles`, and checks the badge, the
 * press on the name, the missing booking button and the opening of the consultation form.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import type * as Fhir from "fhir/r4";
import { draw } from "#/testing/draw";
import { Patient } from "./Patient";

/**
 * Needs an interpreter and names a language, so the badge has both parts to join.
 */
const ADA: Fhir.Patient = {
  resourceType: "Patient",
  id: "ada",
  identifier: [{ value: "P-1" }],
  name: [{ given: ["Ada"], family: "Ngo" }],
  communication: [
    {
      language: { coding: [{ code: "ewo", display: "Ewondo" }] },
      extension: [{ url: "interpreter-required", valueBoolean: true }],
    },
  ],
};

test("a facility's card opens the patient and offers what its page can store", async () => {
  const onPress = jest.fn();
  const begin = { onSaveAppointment: jest.fn(), onSaveConsultation: jest.fn() };
  const surroundings = { tenant: { type: "ehr" }, searchResources: async () => [] } as never;
  draw(<Patient id="p" item={ADA} onPress={onPress} {...begin} />, surroundings);
  expect(screen.getByText("Interpreter · Ewondo")).toBeOnTheScreen();
  fireEvent.press(screen.getByText("Ada NGO"));
  expect(onPress).toHaveBeenCalledTimes(1);

  // Without doctors there is nobody to book.
  expect(screen.queryByTestId("p-appointment")).toBeNull();
  fireEvent.press(screen.getByTestId("p-consultation"));
  // The form comes by a dynamic import after the press, so the test has to wait with `findByText`;
  // `getByText` would look too early.
  expect(await screen.findByText("Chief complaint")).toBeOnTheScreen();
});
