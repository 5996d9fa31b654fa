/*
 * Tests how a booked appointment is tied to its referral or follow-up, and how a referral's
 * specialist depends on its specialty. The appointment control is mocked: it draws nothing and
 * copies its props into `mockSlot`. The tests book by calling `onSave` from there, which answers
 * `false` when no appointment was stored, and read `appointment` to see what the card hands back.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Appointment, PractitionerRole, ServiceRequest } from "fhir/r4";
import { withAdditionName } from "#/fhir/additionName";
import { draw } from "#/testing/draw";
import type { ConsultationAppointmentProps } from "../consultation/ConsultationAppointment";
import { FollowUpSection } from "../consultation/FollowUpSection";
import { SpecialistReferralBlock } from "./SpecialistReferralBlock";

/**
 * Each drawing writes its props over the earlier ones, so `onSave` has to be read from here anew
 * for every call. Props of an earlier test stay until they are overwritten.
 */
const mockSlot: Partial<ConsultationAppointmentProps> = {};
jest.mock("../consultation/ConsultationAppointment", () => ({
  ConsultationAppointment: (props: ConsultationAppointmentProps) => {
    Object.assign(mockSlot, props);
    return null;
  },
}));

/**
 * The contained task has nothing to do with appointments; it is there to show that a booking keeps
 * what the referral already holds.
 */
const referral: ServiceRequest = {
  resourceType: "ServiceRequest",
  id: "r",
  status: "active",
  intent: "order",
  subject: { reference: "Patient/1" },
  performer: [{ reference: "PractitionerRole/7" }],
  contained: [{ resourceType: "Task", status: "requested", intent: "order" }],
};
const entered: Appointment = { resourceType: "Appointment", status: "pending", participant: [] };

test("another specialty takes its specialist out of the referral", async () => {
  const heart = { coding: [{ code: "1", display: "Cardiology" }] };
  // The code decides the qualification: "1" is Heart and "2" is Skin. The practitioner is placed
  // inside the role instead of being referred to, hence the cast.
  const role = (id: string, code: string): PractitionerRole => ({
    resourceType: "PractitionerRole",
    id,
    practitioner: {
      resource: {
        resourceType: "Practitioner",
        qualification: [{ code: { coding: [{ code, display: code === "2" ? "Skin" : "Heart" }] } }],
      },
    } as PractitionerRole["practitioner"],
  });
  const onUpdate = jest.fn();
  // The referral starts with specialty 1, which role 7 has. Choosing Skin makes it 2, which role 7
  // lacks, so the performer has to go.
  const referred = { ...referral, extension: [{ url: "specialty", valueCodeableConcept: heart }] };
  draw(
    <SpecialistReferralBlock
      editable
      specialistReferrals={[referred]}
      practitionerOptions={{ "7": role("7", "1"), "8": role("8", "2") }}
      onUpdate={onUpdate}
    />,
  );
  await act(async () => fireEvent.press(screen.getByLabelText("Specialty")));
  // The label may be on the screen more than once; the last one is pressed.
  await act(async () => fireEvent.press(screen.getAllByText("Skin").at(-1) as never));
  await act(async () =>
    fireEvent.press(screen.getByTestId("ui-specialistreferralblock-cancelsavedelete-0-save")),
  );
  const [saved] = onUpdate.mock.calls[0];
  expect(saved.extension[0].valueCodeableConcept.coding[0].code).toBe("2");
  expect(saved).not.toHaveProperty("performer");
});

test("a booked appointment joins what the referral holds, without the card's unsaved entries", async () => {
  const onUpdate = jest.fn();
  // The first booking gives no id, which counts as not stored; later ones give "a".
  const onAddAppointment = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValue("a");
  draw(
    <SpecialistReferralBlock editable specialistReferrals={[referral]} {...{ onUpdate, onAddAppointment }} />,
  );
  // Typed but not saved, so that the checks below can tell whether a booking stores or loses it.
  fireEvent.changeText(screen.getByLabelText("Instructions"), "Soon");
  expect(mockSlot).toMatchObject({ roleId: "7", patientId: "1" });

  await act(async () => expect(await mockSlot.onSave?.(entered)).toBe(false));
  expect(onUpdate).not.toHaveBeenCalled();

  // What the card should make of the entered appointment: a name and a `basedOn` that lead back to
  // the referral, and the id that storing gave it.
  const named = withAdditionName(entered, "ServiceRequest/r-appointment");
  const stored = { ...named, basedOn: [{ reference: "ServiceRequest/r" }], id: "a" };
  await act(async () => expect(await mockSlot.onSave?.(entered)).toEqual(stored));
  // Built from the stored referral, so "Soon" must not be in it. The appointment is added after
  // the task.
  expect(onUpdate).toHaveBeenCalledWith({ ...referral, contained: [referral.contained?.[0], stored] });
  expect(mockSlot.appointment).toEqual(stored);
  expect(screen.getByLabelText("Instructions").props.value).toBe("Soon");

  const later = { ...stored, start: "2026-03-10T11:05:00.000Z" };
  // The same id comes back, so the contained appointment is replaced: there are still two entries,
  // not three.
  await act(async () => void (await mockSlot.onSave?.({ ...entered, start: later.start })));
  expect(onUpdate).toHaveBeenLastCalledWith({ ...referral, contained: [referral.contained?.[0], later] });
});

test("an appointment that couldn't be kept in its referral isn't offered again, and can be kept later", async () => {
  // `false` says that the referral wasn't stored. Later calls give `undefined`, which is no
  // failure.
  const onUpdate = jest.fn().mockResolvedValueOnce(false);
  const onAddAppointment = jest.fn().mockResolvedValue("a");
  const specialistReferrals = [{ ...referral, code: { text: "Cardiology" } }];
  draw(<SpecialistReferralBlock editable {...{ specialistReferrals, onUpdate, onAddAppointment }} />);
  await act(async () => void (await mockSlot.onSave?.(entered)));
  // The appointment itself exists by now, so the control must get it back, or the user could book
  // it a second time.
  expect(mockSlot.appointment).toMatchObject({ id: "a" });
  await act(async () =>
    fireEvent.press(screen.getByTestId("ui-specialistreferralblock-cancelsavedelete-0-save")),
  );
  expect(onUpdate).toHaveBeenCalledTimes(2);
  // Saving the card sends the referral again, this time with the appointment that didn't get in
  // before.
  expect(onUpdate.mock.lastCall[0].contained).toMatchObject([referral.contained?.[0], { id: "a" }]);
});

test("a follow-up counts as booked only once it is stored", async () => {
  // Keeps warnings about the failed booking out of the test's output.
  jest.spyOn(console, "warn").mockImplementation();
  const consultation = { resourceType: "Encounter", id: "c", status: "in-progress", class: {} } as const;
  const onAdd = jest
    .fn()
    .mockResolvedValueOnce(undefined)
    .mockRejectedValueOnce(new Error("offline"))
    .mockResolvedValue("a");
  draw(<FollowUpSection editable data={{ consultation }} items={{ onAdd }} />);
  const stored = { ...withAdditionName(entered, "c-follow-up"), id: "a" };
  // In step with the three results of `onAdd`: no id, a rejection, then "a". The rejection too
  // must come out as `false` and not be thrown at the control.
  for (const answer of [false, false, stored]) {
    await act(async () => expect(await mockSlot.onSave?.(entered)).toEqual(answer));
  }
  expect(mockSlot.appointment).toMatchObject({ id: "a" });
});
