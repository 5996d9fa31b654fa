/*
 * Draws a picker's options as a virtualised listbox. OptionList holds no state: the parent hands
 * it the rows, the active row's id and the chosen codes, and it turns these into flags for each
 * row. Option then draws one row, with a heading above it where the row carries one, and reports a
 * press as the row's code through onChoose. Both sides must build row ids in the same way, since
 * the active row is found by comparing ids.
 */
import { memo, type ReactNode } from "react";
import { FlatList, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { PressedByParent } from "#/components/foundation/PressableBox";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import type { OptionRow } from "./groupedOptions";
import { listboxProps, optionProps } from "./listboxProps";

/** What a picker's own drawing of a row gets. */
export interface OptionContent<Item> {
  code: string;
  item: Item;
  index: number;
  isChosen: boolean;
  /**
   * Already bound to this row's code, so a custom drawing calls it without arguments.
   */
  choose: () => void;
}

interface OptionListProps<Item> {
  rows: OptionRow<Item>[];
  listId: string;
  /**
   * Undefined while no row is active.
   */
  activeId?: string;
  chosen: readonly string[];
  onChoose: (code: string) => void;
  renderContent?: (content: OptionContent<Item>) => ReactNode;
  labelSize?: "md" | "lg";
  multiple: boolean;
  rowGap: number;
  /**
   * Left out in a sheet, where the list fills the room that is left instead.
   */
  maxHeight?: number;
}

/** Draws the rows in view and a few around them, whatever their number. */
export function OptionList<Item>({
  rows,
  listId,
  activeId,
  chosen,
  onChoose,
  renderContent,
  labelSize,
  multiple,
  rowGap,
  maxHeight,
}: OptionListProps<Item>) {
  const { theme, getColor } = useConfig();
  const { option } = useInputStyles();
  const isInSheet = maxHeight === undefined;
  // Worked out once for all rows: each key in the search field mounts dozens of new ones.
  const look: OptionLook = {
    text: option,
    chosenText: [option, { backgroundColor: tint(getColor("secondary"), "20") }],
    active: [styles.active, { outlineColor: theme.warning }],
  };
  return (
    <FlatList
      {...listboxProps({ listId, activeId })}
      {...(multiple && { "aria-multiselectable": true })}
      data={rows}
      extraData={[activeId, chosen, onChoose, renderContent]}
      keyExtractor={({ code }) => code}
      initialNumToRender={7}
      windowSize={3}
      keyboardShouldPersistTaps="handled"
      style={isInSheet ? styles.filling : { flexGrow: 0, flexShrink: 1, maxHeight }}
      renderItem={({ item: row, index }) => {
        // Built from the place, not the code, just as OptionSearch builds activeId: with listId
        // "x", the row at index 3 is "x-3" on both sides. Changing one format alone would lose the
        // outline of the active row.
        const id = `${listId}-${index}`;
        // The first row gets no gap, so rowGap stands only between rows. The cast is needed
        // because the memoised Option isn't generic and knows items as unknown.
        return (
          <Option
            id={id}
            row={row}
            index={index}
            gap={index > 0 ? rowGap : 0}
            look={look}
            isActive={id === activeId}
            isChosen={chosen.includes(row.code)}
            onChoose={onChoose}
            renderContent={renderContent as OptionProps["renderContent"]}
            labelSize={labelSize}
          />
        );
      }}
    />
  );
}

type OptionLook = Record<"text" | "chosenText" | "active", StyleProp<ViewStyle>>;

interface OptionProps {
  id: string;
  row: OptionRow<unknown>;
  index: number;
  gap: number;
  look: OptionLook;
  isActive: boolean;
  isChosen: boolean;
  onChoose: (code: string) => void;
  renderContent?: (content: OptionContent<unknown>) => ReactNode;
  labelSize?: "md" | "lg";
}

/**
 * memo compares props shallowly, so a row skips a redraw only while look, row, onChoose and
 * renderContent keep their identity.
 */
const Option = memo(function Option({
  id,
  row,
  index,
  gap,
  look,
  isActive,
  isChosen,
  onChoose,
  renderContent,
  labelSize,
}: OptionProps) {
  const choose = () => onChoose(row.code);
  // May come out undefined even with renderContent given, as SelectMultiple does for plain string
  // items; the row then falls back to its label.
  const content = renderContent?.({ code: row.code, item: row.item, index, isChosen, choose });

  // The heading stands outside the Pressable, so pressing it chooses nothing. The tint of a chosen
  // row is left out when there is custom content, which learns of the choice through isChosen; the
  // active outline is drawn either way.
  return (
    <View style={{ marginTop: gap }}>
      {row.heading && (
        <Typography size="sm" family="BOLD" color="grey5" style={styles.heading}>
          {row.heading}
        </Typography>
      )}
      <Pressable
        {...optionProps}
        id={id}
        aria-selected={isChosen}
        onPress={choose}
        style={({ pressed }) => [
          !content && (isChosen ? look.chosenText : look.text),
          isActive && look.active,
          pressed && styles.pressed,
        ]}
      >
        {content ? (
          <PressedByParent value={true}>{content}</PressedByParent>
        ) : (
          <Typography size={labelSize}>{row.label}</Typography>
        )}
      </Pressable>
    </View>
  );
});

/**
 * The offset of -2 cancels the outline's width of 2, so it is drawn within the row's edge and
 * doesn't spill over its neighbours.
 */
const styles = StyleSheet.create({
  filling: { flex: 1 },
  heading: { paddingHorizontal: space.lg, paddingTop: space.md },
  active: { outlineWidth: 2, outlineStyle: "solid", outlineOffset: -2, borderRadius: 4 },
  pressed: { opacity: 0.7 },
});
