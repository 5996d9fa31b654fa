/*
 * Invites the patient to book an appointment, with a title in the theme's primary color and a
 * button that calls `onBook`. Where booking leads is up to the caller. On a large window the
 * section fills the free space and centers its content, with a button of fixed width; on a smaller
 * one it takes its natural height.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";

export function BookingCallOut({ onBook }: { onBook: () => void }) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const { isLarge } = useWindowSize();
  return (
    <Section
      size={isLarge ? "lg" : "md"}
      direction="center"
      style={isLarge && styles.filling}
      titleText={t("feature_dashboard.patient_dashboard.schedule.title")}
      titleProps={{ textStyle: { color: theme.primary } }}
      subtitleText={t("feature_dashboard.patient_dashboard.schedule.subTitle")}
    >
      <Button
        id="featuredashboard-patientdashboard-book"
        color="secondary"
        title={t("feature_dashboard.patient_dashboard.schedule.buttonText")}
        onPress={onBook}
        containerStyle={isLarge && styles.button}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1, justifyContent: "center" },
  button: { width: 300, alignSelf: "center" },
});
