import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Appointment, ServiceRequest } from "fhir/r4";
import { draw } from "#/testing/draw";
import type { ConsultationAppointmentProps } from "../consultation/ConsultationAppointment";
import { SpecialistReferralBlock } from "./SpecialistReferralBlock";

const mockSlot: Partial<ConsultationAppointmentProps> = {};
jest.mock("../consultation/ConsultationAppointment", () => ({
  ConsultationAppointment: (props: ConsultationAppointmentProps) => {
    Object.assign(mockSlot, props);
    return null;
  },
}));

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

test("a booked appointment joins what the referral holds, without the card's unsaved entries", async () => {
  const onUpdate = jest.fn();
  const onAddAppointment = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValue("a");
  draw(
    <SpecialistReferralBlock editable specialistReferrals={[referral]} {...{ onUpdate, onAddAppointment }} />,
  );
  fireEvent.changeText(screen.getByLabelText("Instructions"), "Soon");
  expect(mockSlot).toMatchObject({ roleId: "7", patientId: "1" });

  await act(async () => expect(await mockSlot.onSave?.(entered)).toBeUndefined());
  expect(onUpdate).not.toHaveBeenCalled();

  const stored = { ...entered, basedOn: [{ reference: "ServiceRequest/r" }], id: "a" };
  await act(async () => expect(await mockSlot.onSave?.(entered)).toEqual(stored));
  expect(onUpdate).toHaveBeenCalledWith({ ...referral, contained: [referral.contained?.[0], stored] });
  expect(mockSlot.appointment).toEqual(stored);
  expect(screen.getByLabelText("Instructions").props.value).toBe("Soon");
});
