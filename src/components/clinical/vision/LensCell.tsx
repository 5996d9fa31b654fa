import { StyleSheet, View } from "react-native";
import { Typography } from "#/components/foundation/Typography";
import { NumberInput } from "#/components/inputs/NumberInput";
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
  value?: number;
  /** Without it the value can only be read. */
  onChange?: (value?: number) => void;
}

export function LensCell({ id, name, title, controls, step, decimals, value, onChange }: Props) {
  const numberText = useLocalized(allDigits);
  if (!onChange) {
    const shown = numberText(value, decimals) ?? "—";
    return (
      <View id={id} style={[styles.cell, styles.read]}>
        <Typography align="center" aria-label={`${title}: ${shown}`}>
          {shown}
        </Typography>
      </View>
    );
  }
  return (
    <NumberInput
      normal
      id={id}
      name={name}
      controls={controls}
      step={step}
      placeholder=""
      inputProps={{ ...SIGNED_NUMBERS, "aria-label": title }}
      inputStyle={CENTRED}
      value={value}
      onChange={onChange}
      style={styles.cell}
    />
  );
}

const CENTRED = { textAlign: "center" } as const;

const styles = StyleSheet.create({
  cell: { flex: 1, minWidth: 0, minHeight: 44 },
  read: { justifyContent: "center" },
});
