/*
 * Puts two ways of adding a patient into one full-screen dialog, a tab for a record from elsewhere
 * and a tab for a new one. Both get the same `onSave` and `setShow`, so either can save the
 * patient and close the dialog; the lookup props go to the first alone.
 */
import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Modal } from "#/components/overlays/Modal";
import { Tabs } from "#/components/tabs/Tabs";
import { ExternalPatient, type ExternalPatientProps } from "./ExternalPatient";
import { PatientAddNew, type PatientSaveResult } from "./PatientAddNew";

export interface PatientAddProps extends Omit<ExternalPatientProps, "onSave"> {
  show: boolean;
  /** Takes the patient into the facility. */
  onSave: (patient: Patient) => Promise<PatientSaveResult>;
}

/** Brings a patient into a facility: one who has a record elsewhere, or somebody new. */
export function PatientAdd({ show, setShow, onSave, ...lookup }: PatientAddProps) {
  const { t } = useTranslation();
  return (
    <Modal fullScreen cancelConfirmation show={show} setShow={setShow} title={t("new_patient")}>
      <Tabs
        keepsPages
        id="ui-patientadd-tabs"
        items={{
          "ui.patient_add.external.title": <ExternalPatient {...lookup} setShow={setShow} onSave={onSave} />,
          "ui.patient_add.new.title": <PatientAddNew onSave={onSave} setShow={setShow} />,
        }}
      />
    </Modal>
  );
}

// Makes the form for a new patient usable by itself, without the dialog and the lookup.
PatientAdd.New = PatientAddNew;
