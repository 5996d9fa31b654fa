import { useTranslation } from "react-i18next";
import { type StyleProp, View, type ViewStyle } from "react-native";
import Svg, { Path, type SvgProps } from "react-native-svg";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable, type SmallPressableProps } from "#/components/foundation/SmallPressable";
import { touchMargin } from "#/components/foundation/touchMargin";
import { useConfig } from "#/core/hooks/useConfig";
import type { Drawing, Shape } from "./drawing";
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
  const { getColor } = useConfig();
  if (!isIconName(name)) return null;

  const drawing = artwork(iconRegistry[name]);
  const box = [{ width: size, height: size }, style];
  const svg = (
    <Svg
      width={size}
      height={size}
      viewBox={drawing.viewBox}
      fill="none"
      {...(!onPress && elementId(id))}
      {...rest}
    >
      {drawing.shapes.map((shape) => (
        <Path key={shape.d + shape.stroke} {...paint(shape, color || getColor("black", "white"))} />
      ))}
    </Svg>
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

const isIconName = (name = ""): name is IconName => Object.hasOwn(iconRegistry, name);

const GRID = "0 0 24 24";

function artwork(drawing: Drawing): { viewBox: string; shapes: readonly Shape[] } {
  if (typeof drawing === "string") return { viewBox: GRID, shapes: [{ d: drawing, stroke: "current" }] };
  return { viewBox: GRID, ...drawing };
}

function paint({ d, fill = "none", stroke = "none", strokeWidth = 1.75, opacity }: Shape, color: string) {
  return {
    d,
    opacity,
    strokeWidth,
    fill: fill === "current" ? color : fill,
    stroke: stroke === "current" ? color : stroke,
    fillRule: "evenodd",
    strokeLinecap: "round",
    strokeLinejoin: "round",
  } as const;
}
