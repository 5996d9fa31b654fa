/*
 * Shows the chosen options as pills and opens an OptionPicker to change them. Two lists are in
 * play: the value, owned by the parent, and a draft that the open list toggles. Removing a pill in
 * the field reports at once, while changes in the list wait for apply, except clear, which empties
 * both. Options may be plain labels or records, and the custom components are used only for
 * records.
 */
import { type ComponentType, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Button } from "#/components/foundation/Button";
import { FieldError } from "#/components/foundation/FieldError";
import { BORDERLESS, type InputProps } from "#/components/foundation/inputProps";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { tint } from "#/components/foundation/tint";
import { DROPDOWN_SEARCH_ROW_HEIGHT } from "#/components/overlays/dropdownPlacement";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { pickerSearchMatches } from "#/fhir/catalogueLookup";
import { ownEntry } from "#/fhir/ownEntry";
import { compareLabels, type OptionRow, offeredEntries } from "./groupedOptions";
import { OptionPicker } from "./OptionPicker";
import { type AddedOption, SelectAdd } from "./SelectAdd";
import { usePicker } from "./usePicker";

/** What a component that draws a record, chosen or offered, gets. */
export interface OptionItemProps<Item> {
  id?: string;
  value: string;
  index: number;
  item: Item;
  /**
   * Set for an offered option, where it toggles the choice; a chosen record drawn by
   * ValueComponent doesn't get it.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export type SelectMultipleProps<Item = string> = Omit<
  InputProps<string[]>,
  | "onChange"
  | "inputProps"
  | "inputContainerStyle"
  | "inputStyle"
  | "prepend"
  | "append"
  | "cancelSave"
  | "transcript"
  | "transcriptVocabulary"
  | "required"
> & {
  /** Code → label, or a record that `displayFn` gives a text. */
  options: Readonly<Record<string, Item>>;
  /**
   * Gets the whole new list, not the code that changed.
   */
  onChange: (codes: string[]) => void;
  /**
   * Needed when the options are records: without it their labels are empty, which leaves sorting
   * and searching by label nothing to work with.
   */
  displayFn?: (item: Exclude<Item, string>) => string;
  OptionComponent?: ComponentType<OptionItemProps<Exclude<Item, string>>>;
  ValueComponent?: ComponentType<OptionItemProps<Exclude<Item, string>>>;
  onAdd?: (option: AddedOption) => unknown;
  hidePlaceholder?: boolean;
};

/**
 * Order counts: ["a", "b"] and ["b", "a"] are different lists.
 */
const isSameList = (a: readonly string[], b: readonly string[]) =>
  a.length === b.length && a.every((code, index) => code === b[index]);

const without = (codes: readonly string[], code: string) => codes.filter((other) => other !== code);

