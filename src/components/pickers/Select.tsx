/*
 * Shows one chosen option and opens a LabelPicker to change it. The chosen code passes through a
 * draft that follows the value: with cancelSave a choice changes only the draft until it is saved,
 * otherwise it goes to onChange at once. The same opener text and list serve two layouts, a bare
 * inline label for the "clear" type and a full field with label, error and extras.
 */
import { useRef, useState } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { FieldError } from "#/components/foundation/FieldError";
import { ListArrow } from "#/components/foundation/FieldIcon";
import { BORDERLESS, type InputProps } from "#/components/foundation/inputProps";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor, textColor } from "#/components/foundation/textColor";
import { useRunning } from "#/components/foundation/useRunning";
import { useConfig } from "#/core/hooks/useConfig";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";
import { useResettingState } from "#/core/hooks/useResettingState";
import { displayCodeableConcept } from "#/fhir/display";
import { type LabelOptions, LabelPicker } from "./LabelPicker";
import { PickerOpener } from "./PickerOpener";
import { usePicker } from "./usePicker";

export type SelectProps = Omit<
  InputProps,
  "onChange" | "inputProps" | "transcript" | "transcriptVocabulary"
> &
  LabelOptions & {
    /** Gets the chosen code; its result is awaited. */
    onChange: (code: string) => unknown;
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
  const config = useConfig();
  const styles = useInputStyles({ normal: normal || dropdown, bordered });
  const picker = usePicker();
  const anchor = useRef<View>(null);
  // Without cancelSave nothing that the user chooses is written here, so the text shown changes
  // only once the parent passes a new value.
  const [draft, setDraft] = useResettingState(value);
  const { isRunning: isPending, run } = useRunning();

  const [isFocused, setIsFocused] = useState(false);
  const isClear = type === "clear";
  // The "clear" look has no room for save and cancel buttons, so cancelSave has no effect there.
  const hasDraft = cancelSave && !isClear;
  // Undefined and "" both mean no choice: a draft of "" beside an undefined value is not an edit.
  const isEdited = (draft ?? "") !== (value ?? "");
  // Takes part only when choices are drafted, and has an entry to keep only while the draft
  // differs from the value. The callback puts a kept code back into the draft.
  useKeptEntries(
    hasDraft ? rest.id : undefined,
    isEdited ? { code: draft } : undefined,
    ({ code }) => setDraft(code),
    value,
  );

  // The list closes first in each case. After that the code goes to the draft, or through run,
  // which sets isPending and so disables the inline opener, or directly to onChange.
  function choose(code: string) {
    picker.close();
    if (hasDraft) setDraft(code);
    else if (isClear) return run(() => onChange(code));
    else return onChange(code);
  }

  // An empty draft gives no label, so the placeholder takes its place in the hint colour.
  const chosenLabel = draft && displayCodeableConcept(draft, options);
  const text = (
    <Typography
      numberOfLines={1}
      style={[layout.text, !chosenLabel && { color: hintColor(config) }, isClear && inputStyle]}
    >
      {chosenLabel || placeholder}
    </Typography>
  );
  // Gets the draft rather than the value, so that the list marks a choice that isn't saved yet.
  const list = (
    <LabelPicker
      anchor={anchor}
      picker={picker}
      title={placeholder || label}
      options={options}
      groups={groups}
      onAdd={onAdd}
      chosen={draft}
      onChoose={choose}
    />
  );

  // The opener itself is the anchor here, and takes the remaining props that the full field puts
  // on its outer view. The label is only read out, and error, prepend and append are not drawn.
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
          {isPending && <ActivityIndicator size="small" color={textColor(config, "secondary")} />}
        </PickerOpener>
        {list}
      </>
    );
  }

  // The anchor is the whole input box and not just the opener, so a drop-down lines up with the
  // box including prepend and append. Cancel and save get handlers only while there is an edit;
  // cancel returns the draft to the value, and save hands over "" when the draft is undefined.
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
          <ListArrow />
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

/**
 * The inline look neither grows nor shrinks, so it takes just the width of its content. In the
 * full field, the shrinking text gives way to the arrow and is cut to one line.
 */
const layout = StyleSheet.create({
  opener: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.sm },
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
