/*
 * Lets the signed-in user edit e-mail and phone and opens the dialog for the password. The form is
 * filled from the user record, and each field compares its text with the stored one to decide
 * whether its cancel and save buttons show. Saving checks both fields and writes their changes
 * into the profile in one update. Once the user prop brings the new values, the form takes them
 * over, text and stored value agree again, and the buttons disappear.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { TFunction } from "i18next";
import { useState } from "react";
import { type Control, useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { z } from "zod";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { EmailInput, emailInputSchema } from "#/components/inputs/EmailInput";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import { useClient } from "#/core/ClientProvider";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { withExtension } from "#/fhir/extensions";
import { getUserPhoneNumber } from "#/fhir/profileExtensions";
import { fetch } from "#/services/fetch";
import type { UserRecord } from "../userRecord";
import { OwnPassword } from "./OwnPassword";

interface Contact {
  email: string;
  phoneNumber: string;
}

/** Nobody has to have a phone. */
const contactSchema = (t: TFunction) =>
  z.object({ email: emailInputSchema(t), phoneNumber: z.literal("").or(phoneNumberInputSchema(t)) });

/** The signed-in user's e-mail address, phone and password. */
export function Credential({ user }: { user: UserRecord }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const { updateProfile } = useClient();
  const [isChangingPassword, setIsChangingPassword] = useState(false);
  // Missing values become empty strings, just what an emptied field holds, so that they can be
  // compared with the typed text.
  const stored: Contact = { email: user.email ?? "", phoneNumber: getUserPhoneNumber(user) ?? "" };
  // Unlike defaultValues, values refills the form when the stored contact changes, which is how it
  // follows a save. The object is new on each render, but react-hook-form compares its contents,
  // so typing isn't overwritten by a mere re-render.
  const { control, handleSubmit, setValue } = useForm({
    values: stored,
    resolver: zodResolver(contactSchema(t)),
    mode: "onChange",
  });

  // The address for notifications stands in an extension too: it stays unless the e-mail was changed here.
  const save = handleSubmit(({ email, phoneNumber }) =>
    fetch(() =>
      updateProfile(({ extension = [] }) => {
        // Compared with the record that the form was filled from, not with the address in the
        // extension, as the two may differ.
        const isSameEmail = email === stored.email;
        // The phone edit below builds on this list and not on the original one, or else changing
        // both fields at once would lose the new e-mail.
        const withEmail = isSameEmail
          ? extension
          : withExtension(extension, { url: "email", valueString: email });
        return {
          // What the form reads, so that it shows the new address as saved.
          ...(!isSameEmail && { email }),
          extension:
            phoneNumber === stored.phoneNumber
              ? withEmail
              : withExtension(withEmail, { url: "phone-number", valueString: phoneNumber }),
        };
      }),
    ),
  );

  // Both fields share one save, so the button beside the e-mail also stores an edited phone, and
  // an invalid phone holds back the e-mail. Cancelling restores only its own field; shouldValidate
  // checks it again, so that an error about the discarded text doesn't stay.
  const actions = (name: keyof Contact, id: string) => (
    <FieldActions
      id={id}
      control={control}
      name={name}
      stored={stored[name]}
      onCancel={() => setValue(name, stored[name], { shouldValidate: true })}
      onSave={save}
    />
  );

  return (
    <Section
      size="sm"
      id="user-facilityuserdetail-credentials"
      titleText={t("credentials")}
      addon={
        <Button
          id="user-facilityuserdetail-changepassword"
          type="outline"
          size={isLarge ? "md" : "sm"}
          color="secondary"
          icon="password"
          title={t("change_password")}
          onPress={() => setIsChangingPassword(true)}
        />
      }
    >
      <Form id="user-facilityuserdetail-credentials-form">
        <FormField
          control={control}
          name="email"
          input={EmailInput}
          id="user-facilityuserdetail-email"
          label={t("feature_user.facility_user_detail.credentials.email.label")}
          placeholder={t("feature_user.facility_user_detail.credentials.email.placeholder")}
          append={actions("email", "user-facilityuserdetail-email-cancelsavedelete")}
        />
        <FormField
          control={control}
          name="phoneNumber"
          input={PhoneNumberInput}
          id="user-facilityuserdetail-phone"
          label={t("feature_user.facility_user_detail.credentials.phone.label")}
          placeholder={t("feature_user.facility_user_detail.credentials.phone.placeholder")}
          append={actions("phoneNumber", "user-facilityuserdetail-phone-cancelsavedelete")}
        />
      </Form>
      <OwnPassword show={isChangingPassword} setShow={setIsChangingPassword} />
    </Section>
  );
}

interface FieldActionsProps {
  id: string;
  /**
   * The last type is what the resolver puts out, here of the same shape as what is typed.
   */
  control: Control<Contact, unknown, Contact>;
  name: keyof Contact;
  stored: string;
  onCancel: () => void;
  onSave: () => unknown;
}

/**
 * Reads the field's present text through the control, so that Credential needn't keep it in state
 * of its own. The comparison is by text: typing a letter and deleting it again hides the buttons.
 */
function FieldActions({ id, control, name, stored, onCancel, onSave }: FieldActionsProps) {
  const isEdited = useFormValue(control, name) !== stored;
  if (!isEdited) return null;
  return <CancelSaveDelete icons id={id} onCancel={onCancel} onSave={onSave} />;
}
