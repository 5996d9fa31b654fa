import type { ReactNode, RefAttributes } from "react";
import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewProps, ViewStyle } from "react-native";
import type { InputVariant } from "./inputStyles";

/** What every input of the kit takes; `Value` is a text, or the chosen code or codes of a picker. */
export type InputProps<Value = string> = InputVariant &
  Omit<ViewProps, "id" | "style" | "children"> & {
    /** Root of the ids of the field's parts. */
    id?: string;
    name?: string;
    label?: string;
    placeholder?: string;
    value?: Value;
    /** With `cancelSave` the result is awaited. */
    onChange?: (value: Value) => unknown;
    /** Shown once the user has changed the field. */
    error?: string;
    borderless?: boolean;
    style?: StyleProp<ViewStyle>;
    inputContainerStyle?: StyleProp<ViewStyle>;
    inputStyle?: StyleProp<TextStyle>;
    prepend?: ReactNode;
    append?: ReactNode;
    inputProps?: TextInputProps & RefAttributes<TextInput>;
    /** Edits a draft that is reported only when the user saves it. */
    cancelSave?: boolean;
    /** Offers dictation where the tenant allows it. */
    transcript?: boolean;
    transcriptVocabulary?: string[];
    /** Pickers mark their label with an asterisk. */
    required?: boolean;
  };

/** Lies over the sheet's `container` of a field without an outer box. */
export const BORDERLESS: ViewStyle = {
  paddingHorizontal: 0,
  paddingVertical: 0,
  borderWidth: 0,
  backgroundColor: "transparent",
};
