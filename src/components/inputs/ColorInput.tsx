/*
 * Edits a colour as hex text, with a swatch beside the field and a row of presets below. Typing
 * and choosing a preset both go through edit, which keeps the text locally and reports it once it
 * is a complete colour. The caller's value therefore stays valid while the user is halfway through
 * typing, and it decides which preset is marked.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, TextInput, View } from "react-native";
import { choiceProps } from "#/components/foundation/choiceProps";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { hintColor } from "#/components/foundation/textColor";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";

type ColorInputProps = Omit<
  InputProps,
  "cancelSave" | "inputProps" | "transcript" | "transcriptVocabulary" | "required"
>;

/**
 * A hash and exactly six hex digits in either case: "#0d6efd" passes, "#fff" and "red" don't.
 * Without the g flag, test keeps no position between calls, so the constant can be shared.
 */
const COLOR = /^#[0-9a-f]{6}$/i;

/**
 * Each entry has to match COLOR, or pressing it would change the text without reporting it.
 * Entries must also differ, as they serve as keys, and one is marked when it equals value exactly,
 * letter case included.
 */
const PRESETS = [
  "#2f4f4f",
  "#4b0082",
  "#0d6efd",
  "#198754",
  "#ffc107",
  "#fd7e14",
  "#dc3545",
  "#6f42c1",
  "#20c997",
  "#0dcaf0",
  "#6c757d",
  "#000000",
];

export function ColorInput({
  value = "",
  onChange,
  label,
  placeholder,
  inputStyle,
  name: _name,
  ...rest
}: ColorInputProps) {
  // name was set aside in the parameters so that it doesn't reach the frame with the rest.
  const { t } = useTranslation();
  const config = useConfig();
  const { theme } = config;
  const { input } = useInputStyles(rest);
  // Holds drafts that the caller doesn't see, until a new value replaces them.
  const [text, setText] = useResettingState(value);
  const [isFocused, setIsFocused] = useState(false);
  // Turns true on the first edit and stays so; the frame gets it as touched.
  const [isChanged, setIsChanged] = useState(false);
  // Names both the text field and the preset group for screen readers. An empty label falls
  // through to the placeholder, then to the translated default.
  const title = label || placeholder || t("ui.color_input.label");

  function edit(entry: string) {
    setText(entry);
    setIsChanged(true);
    // Typing "#0d6efd" one character at a time reports nothing for the first six entries and the
    // colour on the seventh. Until then the swatch keeps showing value, and clearing the field
    // isn't reported either.
    if (COLOR.test(entry)) onChange?.(entry);
  }

  return (
    <FormInputWrapper
      {...rest}
      label={label}
      touched={isChanged}
      hasFocus={isFocused}
      inputStyle={styles.content}
    >
      <View style={styles.row}>
        <View
          style={[
            styles.swatch,
            { borderColor: theme.divider, backgroundColor: COLOR.test(text) ? text : value },
          ]}
        />
        <TextInput
          aria-label={title}
          value={text}
          onChangeText={edit}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholder="#RRGGBB"
          placeholderTextColor={hintColor(config)}
          autoCapitalize="none"
          autoCorrect={false}
          style={[input, inputStyle]}
        />
      </View>
      <View role="radiogroup" aria-label={title} style={styles.presets}>
        {PRESETS.map((preset) => (
          <SmallPressable
            key={preset}
            {...choiceProps("radio", preset === value, () => edit(preset))}
            aria-label={preset}
            hitSlop={3}
            style={[
              styles.preset,
              { backgroundColor: preset, borderColor: theme.divider },
              preset === value && { borderWidth: 2, borderColor: theme.primary },
            ]}
          />
        ))}
      </View>
    </FormInputWrapper>
  );
}

/**
 * Swatch and presets are circles because each radius is half the side: 14 for 28, 12 for 24. A
 * change of size needs both numbers.
 */
const styles = StyleSheet.create({
  content: { height: "auto", paddingVertical: space.sm, gap: space.sm },
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  swatch: { width: 28, height: 28, borderRadius: 14, borderWidth: 1 },
  presets: { flexDirection: "row", flexWrap: "wrap", gap: space.sm },
  preset: { width: 24, height: 24, borderRadius: 12, borderWidth: 1 },
});
