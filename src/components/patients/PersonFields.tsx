/*
 * Lays out the inputs for a person: gender alone, then the names in one row and birth date and
 * phone number in another. Each input is a `FormField` bound by name to the control of the
 * caller's form, so the values and their validation stay with that form. Labels and placeholders
 * come from the caller, and the ids grow from one root: "x" gives "x-firstname".
 */
import type { Control } from "react-hook-form";
import { FieldRow } from "#/components/foundation/FieldRow";
import { TextInput } from "#/components/foundation/TextInput";
import { FormField } from "#/components/inputs/FormField";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { DateInput } from "#/components/pickers/DateInput";

/** Who somebody is and how to reach them, in every form that adds a record. */
export interface PersonEntries {
  gender: "male" | "female";
  /**
   * The only entry that may be absent.
   */
  firstName?: string;
  lastName: string;
  birthdate: string;
  phoneNumber: string;
}

interface FieldTexts {
  label: string;
  placeholder: string;
}

/**
 * `Valid` is the type of the values after validation. The fields make no use of it, but it lets a
 * form whose resolver changes the values pass its control.
 */
interface PersonFieldsProps<Values extends PersonEntries, Valid> {
  control: Control<Values, unknown, Valid>;
  /** Root of the fields' ids. */
  id: string;
  /** Those of the gender in the order in which they are offered. */
  texts: Record<"firstName" | "lastName" | "birthdate" | "phoneNumber", FieldTexts> & {
    gender: { label: string; options: Record<string, string> };
  };
}

export function PersonFields<Values extends PersonEntries, Valid>({
  control,
  id,
  texts,
}: PersonFieldsProps<Values, Valid>) {
  // TypeScript doesn't accept the control of a wider form as one of `PersonEntries`, hence the way
  // through `unknown`. It holds because `Values` extends `PersonEntries` and the fields below use
  // names from there only; a name outside it would exist in no caller's type.
  const person = control as unknown as Control<PersonEntries>;
  return (
    <>
      <FormField
        control={person}
        name="gender"
        input={RadioButton}
        borderless
        id={`${id}-gender`}
        {...texts.gender}
      />
      <FieldRow>
        <FormField
          control={person}
          name="firstName"
          input={TextInput}
          bordered
          id={`${id}-firstname`}
          {...texts.firstName}
        />
        <FormField
          control={person}
          name="lastName"
          input={TextInput}
          bordered
          id={`${id}-lastname`}
          {...texts.lastName}
        />
      </FieldRow>
      <FieldRow>
        <FormField
          control={person}
          name="birthdate"
          input={DateInput}
          bordered
          maxDate={new Date()}
          id={`${id}-birthdate`}
          {...texts.birthdate}
        />
        <FormField
          control={person}
          name="phoneNumber"
          input={PhoneNumberInput}
          bordered
          id={`${id}-phonenumber`}
          {...texts.phoneNumber}
        />
      </FieldRow>
    </>
  );
}
