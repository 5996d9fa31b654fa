import { FormInput, type FormInputProps } from "./FormInput";

const LINE_HEIGHT = 26;

/** Puts a single line in the middle of its frame, as in the other fields. */
const MIDDLE = { paddingVertical: 11 };

/** As high as so many lines, and higher once the text has more. */
export function TextAreaInput({ inputProps, inputStyle, ...rest }: FormInputProps) {
  const { numberOfLines = 5, ...others } = inputProps ?? {};
  const isOneLine = numberOfLines === 1 && (rest.normal || rest.bordered);
  return (
    <FormInput
      {...rest}
      inputProps={{ multiline: true, ...others }}
      inputStyle={[{ minHeight: numberOfLines * LINE_HEIGHT }, isOneLine && MIDDLE, inputStyle]}
    />
  );
}
