/*
 * Builds the bar over a list in one of two layouts, chosen by whether the window is large. Props
 * that it doesn't use itself go on as one object to ListFilter and to hasFilterPanel, so both
 * judge the same filters and sort options. When neither layout has anything to show it returns
 * null, which also spares the list the bar's bottom margin.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatNumber } from "#/fhir/numbers";
import { hasFilterPanel, ListFilter, type ListFilterProps } from "./ListFilter";
import { isWideLayout } from "./wideLayout";

type ListTopBarProps = ListFilterProps & {
  /** How many rows there are on all pages. */
  total: number;
  /** Names the rows after their number. */
  itemLabel?: string;
  onAdd?: () => void;
  addTitle?: string;
};

/** What stands over a list: its length, search, filters and the way to add to it. */
export function ListTopBar({ total, itemLabel, onAdd, addTitle, ...filter }: ListTopBarProps) {
  const { t } = useTranslation();
  const { isDarkMode } = useConfig();
  const numberText = useLocalized(formatNumber);
  const { width, isLarge } = useWindowSize();
  // Stays undefined without onAdd, so it also serves below as the test for whether adding is
  // possible.
  const addButton = onAdd && (
    <Button
      id="ui-listwrapper-add"
      type={isDarkMode || !isLarge ? "solid" : "outline"}
      color="secondary"
      icon="add-circle"
      title={addTitle ?? t("add")}
      onPress={onAdd}
      buttonStyle={styles.beside}
    />
  );

  // The search field is forced off here, so only the add button or a filter panel can justify the
  // bar. The total isn't shown in this layout.
  if (!isLarge) {
    if (!addButton && !hasFilterPanel(filter)) return null;
    return (
      <View style={styles.smallBar}>
        {addButton && <View style={styles.smallAdd}>{addButton}</View>}
        {/* The header has the search. */}
        <ListFilter {...filter} searchable={false} />
      </View>
    );
  }
  // Takes the label's value, which can be an empty string. The ternary below turns that into null,
  // as React Native wants no bare text directly inside a View.
  const hasTotal = isWideLayout(width) && itemLabel;
  // Compared with false because a missing value means that the field shows, as ListFilter's
  // default has it.
  if (!hasTotal && !addButton && filter.searchable === false && !hasFilterPanel(filter)) return null;
  return (
    <View style={styles.bar}>
      {hasTotal ? (
        <Typography aria-live="polite">
          <Typography family="SEMIBOLD">{numberText(total)} </Typography>
          {itemLabel}
        </Typography>
      ) : null}
      <View style={styles.controls}>
        <View style={styles.filter}>
          <ListFilter {...filter} />
        </View>
        {addButton}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: space.md, marginBottom: space.md },
  controls: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: space.md,
  },
  filter: { flexShrink: 1, width: 360 },
  smallBar: { flexDirection: "row", justifyContent: "flex-end", gap: space.md, marginBottom: space.md },
  /** As high as the filter button. */
  beside: { minHeight: 44 },
  smallAdd: { flex: 1 },
});
