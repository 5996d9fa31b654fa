/*
 * Draws a button from a size table, a colour of the tenant's theme and one of three types. The
 * wanted colour and type first pass through resolveLook, which adapts them to a disabled state and
 * to dark mode; the colours of frame, title, icon and spinner all follow from its result. A
 * disabled or loading button is blocked twice: its wrapper claims the touch, and its press handler
 * is replaced by one that does nothing.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import {
  ActivityIndicator,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { Icon, type IconName } from "#/icons/Icon";
import { iconLabel } from "#/icons/iconLabel";
import { elementId } from "./elementId";
import { inkOn } from "./readable";
import { removalProps } from "./removal";
import { SmallPressable } from "./SmallPressable";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { textColor } from "./textColor";
import { touchMargin } from "./touchMargin";

/**
 * Height is a minimum, so a title of two lines can still grow the frame; it is the minimum width
 * too, which keeps a button with a lone icon from getting narrower than it is tall. The icon's
 * measure also sizes the spinner.
 */
const SIZES = {
  sm: { icon: 12, title: 14, gap: 4, height: 32, inset: 10 },
  md: { icon: 18, title: 18, gap: 8, height: 40, inset: 14 },
  lg: { icon: 24, title: 18, gap: 8, height: 48, inset: 18 },
} as const;

type ButtonSize = keyof typeof SIZES;
/**
 * Solid fills the frame, outline draws just its border, and clear shows the content alone.
 */
type ButtonType = "solid" | "outline" | "clear";

/**
 * The omitted props come back in narrower forms: children can't be a function of the pressed
 * state, and the single style is split into one for each layer.
 */
export type ButtonProps = Omit<PressableProps, "children" | "style" | "disabled" | "id"> & {
  id?: string;
  color?: ThemeColorKey;
  type?: ButtonType;
  size?: ButtonSize;
  /**
   * Also the spoken name, unless a label is passed. An empty title counts as none, so the name
   * then comes from the icon.
   */
  title?: string;
  icon?: IconName;
  iconRight?: boolean;
  /**
   * Puts a spinner in place of icon and title and ignores presses, but keeps the colours of an
   * enabled button.
   */
  loading?: boolean;
  disabled?: boolean;
  /** Removes something at once. So does a bin, unless this says that it only asks. */
  removes?: boolean;
  /**
   * For the wrapper, which takes part in the layout of the parent; buttonStyle reaches the
   * pressable frame inside it and is applied last there.
   */
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * A style in here is lost, since the style built by the button is set after these props. Use
   * titleStyle for that.
   */
  titleProps?: TextProps;
  /**
   * Goes to the icon itself; the spinner doesn't get it.
   */
  iconContainerStyle?: StyleProp<ViewStyle>;
  /** Takes the place of icon, spinner and title. */
  children?: ReactNode;
};

/**
 * The remaining props are spread before label, disabled, press handler and style, so they can't
 * override these, but they can replace role, aria-busy and hitSlop, which stand earlier.
 */
