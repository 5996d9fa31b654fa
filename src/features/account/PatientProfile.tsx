/*
 * Lays out the account from top to bottom: portrait, greeting, theme and language choices, then
 * the sections for personal data, notifications, security and management. The profile comes from
 * the shared general$ store, while the PIN handlers come from the caller and go untouched to
 * PatientSecurity. Children passed in appear between security and management.
 */
import type { PropsWithChildren } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { UserPortrait } from "#/components/organization/UserPortrait";
import { LanguageInput } from "#/components/pickers/LanguageInput";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useValue } from "#/core/hooks/useValue";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { general$ } from "#/core/stores";
import { getExtension } from "#/fhir/extensions";
import { PatientManagement } from "./management/PatientManagement";
import { PersonalInformation } from "./PersonalInformation";
import { SettingsPage } from "./SettingsPage";
import { PatientSecurity } from "./security/PatientSecurity";
import type { PinHandlers } from "./security/useOwnPin";
import { UserNotification } from "./UserNotification";

/**
 * Translation keys by gender code. The value type admits undefined because a code other than these
 * two has no entry, and the name then stands without a salutation.
 */
const SALUTATIONS: Record<string, string | undefined> = {
  male: "feature_user.patient_profile.mr",
  female: "feature_user.patient_profile.mrs",
};

/** Everything about the signed-in patient's own account. */
export function PatientProfile({ children, ...pinHandlers }: PropsWithChildren<PinHandlers>) {
  const { t } = useTranslation();
  const { isDarkMode } = useConfig();
  const { setTheme } = useClient();
  const { isLarge } = useWindowSize();
  const profile = useValue(general$.userProfile);
  // A profile without the gender extension falls back to the empty key, which has no entry either.
  // The heading leaves out whatever is missing: with no gender, "Awa" and "Diop" give "Awa Diop",
  // without a leading space.
  const salutation = SALUTATIONS[getExtension(profile, "gender")?.valueCode ?? ""];

  // The theme button offers the opposite of the current mode, in its icon as in its action: in
  // dark mode it shows "light" and sets "light". The language choice is drawn here only when the
  // window isn't large.
  return (
    <SettingsPage id="user-patientprofile-container">
      <UserPortrait size={80} />
      <Typography role="heading" size="lg" family="BOLD" align="center" color="primary">
        {[salutation && t(salutation), profile?.firstName, profile?.lastName].filter(Boolean).join(" ")}
      </Typography>
      <View style={styles.choices}>
        <Button
          id="featureuser-patientprofile-theme"
          type="clear"
          color="secondary"
          title={t("feature_user.patient_profile.switch_theme")}
          icon={isDarkMode ? "light" : "dark"}
          iconRight
          onPress={() => setTheme(isDarkMode ? "light" : "dark")}
        />
        {!isLarge && <LanguageInput named />}
      </View>
      <PersonalInformation />
      <UserNotification />
      <PatientSecurity {...pinHandlers} />
      {children}
      <PatientManagement />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  choices: { alignItems: "center", gap: space.md },
});
