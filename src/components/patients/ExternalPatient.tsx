/*
 * Looks up a patient by a typed or scanned text and shows what came of it: a warning, an error, or
 * an identity check for the record that was found. Typed text lives in `record` and is searched on
 * request, whereas a scan goes straight to `search`. Once the identity check confirms the patient,
 * `add` saves them through `enrol`, reports success and closes the dialog. The lookup hook gets
 * `enrol` itself, without that message and closing.
 */
import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { Typography } from "#/components/foundation/Typography";
import { Scan } from "#/components/inputs/Scan";
import { showFailed } from "#/core/showOutcome";
import { askForCamera } from "#/platform/cameraPermission";
import { IdentityCheck } from "./IdentityCheck";
import type { PatientSaveResult } from "./PatientAddNew";
import { type PatientLookup, usePatientLookup } from "./usePatientLookup";

/**
 * `onEnrol` is left out because the component fills it with its own `enrol`, built on `onSave`.
 */
export interface ExternalPatientProps extends Omit<PatientLookup, "onEnrol"> {
  setShow: (show: boolean) => void;
  onSave: (patient: Patient) => Promise<PatientSaveResult>;
}

/** Finds a patient who has a record elsewhere, and makes sure that it is theirs. */
export function ExternalPatient({ setShow, onSave, onOpen, ...lookup }: ExternalPatientProps) {
  const { t } = useTranslation();
  const [record, setRecord] = useState("");
  // Takes the answer of `askForCamera`, so the scanner stays hidden when the camera is refused.
  const [isScanning, setIsScanning] = useState(false);
  // The caller's `onOpen` is wrapped only if there is one; otherwise the hook gets undefined and
  // not a function that would close the dialog and open nothing.
  const { outcome, isSearching, search } = usePatientLookup({
    ...lookup,
    onEnrol: enrol,
    onOpen:
      onOpen &&
      ((patient) => {
        // The dialog closes first, then the caller opens the patient.
        setShow(false);
        onOpen(patient);
      }),
  });

  async function enrol(patient: Patient) {
    // Just `false` means failure. "pending", an object or undefined count as saved, so a caller
    // that returns nothing is taken to have succeeded.
    const isSaved = (await onSave(patient)) !== false;
    if (!isSaved) showFailed(t("ui.patient_add.new.error"));
    return isSaved;
  }

  async function add(patient: Patient) {
    // `enrol` has already shown the error here. Returning `false` hands the failure back through
    // `onConfirm`, and the dialog stays open for another try.
    if (!(await enrol(patient))) return false;
    Toast.show({ type: "success", text1: t("ui.patient_add.external.success") });
    setShow(false);
  }

  return (
    <Form id="ui-patientadd-external-form">
      <Typography>{t("ui.patient_add.external.description")}</Typography>
      <TextInput
        normal
        id="ui-patientadd-external-record"
        name="record"
        placeholder={t("ui.patient_add.external.record")}
        value={record}
        onChange={setRecord}
        inputProps={{
          returnKeyType: "search",
          editable: !isSearching,
          // Submitting from the keyboard does the same as the search button. A scan differs by the
          // second argument, `true`, and leaves `record` as it was.
          onSubmitEditing: () => search(record),
        }}
      />
      <FieldRow>
        <Button
          id="ui-patientadd-external-scan"
          type="outline"
          color="warning"
          icon="camera"
          title={t("ui.patient_add.external.scan")}
          onPress={async () => setIsScanning(await askForCamera())}
        />
        <Button
          id="ui-patientadd-external-submit"
          type="outline"
          color="secondary"
          icon="search"
          title={t("ui.patient_add.external.submit")}
          loading={isSearching}
          onPress={() => search(record)}
        />
      </FieldRow>
      <Scan show={isScanning} setShow={setIsScanning} onScan={(text) => search(text, true)} />
      {outcome?.kind === "known" && (
        <Typography role="alert" color="warning">
          {t("ui.patient_add.external.already_added")}
        </Typography>
      )}
      {outcome?.kind === "none" && (
        <Typography role="alert" color="error">
          {t("ui.patient_add.external.not_found")}
        </Typography>
      )}
      {outcome?.kind === "found" && (
        <IdentityCheck key={outcome.patient.id} patient={outcome.patient} onConfirm={add} />
      )}
    </Form>
  );
}
