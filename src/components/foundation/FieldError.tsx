import type { StyleProp, TextStyle } from "react-native";
import { View } from "react-native";
import { Typography } from "./Typography";

/** A field's message. Its place is there before it, as screen readers only read out what changes in a place they know. */
export function FieldError({ error, style }: { error?: string | false; style: StyleProp<TextStyle> }) {
  return <View aria-live="polite">{error ? <Typography style={style}>{error}</Typography> : null}</View>;
}
