/*
 * Shows an appointment as a card that opens its details, or a placeholder that opens the booking
 * when editing is allowed. One state value names the open dialog, so the two can't be open
 * together. A booked appointment isn't kept here: it goes out through onSave and is shown once the
 * parent passes it back as a prop.
 */
import type * as Fhir from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Appointment } from "#/components/appointments/Appointment";
import { AppointmentBooking } from "#/components/appointments/AppointmentBooking";
import { AppointmentDetail } from "#/components/appointments/AppointmentDetail";
import { Placeholder } from "#/components/foundation/Placeholder";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { Modal } from "#/components/overlays/Modal";
import { sectionId } from "./sectionId";

export interface ConsultationAppointmentProps {
  /** Lets the user book. */
  editable?: boolean;
  /**
   * Its presence alone decides between card and placeholder.
   */
  appointment?: Fhir.Appointment;
  patient?: Fhir.Patient;
  /**
   * The id is the booking's chosen patient, while the resource above is the sole entry in its list
   * of patients. Without the resource that list is empty.
   */
  patientId?: string;
  /** With whom it can be booked. */
  role?: Fhir.PractitionerRole;
  roleId?: string;
  /** The kind of appointment that the booking begins with. */
  type?: string;
  /**
   * Handed to the booking as it is, so the booking receives the host's answer directly.
   */
  onSave: (appointment: Fhir.Appointment) => HostAnswer<Fhir.Appointment>;
}

/** The one appointment that follows from something in a consultation: books it, then shows it. */
export function ConsultationAppointment(props: ConsultationAppointmentProps) {
  const { editable = false, appointment, patient, patientId, role, roleId, type, onSave } = props;
  const { t } = useTranslation();
  // The booking sees its dialog through, also when the new appointment is here before it has closed.
  const [opened, setOpened] = useState<"booking" | "detail">();
  // Ignores its argument, so any call of setShow by either dialog closes it.
  const close = () => setOpened(undefined);

  // The booking is mounted whenever editable is true, not just while there is no appointment.
  // Tying it to the placeholder would unmount it as soon as the new appointment arrives, in the
  // middle of its own closing.
  return (
    <>
      {appointment ? (
        <Appointment
          id={sectionId("followupappointment-appointment")}
          item={appointment}
          onPress={() => setOpened("detail")}
        />
      ) : (
        <Placeholder
          bordered
          id={sectionId("followupappointment-text")}
          icons={editable ? [] : ["calendar"]}
          text={
            editable
              ? "feature_consultation.ehr_consultation_detail.followup_appointment.schedule_appointment"
              : "feature_consultation.ehr_consultation_detail.followup_appointment.no_appointment"
          }
          onPress={editable ? () => setOpened("booking") : undefined}
        />
      )}
      {appointment && (
        <Modal
          fullScreen
          show={opened === "detail"}
          setShow={close}
          title={t("feature_consultation.ehr_consultation_detail.followup_appointment.title")}
        >
          <AppointmentDetail appointment={appointment} disabledAction />
        </Modal>
      )}
      {editable && (
        <AppointmentBooking
          show={opened === "booking"}
          setShow={close}
          type={type}
          role={roleId}
          roles={role ? [role] : []}
          patient={patientId}
          patients={patient ? [patient] : []}
          onSave={onSave}
        />
      )}
    </>
  );
}
