/*
 * Shows a form with four entries in a modal and keeps what is typed in local state. One object
 * holds all the entries, and `field` ties an input to its entry by name, so the inputs differ only
 * in their kind and wording. Whether the modal is open is the caller's state, which the cancel
 * button changes through `setShow`.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { Modal } from "#/components/overlays/Modal";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";

interface PatientSearchProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

/**
 * Each key equals its value, so either of them stands for the same type.
 */
const TYPES = { patient: "patient", ehr: "ehr", insurer: "insurer", admin: "admin" };
/**
 * The starting entries, whose keys are also the names that `field` accepts; an input for a new
 * name needs a key here first.
 */
const NOTHING = { type: "", title: "", country: "", features: "" };

/** The entries by which other facilities' patients are to be found; no server answers them yet. */
export function PatientSearch({ show, setShow }: PatientSearchProps) {
  const { t } = useTranslation();
  const [entries, setEntries] = useState(NOTHING);
  // Gives an input its id, name, value and change handler. For "country" the id is
  // "patient-patientsearch-country", and a change replaces that entry while the spread keeps the
  // other three.
  const field = (name: keyof typeof NOTHING) => ({
    id: `patient-patientsearch-${name}`,
    name,
    value: entries[name],
    onChange: (value: string) => setEntries({ ...entries, [name]: value }),
  });

  // Cancelling only hides the modal and leaves the entries in state, so they last as long as this
  // component stays mounted.
  return (
    <Modal show={show} setShow={setShow} title={t("feature_patient.patient_search.title")}>
      <Form id="patient-patientsearch-form">
        <Select
          {...field("type")}
          label={t("feature_patient.patient_search.type.label")}
          placeholder={t("feature_patient.patient_search.type.placeholder")}
          options={TYPES}
        />
        <TextInput
          {...field("title")}
          label={t("feature_patient.patient_search.form_of_address.label")}
          placeholder={t("feature_patient.patient_search.form_of_address.placeholder")}
        />
        <TextInput
          {...field("country")}
          label={t("feature_patient.patient_search.country.label")}
          placeholder={t("feature_patient.patient_search.country.placeholder")}
        />
        <DateInput
          {...field("features")}
          label={t("feature_patient.patient_search.features.label")}
          placeholder={t("feature_patient.patient_search.features.placeholder")}
        />
        <Button
          id="patient-patientsearch-cancel"
          type="outline"
          color="warning"
          title={t("feature_patient.patient_search.cancel")}
          onPress={() => setShow(false)}
        />
      </Form>
    </Modal>
  );
}
