import { FormInput } from "./FormInput";
import type { InputProps } from "./inputProps";

/** A labelled value that can only be read, in the look of the inputs. */
export function Text({ inputProps, onChange: _onChange, ...rest }: InputProps) {
  return <FormInput {...rest} name="" placeholder="N/A" inputProps={{ readOnly: true, ...inputProps }} />;
}
