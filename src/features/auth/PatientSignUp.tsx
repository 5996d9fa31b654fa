/*
 * Collects what a new patient's account needs and submits it once the schema accepts each entry,
 * the agreement to the terms included. The form's state is also handed to `useKeptForm` together
 * with a mark fixed on mounting, so the entries' life is not tied to this component alone. On a
 * press the checked values go through `handleSubmit` and `submit` to `onVerifyCode`.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { z } from "zod";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { FormField } from "#/components/inputs/FormField";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import { RadioButton } from "#/components/inputs/RadioButton";
import { SubmitButton } from "#/components/inputs/SubmitButton";
import { useKeptForm } from "#/components/inputs/useKeptForm";
import { type Submit, useSubmission } from "#/components/inputs/useSubmission";
import { DateInput } from "#/components/pickers/DateInput";
import { latestAdultBirthDate } from "#/fhir/adulthood";
import { firstNameSchema, lastNameSchema } from "#/fhir/nameSchemas";
import type { PatientRegisterRequest } from "#/services/signInRequests";
import { AuthLink } from "./AuthLink";
import { AuthSection } from "./AuthSection";
import { adultBirthDateSchema } from "./adultBirthDateSchema";
import { TermsSwitch } from "./TermsSwitch";
import { tabMark } from "./tabMark";

interface PatientSignUpProps {
  onVerifyCode: Submit<PatientRegisterRequest>;
  onPatientSignIn: () => void;
}

/**
 * The request's own type for `terms` gives way to a plain boolean, because the switch has to start
 * as off. The other entries keep the request's types, so a field added there must also get a start
 * value in `START`, unless it is optional.
 */
interface SignUpEntries extends Omit<PatientRegisterRequest, "terms"> {
  terms: boolean;
}

/**
 * Lives outside the component, so each render passes the same object as default values. The first
 * name starts as undefined and the last name as an empty string, and male is chosen beforehand, so
 * the gender field holds a valid choice without a press.
 */
const START: SignUpEntries = {
  gender: "male",
  firstName: undefined,
  lastName: "",
  birthDate: "",
  phone: "",
  terms: false,
};

/** Opens an account for a new patient. */
export function PatientSignUp({ onVerifyCode, onPatientSignIn }: PatientSignUpProps) {
  const { t } = useTranslation();
  // Read on mounting and then kept. The schema and the picker's `maxDate` share it, so a day that
  // the picker offers is not past the limit that the schema was given.
  const [latestBirthDate] = useState(latestAdultBirthDate);
  // Passing the function lets React call it on mounting, so that `useKeptForm` gets one unchanging
  // mark for as long as the form is mounted.
  const [mark] = useState(tabMark);
  // The schema's keys mirror `START` and the `name` of each field. For `terms`, being a boolean is
  // not enough: `refine(Boolean)` turns false down, so the form stays invalid until the switch is
  // on. The limit for the birth date must be read before this call, as the schema is built from
  // it.
  const form = useForm({
    defaultValues: START,
    resolver: zodResolver(
      z.object({
        gender: z.enum(["male", "female"]),
        firstName: firstNameSchema(t("auth.patientSignUp.firstName.error")),
        lastName: lastNameSchema(t("auth.patientSignUp.lastName.error")),
        birthDate: adultBirthDateSchema(t, latestBirthDate),
        phone: phoneNumberInputSchema(t),
        terms: z.boolean().refine(Boolean),
      }),
    ),
    mode: "onChange",
  });
  // The form is held as a whole as well as taken apart, because `useKeptForm` needs all of it and
  // the fields need only `control`.
  const { control, handleSubmit } = form;
  // The next visitor of a borrowed device must not find them.
  useKeptForm("account", form, mark);
  const { isRunning, submit } = useSubmission(onVerifyCode);

  // The button's handler writes `terms: true` over the form's boolean to fit the request's type.
  // This changes no answer: `handleSubmit` calls it only after the schema has refused false, so
  // the value is already true there. If the refinement were dropped, an unticked switch would be
  // sent as agreement.
  return (
    <AuthSection
      id="auth-patientsignup-section"
      titleText={t("auth.patientSignUp.title")}
      subtitleText={t("auth.patientSignUp.subtitle")}
    >
      <Form id="auth-patientsignup-form">
        <FormField
          control={control}
          name="gender"
          input={RadioButton}
          id="auth-patientsignup-gender"
          label={t("auth.patientSignUp.gender.label")}
          options={{
            male: t("auth.patientSignUp.gender.male"),
            female: t("auth.patientSignUp.gender.female"),
          }}
        />
        <FormField
          control={control}
          name="firstName"
          input={TextInput}
          id="auth-patientsignup-firstname"
          label={t("auth.patientSignUp.firstName.label")}
          placeholder={t("auth.patientSignUp.firstName.placeholder")}
          inputProps={{ autoComplete: "given-name" }}
        />
        <FormField
          control={control}
          name="lastName"
          input={TextInput}
          id="auth-patientsignup-lastname"
          label={t("auth.patientSignUp.lastName.label")}
          placeholder={t("auth.patientSignUp.lastName.placeholder")}
          inputProps={{ autoComplete: "family-name" }}
        />
        <FormField
          control={control}
          name="birthDate"
          input={DateInput}
          id="auth-patientsignup-birthdate"
          label={t("auth.patientSignUp.birthDate.label")}
          placeholder={t("auth.patientSignUp.birthDate.placeholder")}
          maxDate={latestBirthDate}
        />
        <FormField
          control={control}
          name="phone"
          input={PhoneNumberInput}
          id="auth-patientsignup-phonenumber"
          label={t("auth.patientSignUp.phoneNumber.label")}
          placeholder={t("auth.patientSignUp.phoneNumber.placeholder")}
        />
        <FormField control={control} name="terms" input={TermsSwitch} />
        <SubmitButton
          control={control}
          id="auth-patientsignup-continue"
          title={t("auth.patientSignUp.continue")}
          loading={isRunning}
          onPress={handleSubmit((values) => submit({ ...values, terms: true }))}
        />
      </Form>
      <AuthLink
        id="auth-patientsignup-signin"
        title={t("auth.patientSignUp.signIn")}
        onPress={onPatientSignIn}
      />
    </AuthSection>
  );
}
