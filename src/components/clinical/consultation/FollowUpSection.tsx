/*
 * Shows the follow-up appointment of a consultation and stores a newly booked one through the
 * host's items. The appointment found in the data comes first, and the one just booked fills in
 * until the data has it. Before it is shown, its patient participant is completed from the
 * consultation's subject, where the participant's own fields win.
 */
import type { Appointment, Patient, PractitionerRole, Reference } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { embedded } from "#/components/cards/resolved";
import { Section } from "#/components/foundation/Section";
import { withAdditionName } from "#/fhir/additionName";
import { followUpAppointment, type KnownConsultation } from "#/fhir/consultationNotes";
import { parseReference } from "#/fhir/references";
import { ConsultationAppointment } from "./ConsultationAppointment";
import { sectionId } from "./sectionId";
import { SECTION_LOOK } from "./sectionLook";
import type { useConsultationHost } from "./useConsultationHost";

interface Props {
  data: KnownConsultation;
  role?: PractitionerRole;
  editable: boolean;
  /**
   * Only onAdd is used here; without it, or without an id in return, a booking counts as not
   * stored.
   */
  items: ReturnType<typeof useConsultationHost>["items"];
}

/** When the patient comes back to the same doctor. */
export function FollowUpSection({ data, role, editable, items }: Props) {
  const { t } = useTranslation();
  const { id, subject } = data.consultation;
  // Keeps the stored booking on display while data doesn't contain it yet.
  const [booked, setBooked] = useState<Appointment>();
  const appointment = followUpAppointment(data) ?? booked;

  async function store(entered: Appointment) {
    // The host has said what went wrong; the booking stays open.
    const named = withAdditionName(entered, `${id}-follow-up`);
    // A rejected add becomes undefined and so takes the same way out as a missing id: store
    // returns false and booked stays as it was.
    const storedId = await items.onAdd?.(named)?.catch(() => undefined);
    if (!storedId) return false;
    // The id given by the store is put over the entered appointment, so the card and the caller
    // both get the appointment under its stored id.
    const stored = { ...named, id: storedId };
    setBooked(stored);
    return stored;
  }

  return (
    <Section
      {...SECTION_LOOK}
      id={sectionId("followupappointment")}
      titleText={t("feature_consultation.ehr_consultation_detail.followup_appointment.title")}
    >
      <ConsultationAppointment
        type="Follow Up"
        editable={editable}
        appointment={appointment && withPatient(appointment, subject)}
        patient={embedded<Patient>(subject)}
        patientId={parseReference(subject)[1]}
        role={role}
        roleId={role?.id}
        onSave={store}
      />
    </Section>
  );
}

/** The appointment's card shows the patient that the consultation came with. */
const withPatient = (appointment: Appointment, subject?: Reference): Appointment => ({
  ...appointment,
  participant: appointment.participant.map((participant) =>
    parseReference(participant.actor)[0] === "Patient"
      ? { ...participant, actor: { ...subject, ...participant.actor } }
      : participant,
  ),
});
