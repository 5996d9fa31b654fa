/*
 * Shows one card for SMS and one for e-mail, each with a switch that is bound to a boolean
 * extension of the user's profile. Pressing a switch saves the wanted value, and what the switch
 * shows comes from the extension's value, not from a local copy. While e-mail is on, its card also
 * holds the field for the address, which is a third extension saved by itself.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { EmailInput } from "#/components/inputs/EmailInput";
import { useUpdateProfileExtension } from "#/core/hooks/useUpdateProfileExtension";
import { fetch } from "#/services/fetch";
import { SettingCard } from "./SettingCard";
import { SettingSwitch } from "./SettingSwitch";

/** How the signed-in user wants to be notified. */
export function UserNotification() {
  const { t } = useTranslation();
  const [bySms, setBySms] = useUpdateProfileExtension("notifications-sms", "valueBoolean");
  const [byEmail, setByEmail] = useUpdateProfileExtension("notifications-email", "valueBoolean");
  // Of the three settings only the address is given a success message; the switches pass none.
  const [email, setEmail] = useUpdateProfileExtension("email", "valueString", {
    successMessage: t("feature_user.patient_profile.saved"),
  });

  // Kept in variables because each title is used twice: as the card's visible heading and as the
  // switch's aria-label. The switch's own label only says whether it is enabled.
  const bySmsTitle = t("feature_user.user_notification.by_sms.title");
  const byEmailTitle = t("feature_user.user_notification.by_email.title");

  // An extension that has no value yet arrives as undefined and counts as off through the default
  // of isOn. As set comes after it, callers must pass that argument even when it is undefined.
  const toggle = (id: string, title: string, isOn = false, set: (isOn: boolean) => Promise<unknown>) => (
    <SettingSwitch
      id={id}
      aria-label={title}
      label={t(isOn ? "feature_user.user_notification.enabled" : "feature_user.user_notification.disabled")}
      checked={isOn}
      onChange={(wanted) => fetch(() => set(wanted))}
    />
  );

  // The address field is drawn only while byEmail is true. Switching e-mail off removes the field
  // but sends no change to the stored address, since the switch writes its own extension alone.
  return (
    <Section
      borderless
      size="sm"
      id="user-usernotification-section"
      titleText={t("feature_user.user_notification.title")}
      subtitleText={t("feature_user.user_notification.subtitle")}
      bodyStyle={styles.cards}
    >
      <SettingCard
        id="featureuser-usernotification-bysms"
        title={bySmsTitle}
        text={t("feature_user.user_notification.by_sms.subtitle")}
        control={toggle("user-usernotification-bysms", bySmsTitle, bySms, setBySms)}
      />
      <SettingCard
        id="featureuser-usernotification-byemail"
        title={byEmailTitle}
        text={t("feature_user.user_notification.by_email.subtitle")}
        control={toggle("user-usernotification-byemail", byEmailTitle, byEmail, setByEmail)}
      >
        {byEmail && (
          <EmailInput
            normal
            cancelSave
            id="user-usernotification-email"
            name="email"
            placeholder={t("feature_user.user_notification.email")}
            value={email}
            onChange={(address) => fetch(() => setEmail(address))}
          />
        )}
      </SettingCard>
    </Section>
  );
}

const styles = StyleSheet.create({ cards: { gap: space.md } });
