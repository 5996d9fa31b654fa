/*
 * Turns a patient's encounters into a table of date, complaint, doctor, department and status,
 * with VisitCard as the card for the same records. Each encounter passes through `row`, which
 * takes the doctor and the department from visitParties and formats the rest with localized
 * helpers. The open button and the list both hand the encounter to `onDetail`.
 */
import type { Encounter } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useLocalized } from "#/core/hooks/useLocalized";
import { consultationChiefComplaint } from "#/fhir/consultation";
import { formatDate } from "#/fhir/dates";
import { FhirHumanName } from "#/fhir/humanName";
import { VisitCard, visitStatusColor } from "./VisitCard";
import { visitParties } from "./visitParties";

/**
 * EHRPatientConsultation takes the same props, so a change here reaches both tables.
 */
export interface VisitTableProps {
  data: readonly Encounter[];
  onDetail: (encounter: Encounter) => void;
}

/** A patient's appointments in a facility. */
export function EHRPatientAppointments({ data, onDetail }: VisitTableProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const complaintText = useLocalized(consultationChiefComplaint);

  // The keys are those of `fields` below, and a cell under another key would have no column. The
  // badge gets its colour from visitStatusColor, as in VisitCard, so a visit looks alike in both:
  // "finished" gives "disabled", and another status such as "planned" gives "primary".
  function row(encounter: Encounter) {
    const { practitioner, department } = visitParties(encounter);
    return {
      date: dateText(encounter.period?.start, "LL"),
      chief_complaint: complaintText(encounter),
      doctor: FhirHumanName.fullName(practitioner?.name),
      department: department?.name,
      status: (
        <StatusBadge recordId={encounter.id} code={encounter.status} status={visitStatusColor(encounter)} />
      ),
      action: <OpenButton id={`${encounter.id}-button`} onPress={() => onDetail(encounter)} />,
    };
  }

  return (
    <ListWrapper
      id="appointment-appointmentlist-table"
      searchable={false}
      scrollEnabled
      data={data}
      onDetail={onDetail}
      CardComponent={VisitCard}
      tableMapFn={row}
      fields={[
        { key: "date", label: t("feature_patient.ehr_patient_appointments.date"), width: 200 },
        {
          key: "chief_complaint",
          label: t("feature_patient.ehr_patient_appointments.chief_complaint"),
        },
        { key: "doctor", label: t("feature_patient.ehr_patient_appointments.doctor") },
        { key: "department", label: t("feature_patient.ehr_patient_appointments.department") },
        { key: "status", label: t("feature_patient.ehr_patient_appointments.status"), width: 130 },
        { key: "action", label: "", width: 40 },
      ]}
    />
  );
}
