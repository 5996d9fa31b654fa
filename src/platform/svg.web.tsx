import type { SVGProps } from "react";
import { StyleSheet } from "react-native";
import type { CircleProps, PathProps, SvgProps } from "react-native-svg";

/** The browser draws by itself all that the application is drawn with, so it needs no library for it. */
export const Svg = ({ style, testID, accessibilityLabel, ...rest }: SvgProps) => (
  <svg
    aria-label={accessibilityLabel}
    data-testid={testID}
    {...(rest as SVGProps<SVGSVGElement>)}
    style={StyleSheet.flatten(style) as SVGProps<SVGSVGElement>["style"]}
  />
);

export const Path = (props: PathProps) => <path {...(props as SVGProps<SVGPathElement>)} />;

export const Circle = (props: CircleProps) => <circle {...(props as SVGProps<SVGCircleElement>)} />;
