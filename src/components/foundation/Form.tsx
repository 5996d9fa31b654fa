import { StyleSheet, View, type ViewProps } from "react-native";
import { space } from "./spacing";

/** A column of fields; the buttons in it submit. */
export function Form({ id, style, ...rest }: ViewProps) {
  return <View {...rest} id={id} testID="form-container" style={[styles.column, style]} />;
}

const styles = StyleSheet.create({ column: { gap: space.md } });
