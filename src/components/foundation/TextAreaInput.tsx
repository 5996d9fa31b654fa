import { FormInput } from "./FormInput";
import type { InputProps } from "./inputProps";

const LINE_HEIGHT = 26;

export function TextAreaInput({ inputProps, inputStyle, ...rest }: InputProps) {
  const numberOfLines = inputProps?.numberOfLines ?? 5;
  return (
    <FormInput
      {...rest}
      inputProps={{ multiline: true, ...inputProps, numberOfLines }}
      inputStyle={[{ minHeight: numberOfLines * LINE_HEIGHT }, inputStyle]}
    />
  );
}
