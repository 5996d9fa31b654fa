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
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import { NO_PATIENT, newPatientSchema, type PatientEntries } from "./newPatient";

interface NewPatientFormProps {
  onCancel: () => void;
  onSave: (entries: PatientEntries) => void;
}

export function NewPatientForm({ onCancel, onSave }: NewPatientFormProps) {
  const { t } = useTranslation();
  const { country } = useConfig();
  const { control, handleSubmit, reset } = useForm({
    defaultValues: NO_PATIENT,
    resolver: zodResolver(newPatientSchema(t)),
    mode: "onChange",
  });

  return (
    <Form id="ui-patientadd-new-form">
      <Typography>{t("ui.patient_add.new.description")}</Typography>
      <FormField
        control={control}
        name="gender"
        input={RadioButton}
        borderless
        id="ui-patientadd-new-gender"
        label={t("ui.patient_add.new.gender.label")}
        options={{
          female: t("ui.patient_add.new.gender.female"),
          male: t("ui.patient_add.new.gender.male"),
        }}
      />
      <FieldRow>
        <FormField
          control={control}
          name="firstName"
          input={TextInput}
          bordered
          id="ui-patientadd-new-firstname"
          label={t("ui.patient_add.new.first_name.label")}
          placeholder={t("ui.patient_add.new.first_name.placeholder")}
        />
        <FormField
          control={control}
          name="lastName"
          input={TextInput}
          bordered
          id="ui-patientadd-new-lastname"
          label={t("ui.patient_add.new.last_name.label")}
          placeholder={t("ui.patient_add.new.last_name.placeholder")}
        />
      </FieldRow>
      <FieldRow>
        <FormField
          control={control}
          name="birthdate"
          input={DateInput}
          bordered
          maxDate={new Date()}
          id="ui-patientadd-new-birthdate"
          label={t("ui.patient_add.new.birthdate.label")}
          placeholder={t("ui.patient_add.new.birthdate.placeholder")}
        />
        <FormField
          control={control}
          name="phoneNumber"
          input={PhoneNumberInput}
          bordered
          id="ui-patientadd-new-phonenumber"
          label={t("ui.patient_add.new.phone_number.label")}
          placeholder={t("ui.patient_add.new.phone_number.placeholder")}
        />
      </FieldRow>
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
          reset();
          onCancel();
        }}
        onSave={handleSubmit(onSave)}
      />
    </Form>
  );
}
