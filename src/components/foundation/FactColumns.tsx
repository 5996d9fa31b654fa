import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { Divider } from "./Divider";
import { Typography } from "./Typography";

interface Fact {
  label?: string;
  value?: string | number;
}

interface FactColumnsProps {
  facts: readonly Fact[];
  /** For values of one line: they stand in line also where one of the labels takes two. */
  alignsValues?: boolean;
}

/** A few facts side by side, each below its label. */
export const FactColumns = ({ facts, alignsValues = false }: FactColumnsProps) => (
  <View style={styles.columns}>
    {facts.map(({ label, value }, position) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: each column has its fixed place
      <Fragment key={position}>
        {position > 0 && <Divider vertical />}
        <View style={[styles.column, !label && styles.centred]}>
          {label && (
            <Typography size="sm" align="center" style={[styles.label, alignsValues && styles.filling]}>
              {label}
            </Typography>
          )}
          <Typography size={label ? undefined : "sm"} family={label ? "SEMIBOLD" : undefined} align="center">
            {value}
          </Typography>
        </View>
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  columns: { flexDirection: "row" },
  column: { flex: 1 },
  centred: { justifyContent: "center" },
  label: { opacity: 0.7 },
  filling: { flexGrow: 1 },
});
