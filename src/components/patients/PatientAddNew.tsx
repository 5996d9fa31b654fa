/*
 * Leads through two steps, with `pending` as the switch between them. While it is empty the entry
 * form is shown; saving that form turns the entries into a patient and holds them here, unsaved.
 * The face step then calls `save`, which hands the patient to the caller, with a photo if there is
 * one.
 */
import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { Form } from "#/components/foundation/Form";
import { answerOf } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { showFailed } from "#/core/showOutcome";
import { biometricPhotoEntries } from "./biometricPhoto";
import { BiometryErrorBoundary } from "./biometry/BiometryErrorBoundary";
import { BiometryFaceEnroll, type FaceEnrolment } from "./biometry/BiometryFaceEnroll";
import { NewPatientForm } from "./NewPatientForm";
import { toPatient } from "./newPatient";

/** "pending": the record goes on in another step of the caller. `false`: it wasn't created. */
export type PatientSaveResult = "pending" | boolean | object | undefined;

interface PatientAddNewProps {
  onSave: (patient: Patient) => Promise<PatientSaveResult>;
  /** Called with false to close the dialog around the form. */
  setShow: (show: boolean) => void;
}

/** Registers somebody who has no record yet: who they are, then their face if they wish. */
export function PatientAddNew({ onSave, setShow }: PatientAddNewProps) {
  const { t } = useTranslation();
  const { country } = useConfig();
  // Going back from the face step clears this and mounts a new entry form, which begins with its
  // default values.
  const [pending, setPending] = useState<Patient>();
  if (!pending) {
    return (
      <NewPatientForm
        onCancel={() => setShow(false)}
        onSave={(entries) => setPending(toPatient(entries, country))}
      />
    );
  }

  async function save(patient: Patient, enrolment: FaceEnrolment) {
    const photo = biometricPhotoEntries(enrolment);
    // An enrolment without photo entries leaves the patient without a `photo` field instead of
    // adding an empty list.
    const result = await answerOf(() => onSave(photo.length > 0 ? { ...patient, photo } : patient));
    // On failure `pending` is kept, so the face step stays and saving can be tried again without
    // entering the person anew.
    if (result === false) {
      showFailed(t("ui.patient_add.new.error"));
      return false;
    }
    // Brings the entry form back for the next patient, in case the caller keeps this component
    // mounted after closing.
    setPending(undefined);
    // With "pending" the dialog closes silently, as the caller isn't done with the record yet.
    if (result !== "pending") Toast.show({ type: "success", text1: t("ui.patient_add.new.success") });
    setShow(false);
  }

  return (
    <Form id="ui-patientadd-new-biometry-form">
      <Typography>{t("ui.patient_add.new.biometry_description")}</Typography>
      <BiometryErrorBoundary>
        <BiometryFaceEnroll
          onConfirm={(enrolment) => save(pending, enrolment)}
          onCancel={() => setPending(undefined)}
        />
      </BiometryErrorBoundary>
    </Form>
  );
}
