import { useTranslation } from "react-i18next";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { TextInput } from "#/components/foundation/TextInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { DateInput } from "#/components/pickers/DateInput";
import { useClient } from "#/core/ClientProvider";
import { useUpdateProfileExtension } from "#/core/hooks/useUpdateProfileExtension";
import { useValue } from "#/core/hooks/useValue";
import { showDone } from "#/core/showOutcome";
import { general$ } from "#/core/stores";
import { fetch } from "#/services/fetch";

/** The signed-in user's name, birth date and phone, each saved by itself. */
export function PersonalInformation() {
  const { t } = useTranslation();
  const { updateProfile } = useClient();
  const profile = useValue(general$.userProfile);
  const successMessage = t("feature_user.patient_profile.saved");
  const [birthDate, setBirthDate] = useUpdateProfileExtension("birth-date", "valueDate", { successMessage });
  const [phone, setPhone] = useUpdateProfileExtension("phone-number", "valueString", { successMessage });

  const saveName = (change: { firstName: string } | { lastName: string }) =>
    fetch(
      () => updateProfile(change),
      (saved) => showDone(saved, successMessage),
    );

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
            onChange={(firstName) => saveName({ firstName })}
          />
          <TextInput
            bordered
            cancelSave
            id="user-patientprofile-lastname"
            name="lastName"
            label={t("feature_user.patient_profile.last_name.label")}
            placeholder={t("feature_user.patient_profile.last_name.placeholder")}
            value={profile?.lastName}
            onChange={(lastName) => saveName({ lastName })}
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
            onChange={(number) => fetch(() => setPhone(number))}
          />
        </FieldRow>
      </Form>
    </Section>
  );
}