/** Chooses any number of options; the list edits a draft until it is applied. */
export function SelectMultiple<Item = string>({
  id,
  options,
  value = [],
  onChange,
  displayFn,
  OptionComponent,
  ValueComponent,
  onAdd,
  label,
  placeholder,
  hidePlaceholder = true,
  error,
  normal,
  bordered,
  borderless,
  style,
  name: _name,
  ...rest
}: SelectMultipleProps<Item>) {
  type ItemRecord = Exclude<Item, string>;
  const { t } = useTranslation();
  const config = useConfig();
  const { getColor } = config;
  const { isLarge } = useWindowSize();
  const styles = useInputStyles({ normal, bordered });
  const picker = usePicker();
  const anchor = useRef<View>(null);
  // Many callers build the list anew at each draw, which must not cost the user the draft.
  const [followed, setFollowed] = useState(value);
  // Setting state while drawing makes React draw again at once with the new list. The comparison
  // by content is what stops this from looping: a fresh array with the same codes, such as the
  // default [], leaves followed as it is.
  if (!isSameList(followed, value)) setFollowed(value);
  // Follows the kept array, not the value itself, so it starts over only when the chosen codes
  // really change.
  const [draft, setDraft] = useResettingState(followed);

  const labelOf = (item: Item) => (typeof item === "string" ? item : (displayFn?.(item as ItemRecord) ?? ""));
  // Without an id of its own the component gives its parts none, rather than ids like
  // "undefined-add" that several fields would share.
  const part = (name: string) => (id ? `${id}-${name}` : undefined);

  // Labels are worked out before sorting because the order depends on them. The sort works on the
  // new array made by map, so the caller's options stay untouched.
  function listOptions(): OptionRow<Item>[] {
    return offeredEntries(options)
      .map(([code, item]) => ({ code, item, label: labelOf(item) }))
      .sort((a, b) => compareLabels(a.label, b.label));
  }

  // A new code goes to the end, so the draft keeps the order of choosing: from ["a", "b"],
  // toggling "c" gives ["a", "b", "c"], and toggling "a" then gives ["b", "c"]. The updater form
  // starts from the latest draft even when toggles come in quick succession.
  const toggle = (code: string) =>
    setDraft((codes) => (codes.includes(code) ? without(codes, code) : [...codes, code]));

  // Takes effect without apply and leaves the list open for a new choice.
  function clear() {
    setDraft([]);
    onChange([]);
  }

  // The only way for toggled choices to reach the parent. Closing the list by other means calls no
  // onChange and leaves the draft in place for the next opening.
  function apply() {
    onChange(draft);
    picker.close();
  }

  // Draws both the value and the draft; the remove callback decides which of the two a press
  // changes.
  const pills = (codes: readonly string[], remove: (code: string) => void) =>
    codes.map((code, index) => {
      // Undefined while options lacks the code. ValueComponent is then skipped, since it needs a
      // record, and the plain button is drawn without a title, still able to remove the code.
      const item = ownEntry(options, code);
      const pillId = id && `${id}${code}`;
      if (ValueComponent && item !== undefined && typeof item !== "string") {
        return <ValueComponent key={code} id={pillId} value={code} index={index} item={item as ItemRecord} />;
      }
      return (
        <Button
          key={code}
          id={pillId}
          type="outline"
          color="warning"
          icon="delete"
          // Options may come later than the choice.
          title={item && labelOf(item)}
          onPress={() => remove(code)}
          buttonStyle={[layout.pill, { backgroundColor: getColor("white", "black") }]}
          titleStyle={[layout.pillTitle, { color: getColor("black", "white") }]}
        />
      );
    });

  // One element for two places: among the actions on a large window, and as the footer, which
  // OptionPicker draws only in a sheet. The isLarge check below keeps it from showing twice.
  const applyButton = (
    <Button
      id={part("apply")}
      color="secondary"
      title={t("apply")}
      titleStyle={layout.actionTitle}
      onPress={apply}
    />
  );
  // Removing one of these alters only the draft, unlike the pills in the field, which call
  // onChange directly.
  const draftPills = pills(draft, (code) => setDraft(without(draft, code)));
  // For a plain string renderContent answers undefined, which makes the list draw the label. The
  // preferred height is half the window up to 250, plus the search row: a window of 800 gives 250
  // and one of 400 gives 200 before that row. On a large window the draft's pills scroll sideways
  // in one line, so that choosing more doesn't push the options down; in a sheet they wrap.
  return (
    <View
      {...rest}
      id={id}
      testID="SelectMultiple"
      style={[styles.container, borderless && BORDERLESS, style]}
    >
      {label ? (
        <Typography numberOfLines={2} style={styles.label}>
          {label}
        </Typography>
      ) : null}
      <View ref={anchor} style={[layout.pills, layout.wrapping, label && layout.belowLabel]}>
        {pills(value, (code) => onChange(without(value, code)))}
        <Button
          id={part("add")}
          type="outline"
          color="secondary"
          icon="add-circle"
          title={t("add")}
          aria-expanded={picker.isOpen}
          onPress={picker.open}
          buttonStyle={[
            layout.pill,
            { backgroundColor: getColor("white", "black"), borderColor: textColor(config, "secondary") },
          ]}
          titleStyle={layout.pillTitle}
        />
      </View>
      {!hidePlaceholder && value.length > 0 && (
        <Typography size="sm" family="ITALIC" color="grey5" align="right">
          {t("Press the field to select an option")}
        </Typography>
      )}
      <FieldError error={error} style={styles.error} />
      <OptionPicker
        anchor={anchor}
        picker={picker}
        title={placeholder}
        listOptions={listOptions}
        matches={matchesOption}
        chosen={draft}
        onChoose={toggle}
        multiple
        labelSize="lg"
        renderContent={
          OptionComponent &&
          (({ code, item, index, isChosen, choose }) =>
            typeof item === "string" ? undefined : (
              <OptionComponent
                id={part(`option-${code}`)}
                value={code}
                index={index}
                item={item as ItemRecord}
                onPress={choose}
                style={[layout.option, isChosen && { backgroundColor: tint(getColor("secondary"), "20") }]}
              />
            ))
        }
        preferredHeight={(windowHeight) => Math.min(250, windowHeight / 2) + DROPDOWN_SEARCH_ROW_HEIGHT}
        sheetHeight="75%"
        rowGap={OptionComponent && CARD_GAP}
        sheetSearchId="ui-selectmultiple-search"
        actions={
          <>
            {onAdd && <SelectAdd onSave={onAdd} />}
            <Button
              id={part("clear")}
              type="clear"
              size="sm"
              color="warning"
              title={t("clear")}
              titleStyle={layout.actionTitle}
              onPress={clear}
            />
            {isLarge && applyButton}
          </>
        }
        footer={applyButton}
        selection={
          draft.length > 0 &&
          (isLarge ? (
            <ScrollView horizontal style={layout.pillStrip} contentContainerStyle={layout.pills}>
              {draftPills}
            </ScrollView>
          ) : (
            <View style={[layout.pills, layout.wrapping]}>{draftPills}</View>
          ))
        }
      />
    </View>
  );
}

/**
 * Used only with an OptionComponent; otherwise rowGap is undefined and OptionPicker falls back to
 * no gap.
 */
const CARD_GAP = { dropdown: 4, sheet: 4 };

/**
 * Stands outside the component because it needs nothing from it, and so stays the same function at
 * each draw.
 */
const matchesOption = (search: string, { code, label }: OptionRow<unknown>) =>
  pickerSearchMatches(search, code, label);

/**
 * pillStrip must not grow, or the ScrollView would take height from the options below it. The zero
 * top margin on option leaves the spacing between cards to rowGap.
 */
const layout = StyleSheet.create({
  pills: { flexDirection: "row", alignItems: "center", gap: space.sm },
  wrapping: { flexWrap: "wrap" },
  belowLabel: { marginVertical: space.sm },
  pill: { borderRadius: 9999 },
  pillTitle: { fontSize: 16, lineHeight: 20 },
  pillStrip: { flexGrow: 0, flexShrink: 0 },
  actionTitle: { fontSize: 18, lineHeight: 21 },
  option: { marginTop: 0 },
});
