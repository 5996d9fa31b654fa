/*
 * Lets the user pick the interface language from a list of flags and names. The choice lives in
 * the client context, not here; the list is the overlap of the client's languages with those the
 * configuration names. Once the environment is there, the configured default is applied if no
 * language has been chosen.
 */
import { useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { Flag } from "./Flag";
import { SelectWrapper } from "./SelectWrapper";

interface LanguageInputProps {
  dropdownDirection?: "left" | "right";
  /** Of the flag in the field. */
  size?: number;
  /** Says the language beside its flag. */
  named?: boolean;
}

/** Switches the language of the whole interface. */
export function LanguageInput({ dropdownDirection = "right", size, named = false }: LanguageInputProps) {
  const { t } = useTranslation();
  const { languages = [], defaultLanguage } = useConfig();
  const { client, env, language, setLanguage } = useClient();
  // A ref, since the decision about the default must not cause a render and has to outlast later
  // runs of the effect.
  const isSettled = useRef(false);

  // The environment comes after the stored settings, so a choice of the user is known by then.
  useEffect(() => {
    if (!env || isSettled.current) return;
    // Marked even when a language was already set, so the default can't come in later over a
    // change made meanwhile.
    isSettled.current = true;
    if (!language && defaultLanguage) setLanguage(defaultLanguage);
  }, [env, language, defaultLanguage, setLanguage]);

  // Empty until there is a client. The order is the client's, not that of the configuration.
  const offered = client?.allLanguages.filter(({ abbr }) => languages.includes(abbr)) ?? [];
  const names = Object.fromEntries(offered.map(({ abbr, name }) => [abbr, name]));
  // Undefined while no language is set or the set one isn't offered; the spoken label is then the
  // prompt alone.
  const current = language && names[language];

  // Each option maps a language to its flag's country code, so `item` is the country for the flag
  // and `value` the language that looks up the name.
  return (
    <SelectWrapper
      options={Object.fromEntries(offered.map(({ abbr, flag }) => [abbr, flag.toUpperCase()]))}
      value={language}
      onChange={setLanguage}
      placeholder={t("ui.language_input")}
      aria-label={[t("ui.language_input"), current].filter(Boolean).join(": ")}
      dropdownDirection={dropdownDirection}
      hitSlop={6}
      ValueComponent={({ item }) => (
        <View style={styles.value}>
          <Flag country={item} size={size} />
          {named && <Typography>{current}</Typography>}
        </View>
      )}
      OptionComponent={({ value, item }) => (
        <View style={styles.option}>
          <Flag country={item} />
          <Typography>{names[value]}</Typography>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  value: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: space.sm },
  option: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.sm,
    padding: space.sm,
  },
});
