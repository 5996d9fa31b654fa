/*
 * Shows one number of a lens prescription, as text to read or as an input. Whether `onChange` is
 * given decides which. The cell keeps no state: the value comes from the caller, and changes go
 * back to it.
 */
import { StyleSheet, View } from "react-native";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { READ } from "#/components/foundation/typeScale";
import { NumberInput } from "#/components/inputs/NumberInput";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { allDigits } from "#/fhir/numbers";
import { SIGNED_NUMBERS } from "#/platform/signedNumbers";

interface Props {
  id: string;
  name: string;
  /** For screen readers: what the grid says beside and above it. */
  title: string;
  controls: boolean;
  step: number;
  /** How many a reader sees at least. */
  decimals?: number;
  /** In dioptres, where a plus says as much as a minus. */
  isPower?: boolean;
  value?: number;
  /** Without it the value can only be read. */
  onChange?: (value?: number) => void;
}

export function LensCell({ id, name, title, controls, step, decimals, isPower, value, onChange }: Props) {
  const config = useConfig();
  const numberText = useLocalized(allDigits);
  // `step`, `controls` and `name` matter for the input alone, `isPower` for the text alone.
  if (!onChange) {
    // Negative numbers bring their own sign and zero gets none. With two decimals and a decimal
    // point, 1.5 reads "+1.50".
    const sign = isPower && value !== undefined && value > 0 ? "+" : "";
    // A missing value becomes a dash, in the hint colour, and so differs from a zero that was
    // entered.
    const shown = sign + (numberText(value, decimals) ?? "—");
    return (
      <View id={id} style={styles.cell}>
        <Typography
          align="center"
          aria-label={`${title}: ${shown}`}
          style={[READ.value, value === undefined && { color: hintColor(config) }]}
        >
          {shown}
        </Typography>
      </View>
    );
  }
  // `decimals` of 0 restricts the input to whole numbers; left out, it doesn't.
  return (
    <NumberInput
      normal
      id={id}
      name={name}
      controls={controls}
      step={step}
      whole={decimals === 0}
      placeholder=""
      inputProps={{ ...SIGNED_NUMBERS, "aria-label": title }}
      inputStyle={CENTRED}
      value={value}
      onChange={onChange}
      style={[styles.cell, styles.input]}
    />
  );
}

/**
 * Kept outside the component so that each render passes the same object. `as const` keeps the
 * literal type "center", which a text style requires.
 */
const CENTRED = { textAlign: "center" } as const;

const styles = StyleSheet.create({
  cell: { flex: 1, minWidth: 0 },
  input: { minHeight: 44 },
});
