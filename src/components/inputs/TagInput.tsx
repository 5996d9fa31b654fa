/*
 * Lets the user build a list of codes from a picker. The list belongs to the caller: a pick
 * reports a new array with the code at the end, a press on a pill reports one without it, and the
 * given array is left as it is. Chosen codes disappear from the picker and come back when their
 * pill is removed.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Select, type SelectProps } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import type { OptionsMap } from "#/fhir/display";
import { ownEntry } from "#/fhir/ownEntry";

type TagInputProps = Omit<SelectProps, "value" | "onChange" | "options" | "cancelSave"> & {
  value?: string[];
  onChange: (codes: string[]) => unknown;
  options?: OptionsMap;
};

/**
 * Defaults outside the component, so omitted props keep the same objects between renders.
 */
const NOTHING: string[] = [];
const NO_OPTIONS: OptionsMap = {};

/** Picks codes one by one and shows them as pills, which a press removes. */
export function TagInput({
  id,
  value = NOTHING,
  onChange,
  options = NO_OPTIONS,
  style,
  ...rest
}: TagInputProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  // With options a, b and c and a value of b, the picker offers a and c.
  const offered = Object.fromEntries(Object.entries(options).filter(([code]) => !value.includes(code)));

  return (
    <View style={styles.column}>
      <Select
        {...rest}
        id={id}
        normal
        style={[styles.picker, style]}
        value=""
        options={offered}
        onChange={(code) => {
          // Pills use the code as their key, so a code may stand in the list only once.
          if (!value.includes(code)) return onChange([...value, code]);
        }}
      />
      {value.length > 0 && (
        <View style={styles.pills}>
          {value.map((code, position) => {
            // Where there is no label, the spoken name uses the code instead.
            const label = ownEntry(options, code);
            return (
              <Button
                key={code}
                id={id && `${id}-tag-${position}`}
                color="white"
                size="sm"
                removes
                title={label}
                aria-label={[t("remove"), label ?? code].join(" ")}
                onPress={() => onChange(value.filter((other) => other !== code))}
                buttonStyle={[styles.pill, { borderColor: theme.black }]}
              />
            );
          })}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: space.md },
  picker: { minWidth: 150 },
  pills: { flexDirection: "row", flexWrap: "wrap", gap: space.sm },
  pill: { borderWidth: 0.5, borderRadius: 9999 },
});
