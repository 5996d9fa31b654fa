/*
 * Shows a patient's encounters as consultations, in a table that can be searched and with
 * Consultation as the card. `textsOf` works out the plain texts of an encounter once for two uses:
 * `row` adds a badge and a button to them to make the table cells, and the search joins them with
 * the card's texts. What a row shows as text can therefore also be found.
 */
import type { Encounter, Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { partyName } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { Consultation } from "#/components/clinical/clinicalCards";
import { visitText } from "#/components/clinical/consultation/visitText";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatTitleDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { FhirHumanName } from "#/fhir/humanName";
import type { VisitTableProps } from "./EHRPatientAppointments";
import { visitParties } from "./visitParties";

/** A patient's consultations in a facility. */
export function EHRPatientConsultation({ data, onDetail }: VisitTableProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatTitleDate);
  // These come from the card component itself, so the search follows the card when its texts
  // change.
  const cardTexts = useLocalized(Consultation.texts);
  const labelOf = useLocalized(codeableConceptDisplay);
  const reasonOf = useLocalized(visitText);

  /** Some servers send the records along in place of their names. */
  function textsOf(encounter: Encounter) {
    // The fallbacks use `||` and not `??`, so an empty text gives way just as a missing one does.
    // A service provider with no display, for example, leaves the doctor column to the full name
    // of the practitioner from visitParties, and a service type without a label leaves the
    // department column to the department's name.
    const { subject, serviceProvider, serviceType } = encounter;
    const { practitioner, department } = visitParties(encounter);
    return {
      date: dateText(encounter.period?.start, "LLL"),
      patient: subject?.display || partyName(embedded<Patient>(subject)),
      chiefComplaint: reasonOf(encounter.reasonCode?.[0]),
      doctor: serviceProvider?.display || FhirHumanName.fullName(practitioner?.name),
      department: labelOf(serviceType) || department?.name,
    };
  }

  // The spread supplies the five text cells under the keys that `fields` uses. Badge and button
  // are added here and not in `textsOf`, whose values all go into the search.
  const row = (encounter: Encounter) => ({
    ...textsOf(encounter),
    status: <StatusBadge recordId={encounter.id} code={encounter.status} />,
    action: <OpenButton id={`${encounter.id}-button`} onPress={() => onDetail(encounter)} />,
  });

  // The status cell is an element and holds no text to search, so the translated status is added
  // to the searched texts separately.
  return (
    <ListWrapper
      id="consultation-ehrconsultationlist"
      searchable
      scrollEnabled
      data={data}
      searchedTexts={(encounter) => [
        ...Object.values(textsOf(encounter)),
        ...cardTexts(encounter),
        t(encounter.status),
      ]}
      onDetail={onDetail}
      CardComponent={Consultation}
      tableMapFn={row}
      fields={[
        {
          key: "date",
          label: t("feature_patient.patient_appointment_list.table_header.date"),
          width: 230,
        },
        { key: "patient", label: t("feature_patient.patient_appointment_list.table_header.patient") },
        {
          key: "chiefComplaint",
          label: t("feature_patient.patient_appointment_list.table_header.chiefCompliant"),
        },
        { key: "doctor", label: t("feature_patient.patient_appointment_list.table_header.doctor") },
        { key: "department", label: t("feature_patient.patient_appointment_list.table_header.department") },
        {
          key: "status",
          label: t("feature_patient.patient_appointment_list.table_header.status"),
          width: 130,
        },
        { key: "action", label: "", width: 40 },
      ]}
    />
  );
}
