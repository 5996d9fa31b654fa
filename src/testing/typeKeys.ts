import { fireEvent, type screen } from "@testing-library/react-native";

type Field = ReturnType<typeof screen.getByRole>;

/** Types one key after the other behind what then stands in the field; "⌫" takes the last character away. */
export function typeKeys(field: () => Field, keys: string) {
  for (const key of keys) {
    const text: string = field().props.value;
    fireEvent.changeText(field(), key === "⌫" ? text.slice(0, -1) : text + key);
  }
}

/** Types over what stands in the field, which is selected when somebody enters it. */
export function typeOver(field: () => Field, [first, ...others]: string) {
  fireEvent.changeText(field(), first);
  typeKeys(field, others.join(""));
}
