import type { Appointment, Patient, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { embedded } from "#/components/cards/resolved";
import { Card } from "#/components/foundation/Card";
import { WHOLE_LINE } from "#/components/foundation/Facts";
import { useLatest } from "#/components/foundation/useLatest";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { useConfig } from "#/core/hooks/useConfig";
import { parseReference } from "#/fhir/references";
import { useUnsavedWork } from "../block/unsavedWork";
import type { RecordCardProps } from "../block/useRecordCard";
import { ConsultationAppointment } from "../consultation/ConsultationAppointment";
import { referredRole } from "./SpecialistField";

/** Answers the id under which the appointment was stored; none when it wasn't. */
export type AddAppointment = (appointment: Appointment) => Promise<string | undefined | null> | undefined;

interface Props
  extends Pick<RecordCardProps<ServiceRequest>, "item" | "editable" | "consultation" | "onUpdate"> {
  id: string;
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
  const { additions } = useUnsavedWork();
  const latest = useLatest(referral);
  const appointment = item.contained?.find((resource) => resource.resourceType === "Appointment");
  const subject = consultation?.subject ?? item.subject;
  const { id: roleId, role } = referredRole(performer, roles);
  if (!editable && !appointment) return null;

  async function book(entered: Appointment) {
    const { id: itemId } = latest.current.item;
    const addition = itemId ? additions.get(itemId) : undefined;
    const referralId = addition ? await addition.answer : itemId;
    const booked = referralId
      ? { ...entered, basedOn: [{ reference: `ServiceRequest/${referralId}` }] }
      : entered;
    // The host has said what went wrong; the booking stays open.
    const storedId = await onAddAppointment?.(booked)?.catch(() => undefined);
    if (!storedId) return false;
    const stored = { ...booked, id: storedId };
    // The referral may have got its id, or been saved, during the wait.
    const { item: current, onUpdate } = latest.current;
    Promise.resolve(onUpdate?.({ ...current, contained: [...(current.contained ?? []), stored] })).catch(
      (error) => console.warn("Appointment not kept in its referral:", error),
    );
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
