/*
 * Puts a label, a frame, an error line and save icons around a control that it knows nothing
 * about. The draft belongs to the caller: `value` is its present state and
 * `cancelSave.initialValue` the committed one, and their difference decides whether the icons
 * show. Saving hands the draft to `onChange`, cancelling writes the committed value back through
 * `setValue`. An unsaved draft is also passed to `useKeptEntries`, which gets the same setter to
 * restore it.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";
import { useResettingState } from "#/core/hooks/useResettingState";
import { CancelSaveDelete } from "./CancelSaveDelete";
import { FieldError } from "./FieldError";
import { BORDERLESS, type InputProps } from "./inputProps";
import { useInputStyles } from "./inputStyles";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { useRunning } from "./useRunning";

/**
 * What is taken over from the text field unchanged. `value`, `onChange` and `cancelSave` are
 * declared anew below, since the value can be of any type and `cancelSave` is an object here.
 */
type FramedProps =
  | "id"
  | "label"
  | "required"
  | "error"
  | "normal"
  | "bordered"
  | "borderless"
  | "style"
  | "inputContainerStyle"
  | "prepend"
  | "append";

export type FormInputWrapperProps<Value = string> = Pick<InputProps<Value>, FramedProps> &
  Omit<InputProps<Value>, keyof InputProps> & {
    /** The control has been changed by the user, so that its error may show. */
    touched?: boolean;
    /**
     * Has to come from the caller, as the wrapper doesn't listen for focus. For a card it also
     * decides whether the frame is visible at all.
     */
    hasFocus?: boolean;
    /** Off for card-like controls, which then fill the frame from edge to edge. */
    input?: boolean;
    inputStyle?: StyleProp<ViewStyle>;
    /** The control's draft. */
    value?: Value;
    /**
     * Called on saving only, with "" for a missing value. Changes to the draft don't pass through
     * here.
     */
    onChange?: (value: Value | "") => unknown;
    /** The committed value and the setter of the control's draft. */
    cancelSave?: { initialValue?: Value; setValue?: (value: Value | "") => void };
    children?: ReactNode;
  };

/** Gives any control the label, frame, error line and save and cancel icons of an input. */
export function FormInputWrapper<Value = string>({
  id,
  label,
  required = false,
  error,
  touched = false,
  hasFocus = false,
  input = true,
  normal,
  bordered,
  borderless,
  style,
  inputContainerStyle,
  inputStyle,
  prepend,
  append,
  value,
  onChange,
  cancelSave,
  children,
  ...rest
}: FormInputWrapperProps<Value>) {
  const styles = useInputStyles({ normal, bordered });
  // Set by `cancel` as well as by the caller's `touched`; the error stays hidden until then.
  const [isTouched, setIsTouched] = useResettingState(touched);
  const { isRunning: isSaving, run } = useRunning();
  // Compared by identity, after turning a missing value into "": 2 against 1 is edited, "" against
  // undefined isn't. Two equal objects, such as two dates of the same day, count as different
  // unless they are the same instance.
  const isEdited = isSaving || (value ?? "") !== (cancelSave?.initialValue ?? "");

  useKeptEntries(
    cancelSave && id,
    cancelSave && isEdited ? { value } : undefined,
    (kept) => cancelSave?.setValue?.(kept.value ?? ""),
    cancelSave?.initialValue,
  );

  function cancel() {
    setIsTouched(true);
    cancelSave?.setValue?.(cancelSave.initialValue ?? "");
  }

  return (
    <View {...rest} testID="FormInputWrapper" style={[styles.container, borderless && BORDERLESS, style]}>
      {label ? (
        <Typography numberOfLines={2} style={[styles.label, !input && CLEAR_OF_CARD]}>
          {label}
          {required && <Typography style={styles.labelRequire}>*</Typography>}
        </Typography>
      ) : null}
      <View
        style={[
          styles.inputContainer,
          hasFocus && styles.inputFocused,
          !input && [layout.cardFrame, !hasFocus && layout.framedByCard],
          !input && !normal && !bordered && layout.cardInBox,
          inputContainerStyle,
        ]}
      >
        {prepend}
        <View style={[input ? [styles.input as ViewStyle, layout.entry] : layout.card, inputStyle]}>
          {children}
        </View>
        {append}
        {cancelSave && (
          <CancelSaveDelete
            icons
            id={id && `${id}-cancelsavedelete`}
            aria-hidden={!isEdited}
            style={!isEdited && layout.absent}
            onCancel={cancel}
            onSave={() => run(() => onChange?.(value ?? ""))}
          />
        )}
      </View>
      <FieldError error={isTouched && error} style={styles.error} />
    </View>
  );
}

/**
 * A card brings its own border, so its frame loses the padding and turns transparent until it has
 * the focus.
 */
const layout = StyleSheet.create({
  entry: { justifyContent: "center" },
  cardFrame: { borderRadius: 14, paddingHorizontal: 0 },
  framedByCard: { borderColor: "transparent", backgroundColor: "transparent" },
  // Lines up with the label.
  cardInBox: { marginHorizontal: -2 },
  card: { flex: 1, minWidth: 0 },
  absent: { display: "none" },
});

const CLEAR_OF_CARD = { marginBottom: space.sm };
