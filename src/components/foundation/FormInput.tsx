/*
 * Draws a text field that reports in one of two ways. Without `cancelSave` each change goes
 * straight to `onChange`; with it changes stay in a draft, and `onChange` gets the text only on
 * saving. Dictated pieces join that draft or, where there is none to save, wait in a ref until the
 * dictation is committed. `useDraft` keeps the text both as state to draw and as a ref to read at
 * once, and remembers what was submitted, so that a late answer doesn't overwrite newer typing.
 */
import { useContext, useLayoutEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, TextInput, View } from "react-native";
import { FieldDictation } from "#/components/dictation/FieldDictation";
import { useDictationScope } from "#/components/dictation/useDictationScope";
import { useConfig } from "#/core/hooks/useConfig";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";
import { keepCaret } from "#/platform/keepCaret";
import { hasRealKeyboard } from "#/platform/keyboard";
import { CancelSaveDelete } from "./CancelSaveDelete";
import { concealed } from "./concealed";
import { FieldError } from "./FieldError";
import { BORDERLESS, type InputProps } from "./inputProps";
import { useInputStyles } from "./inputStyles";
import { IsSubmittedContext } from "./saving";
import { space } from "./spacing";
import { SubmissionContext } from "./submission";
import { Typography } from "./Typography";
import { hintColor } from "./textColor";
import { useRunning } from "./useRunning";

export type FormInputProps = InputProps & {
  /** Comes before the error, and is shown at once. */
  fault?: string;
};

/** The text field on which the others are built. */
export function FormInput({
  id,
  name,
  label,
  placeholder,
  value,
  onChange,
  error,
  fault,
  normal,
  bordered,
  borderless,
  style,
  inputContainerStyle,
  inputStyle,
  prepend,
  append,
  inputProps,
  cancelSave = false,
  transcript = false,
  transcriptVocabulary = [],
  required: _required,
  ...rest
}: FormInputProps) {
  const isMultiline = inputProps?.multiline ?? false;
  const submission = useContext(SubmissionContext);
  // Locks the entry whatever `inputProps` say. Otherwise `inputProps.editable` decides, and
  // leaving it out keeps the field editable.
  const isSubmitted = useContext(IsSubmittedContext);
  // Handed to `CancelSaveDelete` and called by `enter`, for Enter to act on this field's draft
  // before the form's.
  const ownSubmission = useRef<() => void>(undefined);
  const { t } = useTranslation();
  const config = useConfig();
  const styles = useInputStyles({ normal, bordered, multiline: isMultiline });
  const { draft, latestDraft, setDraft, submit } = useDraft(value);
  const [isFocused, setIsFocused] = useState(false);
  // Never goes back to false, so from the first change on the error shows whenever there is one.
  // Cancelling sets it too, as it goes through `change`.
  const [isChanged, setIsChanged] = useState(false);
  const [hasNoteWaiting, setHasNoteWaiting] = useState(false);
  /** What was said since the text was last committed. The user may type on meanwhile. */
  const dictated = useRef("");
  const scope = useDictationScope();
  // Nothing of it may reach another record. Words that were said before it was known whom they are about stay.
  useLayoutEffect(() => {
    // Without a scope no cleanup is registered, so words gathered before the scope is known
    // survive its arrival. A change from one scope to another, or unmounting, runs the cleanup and
    // empties them.
    if (!scope) return;
    return () => {
      dictated.current = "";
    };
  }, [scope]);
  const { isRunning: isSaving, run } = useRunning();

  function change(text: string) {
    setIsChanged(true);
    if (cancelSave) setDraft(text);
    else onChange?.(text);
  }

  // Blank pieces are dropped. The piece is added to `latestDraft()` because several can arrive
  // before the next drawing, when `draft` would still lack the previous one.
  function addDictated(piece?: string) {
    const text = piece?.trim();
    if (!text) return;
    if (cancelSave) keepCaret(() => setDraft(onLines(latestDraft(), text)));
    else dictated.current = onLines(dictated.current, text);
  }

  function commitDictated() {
    keepCaret(() => {
      // Has to be read before the ref is emptied on the next line. Without `cancelSave`, a value
      // "a" and the pieces "b" and "c" give "a\nb\nc"; with it the pieces are in the draft already
      // and `submit` returns them.
      const text = onLines(latestDraft(), dictated.current);
      dictated.current = "";
      onChange?.(cancelSave ? submit() : text);
    });
  }

  function clearDictated() {
    dictated.current = "";
    // Without `cancelSave`, `change` leaves the draft alone. Emptying it here keeps the old text
    // out of a commit that comes before the caller's new value.
    setDraft("");
    change("");
  }

  // A missing text and an empty one count as equal. A running save counts as edited, so that the
  // icons don't vanish before it ends.
  const isEdited = isSaving || (draft ?? "") !== (value ?? "");
  const fieldKey = id || name;
  // There is a key only with `cancelSave`, and an entry only while something is unsaved. A kept
  // text goes back through `setDraft` and not `change`, so restoring it doesn't bring up the
  // error.
  useKeptEntries(
    cancelSave ? fieldKey : undefined,
    isEdited ? { text: draft } : undefined,
    ({ text }) => setDraft(text),
    value,
  );

  // An unsaved draft comes first; only a field with nothing to save passes Enter on to the form.
  // While a save is running Enter stays with the field too.
  function enter() {
    if (cancelSave && isEdited) ownSubmission.current?.();
    else submission?.current?.();
  }

  return (
    <View {...rest} testID="FormInput" style={[styles.container, borderless && BORDERLESS, style]}>
      {label ? (
        <Typography numberOfLines={2} style={styles.label}>
          {label}
        </Typography>
      ) : null}
      <View style={[styles.inputContainer, isFocused && styles.inputFocused, inputContainerStyle]}>
        {prepend}
        <TextInput
          aria-label={label || placeholder}
          onSubmitEditing={isMultiline ? undefined : enter}
          blurOnSubmit={!isMultiline && !hasRealKeyboard()}
          {...inputProps}
          testID="FormInput-TextInput"
          autoCorrect={false}
          autoCapitalize="none"
          placeholder={placeholder}
          placeholderTextColor={hintColor(config)}
          cursorColor={config.getColor("black", "white")}
          style={[styles.input, inputStyle]}
          editable={!isSubmitted && inputProps?.editable}
          value={(cancelSave ? draft : value) ?? ""}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          onChange={undefined}
          onChangeText={change}
        />
        {append}
        {(cancelSave || transcript) && (
          <View style={isMultiline ? layout.controlColumn : layout.controlRow}>
            {transcript && (
              <FieldDictation
                id={fieldKey && `${fieldKey}-transcript`}
                name={name || id}
                contextualStrings={transcriptVocabulary.length > 0 ? transcriptVocabulary : undefined}
                onAdd={addDictated}
                onSave={commitDictated}
                onReset={clearDictated}
                onWaiting={setHasNoteWaiting}
                multiline={isMultiline}
              />
            )}
            {cancelSave && (
              <CancelSaveDelete
                icons
                submission={ownSubmission}
                id={id && `${id}-cancelsavedelete`}
                aria-hidden={!isEdited}
                style={!isEdited && (isMultiline ? concealed : layout.absent)}
                onCancel={() => change(value ?? "")}
                onSave={() => run(() => onChange?.(submit()))}
              />
            )}
          </View>
        )}
      </View>
      {hasNoteWaiting && (
        <Typography size="sm" color="warning">
          {t("ui.transcript.pending")}
        </Typography>
      )}
      <FieldError error={fault || (isChanged && error)} style={styles.error} />
    </View>
  );
}

