import type { TextInputProps, ViewProps } from "react-native";

/** Let what is typed into a field take the place of its text: props of the field, and of what is around it. */
export const selectOnFocus: { field: TextInputProps; around: Pick<ViewProps, "onFocus"> } = {
  field: { selectTextOnFocus: true },
  around: {},
};
