/*
 * Draws the languages to choose from and hands the pressed one to the host. The codes come from
 * the configuration or, if it names none, from LANGUAGE_NAMES, and useLanguageChoice decides which
 * one is marked. Its own state is a position in the offered list, while the client holds the code
 * itself, so a press sets both.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { TenantLogo, useHasTenantLogo } from "#/components/shell/TenantLogo";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { getDeviceLanguage } from "#/fhir/deviceLanguage";
import { LanguageButton } from "./LanguageButton";
import { useStartColors } from "./useStartColors";

/**
 * A configured code without an entry here is still offered: the lookup gives undefined, and
 * LanguageButton then shows its flag without a text.
 */
const LANGUAGE_NAMES: Record<string, string> = {
  en: "English",
  fr: "Français",
  pt: "Português",
  es: "Español",
};

interface Props {
  /** Takes the place of the usual prompt. */
  textAction?: string;
  onContinue: (code: string) => void;
}

/** The first screen of a new installation. */
export function Language({ textAction, onContinue }: Props) {
  const { t } = useTranslation();
  const { title, languages } = useConfig();
  const { isLarge } = useWindowSize();
  const { ground, ink } = useStartColors();
  const hasLogo = useHasTenantLogo();
  // Without a choice there would be no way on.
  const offered = languages?.length ? languages : Object.keys(LANGUAGE_NAMES);
  const { selected, choose } = useLanguageChoice(offered);

  // The client is given the language before the host hears of it, since onContinue may replace
  // this screen at once.
  function press(code: string) {
    choose(code);
    onContinue(code);
  }

  return (
    <ScrollView
      style={{ backgroundColor: ground }}
      contentContainerStyle={[styles.screen, isLarge && styles.sideBySide]}
    >
      <View style={[styles.logo, isLarge && styles.half]}>
        <TenantLogo size={100} color={ink} />
        {!hasLogo && title ? (
          <Typography family="BOLD" align="center" style={[styles.title, { color: ink }]}>
            {title}
          </Typography>
        ) : null}
      </View>
      <View style={[styles.options, isLarge && styles.half]}>
        <Typography
          role="heading"
          aria-level={1}
          size="lg"
          align="center"
          style={[styles.prompt, !isLarge && styles.promptBelow, { color: ink }]}
        >
          {textAction ?? t("select_preferred_language")}
        </Typography>
        <View role="radiogroup" style={styles.buttons}>
          {offered.map((code, index) => (
            <LanguageButton
              key={code}
              title={LANGUAGE_NAMES[code]}
              flag={`flag-${code}`}
              selected={index === selected}
              onPress={() => press(code)}
            />
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

/** The place of the language in use; where none was chosen yet, the device's language comes into use. */
function useLanguageChoice(offered: string[]) {
  const { language, setLanguage } = useClient();
  const [selected, setSelected] = useState(0);
  const deviceLanguage = getDeviceLanguage();

  // The codes are compared by their joined text. Object.keys builds a new array at each render,
  // and with the array itself as a dependency the effect would run after every one of them.
  useEffect(() => {
    // With en and fr offered, no language set and a device in fr, the place is 1 and fr comes into
    // use. A device in de gives -1, which Math.max raises to 0, so en is taken.
    const place = offered.indexOf(language || deviceLanguage);
    const known = Math.max(0, place);
    setSelected(known);
    // A language already in use is kept; this step fills in a missing one.
    if (!language) setLanguage(offered[known]);
  }, [offered.join(), language, deviceLanguage]);

  // The mark moves at once, without waiting for the client's language to change and the effect to
  // run.
  function choose(code: string) {
    setSelected(offered.indexOf(code));
    setLanguage(code);
  }
  return { selected, choose };
}

const styles = StyleSheet.create({
  screen: { flexGrow: 1, justifyContent: "space-between", paddingVertical: 40 },
  sideBySide: { flexDirection: "row", alignItems: "center" },
  half: { flex: 1 },
  logo: { alignItems: "center", paddingHorizontal: space.xl },
  title: { fontSize: 35, marginTop: space.md },
  options: { alignItems: "center", paddingHorizontal: space.xl },
  prompt: { marginBottom: space.xxl },
  promptBelow: { marginTop: 50 },
  buttons: { width: "100%", maxWidth: 480 },
});
