/*
 * Draws a button that opens the `PatientAdd` dialog, and stores the patient which that dialog
 * hands to `save`. With the "ehr" type and a sync client the patient is enrolled through it;
 * otherwise it is added locally under the ID that `onAddPatient` returns. Either way the stored
 * patient goes to `onAdded` and back to the dialog.
 */
import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { onAddPatient } from "#/core/localRecords";
import { enrollPatient } from "#/services/facility/enrollPatient";
import { onSearchPatient } from "#/services/facility/facilityData";
import { PatientAdd } from "./PatientAdd";

export interface AddPatientButtonProps {
  /** Gets the patient as it was stored. */
  onAdded: (patient: Patient) => void;
}

/** Finds or registers a patient whom a picker lacks. */
export function AddPatientButton({ onAdded }: AddPatientButtonProps) {
  const { t } = useTranslation();
  const { fhirSync } = useClient();
  const isFacility = useConfig().type === "ehr";
  const [isOpen, setIsOpen] = useState(false);

  async function save(patient: Patient) {
    const stored =
      isFacility && fhirSync
        ? await enrollPatient(fhirSync)(patient).catch(() => undefined)
        : { ...patient, id: onAddPatient(patient) };
    // A rejected enrolment has become `undefined` above: the dialog is answered `false`, and the
    // caller never gets a patient that wasn't stored.
    if (!stored) return false;
    onAdded(stored);
    return stored;
  }

  return (
    <>
      <Button
        id="ui-patientselect-add"
        type="outline"
        color="secondary"
        icon="add-circle"
        title={t("add")}
        onPress={() => setIsOpen(true)}
      />
      <PatientAdd show={isOpen} setShow={setIsOpen} onSearch={onSearchPatient(fhirSync)} onSave={save} />
    </>
  );
}
