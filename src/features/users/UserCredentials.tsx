/*
 * Shows a user's email and phone number, either as plain text or as inputs, depending on
 * `readonly`. Both variants are fed from the same two prop objects. Edits leave through `update`,
 * which is handed a function from the current record to the changed one, so nothing typed is kept
 * in state here. The password isn't edited in this section: its button just calls back to the
 * parent.
 */
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { Text } from "#/components/foundation/Text";
import { EmailInput } from "#/components/inputs/EmailInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { getUserPhoneNumber } from "#/fhir/profileExtensions";
import type { UserFieldsProps } from "./UserInfo";
import { withPhone } from "./userRecord";

interface UserCredentialsProps extends UserFieldsProps {
  /**
   * Reached only from the button in the section's title row, which isn't rendered when `readonly`
   * is true.
   */
  onChangePassword: () => void;
}

/** What a user signs in with. */
export function UserCredentials({ user, update, onChangePassword, readonly }: UserCredentialsProps) {
  const { t } = useTranslation();
  // Spread into `Text` or `EmailInput`, so the field keeps its id and label when `readonly` flips.
  const email = {
    id: "featureuser-facilityuserdetail-email",
    label: t("feature_user.facility_user_detail.credentials.email.label"),
    value: user.email,
  };
  // Unlike the email, the number isn't read as a plain property: `getUserPhoneNumber` reads it and
  // `withPhone` writes it, so the two have to agree on where it is kept.
  const phone = {
    id: "featureuser-facilityuserdetail-phone",
    label: t("feature_user.facility_user_detail.credentials.phone.label"),
    value: getUserPhoneNumber(user),
  };

  return (
    <Section
      size="sm"
      id="featureuser-facilityuserdetail-credentials"
      titleText={t("credentials")}
      addon={
        !readonly && (
          <Button
            id="featureuser-facilityuserdetail-changepassword"
            type="outline"
            size="sm"
            color="secondary"
            icon="password"
            title={t("change_password")}
            onPress={onChangePassword}
          />
        )
      }
    >
      <Form id="featureuser-facilityuserdetail-credentials-form">
        {readonly ? (
          <FieldRow>
            <Text bordered {...email} />
            <Text bordered {...phone} />
          </FieldRow>
        ) : (
          <FieldRow>
            <EmailInput
              bordered
              cancelSave
              {...email}
              placeholder={t("feature_user.facility_user_detail.credentials.email.placeholder")}
              onChange={(address) => update((current) => ({ ...current, email: address }))}
            />
            <PhoneNumberInput
              bordered
              cancelSave
              {...phone}
              placeholder={t("feature_user.facility_user_detail.credentials.phone.placeholder")}
              onChange={(number) => update((current) => withPhone(current, number))}
            />
          </FieldRow>
        )}
      </Form>
    </Section>
  );
}
