import { useRef, useState } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { FieldError } from "#/components/foundation/FieldError";
import { BORDERLESS, type InputProps } from "#/components/foundation/inputProps";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLatest } from "#/components/foundation/useLatest";
import { useRunning } from "#/components/foundation/useRunning";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { pickerSearchMatches } from "#/fhir/catalogueLookup";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { Icon } from "#/icons/Icon";
import { groupedOptions, type OptionGroups, type OptionRow, offeredEntries } from "./groupedOptions";
import { OptionPicker } from "./OptionPicker";
import { PickerOpener } from "./PickerOpener";
import { type AddedOption, SelectAdd } from "./SelectAdd";
import { usePicker } from "./usePicker";

export type SelectProps = Omit<
  InputProps,
  "onChange" | "inputProps" | "transcript" | "transcriptVocabulary"
> & {
  options: OptionsMap;
  groups?: OptionGroups;
  /** Gets the chosen code; its result is awaited. */
  onChange: (code: string) => unknown;
  /** Offers to add an option; the code of the result, if it has one, is chosen in place of the added text. */
  onAdd?: (option: AddedOption) => unknown;
  /** "clear" leaves only the chosen label, for use inside another input. */
  type?: string;
  /** The look of `normal`. */
  dropdown?: boolean;
};

/** Chooses one of many options. */
export function Select({
  options,
  groups,
  value,
  onChange,
  onAdd,
  placeholder,
  label,
  required = false,
  cancelSave = false,
  type,
  dropdown = false,
  normal = false,
  bordered,
  borderless,
  prepend,
  append,
  error,
  style,
  inputContainerStyle,
  inputStyle,
  name: _name,
  ...rest
}: SelectProps) {
  const { theme } = useConfig();
  const styles = useInputStyles({ normal: normal || dropdown, bordered });
  const picker = usePicker();
  const anchor = useRef<View>(null);
  const [draft, setDraft] = useResettingState(value);
  const { isRunning: isPending, run } = useRunning();
  const latestOnChange = useLatest(onChange);

  const [isFocused, setIsFocused] = useState(false);
  const isClear = type === "clear";
  const hasDraft = cancelSave && !isClear;

  function choose(code: string) {
    picker.close();
    if (hasDraft) setDraft(code);
    else if (isClear) return run(() => onChange(code));
    else return onChange(code);
  }

  async function add(option: AddedOption) {
    const code = codeOf(await onAdd?.(option)) || option.code;
    // The caller draws its new options first, so that its handler finds the code among them.
    await new Promise((resolve) => setTimeout(resolve, 0));
    picker.close();
    if (hasDraft) setDraft(code);
    else await latestOnChange.current(code);
  }

  const chosenLabel = draft && displayCodeableConcept(draft, options);
  const text = (
    <Typography
      numberOfLines={1}
      color={chosenLabel ? undefined : "disabled"}
      style={[layout.text, isClear && inputStyle]}
    >
      {chosenLabel || placeholder}
    </Typography>
  );
  const list = (
    <OptionPicker
      anchor={anchor}
      picker={picker}
      title={placeholder}
      listOptions={() => groupedOptions(offeredEntries(options), groups)}
      matches={matchesOptionOrGroup}
      chosen={draft ? [draft] : []}
      onChoose={choose}
      preferredHeight={(windowHeight) => Math.min(400, windowHeight / 2)}
      sheetSearchId="ui-select-search"
      actions={onAdd && <SelectAdd onSave={add} />}
    />
  );

  if (isClear) {
    return (
      <>
        <PickerOpener
          {...rest}
          ref={anchor}
          picker={picker}
          aria-label={label || placeholder}
          disabled={isPending}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={({ pressed }) => [
            styles.input as ViewStyle,
            layout.inline,
            inputStyle as StyleProp<ViewStyle>,
            (pressed || isFocused) && styles.inputFocused,
          ]}
        >
          {text}
          {isPending && <ActivityIndicator size="small" color={theme.secondary} />}
        </PickerOpener>
        {list}
      </>
    );
  }

  const isEdited = (draft ?? "") !== (value ?? "");
  return (
    <View {...rest} testID="Select" style={[styles.container, borderless && BORDERLESS, style]}>
      {label ? (
        <Typography numberOfLines={2} style={styles.label}>
          {label}
          {required && <Typography style={styles.labelRequire}>*</Typography>}
        </Typography>
      ) : null}
      <View
        ref={anchor}
        style={[
          styles.inputContainer,
          (picker.isOpen || isFocused) && styles.inputFocused,
          inputContainerStyle,
        ]}
      >
        {prepend}
        <PickerOpener
          picker={picker}
          aria-label={label || placeholder}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.input as ViewStyle, layout.opener]}
        >
          {text}
          <Icon name="arrow-right" size={16} style={layout.downwards} />
        </PickerOpener>
        {cancelSave && (
          <CancelSaveDelete
            icons
            id="ui-select-cancelsave"
            onCancel={isEdited ? () => setDraft(value) : undefined}
            onSave={isEdited ? () => onChange(draft ?? "") : undefined}
          />
        )}
        {append}
      </View>
      <FieldError error={error} style={styles.error} />
      {list}
    </View>
  );
}

const codeOf = (result: unknown) =>
  typeof result === "object" && result !== null && "code" in result && typeof result.code === "string"
    ? result.code
    : undefined;

const matchesOptionOrGroup = (search: string, { code, label, group }: OptionRow) =>
  pickerSearchMatches(search, code, label) || (!!group && pickerSearchMatches(search, "", group));

const layout = StyleSheet.create({
  opener: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.sm },
  downwards: { transform: [{ rotate: "90deg" }], opacity: 0.6 },
  text: { flexShrink: 1 },
  inline: {
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: "auto",
    flexDirection: "row",
    alignItems: "center",
    gap: space.sm,
  },
});
