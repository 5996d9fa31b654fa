/*
 * Draws a field holding the current choice and, on a press, a list from which another can be
 * taken. The opener and the list share one picker state, and the opener's ref is handed to the
 * list as its anchor. A chosen code closes the picker and goes to onChange; the field shows it
 * once the caller passes it back as value. The caller's components draw the content on both sides,
 * while search and order are settled here for each row.
 */
import { type ComponentType, type ReactNode, useEffect, useRef } from "react";
import {
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from "react-native";
import { Placeholder } from "#/components/foundation/Placeholder";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { normalizeSearch } from "#/fhir/normalizeSearch";
import { ownEntry } from "#/fhir/ownEntry";
import { compareLabels, type OptionRow, offeredEntries } from "./groupedOptions";
import { OptionPicker } from "./OptionPicker";
import { PickerOpener } from "./PickerOpener";
import type { OptionItemProps } from "./SelectMultiple";
import { usePicker } from "./usePicker";

/**
 * The field's own copy of the chosen option gets isPressable false, as a press there belongs to
 * the opener around it.
 */
type ChosenItemProps<Item> = Omit<OptionItemProps<Item>, "item"> & {
  /** Absent when the options lack the chosen code. */
  item?: Item;
  isPressable?: boolean;
};

/**
 * The omitted props are declared anew below or, like children, filled here. What remains goes to
 * the opener, where a caller's aria-label wins over the placeholder, but id, ref and the focus
 * handlers can't be replaced.
 */
export type SelectWrapperProps<Item> = Omit<PressableProps, "id" | "style" | "onPress" | "children"> & {
  id?: string;
  options: Readonly<Record<string, Item>>;
  /**
   * An empty string counts as no choice: the placeholder is drawn and no row is marked.
   */
  value?: string;
  onChange: (code: string) => unknown;
  ValueComponent: ComponentType<ChosenItemProps<Item>>;
  /**
   * Without it renderContent stays undefined, and drawing the rows is left to OptionPicker.
   */
  OptionComponent?: ComponentType<OptionItemProps<Item>>;
  placeholder?: string;
  /** By default more than 8 options can be searched. */
  searchable?: boolean;
  /** Opens beside the field on a small window too. */
  dropdown?: boolean;
  dropdownDirection?: "left" | "right";
  addon?: ReactNode;
  /**
   * Applied before the zero top margin, so a marginTop given here has no effect;
   * selectedOptionStyle comes last and can override both.
   */
  optionStyle?: StyleProp<ViewStyle>;
  selectedOptionStyle?: StyleProp<ViewStyle>;
  setHasFocus?: (hasFocus: boolean) => void;
  /** Called once a press has opened the list. */
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
};

const MOST_WITHOUT_SEARCH = 8;

/** Chooses one of several options that the caller's components draw. */
export function SelectWrapper<Item>({
  id,
  options,
  value,
  onChange,
  ValueComponent,
  OptionComponent,
  placeholder,
  searchable,
  dropdown,
  dropdownDirection = "left",
  addon,
  optionStyle,
  selectedOptionStyle,
  setHasFocus,
  onPress,
  style,
  ...rest
}: SelectWrapperProps<Item>) {
  const { getColor } = useConfig();
  const picker = usePicker();
  const anchor = useRef<View>(null);
  // Without an id the parts get none either, rather than one that begins with "undefined".
  const part = (name: string) => (id ? `${id}-${name}` : undefined);

  // The addon may have chosen too.
  useEffect(picker.close, [value]);

  function choose(code: string) {
    // Closing here also covers a press on the option already chosen, where value doesn't change
    // and the effect above wouldn't run.
    picker.close();
    return onChange(code);
  }

  // The list asks for half of the window's height, up to 350: 300 in a window of 600, but 350 in
  // one of 800.
  return (
    <>
      <PickerOpener
        aria-label={placeholder}
        {...rest}
        id={id}
        ref={anchor}
        picker={picker}
        style={style}
        onFocus={() => setHasFocus?.(true)}
        onBlur={() => setHasFocus?.(false)}
        onPress={(event) => {
          picker.open();
          onPress?.(event);
        }}
      >
        {value ? (
          <ValueComponent
            id={part("valuecomponent")}
            index={0}
            value={value}
            item={ownEntry(options, value)}
            isPressable={false}
            style={layout.flush}
          />
        ) : (
          <Placeholder id={part("placeholder")} bordered text={placeholder} />
        )}
      </PickerOpener>
      <OptionPicker
        anchor={anchor}
        picker={picker}
        title={placeholder}
        listOptions={() => sortedRows(options)}
        matches={containsText}
        chosen={value ? [value] : []}
        onChoose={choose}
        renderContent={
          OptionComponent &&
          (({ code, item, index, isChosen, choose: chooseThis }) => (
            <OptionComponent
              id={part("optioncomponent")}
              value={code}
              index={index}
              item={item}
              onPress={chooseThis}
              style={[
                optionStyle,
                layout.flush,
                isChosen && [{ backgroundColor: tint(getColor("secondary"), "20") }, selectedOptionStyle],
              ]}
            />
          ))
        }
        dropdown={dropdown}
        side={dropdownDirection}
        preferredHeight={(windowHeight) => Math.min(350, windowHeight / 2)}
        searchable={searchable ?? Object.keys(options).length > MOST_WITHOUT_SEARCH}
        sheetSearchId="ui-selectwrapper-search"
        rowGap={ROW_GAP}
        actions={addon}
      />
    </>
  );
}

/** Texts by their alphabet; records stay in the order in which they come. */
function sortedRows<Item>(options: Readonly<Record<string, Item>>): OptionRow<Item>[] {
  // Every record gets the label "", so records compare as equal and the stable sort leaves them
  // alone. Texts are their own labels: { x: "Beta", y: "Alpha" } gives y, then x.
  return offeredEntries(options)
    .map(([code, item]) => ({ code, item, label: typeof item === "string" ? item : "" }))
    .sort((a, b) => compareLabels(a.label, b.label));
}

/**
 * Keeps the normalized text of a row between keystrokes, so that a record is serialized once. The
 * key is the row object itself: new rows start afresh, and the entries of dropped rows can be
 * collected.
 */
const searchTexts = new WeakMap<OptionRow<unknown>, string>();

/** Looks through whole records, so that one is found by any of its values. */
function containsText(search: string, row: OptionRow<unknown>) {
  // A text option is searched as "code|label"; a record has an empty label and falls back to its
  // JSON.
  const text =
    searchTexts.get(row) ?? normalizeSearch(`${row.code}|${row.label || JSON.stringify(row.item)}`);
  searchTexts.set(row, text);
  return text.includes(normalizeSearch(search));
}

const ROW_GAP = { dropdown: 4, sheet: 10 };

const layout = StyleSheet.create({ flush: { marginTop: 0 } });
