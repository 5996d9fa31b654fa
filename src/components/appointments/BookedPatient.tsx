/*
 * Lets the patient of a booking be chosen from the known ones or, where allowed, added in a
 * dialog. A choice in the field goes straight into the form through `control`, while a patient
 * from the dialog reaches it through `onChoose`. The dialog also gets the ids of the known
 * patients, and one opened there is chosen in the same way as one just added.
 */
import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { AddButton } from "#/components/foundation/AddButton";
import { AS_HIGH } from "#/components/foundation/FieldRow";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormField } from "#/components/inputs/FormField";
import { PatientAdd, type PatientAddProps } from "#/components/patients/PatientAdd";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import type { BookingControl } from "./staffBooking";
import type { BookablePatients } from "./usePatientOptions";

export interface BookedPatientProps {
  control: BookingControl;
  editable: boolean;
  patients: BookablePatients;
  onChoose: (id: string) => void;
  /** With it a patient can be added on the way. */
  onSearchPatient?: PatientAddProps["onSearch"];
}

/** For whom the appointment is. */
export function BookedPatient({
  control,
  editable,
  patients,
  onChoose,
  onSearchPatient,
}: BookedPatientProps) {
  const { t } = useTranslation();
  const [isAdding, setIsAdding] = useState(false);

  // Holds the search function itself, not just `true`, when adding is possible. That lets it be
  // passed on as `onSearch` with its type already narrowed, and hides both the button and the
  // dialog otherwise.
  const canAdd = editable && onSearchPatient;

  // Stores the patient first and chooses it only once the stored one has an id, since the form
  // refers to patients by id. When nothing comes back, the choice stays as it was and the dialog
  // is answered with `false`.
  async function add(patient: Patient) {
    const added = await patients.add(patient);
    if (added?.id) onChoose(added.id);
    return added ?? false;
  }

  return (
    <>
      <FormField
        control={control}
        name="patient"
        input={CardSelect<Patient>}
        CardComponent={PatientIdentity}
        style={AS_HIGH}
        searchable
        editable={editable}
        id="ui-appointmentbooking-patient"
        options={patients.options}
        addon={
          canAdd && <AddButton id="ui-appointmentbooking-addpatient" onPress={() => setIsAdding(true)} />
        }
        label={t("feature_consultation.consultation_form.patient.label")}
        placeholder={t("feature_consultation.consultation_form.patient.placeholder")}
      />
      {canAdd && (
        <PatientAdd
          show={isAdding}
          setShow={setIsAdding}
          onSearch={canAdd}
          existing={Object.keys(patients.options)}
          onOpen={({ id = "" }) => onChoose(id)}
          onSave={add}
        />
      )}
    </>
  );
}
