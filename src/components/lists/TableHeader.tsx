/*
 * Draws the column labels and turns presses on them into a new sort or new filter values. Neither
 * is kept here: both go up through callbacks and come back as props. What is kept is which
 * column's filter menu is open, as a single key, so opening one menu closes another. A press on a
 * choice passes from the menu through its cell, which knows the column's values, to the header,
 * which puts them under the right property of the whole record of choices.
 */
import { useId, useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { choiceProps } from "#/components/foundation/choiceProps";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import { useBackRequest } from "#/platform/backRequest";
import { useBorrowedFocus } from "#/platform/borrowedFocus";
import { fieldStyle, type TableField, textAlignOf } from "./TableField";
import type { ChosenValues } from "./tableOrder";

interface TableHeaderProps {
  columns: readonly TableField[];
  sort?: string;
  onSort: (sort: string) => void;
  /**
   * Keyed by the property that is filtered, which need not be the key of the column.
   */
  chosen: ChosenValues;
  onChoose: (chosen: ChosenValues) => void;
  style: StyleProp<ViewStyle>;
}

/** The labels of the columns, by which the user sorts and filters. */
export function TableHeader({ columns, sort, onSort, chosen, onChoose, style }: TableHeaderProps) {
  const { theme } = useConfig();
  const [openMenu, setOpenMenu] = useState<string>();
  // A handler is given only while a menu is open, so that going back then closes the menu.
  useBackRequest(openMenu ? () => setOpenMenu(undefined) : undefined);

  return (
    <View
      role="row"
      style={[
        style,
        styles.row,
        { backgroundColor: tint(theme.primary ?? "", "20", "2"), borderBottomColor: theme.divider },
      ]}
    >
      {columns.map((field, position) => {
        // For a column with key "status" and filterBy "code" the choices are kept under "code".
        // Columns that filter by the same property therefore share their choices. Unticking the
        // last value leaves an empty list there rather than removing the property.
        const property = field.filterBy ?? field.key;
        return (
          <HeaderCell
            key={field.key}
            field={field}
            isLast={position === columns.length - 1}
            sort={sort}
            onSort={onSort}
            chosen={chosen[property] ?? []}
            onChoose={(values) => onChoose({ ...chosen, [property]: values })}
            isOpen={openMenu === field.key}
            onToggleMenu={() => setOpenMenu(openMenu === field.key ? undefined : field.key)}
          />
        );
      })}
    </View>
  );
}

interface HeaderCellProps {
  field: TableField;
  isLast: boolean;
  sort?: string;
  onSort: (sort: string) => void;
  chosen: readonly string[];
  onChoose: (values: readonly string[]) => void;
  isOpen: boolean;
  onToggleMenu: () => void;
}

function HeaderCell({
  field,
  isLast,
  sort,
  onSort,
  chosen,
  onChoose,
  isOpen,
  onToggleMenu,
}: HeaderCellProps) {
  const { t } = useTranslation();
  const config = useConfig();
  const { label, orderBy, filter = [], format } = field;
  const inactive = config.getColor("black", "white");
  const active = textColor(config, "secondary");
  // With orderBy "name", the sort "name" is ascending and "-name" descending; anything else leaves
  // the column unmarked. Without orderBy an unset sort would match too, but the direction is read
  // only where there is an orderBy.
  const direction = sort === orderBy ? "ascending" : sort === `-${orderBy}` ? "descending" : undefined;
  const align = textAlignOf(field);

  const title = (
    <Typography family="SEMIBOLD" align={align} style={styles.shrinking}>
      {label}
    </Typography>
  );

  // The first press on a label sorts ascending, the next descending, then they alternate; no press
  // brings back the unsorted state. The value "none" for aria-sort tells that a column can be
  // sorted but isn't. While its menu is open the cell is raised, as the menu may hang over
  // neighbouring cells.
  return (
    <View
      role="columnheader"
      {...(orderBy && { "aria-sort": direction ?? "none" })}
      style={[fieldStyle(field), isOpen && styles.raised]}
    >
      <View style={[styles.labelRow, JUSTIFY[align]]}>
        {orderBy ? (
          <SmallPressable
            role="button"
            hitSlop={HIT_SLOP}
            onPress={() => onSort(sort === orderBy ? `-${orderBy}` : orderBy)}
            style={styles.label}
          >
            {title}
            <Icon name="sort" size={18} color={direction ? active : inactive} />
          </SmallPressable>
        ) : (
          title
        )}
        {filter.length > 0 && (
          <SmallPressable
            role="button"
            aria-label={`${t("filter")}: ${label}`}
            aria-expanded={isOpen}
            hitSlop={HIT_SLOP}
            onPress={onToggleMenu}
          >
            <Icon name="setting-2" size={18} color={chosen.length > 0 ? active : inactive} />
          </SmallPressable>
        )}
      </View>
      {format ? (
        <Typography size="sm" align={align} style={styles.format}>
          ({format})
        </Typography>
      ) : null}
      {isOpen && (
        <FilterMenu field={field} chosen={chosen} onChoose={onChoose} style={isLast && styles.lastMenu} />
      )}
    </View>
  );
}

interface FilterMenuProps {
  field: TableField;
  chosen: readonly string[];
  onChoose: (values: readonly string[]) => void;
  style: StyleProp<ViewStyle>;
}

/**
 * Mounted only while open, which is why the focus is borrowed with a constant true. The id ties
 * that focus to the first choice, and useId keeps it distinct from the ids of other menus.
 */
function FilterMenu({ field, chosen, onChoose, style }: FilterMenuProps) {
  const config = useConfig();
  const { theme, getColor } = config;
  const firstChoiceId = useId();
  useBorrowedFocus(true, firstChoiceId);
  return (
    <View
      role="group"
      aria-label={field.label}
      style={[
        styles.menu,
        { backgroundColor: getColor("white", "black"), borderColor: theme.divider },
        style,
      ]}
    >
      <ScrollView style={styles.choices}>
        {field.filter?.map(({ value, label }, index) => {
          const isChosen = chosen.includes(value);
          // Builds a new array, since chosen belongs to the table's state and must not be changed
          // in place. With "a" and "b" chosen, pressing "a" gives "b" alone, and pressing "c"
          // gives "a", "b", "c". The menu stays open, so several values can be ticked in a row.
          const toggle = () =>
            onChoose(isChosen ? chosen.filter((other) => other !== value) : [...chosen, value]);
          return (
            <Pressable
              key={value}
              id={index === 0 ? firstChoiceId : undefined}
              {...choiceProps("checkbox", isChosen, toggle)}
              style={styles.choice}
            >
              <Icon
                name={isChosen ? "check-circle" : "add-circle"}
                size={16}
                color={isChosen ? textColor(config, "secondary") : getColor("black", "white")}
              />
              <Typography size="sm" numberOfLines={1} style={styles.shrinking}>
                {label}
              </Typography>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** Sideways no further than half the way to the next control. */
const HIT_SLOP = { top: 12, bottom: 12, left: 3, right: 3 };

/**
 * Keyed by what textAlignOf returns, so a label and its icons stand on the same side as the
 * column's cells.
 */
const JUSTIFY = StyleSheet.create({
  left: { justifyContent: "flex-start" },
  center: { justifyContent: "center" },
  right: { justifyContent: "flex-end" },
});

/**
 * The menu is placed absolutely at the lower edge of its cell, so opening it moves no rows, and
 * beyond a height of 300 its choices scroll. The style for the last column is applied after the
 * menu's own and so replaces its left edge.
 */
const styles = StyleSheet.create({
  // Above the rows, over which the menu hangs.
  row: { zIndex: 1, borderBottomWidth: 0.5 },
  raised: { zIndex: 1 },
  labelRow: { flexDirection: "row", alignItems: "center", gap: space.sm },
  label: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: space.sm },
  shrinking: { flexShrink: 1, minWidth: 0 },
  format: { opacity: 0.7 },
  menu: {
    position: "absolute",
    top: "100%",
    left: 0,
    minWidth: 160,
    marginTop: space.md,
    borderWidth: 0.5,
    borderRadius: 8,
    elevation: 4,
    boxShadow: "0 4px 16px rgba(0, 0, 0, 0.2)",
  },
  // The menu of a narrow last column would leave the window on the right.
  lastMenu: { left: undefined, right: 0 },
  choices: { maxHeight: 300 },
  choice: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.md,
    paddingHorizontal: space.md,
    paddingVertical: space.md,
  },
});
