/*
 * Keeps a set of ticked ids and reports the matching items to the caller. A press on one row or on
 * the row for all ends in the same function, which stores the new set and passes the items on.
 * Search only narrows what is drawn: the ticks, the row for all and the reported items go by the
 * whole data. When the data change, ids that are gone are dropped from the set during rendering,
 * without a report.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View, type ViewProps } from "react-native";
import { choiceProps } from "#/components/foundation/choiceProps";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { normalizeSearch } from "#/fhir/normalizeSearch";
import { Icon, type IconName } from "#/icons/Icon";
import { RowList } from "./RowList";

export interface SelectableItem {
  /** Unique within the list. */
  id: string;
  title: string;
  subtitle?: string;
  icon?: IconName;
}

type SelectableListMultipleProps<Item> = Omit<ViewProps, "id"> & {
  id: string;
  data: readonly Item[];
  /** Gets the chosen items after every change that the user makes. */
  onChange: (items: Item[]) => void;
  /** Items that are here at first start chosen. */
  isAllSelected?: boolean;
  searchable?: boolean;
};

/** A list with a box to tick for each item and one for all. */
export function SelectableListMultiple<Item extends SelectableItem>({
  id,
  data,
  onChange,
  isAllSelected = false,
  searchable = false,
  ...rest
}: SelectableListMultipleProps<Item>) {
  const { t } = useTranslation();
  // Holds ids rather than items, so a tick survives when newer data bring another object with the
  // same id. isAllSelected counts only at the first render; items that arrive later start
  // unticked.
  const [chosen, setChosen] = useState(() => new Set(isAllSelected ? idsOf(data) : []));
  const [search, setSearch] = useState("");

  // An item that left must not come back chosen.
  const [knownData, setKnownData] = useState(data);
  // Setting state while rendering makes React render again at once, before the children. Storing
  // the new data first is what ends this: in the second pass both are the same array. With a and b
  // ticked and data now b and c, only b stays ticked, and a returns unticked if it comes back.
  if (knownData !== data) {
    setKnownData(data);
    const present = new Set(idsOf(data));
    setChosen(new Set([...chosen].filter((itemId) => present.has(itemId))));
  }

  // Comparing sizes is enough because the set holds only ids of present items and ids are unique.
  // An empty list doesn't count as wholly chosen.
  const areAllChosen = data.length > 0 && chosen.size === data.length;

  // Both the state and the caller get their result from next, since chosen keeps its old value
  // until the next render. The items are reported in the order of data: ticking c and then a in a,
  // b, c reports a, c.
  function choose(ids: Iterable<string>) {
    const next = new Set(ids);
    setChosen(next);
    onChange(data.filter((item) => next.has(item.id)));
  }

  function toggle(itemId: string) {
    const others = [...chosen].filter((other) => other !== itemId);
    choose(chosen.has(itemId) ? others : [...others, itemId]);
  }

  const wanted = normalizeSearch(search);
  // Title and subtitle are normalized like the search text, so that both sides are compared in the
  // same form. One match is enough to keep the item.
  const shown = data.filter(({ title, subtitle }) =>
    [title, subtitle].some((text) => normalizeSearch(text ?? "").includes(wanted)),
  );

  // The row for all acts on data, not on shown: with 2 of 5 items in sight, a press ticks all 5.
  // Keying by item id lets a row keep its state when the search changes its position.
  return (
    <View {...rest} {...elementId(id)}>
      {searchable && (
        <TextInput
          id={`${id}-search`}
          name={`${id}-search`}
          normal
          placeholder={t("search")}
          value={search}
          onChange={setSearch}
        />
      )}
      <CheckRow
        id={`${id}-select-all`}
        title={t("ui.selectableList.selectAll")}
        subtitle={t("ui.selectableList.description")}
        isChecked={areAllChosen}
        onToggle={() => choose(areAllChosen ? [] : idsOf(data))}
      />
      <RowList
        rows={shown}
        keyOf={(item) => item.id}
        renderRow={(item, index) => (
          <CheckRow
            id={`SelectableListMultiple-item-${item.id}-${index + 1}`}
            icon={item.icon}
            title={item.title}
            subtitle={item.subtitle}
            isChecked={chosen.has(item.id)}
            onToggle={() => toggle(item.id)}
          />
        )}
      />
    </View>
  );
}

const idsOf = (items: readonly SelectableItem[]) => items.map(({ id }) => id);

/**
 * The id inherited here becomes that of the element on the screen, not of the item; which item is
 * meant is bound into onToggle.
 */
interface CheckRowProps extends SelectableItem {
  isChecked: boolean;
  onToggle: () => void;
}

function CheckRow({ id, icon, title, subtitle, isChecked, onToggle }: CheckRowProps) {
  const { theme, getColor } = useConfig();
  const highlight = tint(theme.primary ?? "", "15");
  return (
    <View style={[styles.item, { borderBottomColor: theme.divider }]}>
      <Pressable
        {...elementId(id)}
        {...choiceProps("checkbox", isChecked, onToggle)}
        style={[styles.row, isChecked && { backgroundColor: highlight }]}
      >
        {icon && (
          <View style={[styles.icon, { backgroundColor: highlight }]}>
            <Icon name={icon} size={50} color={theme.primary} />
          </View>
        )}
        <View style={styles.texts}>
          <Typography size="sm" family="MEDIUM">
            {title}
          </Typography>
          {subtitle ? <Typography size="sm">{subtitle}</Typography> : null}
        </View>
        <View
          style={[
            styles.box,
            { borderColor: isChecked ? theme.primary : getColor("grey5") },
            isChecked && { backgroundColor: theme.primary },
          ]}
        >
          {isChecked && <View style={[styles.mark, { borderColor: getColor("white", "black") }]} />}
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The mark is a narrow box with only its right and bottom borders, which a turn of 45 degrees
 * makes into a tick.
 */
const styles = StyleSheet.create({
  item: { borderBottomWidth: 0.5, paddingVertical: space.sm },
  row: { flexDirection: "row", alignItems: "center", gap: space.md, padding: space.md, borderRadius: 8 },
  icon: { borderRadius: 9999 },
  texts: { flex: 1 },
  box: { width: 22, height: 22, borderWidth: 2, borderRadius: 4, alignItems: "center" },
  mark: {
    width: 7,
    height: 12,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    transform: [{ rotate: "45deg" }],
  },
});
