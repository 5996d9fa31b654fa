/*
 * Shows a read-only value, framed by `FormInputWrapper` where `ReadingContext` holds "inputs" and
 * as a `Fact` everywhere else.
 */
import { useContext } from "react";
import { StyleSheet } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { Fact } from "./Fact";
import { FormInputWrapper } from "./FormInputWrapper";
import type { InputProps } from "./inputProps";
import { ReadingContext } from "./reading";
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

/** A labelled value that can only be read: a text, and among inputs in their look. */
export function Text(props: TextProps) {
  if (useContext(ReadingContext) === "inputs") return <FramedText {...props} />;
  // The props of the frame, such as `bordered` and `inputContainerStyle`, go no further on this
  // path.
  const { id, label, value, prepend, append, style, inputStyle } = props;
  return <Fact {...{ id, label, value, prepend, append, style }} textStyle={inputStyle} />;
}

/** As high as its text. */
function FramedText({ value, inputStyle, ...rest }: TextProps) {
  const config = useConfig();
  // An empty text counts as no value too: it becomes "N/A" in the hint colour, unless
  // `inputStyle`, which comes later, sets another.
  return (
    <FormInputWrapper {...rest} inputStyle={[styles.growing, rest.bordered && styles.asHighAsInputs]}>
      <Typography selectable style={[!value && { color: hintColor(config) }, inputStyle]}>
        {value || "N/A"}
      </Typography>
    </FormInputWrapper>
  );
}

/**
 * 44 is also the height of a framed one-line input; as a minimum it lets longer values grow.
 */
const styles = StyleSheet.create({
  growing: { height: "auto", paddingVertical: space.md },
  asHighAsInputs: { minHeight: 44, justifyContent: "center" },
});