export function Button({
  id,
  color = "primary",
  type = "solid",
  size = "md",
  title,
  icon,
  iconRight,
  loading = false,
  disabled = false,
  removes = icon === "delete",
  onPress,
  containerStyle,
  buttonStyle,
  titleStyle,
  titleProps,
  iconContainerStyle,
  children,
  ...rest
}: ButtonProps) {
  const config = useConfig();
  const { theme, isDarkMode } = config;
  const { t } = useTranslation();
  const look = resolveLook({ color, type, disabled, isDarkMode });
  const isSolid = look.type === "solid";
  // A fill takes the theme's colour as it is. A thin line or bare text goes through textColor
  // instead, and content then shares that colour with the frame.
  const frameColor = isSolid ? theme[look.color] : textColor(config, look.color);
  const contentColor = isSolid ? inkOn(frameColor ?? "") : frameColor;
  const measures = SIZES[size];
  // Only disabled is handed on to the pressable and changes the look; loading blocks through the
  // wrapper and the empty handler alone.
  const isBlocked = disabled || loading;

  return (
    // Claims the touch of a blocked button, which would otherwise press the card that it stands on.
    <View
      style={[styles.container, containerStyle]}
      onStartShouldSetResponderCapture={isBlocked ? claimTouch : undefined}
    >
      <SmallPressable
        role="button"
        aria-busy={loading || undefined}
        hitSlop={touchMargin(measures.height)}
        {...elementId(id)}
        {...rest}
        aria-label={rest["aria-label"] ?? rest.accessibilityLabel ?? (title || (icon && iconLabel(t, icon)))}
        disabled={disabled}
        {...(isBlocked ? { onPress: ignorePress } : removes ? removalProps(onPress) : { onPress })}
        style={({ pressed }) => [
          styles.frame,
          { minHeight: measures.height, minWidth: measures.height, paddingHorizontal: measures.inset },
          !title && !children && styles.withoutTitle,
          isSolid && { backgroundColor: frameColor, borderColor: frameColor },
          look.type === "outline" && { borderColor: frameColor },
          pressed && !isBlocked && styles.pressed,
          disabled && isDarkMode && styles.dimmed,
          buttonStyle,
        ]}
      >
        {children ?? (
          <View style={[styles.content, { gap: measures.gap }, iconRight && styles.reversed]}>
            {loading ? (
              <View aria-hidden style={[styles.spinner, { width: measures.icon, height: measures.icon }]}>
                <ActivityIndicator size={measures.icon} color={contentColor} />
              </View>
            ) : (
              icon && (
                <Icon name={icon} size={measures.icon} color={contentColor} style={iconContainerStyle} />
              )
            )}
            {!loading && title ? (
              <Typography
                {...titleProps}
                style={[
                  styles.title,
                  // A second line begins beside the icon, not away from it.
                  icon && !iconRight && styles.besideIcon,
                  { fontSize: measures.title, color: contentColor },
                  titleStyle,
                ]}
              >
                {title}
              </Typography>
            ) : null}
          </View>
        )}
      </SmallPressable>
    </View>
  );
}

/**
 * The capture phase asks from the outside in, so the wrapper becomes the responder before the
 * pressable inside it is asked.
 */
const claimTouch = () => true;
/**
 * Needed for a loading button above all, whose pressable isn't told that it is disabled.
 */
const ignorePress = () => {};

interface Look {
  color: ThemeColorKey;
  type: ButtonType;
}

/**
 * The order matters: disabled is decided first, so the replacements for dark mode never touch a
 * disabled button. In dark mode a solid primary becomes solid white, and an outlined secondary
 * becomes a solid secondary.
 */
function resolveLook({
  color,
  type,
  disabled,
  isDarkMode,
}: Look & { disabled: boolean; isDarkMode: boolean }): Look {
  // A solid button loses its fill here, so solid and outline look the same once disabled; clear
  // stays without a border.
  if (disabled) return { color: "disabled", type: type === "clear" ? "clear" : "outline" };
  if (!isDarkMode) return { color, type };
  return {
    color: color === "primary" ? "white" : color,
    // Most secondary colours are too dark to be read as a thin line on a dark page.
    type: type === "outline" && color === "secondary" ? "solid" : type,
  };
}

/**
 * The transparent border of the frame takes up its 1 point in each type, so switching between
 * types doesn't shift the content. In the style list withoutTitle comes after the inset of the
 * size and replaces it.
 */
const styles = StyleSheet.create({
  // Beside others in a row it rather breaks its title than leave the page.
  container: { maxWidth: "100%" },
  frame: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 8,
    borderWidth: 1,
    borderColor: "transparent",
    backgroundColor: "transparent",
    paddingVertical: space.sm,
  },
  withoutTitle: { paddingHorizontal: space.sm },
  pressed: { opacity: 0.7 },
  /** The grey of disabled things is a light one, which on a dark page looks like an offer. */
  dimmed: { opacity: 0.5 },
  content: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  reversed: { flexDirection: "row-reverse" },
  spinner: { alignItems: "center", justifyContent: "center" },
  title: { fontFamily: "REGULAR", textAlign: "center", flexShrink: 1 },
  besideIcon: { textAlign: "left" },
});
