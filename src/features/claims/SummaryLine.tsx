import { StyleSheet, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";

interface SummaryLineProps {
  id: string;
  label: string;
  /** Without one the line is left out. */
  value?: string;
}

export function SummaryLine({ id, label, value }: SummaryLineProps) {
  if (!value) return null;
  return (
    <View {...elementId(id)} style={styles.line}>
      <Typography size="sm" family="SEMIBOLD">
        {label}
      </Typography>
      <Typography size="sm" style={styles.value}>
        {value}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", columnGap: space.md },
  value: { flexShrink: 1 },
});
