/*
 * Draws a framed box with a title row, optional subtitles and a body that can be folded away. The
 * collapsed state lives in the card: the arrow flips it, then tells the caller. That state decides
 * between collapsedContent and the body, and whether the addon stays in view. Presses on the box
 * itself are left to PressableBox, which receives the remaining props.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { CollapseControl } from "./CollapseControl";
import { PressableBox, type PressableBoxProps } from "./PressableBox";
import { space } from "./spacing";
import { Transition } from "./Transition";
import { Typography } from "./Typography";

/**
 * Padding and corner radius are equal in each size, and arrow is the size of the collapse control.
 */
const SIZES = {
  xs: { padding: 4, borderRadius: 4, arrow: 16 },
  sm: { padding: 8, borderRadius: 8, arrow: 18 },
  md: { padding: 12, borderRadius: 12, arrow: 20 },
  lg: { padding: 20, borderRadius: 20, arrow: 24 },
} as const;

/** The styles of a text and of the box around it. */
export interface TextBoxProps {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * The press handler and other props of PressableBox pass through; style is applied after the
 * card's own frame and can override it.
 */
export type CardProps = PressableBoxProps & {
  /**
   * A non-empty string is set in Typography with titleProps.textStyle; another node is drawn as it
   * is and gets only the style of the box around it.
   */
  title?: ReactNode;
  titleProps?: TextBoxProps;
  addon?: ReactNode;
  subtitleText?: string;
  subtitleProps?: TextBoxProps;
  subtitle?: ReactNode;
  size?: keyof typeof SIZES;
  /**
   * Drops padding, radius and background along with the border, so size then affects just the
   * arrow.
   */
  borderless?: boolean;
  collapsable?: boolean;
  /**
   * Feeds the card's own state through useResettingState. It works without collapsable too, but
   * then there is no arrow to open the card.
   */
  collapsed?: boolean;
  /**
   * Called without the new value on a press of the arrow, not when the collapsed prop changes.
   */
  onCollapseToggle?: () => void;
  collapsedContent?: ReactNode;
  addonShownWhenCollapsed?: boolean;
  bodyStyle?: StyleProp<ViewStyle>;
};

export function Card({
  title,
  titleProps,
  addon,
  subtitleText,
  subtitleProps,
  subtitle,
  size = "md",
  borderless = false,
  collapsable = false,
  collapsed = false,
  onCollapseToggle,
  collapsedContent,
  addonShownWhenCollapsed = true,
  bodyStyle,
  style,
  children,
  ...rest
}: CardProps) {
  const { theme, isDarkMode, getColor } = useConfig();
  const [isCollapsed, setIsCollapsed] = useResettingState(collapsed);
  const { padding, borderRadius, arrow } = SIZES[size];

  // Decides only whether the body keeps a distance from what is above it; the title row is
  // rendered either way.
  const hasHeader = Boolean(title || addon || collapsable || subtitleText || subtitle);

  const toggle = () => {
    setIsCollapsed(!isCollapsed);
    onCollapseToggle?.();
  };

  return (
    <PressableBox
      {...rest}
      pressedStyle={styles.pressed}
      style={[
        !borderless && [styles.frame, { padding, borderRadius, backgroundColor: getColor("white", "black") }],
        !borderless && !isDarkMode && { borderColor: theme.divider },
        style,
      ]}
    >
      <View style={styles.titleRow}>
        <View style={[styles.title, titleProps?.style]}>
          {typeof title === "string" && title ? (
            <Typography family="MEDIUM" style={titleProps?.textStyle}>
              {title}
            </Typography>
          ) : (
            title || null
          )}
        </View>
        {(addonShownWhenCollapsed || !isCollapsed) && addon}
        {collapsable && (
          <CollapseControl collapsed={isCollapsed} title={title} size={arrow} onPress={toggle} />
        )}
      </View>
      {subtitleText ? (
        <View style={subtitleProps?.style}>
          <Typography style={subtitleProps?.textStyle}>{subtitleText}</Typography>
        </View>
      ) : null}
      {subtitle}
      {isCollapsed && collapsedContent}
      <Transition show={!isCollapsed} style={[hasHeader && styles.body, bodyStyle]}>
        {children}
      </Transition>
    </PressableBox>
  );
}

/**
 * The title takes all the free width, which pushes addon and arrow to the end of the row.
 */
const styles = StyleSheet.create({
  frame: { borderWidth: 0.5, borderStyle: "solid" },
  pressed: { opacity: 0.8 },
  titleRow: { flexDirection: "row", alignItems: "center", gap: space.md },
  title: { flex: 1 },
  body: { marginTop: space.md },
});
