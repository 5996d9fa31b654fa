import type { Appointment, FhirResource, Patient, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { embedded } from "#/components/cards/resolved";
import { Card } from "#/components/foundation/Card";
import { WHOLE_LINE } from "#/components/foundation/Facts";
import { useLatest } from "#/components/foundation/useLatest";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { useConfig } from "#/core/hooks/useConfig";
import { withAdditionName } from "#/fhir/additionName";
import { parseReference } from "#/fhir/references";
import { recordKey, storedId, useUnsavedWork } from "../block/unsavedWork";
import type { RecordCardProps } from "../block/useRecordCard";
import { ConsultationAppointment } from "../consultation/ConsultationAppointment";
import { referredRole } from "./SpecialistField";

/** Answers the id under which the appointment was stored; none when it wasn't. */
export type AddAppointment = (appointment: Appointment) => Promise<string | undefined | null> | undefined;

interface Props extends Pick<RecordCardProps<ServiceRequest>, "item" | "editable" | "consultation"> {
  id: string;
  /** Keeps the appointment in the referral. */
  onKeep: (contained: FhirResource[]) => unknown;
  /** The specialists as they are chosen on the card. */
  performer: ServiceRequest["performer"];
  roles: RoleOptions;
  onAddAppointment?: AddAppointment;
}

/** The patient's appointment with the specialist, which the referral holds. */
export function ReferralAppointment({ id, performer, roles, onAddAppointment, ...referral }: Props) {
  const { item, editable = false, consultation } = referral;
  const { t } = useTranslation();
  const { theme } = useConfig();
  const work = useUnsavedWork();
  const latest = useLatest(referral);
  const appointment = item.contained?.find((resource) => resource.resourceType === "Appointment");
  const subject = consultation?.subject ?? item.subject;
  const { id: roleId, role } = referredRole(performer, roles);
  if (!editable && !appointment) return null;

  async function book(entered: Appointment) {
    const referralId = await storedId(work, latest.current.item);
    const named = withAdditionName(entered, `${recordKey(work, item)}-appointment`);
    const booked = referralId
      ? { ...named, basedOn: [{ reference: `ServiceRequest/${referralId}` }] }
      : named;
    // The host has said what went wrong; the booking stays open.
    const appointmentId = await onAddAppointment?.(booked)?.catch(() => undefined);
    if (!appointmentId) return false;
    const stored = { ...booked, id: appointmentId };
    // The referral may have been saved during the wait.
    const { item: current, onKeep } = latest.current;
    // It may hold an earlier state of the same appointment, whose answer came late.
    const others = current.contained?.filter(({ id }) => id !== appointmentId) ?? [];
    onKeep([...others, stored]);
    return stored;
  }

  return (
    <Card
      size="sm"
      borderless
      id={id}
      style={WHOLE_LINE}
      title={t("appointment")}
      titleProps={{ textStyle: { color: theme.primary } }}
    >
      <ConsultationAppointment
        editable={editable}
        appointment={appointment}
        patient={embedded<Patient>(subject)}
        patientId={parseReference(subject)[1]}
        role={role}
        roleId={roleId}
        onSave={book}
      />
    </Card>
  );
}
