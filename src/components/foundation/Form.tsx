import { useRef } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { ReadingContext } from "./reading";
import { space } from "./spacing";
import { SubmissionContext } from "./submission";

/** A column of fields; the buttons in it submit, as does Enter in a field where there is a `SubmitButton`. */
export function Form({ id, style, ...rest }: ViewProps) {
  const submission = useRef<() => void>(undefined);
  return (
    <SubmissionContext value={submission}>
      <ReadingContext value="inputs">
        <View {...rest} id={id} testID="form-container" style={[styles.column, style]} />
      </ReadingContext>
    </SubmissionContext>
  );
}

const styles = StyleSheet.create({ column: { gap: space.md } });
