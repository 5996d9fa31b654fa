import { StyleSheet } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { FormInputWrapper } from "./FormInputWrapper";
import type { InputProps } from "./inputProps";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { hintColor } from "./textColor";

type TextProps = Pick<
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

/** A labelled value that can only be read, in the look of the inputs and as high as its text. */
export function Text({ value, inputStyle, ...rest }: TextProps) {
  const config = useConfig();
  return (
    <FormInputWrapper {...rest} inputStyle={[styles.growing, rest.bordered && styles.asHighAsInputs]}>
      <Typography selectable style={[!value && { color: hintColor(config) }, inputStyle]}>
        {value || "N/A"}
      </Typography>
    </FormInputWrapper>
  );
}

const styles = StyleSheet.create({
  growing: { height: "auto", paddingVertical: space.md },
  asHighAsInputs: { minHeight: 44, justifyContent: "center" },
});
