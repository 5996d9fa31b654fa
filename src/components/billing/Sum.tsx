/*
 * Shows a label with the totals that belong to it on one row. The sums are spread into a single
 * moneyText call, so several currencies share one text and don't each get a row.
 */
import type { Money } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useMoneyText } from "./useMoneyText";

interface SumProps {
  id: string;
  label: string;
  /** One for each currency. */
  sums: readonly Money[];
}

/** What the lines above it come to. */
export function Sum({ id, label, sums }: SumProps) {
  const moneyText = useMoneyText();
  return (
    <View {...elementId(id)} style={styles.sum}>
      <Typography>{label}</Typography>
      <Typography family="SEMIBOLD">{moneyText(...sums)}</Typography>
    </View>
  );
}

/**
 * space-between pushes label and amount to opposite edges.
 */
const styles = StyleSheet.create({
  sum: { flexDirection: "row", justifyContent: "space-between", gap: space.md },
});
