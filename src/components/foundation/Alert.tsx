/*
 * Draws a bordered message box whose border, faint wash and text all follow one theme colour.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { elementId } from "./elementId";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { tint } from "./tint";

type AlertProps = Omit<ViewProps, "children"> & { color?: ThemeColorKey; text?: ReactNode };

/**
 * The caller's `style` comes last and so wins over the border and background set here, while
 * `rest` can replace the role and the id.
 */
export function Alert({ id, color = "primary", text, style, ...rest }: AlertProps) {
  const { getColor } = useConfig();
  const tone = getColor(color);
  return (
    <View
      role="alert"
      {...elementId(id)}
      {...rest}
      style={[
        styles.box,
        { borderColor: tint(tone, "44", "4"), backgroundColor: getColor("white", "black") },
        style,
      ]}
    >
      <View style={[StyleSheet.absoluteFill, styles.wash, { backgroundColor: tone }]} />
      <Typography color={color} family="MEDIUM">
        {text}
      </Typography>
    </View>
  );
}

/**
 * The wash is a layer of its own because an opacity on the box would fade the text as well.
 */
const styles = StyleSheet.create({
  box: { borderWidth: 0.5, borderRadius: 4, paddingVertical: space.sm, paddingHorizontal: space.md },
  wash: { borderRadius: 4, opacity: 0.03 },
});
