/*
 * Checks how dispenses are read from a treatment and put back into it, and what the detail page
 * and the intake follow-up show. The builders make the smallest FHIR resources the cases need,
 * told apart by their ids. The last case also goes through the offline queue, as it is about an
 * intake the server doesn't know yet.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { MedicationDispense, MedicationRequest } from "fhir/r4";
import { enqueue } from "#/core/offlineQueue";
import { draw } from "#/testing/draw";
import { dispensesOf, withDispenses } from "./dispenses";
import { IntakeFollowUp } from "./IntakeFollowUp";
import { RecordTreatmentDetail } from "./RecordTreatmentDetail";

const dispense = (id: string): MedicationDispense => ({
  resourceType: "MedicationDispense",
  id,
  status: "completed",
  medicationCodeableConcept: { text: `Box ${id}` },
});

const treatment = (changes: Partial<MedicationRequest> = {}): MedicationRequest => ({
  resourceType: "MedicationRequest",
  id: "m1",
  status: "active",
  intent: "order",
  subject: { reference: "Patient/1" },
  medicationCodeableConcept: { text: "Amoxicillin" },
  ...changes,
});

const sentAlong = (resource?: MedicationDispense) => ({
  url: "dispense",
  valueReference: { reference: "MedicationDispense/1", resource },
});

test("finds what was handed out within a treatment, and beside one that is completed", () => {
  const other = treatment({ id: "m2" });
  const going = treatment({ contained: [other, dispense("a")] });
  expect(dispensesOf(going)).toEqual([dispense("a")]);
  // Only the dispenses are replaced: `a` gives way to `b`, while the contained `m2` stays.
  expect(withDispenses(going, [dispense("b")]).contained).toEqual([other, dispense("b")]);

  expect(dispensesOf(treatment({ status: "completed", contained: [dispense("a")] }))).toEqual([
    dispense("a"),
  ]);
  // The extension wins over what is contained, so `c` is found and `a` isn't. The second entry has
  // a reference without its resource and is left out.
  const completed = treatment({
    status: "completed",
    contained: [dispense("a")],
    extension: [{ url: "dispenses", extension: [sentAlong(dispense("c")), sentAlong()] }],
  });
  expect(dispensesOf(completed)).toEqual([dispense("c")]);
});

test("shows what was handed out once there may be something", () => {
  draw(<RecordTreatmentDetail treatment={treatment()} />);
  expect(screen.queryByRole("tab")).toBeNull();
  screen.rerender(<RecordTreatmentDetail treatment={treatment({ contained: [dispense("a")] })} />);
  fireEvent.press(screen.getByRole("tab", { name: "Dispense" }));
  expect(screen.getByText("Box a")).toBeTruthy();
});

test("shows an intake that waits for a connection, after a restart too, so that the medicine isn't taken twice", async () => {
  // The server's answer stays without intakes to the end, so an intake on the screen can't come
  // from it.
  const get = jest.fn().mockResolvedValue({ intakes: [], adherence: { taken: 0, expected: 7, days: 7 } });
  // Acts as a client without a connection: the request is queued, and the body comes back as if it
  // had been stored.
  const mutate = jest.fn(async (url: string, _method: string, body: unknown) => {
    await enqueue({ method: "POST", url, body });
    return body;
  });
  draw(<IntakeFollowUp treatmentId="m1" />, { get, mutate } as object);
  await act(async () => fireEvent.press(screen.getByText("I took my treatment")));
  expect(await screen.findByText(/^Intake recorded today at/)).toBeTruthy();
  // The adherence is still the server's count, without the waiting intake.
  expect(screen.getByText("0 intake(s) out of 7 expected over the last 7 days")).toBeTruthy();

  // Unmounting drops the component's state, so the text must come from what outlived the screen.
  screen.unmount();
  draw(<IntakeFollowUp treatmentId="m1" />, { get } as object);
  expect(await screen.findByText(/^Intake recorded today at/)).toBeTruthy();
});
