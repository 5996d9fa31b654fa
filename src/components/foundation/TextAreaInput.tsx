import { FormInput } from "./FormInput";
import type { InputProps } from "./inputProps";

const LINE_HEIGHT = 26;

/** As high as so many lines, and higher once the text has more. */
export function TextAreaInput({ inputProps, inputStyle, ...rest }: InputProps) {
  const { numberOfLines = 5, ...others } = inputProps ?? {};
  return (
    <FormInput
      {...rest}
      inputProps={{ multiline: true, ...others }}
      inputStyle={[{ minHeight: numberOfLines * LINE_HEIGHT }, inputStyle]}
    />
  );
}
