/*
 * Edits four fields of the signed-in user, each with its own save, so a refused phone number
 * doesn't hold back a new name. The names are part of the profile itself and go through
 * updateProfile, whereas birth date and phone are kept as profile extensions with a hook for each.
 * Names and phone are checked first; a value that fails is answered with a toast and false, and no
 * request is sent.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { TextInput } from "#/components/foundation/TextInput";
import { isPhoneEntry } from "#/components/inputs/isPhoneEntry";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { DateInput } from "#/components/pickers/DateInput";
import { useClient } from "#/core/ClientProvider";
import { useUpdateProfileExtension } from "#/core/hooks/useUpdateProfileExtension";
import { useValue } from "#/core/hooks/useValue";
import { showDone } from "#/core/showOutcome";
import { general$ } from "#/core/stores";
import { latestAdultBirthDate } from "#/fhir/adulthood";
import { firstNameSchema, lastNameSchema } from "#/fhir/nameSchemas";
import { fetch } from "#/services/fetch";

/** What can't be saved stays in its field. */
function refuse(reason: string) {
  // The false becomes the result of the field's onChange, which is how the field learns that
  // nothing was saved.
  Toast.show({ type: "error", text1: reason });
  return false;
}

/** The signed-in user's name, birth date and phone, each saved by itself. */
export function PersonalInformation() {
  const { t } = useTranslation();
  const { updateProfile } = useClient();
  const profile = useValue(general$.userProfile);
  // Passed as a function, not called here, so the limit is worked out on the first render and
  // stays the same while the component is mounted.
  const [latestBirthDate] = useState(latestAdultBirthDate);
  const successMessage = t("feature_user.patient_profile.saved");
  // The hook is given the success message, so saving the birth date or the phone needs no callback
  // of its own, unlike saveName.
  const [birthDate, setBirthDate] = useUpdateProfileExtension("birth-date", "valueDate", { successMessage });
  const [phone, setPhone] = useUpdateProfileExtension("phone-number", "valueString", { successMessage });

  // This fetch is the app's own from services, not the global one: it takes a function that starts
  // the request and, optionally, one that receives the result. The change holds a single name, so
  // the other isn't sent along.
  const saveName = (change: { firstName: string } | { lastName: string }) =>
    fetch(
      () => updateProfile(change),
      (saved) => showDone(saved, successMessage),
    );

  function saveFirstName(typed: string) {
    const message = t("auth.patientSignUp.firstName.error");
    // Blank input reaches the schema as undefined instead of as empty text: "  " is trimmed to "",
    // which becomes undefined. Where the schema lets that pass without data, the name is saved as
    // "".
    const { data, error } = firstNameSchema(message).safeParse(typed.trim() || undefined);
    return error ? refuse(message) : saveName({ firstName: data ?? "" });
  }

  function saveLastName(typed: string) {
    const message = t("auth.patientSignUp.lastName.error");
    // The text goes to the schema as typed, without the trimming that the first name gets. What is
    // saved is the schema's output, not the typed text.
    const { data, error } = lastNameSchema(message).safeParse(typed);
    return error ? refuse(message) : saveName({ lastName: data });
  }

  // The check runs before setPhone, so a number that isn't a valid entry is refused without a
  // request.
  const savePhone = (number: string) =>
    isPhoneEntry(number) ? fetch(() => setPhone(number)) : refuse(t("ui.phone_number_input.error"));

  return (
    <Section
      borderless
      size="sm"
      id="user-patientprofile-card"
      titleText={t("feature_user.patient_profile.title")}
    >
      <Form id="user-patientprofile-form">
        <FieldRow>
          <TextInput
            bordered
            cancelSave
            id="user-patientprofile-firstname"
            name="firstName"
            label={t("feature_user.patient_profile.first_name.label")}
            placeholder={t("feature_user.patient_profile.first_name.placeholder")}
            value={profile?.firstName}
            onChange={saveFirstName}
          />
          <TextInput
            bordered
            cancelSave
            id="user-patientprofile-lastname"
            name="lastName"
            label={t("feature_user.patient_profile.last_name.label")}
            placeholder={t("feature_user.patient_profile.last_name.placeholder")}
            value={profile?.lastName}
            onChange={saveLastName}
          />
        </FieldRow>
        <FieldRow>
          <DateInput
            bordered
            cancelSave
            id="user-patientprofile-date"
            name="birthDate"
            label={t("feature_user.patient_profile.date.label")}
            placeholder={t("feature_user.patient_profile.date.placeholder")}
            value={birthDate}
            clearable={false}
            maxDate={latestBirthDate}
            onChange={(day) => fetch(() => setBirthDate(day))}
          />
          <PhoneNumberInput
            bordered
            cancelSave
            id="user-patientprofile-phone"
            name="phone"
            label={t("feature_user.patient_profile.phone.label")}
            placeholder={t("feature_user.patient_profile.phone.placeholder")}
            value={phone}
            onChange={savePhone}
          />
        </FieldRow>
      </Form>
    </Section>
  );
}
