import type { Patient } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { Modal } from "#/components/overlays/Modal";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { isAdultBirthDate } from "#/services/guardianship";
import type { GuardianshipRequest } from "#/services/recordsService";
import { type FacilityChoice, GuardianshipFields } from "./GuardianshipFields";
import { resolveGuardianshipRequest } from "./guardianshipRequest";
import { useGuardianshipForm } from "./useGuardianshipForm";

interface DependentAddProps extends FacilityChoice {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Tells whether the dependent was added; if not, the dialog keeps its entries. An adult comes with a request. */
  onSave: (patient: Patient, request?: GuardianshipRequest) => Promise<boolean>;
}

const TEXTS = "feature_record.dependent_add.";
const RELATIONSHIPS = ["spouse", "child", "parent", "sibling", "other"];
const NOBODY = {
  gender: "male" as "male" | "female",
  firstName: "",
  lastName: "",
  birthDate: "",
  phoneNumber: "",
  relationship: "",
};
type Person = typeof NOBODY;

/** Adds somebody whose record the user wants to follow. */
export function DependentAdd({ show, setShow, facilities, facilitiesLoading, onSave }: DependentAddProps) {
  const { t } = useTranslation();
  const [person, setPerson] = useState(NOBODY);
  const guardianship = useGuardianshipForm();

  const { phoneNumber, relationship, birthDate } = person;
  const isAdult = isAdultBirthDate(birthDate);
  const set = (name: keyof Person) => (value: string) =>
    setPerson((previous) => ({ ...previous, [name]: value }));
  const field = (name: keyof Person, key: string) => ({
    id: `record-dependentadd-${key.replace("_", "")}`,
    name: key,
    label: t(`${TEXTS}${key}.label`),
    placeholder: t(`${TEXTS}${key}.placeholder`),
    value: person[name],
    onChange: set(name),
  });

  function close() {
    setPerson(NOBODY);
    guardianship.reset();
    setShow(false);
  }

  async function save() {
    if (!person.firstName.trim() || !person.lastName.trim() || !birthDate) return;
    const request = isAdult
      ? resolveGuardianshipRequest({ ...guardianship.state, phoneNumber, relationship })
      : undefined;
    if (isAdult && !request) return;
    if (await onSave(toPatient(person), request)) close();
  }

  return (
    <Modal
      show={show}
      setShow={setShow}
      fullScreen
      icon="health-records"
      title={t(`${TEXTS}title`)}
      subtitle={t(`${TEXTS}subtitle`)}
    >
      <Form>
        <RadioButton
          id="record-dependentadd-gender"
          label={t(`${TEXTS}gender.label`)}
          options={{ male: t(`${TEXTS}gender.male`), female: t(`${TEXTS}gender.female`) }}
          value={person.gender}
          onChange={set("gender")}
        />
        <TextInput {...field("firstName", "first_name")} />
        <TextInput {...field("lastName", "last_name")} />
        <DateInput {...field("birthDate", "birthdate")} />
        <PhoneNumberInput {...field("phoneNumber", "phone")} />
        <Select
          {...field("relationship", "relationship")}
          options={Object.fromEntries(
            RELATIONSHIPS.map((code) => [code, t(`${TEXTS}relationship.options.${code}`)]),
          )}
        />
        {isAdult && (
          <GuardianshipFields
            {...guardianship.fields}
            id="record-dependentadd-guardianship"
            phoneNumber={phoneNumber || undefined}
            facilities={facilities}
            facilitiesLoading={facilitiesLoading}
          />
        )}
        <CancelSaveDelete id="record-dependentadd" onCancel={close} onSave={save} />
      </Form>
    </Modal>
  );
}

function toPatient({ gender, firstName, lastName, birthDate, phoneNumber, relationship }: Person): Patient {
  return {
    resourceType: "Patient",
    name: [{ family: lastName.trim(), given: [firstName.trim()] }],
    gender,
    birthDate,
    ...(phoneNumber && { telecom: [{ system: "phone", value: phoneNumber }] }),
    ...(relationship && { extension: [{ url: "relationship", valueString: relationship }] }),
  };
}
