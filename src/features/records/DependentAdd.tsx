/*
 * Collects the details of a new dependent and hands them to `onSave` as a FHIR Patient. The birth
 * date decides whether the person is an adult, in which case the guardianship fields appear and a
 * request must go along. On saving, the first field that is empty or wrong is marked and nothing
 * is sent. The entries are cleared only by `close`, which runs on cancelling and after `onSave`
 * has answered true.
 */
import type { Patient } from "fhir/r4";
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import type { TextInput as Entry } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import { RadioButton } from "#/components/inputs/RadioButton";
import { Modal } from "#/components/overlays/Modal";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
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

/**
 * The fields add their own key to this, so "first_name" finds its label under
 * `feature_record.dependent_add.first_name.label`.
 */
const TEXTS = "feature_record.dependent_add.";
const RELATIONSHIPS = ["spouse", "child", "parent", "sibling", "other"];
/**
 * Both the first state and what `close` returns to. Gender starts with a value, so it is never
 * missing and `firstEmpty` needn't ask for it.
 */
const NOBODY = {
  gender: "male" as "male" | "female",
  firstName: "",
  lastName: "",
  birthDate: "",
  phoneNumber: "",
  relationship: "",
};
type Person = typeof NOBODY;
type Field = keyof Person;

/** Adds somebody whose record the user wants to follow. */
export function DependentAdd({ show, setShow, facilities, facilitiesLoading, onSave }: DependentAddProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const [entered, setEntered] = useState(NOBODY);
  /** What the last save was missing. */
  const [openField, setOpenField] = useState<Field>();
  // Only fields made with `entry` register here: the two names and the phone number. The birth
  // date has no input to focus, so when it is missing it is only marked.
  const entries = useRef<Partial<Record<Field, Entry | null>>>({});
  const guardianship = useGuardianshipForm();

  // The phone field leaves the calling code behind when its number is erased.
  const phoneNumber = entered.phoneNumber.endsWith(" ") ? "" : entered.phoneNumber;
  // The checks and the saved patient use this cleaned copy, while the fields show `entered`. An
  // entry of "+49 " thus stays visible but counts as no number.
  const person = { ...entered, phoneNumber };
  const { relationship, birthDate } = person;
  // Worked out anew on each render, so correcting the birth date shows or hides the guardianship
  // fields at once.
  const isAdult = isAdultBirthDate(birthDate);
  // Under a wrong number an adult's record would stay closed for good.
  const phoneError = phoneNumber ? phoneNumberInputSchema(t).safeParse(phoneNumber).error : undefined;
  // Builds the change handler of one field. Updating from the previous state keeps the other
  // entries, and any change takes the mark off the field that was missing.
  const set = (name: Field) => (value: string) => {
    setEntered((previous) => ({ ...previous, [name]: value }));
    setOpenField(undefined);
  };
  // The properties that the fields have in common. The key names the texts, and without its
  // underscore the id: "first_name" gives "record-dependentadd-firstname".
  const field = (name: Field, key: string) => ({
    id: `record-dependentadd-${key.replace("_", "")}`,
    name: key,
    label: t(`${TEXTS}${key}.label`),
    placeholder: t(`${TEXTS}${key}.placeholder`),
    value: entered[name],
    onChange: set(name),
    ...(name === openField && { inputContainerStyle: { borderWidth: 2, borderColor: theme.error } }),
  });
  // The same for fields with a text input, whose reference is kept so that `save` can focus it.
  const entry = (name: Field, key: string) => ({
    ...field(name, key),
    inputProps: {
      ref: (input: Entry | null) => {
        entries.current[name] = input;
      },
    },
  });

  // The guardianship form holds its own state and has to be reset along with the entries, or the
  // next dependent would begin with its choices.
  function close() {
    setEntered(NOBODY);
    setOpenField(undefined);
    guardianship.reset();
    setShow(false);
  }

  async function save() {
    // A phone number is required only of an adult whose access is to be allowed by code; otherwise
    // it may be left empty.
    const isCodeSent = isAdult && guardianship.state.way === "code";
    // Empty fields come before a wrong number. A number that was entered must be valid for a child
    // too, even though it could have been left out.
    const open = firstEmpty(person, isCodeSent) ?? (phoneError && "phoneNumber");
    setOpenField(open);
    // It can be out of sight above the button.
    if (open) return entries.current[open]?.focus();
    // The request takes the cleaned number and the relationship from this form and the rest from
    // the guardianship form.
    const request = isAdult
      ? resolveGuardianshipRequest({ ...guardianship.state, phoneNumber, relationship })
      : undefined;
    // An adult isn't added without a complete request; the dialog stays open with its entries.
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
        <TextInput {...entry("firstName", "first_name")} />
        <TextInput {...entry("lastName", "last_name")} />
        <DateInput {...field("birthDate", "birthdate")} />
        <PhoneNumberInput {...entry("phoneNumber", "phone")} error={phoneError?.issues[0].message} />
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

/**
 * The names are in the order of the form, so the uppermost gap is found first. Spaces count as
 * empty: with a last name of " " and no birth date the answer is "lastName". If nothing is missing
 * it is undefined.
 */
function firstEmpty(person: Person, needsPhone: boolean) {
  const needed: Field[] = ["firstName", "lastName", "birthDate"];
  if (needsPhone) needed.push("phoneNumber");
  return needed.find((name) => !person[name].trim());
}

/**
 * Names lose their outer spaces. The phone number and the relationship are left out altogether
 * when empty, rather than sent as empty values.
 */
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
