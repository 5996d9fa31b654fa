import { StyleSheet } from "react-native";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import type { InputProps } from "#/components/foundation/inputProps";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { useConfig } from "#/core/hooks/useConfig";

type TextAreaProps = Pick<
  InputProps,
  | "id"
  | "label"
  | "value"
  | "normal"
  | "bordered"
  | "borderless"
  | "style"
  | "inputContainerStyle"
  | "inputStyle"
  | "prepend"
  | "append"
>;

/** A text of any length to read, in the look of the inputs. */
export function TextArea({ value, inputStyle, ...rest }: TextAreaProps) {
  const config = useConfig();
  return (
    <FormInputWrapper {...rest} inputStyle={styles.growing}>
      <Typography selectable style={[!value && { color: hintColor(config) }, inputStyle]}>
        {value || "N/A"}
      </Typography>
    </FormInputWrapper>
  );
}

const styles = StyleSheet.create({ growing: { height: "auto", paddingVertical: space.md } });
