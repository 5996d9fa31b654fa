/*
 * Draws a row of cells from the value and lays one transparent text field over them. Typing goes
 * through edit, which cleans the text and reports it; the cells change once the caller passes the
 * new value back. When the code is full the field gives up the focus, and it takes it back when
 * the caller empties the value. The flag for that lives in a ref and is reset by the next focus.
 */
import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, TextInput, type TextInputProps, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { entryReset } from "#/components/foundation/entryReset";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { usePinCodeLength } from "#/core/hooks/usePinCodeLength";

type PinCodeInputProps = Omit<
  TextInputProps,
  "id" | "value" | "onChange" | "onChangeText" | "maxLength" | "style"
> & {
  id?: string;
  name?: string;
  label?: string;
  value?: string;
  onChange: (code: string) => unknown;
  /** By default the tenant's. */
  cellCount?: number;
};

/** A row of digit cells for a PIN or a one-time code, over one field that takes the typing. */
export function PinCodeInput({
  id,
  name: _name,
  label,
  value = "",
  onChange,
  cellCount,
  editable = true,
  ...rest
}: PinCodeInputProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const tenantCount = usePinCodeLength();
  const field = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const count = cellCount ?? tenantCount;
  const isFull = value.length >= count;

  // Set only by the blur below, so that a field the user left early, or never entered, doesn't
  // grab the focus when its value is empty. A ref, since changing it needs no redraw.
  const hasGivenUpFocus = useRef(false);

  // Whoever empties the cells of a refused code wants another one.
  useEffect(() => {
    // After the first draw this runs only when the code becomes full or empty or stops being so,
    // not on each digit.
    if (isFull && field.current?.isFocused()) {
      field.current.blur();
      hasGivenUpFocus.current = true;
    } else if (value === "" && hasGivenUpFocus.current) {
      field.current?.focus();
    }
  }, [isFull, value === ""]);

  function edit(text: string) {
    // Spaces and hyphens go before the cut, so with six cells a pasted "123-456" arrives as
    // "123456" and doesn't lose its last digit.
    const code = text.replace(/[\s-]/g, "").slice(0, count);
    // Text with any other sign is dropped whole, and an unchanged code isn't reported again.
    if (editable && /^\d*$/.test(code) && code !== value) onChange(code);
  }

  // With six cells and two digits the third cell, index 2, is active; a full code keeps index 5,
  // the last one. No cell has index -1.
  const activeCell = isFocused && editable ? Math.min(value.length, count - 1) : -1;
  return (
    <View {...elementId(id)} style={styles.container}>
      {label ? <Typography align="center">{label}</Typography> : null}
      <View style={styles.cells}>
        {Array.from({ length: count }, (_, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: A cell is its place.
            key={index}
            aria-hidden
            style={[
              styles.cell,
              { borderColor: theme.divider },
              index === activeCell && { borderWidth: 2, borderColor: theme.warning },
            ]}
          >
            {value[index] ? (
              <Typography size="xl" family="MEDIUM">
                {value[index]}
              </Typography>
            ) : (
              index === activeCell && <View style={[styles.caret, { backgroundColor: theme.warning }]} />
            )}
          </View>
        ))}
        <TextInput
          aria-label={label || t("ui.pin_code_input", { count })}
          inputMode="numeric"
          textContentType="oneTimeCode"
          autoComplete="off"
          {...rest}
          ref={field}
          testID="my-code-input"
          editable={editable}
          value={value}
          onChangeText={edit}
          onFocus={() => {
            hasGivenUpFocus.current = false;
            setIsFocused(true);
          }}
          onBlur={() => setIsFocused(false)}
          caretHidden
          style={styles.field}
        />
      </View>
    </View>
  );
}

/** The field's own text stands left of the cells, so that a press on any of them puts the caret at its end. */
const TEXT_WIDTH = 200;

/**
 * The row clips what overflows, which hides the part of the field left of the cells.
 */
const styles = StyleSheet.create({
  container: { gap: space.md },
  cells: { flexDirection: "row", alignSelf: "center", overflow: "hidden" },
  cell: {
    width: 40,
    height: 45,
    marginHorizontal: space.xs,
    borderRadius: 8,
    borderWidth: 0.5,
    alignItems: "center",
    justifyContent: "center",
  },
  caret: { width: 2, height: 24 },
  field: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: -TEXT_WIDTH,
    right: 0,
    padding: 0,
    fontSize: 16,
    color: "transparent",
    backgroundColor: "transparent",
    ...entryReset,
  },
});
