/*
 * Draws the head of a group's dialog: the count of shown records, a button to reset the filter,
 * and a picker of codes. It holds no state; the filter comes in as props and each change goes
 * straight back through `setFilter` or `onReset`, after which GroupedRecords works out the visible
 * records anew.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import type { OptionsMap } from "#/fhir/display";

interface Props {
  stem: string;
  /**
   * The opened group's place among the cards, used only to build the element ids.
   */
  position: number;
  /** Text keys. */
  texts: { label: string; placeholder: string };
  /**
   * Group key to label, one entry for each card.
   */
  options: OptionsMap;
  /**
   * Keys of the chosen groups. GroupedRecords takes an empty array as no filter and shows the
   * whole list.
   */
  filter: string[];
  setFilter: (codes: string[]) => void;
  onReset: () => void;
  /**
   * Counts records, not cards: with 3 of 12 records matching, `count` is 3 and `total` 12.
   */
  count: number;
  total: number;
}

/** Tells how many records of the list are shown, and widens or narrows that to some codes. */
export function GroupFilter({
  stem,
  position,
  texts,
  options,
  filter,
  setFilter,
  onReset,
  count,
  total,
}: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.filter}>
      <View style={styles.row}>
        <Typography>{t("items_count", { count, total })}</Typography>
        <Button
          id={`${stem}-filter-clearall-${position}`}
          type="clear"
          size="sm"
          title={t("clear_all")}
          onPress={onReset}
        />
      </View>
      <Divider />
      <Typography>{t(texts.label)}</Typography>
      <SelectMultiple
        borderless
        hidePlaceholder
        id={`${stem}-group-filterbutton-${position}`}
        name="filter"
        placeholder={t(texts.placeholder)}
        options={options}
        value={filter}
        onChange={setFilter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  filter: { gap: space.md, marginBottom: space.md },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.md },
});
