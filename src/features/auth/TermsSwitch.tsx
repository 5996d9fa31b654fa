/*
 * Joins a switch with a sentence whose second part is a link to the terms. The caller's `checked`
 * and `onChange` go straight to the switch, so the form holds the state. An address that cannot be
 * opened ends in the general error message.
 */
import { useTranslation } from "react-i18next";
import { Linking, StyleSheet, View } from "react-native";
import { unbroken } from "#/components/foundation/lineBreaks";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Switch, type SwitchProps } from "#/components/inputs/Switch";
import { TERMS_URL } from "#/config/settings";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { linkProps } from "#/platform/linkProps";

/** Accepts the terms of use, which open in a page of their own. */
export function TermsSwitch(props: Pick<SwitchProps, "checked" | "onChange">) {
  const { t } = useTranslation();
  // The two parts are drawn apart, as only the second is a link, but joined by a space for the
  // switch's `aria-label`, so a screen reader gets the whole sentence.
  const [label, link] = [t("auth.patientSignUp.switch.label"), t("auth.patientSignUp.switch.link")];
  return (
    <View style={styles.row}>
      <Switch {...props} id="auth-patientsignup-terms" aria-label={`${label} ${link}`} />
      <Typography style={styles.text}>
        {label}{" "}
        <Typography
          {...linkProps(TERMS_URL, () => Linking.openURL(TERMS_URL).catch(showUnexpectedError))}
          color="secondary"
          style={styles.link}
        >
          {/* Broken, its underline would run on into the margin. */}
          {unbroken(link)}
        </Typography>
      </Typography>
    </View>
  );
}

/**
 * `flexShrink` with `minWidth: 0` lets the text wrap beside the switch instead of pushing out of
 * the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.md, paddingVertical: space.sm },
  text: { flexShrink: 1, minWidth: 0 },
  link: { textDecorationLine: "underline" },
});
