import { createContext, useContext } from "react";
import { PixelRatio, StyleSheet, Text, type TextProps, type TextStyle } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { EVEN_LINES } from "#/platform/evenLines";
import { type FontKey, wantFont } from "#/platform/fonts";
import { elementId } from "./elementId";
import { textColor } from "./textColor";

const FONT_SIZES = { sm: 16, md: 18, lg: 20, xl: 24, "2xl": 32 } as const;

export type TypographyProps = TextProps & {
  size?: keyof typeof FONT_SIZES;
  family?: FontKey;
  color?: ThemeColorKey;
  align?: TextStyle["textAlign"];
};

const InsideTypography = createContext(false);

/** A page has one heading of the first level, its title, which says so itself. */
const SECTION_HEADING = { "aria-level": 2 } as const;

/** The text element. Inside another one it styles a run of that text and takes from it what it doesn't set. */
export function Typography({
  id,
  size,
  family,
  color,
  align,
  numberOfLines,
  style,
  children,
  ...rest
}: TypographyProps) {
  const config = useConfig();
  const isRun = useContext(InsideTypography);
  const lines = align === "center" && numberOfLines !== 1 ? EVEN_LINES : undefined;
  const look: TextStyle = {
    ...(!isRun && {
      fontSize: FONT_SIZES.md,
      fontFamily: "REGULAR",
      color: config.getColor("black", "white"),
    }),
    ...(size && { fontSize: FONT_SIZES[size] }),
    ...(family && { fontFamily: family }),
    ...(color && { color: textColor(config, color) }),
    ...(align && { textAlign: align }),
    ...lines?.style,
    ...(numberOfLines === 1 && ROOM_FOR_TAILS),
  };

  wantFont(StyleSheet.flatten([look, style]).fontFamily);

  return (
    <Text
      {...elementId(id)}
      {...lines?.props}
      {...(rest.role === "heading" && SECTION_HEADING)}
      {...rest}
      numberOfLines={roomFor(numberOfLines)}
      style={[look, style]}
    >
      {isRun ? children : <InsideTypography value={true}>{children}</InsideTypography>}
    </Text>
  );
}

/** A line that is cut off at its end must not lose the lowest part of a "g" too. */
const ROOM_FOR_TAILS = { paddingTop: 1, paddingBottom: 1, marginTop: -1, marginBottom: -1 } as const;

/** Larger letters take more lines for the same words. */
function roomFor(lines?: number) {
  return lines && lines > 1 ? Math.ceil(lines * PixelRatio.getFontScale()) : lines;
}
