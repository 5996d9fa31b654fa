/*
 * Asks for the person and address of a new patient and hands the checked entries to the caller; it
 * saves nothing itself. One `control` from react-hook-form ties the shared `PersonFields` and the
 * address fields together, so they are validated and reset as one form. Saving runs through
 * `handleSubmit`, which calls `onSave` if the schema accepts the values and otherwise leaves the
 * errors to the fields. Cancelling empties the form before it tells the caller.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { cameroonRegionOptions, isCameroon } from "#/components/address/cameroonRegions";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { Typography } from "#/components/foundation/Typography";
import { FormField } from "#/components/inputs/FormField";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import { NO_PATIENT, newPatientSchema, type PatientEntries } from "./newPatient";
import { PersonFields } from "./PersonFields";

interface NewPatientFormProps {
  onCancel: () => void;
  /**
   * Gets the values as the zod schema returns them, after validation. What becomes of them, such
   * as turning them into a patient, is up to the caller.
   */
  onSave: (entries: PatientEntries) => void;
}

export function NewPatientForm({ onCancel, onSave }: NewPatientFormProps) {
  const { t } = useTranslation();
  // Decides whether the region can be chosen. With no country configured, `country || "CM"` yields
  // "CM" and the region list is offered; an empty string is treated the same way. For a country
  // that `isCameroon` rejects, the field isn't drawn and `region` keeps its default from
  // `NO_PATIENT`.
  const { country } = useConfig();
  // The field names used below must be keys of `NO_PATIENT` and of the schema, since both the
  // starting values and the errors are found by name. With mode "onChange" a field is checked
  // while it is being edited, not first on saving.
  const { control, handleSubmit, reset } = useForm({
    defaultValues: NO_PATIENT,
    resolver: zodResolver(newPatientSchema(t)),
    mode: "onChange",
  });

  return (
    <Form id="ui-patientadd-new-form">
      <Typography>{t("ui.patient_add.new.description")}</Typography>
      <PersonFields
        control={control}
        id="ui-patientadd-new"
        texts={{
          gender: {
            label: t("ui.patient_add.new.gender.label"),
            options: {
              female: t("ui.patient_add.new.gender.female"),
              male: t("ui.patient_add.new.gender.male"),
            },
          },
          firstName: {
            label: t("ui.patient_add.new.first_name.label"),
            placeholder: t("ui.patient_add.new.first_name.placeholder"),
          },
          lastName: {
            label: t("ui.patient_add.new.last_name.label"),
            placeholder: t("ui.patient_add.new.last_name.placeholder"),
          },
          birthdate: {
            label: t("ui.patient_add.new.birthdate.label"),
            placeholder: t("ui.patient_add.new.birthdate.placeholder"),
          },
          phoneNumber: {
            label: t("ui.patient_add.new.phone_number.label"),
            placeholder: t("ui.patient_add.new.phone_number.placeholder"),
          },
        }}
      />
      <FieldRow>
        <FormField
          control={control}
          name="city"
          input={TextInput}
          bordered
          id="ui-patientadd-new-city"
          label={t("ui.address_input.city.label")}
          placeholder={t("ui.address_input.city.placeholder")}
        />
        <FormField
          control={control}
          name="district"
          input={TextInput}
          bordered
          id="ui-patientadd-new-district"
          label={t("ui.address_input.district.label")}
          placeholder={t("ui.address_input.district.placeholder")}
        />
        {isCameroon(country || "CM") && (
          <FormField
            control={control}
            name="region"
            input={Select}
            bordered
            id="ui-patientadd-new-region"
            label={t("ui.address_input.region.label")}
            placeholder={t("ui.address_input.region.placeholder")}
            options={cameroonRegionOptions(t)}
          />
        )}
      </FieldRow>
      <CancelSaveDelete
        id="ui-patientadd-new-cancelsavedelete"
        onCancel={() => {
          // The form keeps its values for as long as it is mounted, and the caller decides whether
          // cancelling unmounts it. Without this, abandoned entries could still be there when the
          // form is shown again.
          reset();
          onCancel();
        }}
        onSave={handleSubmit(onSave)}
      />
    </Form>
  );
}