/**
 * Missing and empty texts are left out, so the first piece in an empty field gets no blank line
 * before it.
 */
const onLines = (...texts: (string | undefined)[]) => texts.filter(Boolean).join("\n");

/** An edited copy that follows its source. The latest text can be read before it is drawn: a dictation ends right after its last piece. */
function useDraft(value: string | undefined) {
  const [draft, setDrawnDraft] = useState(value);
  const latest = useRef(value);
  // The last `value` taken note of, by which the effect tells a new one from the first run.
  const followed = useRef(value);
  // The text of a save whose answer is still to come; undefined when there is none. An emptied
  // text is "", which is a submission like any other.
  const submitted = useRef<string>(undefined);

  // The one place that writes the draft, as the ref and the state must not drift apart.
  function setDraft(text: string | undefined) {
    latest.current = text;
    setDrawnDraft(text);
  }

  useLayoutEffect(() => {
    if (followed.current === value) return;
    followed.current = value;
    // A slow save answers while the user types on.
    const isTypedSince = submitted.current !== undefined && submitted.current !== (latest.current ?? "");
    // Cleared with each new value, so that the next one is again taken as coming from outside.
    // After submitting "abc", a draft still at "abc" takes over whatever the caller made of it,
    // while one at "abcd" stays.
    submitted.current = undefined;
    if (!isTypedSince) setDraft(value);
  }, [value]);

  function submit() {
    submitted.current = latest.current ?? "";
    return submitted.current;
  }

  return { draft, latestDraft: () => latest.current, setDraft, submit };
}

/**
 * In a row the dictation control, though first in the tree, stands at the far end, with the save
 * icons between it and the text.
 */
const layout = StyleSheet.create({
  controlRow: { flexDirection: "row-reverse", alignItems: "center", gap: space.md },
  controlColumn: { alignSelf: "flex-start", alignItems: "center", gap: space.md },
  absent: { display: "none" },
});
