/*
 * Shows a label above an amount of money, for claim cards that place several of them in a row.
 */
import type { Money } from "fhir/r4";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Typography, type TypographyProps } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";

interface ClaimAmountProps extends Pick<TypographyProps, "align"> {
  label: string;
  /**
   * Partial, because a caller may know the currency before there is a value.
   */
  money?: Partial<Money>;
  style?: StyleProp<ViewStyle>;
}

/** One of the sums on a claim's card. */
export function ClaimAmount({ label, money, align, style }: ClaimAmountProps) {
  const moneyText = useLocalized(formatMoney);
  // Only an undefined value becomes a dash; an amount of 0 is formatted like any other.
  return (
    <View style={style}>
      <Typography size="sm" align={align} style={styles.label}>
        {label}
      </Typography>
      <Typography family="SEMIBOLD" align={align}>
        {money?.value === undefined ? "—" : moneyText(money)}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({ label: { opacity: 0.8 } });
