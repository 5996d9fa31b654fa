/*
 * Renders a registered icon by name inside a box of the asked size. A name that isn't registered
 * ends in null. Otherwise the same artwork goes into a plain view or, when there is a press
 * handler, into a button labelled by the caller or, failing that, from the icon's name.
 */
import { useTranslation } from "react-i18next";
import { type StyleProp, View, type ViewStyle } from "react-native";
import type { SvgProps } from "react-native-svg";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable, type SmallPressableProps } from "#/components/foundation/SmallPressable";
import { touchMargin } from "#/components/foundation/touchMargin";
import { useConfig } from "#/core/hooks/useConfig";
import { Artwork } from "./Artwork";
import { iconLabel } from "./iconLabel";
import { type IconName, iconRegistry } from "./iconRegistry";

export type { IconName };

export type IconProps = Omit<SvgProps, "color" | "style" | "id" | "onPress"> & {
  /** Flags are named by a language code, which may be one without a flag; such a name draws nothing. */
  name?: IconName | `flag-${string}`;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  id?: string;
  onPress?: () => void;
};

export function Icon({ name, size = 24, color, style, id, onPress, ...rest }: IconProps) {
  // Stays above the early return, since hooks have to run in the same order on every render.
  const { getColor } = useConfig();
  if (!isIconName(name)) return null;

  // The caller's style comes second, so a width or height in it wins over the square.
  const box = [{ width: size, height: size }, style];
  // The id goes on the svg only when there is no handler; otherwise the button carries it.
  const svg = (
    <Artwork
      drawing={iconRegistry[name]}
      width={size}
      height={size}
      color={color || getColor("black", "white")}
      {...(!onPress && elementId(id))}
      {...rest}
    />
  );
  if (!onPress) return <View style={box}>{svg}</View>;
  return (
    <IconButton
      name={name}
      label={rest["aria-label"] ?? rest.accessibilityLabel}
      hitSlop={touchMargin(size)}
      onPress={onPress}
      style={box}
      {...elementId(id)}
    >
      {svg}
    </IconButton>
  );
}

function IconButton({ name, label, ...rest }: SmallPressableProps & { name: IconName; label?: string }) {
  const { t } = useTranslation();
  return <SmallPressable role="button" aria-label={label ?? iconLabel(t, name)} {...rest} />;
}

/**
 * Looks at own keys only, so that inherited ones such as "constructor" don't count as icons.
 */
const isIconName = (name = ""): name is IconName => Object.hasOwn(iconRegistry, name);
