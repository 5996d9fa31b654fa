import type { SVGProps } from "react";
import { StyleSheet } from "react-native";
import type { PathProps, SvgProps } from "react-native-svg";

/** The browser draws by itself what icons are made of: the library would be a tenth of the first download. */
export const Svg = ({ style, testID, accessibilityLabel, ...rest }: SvgProps) => (
  <svg
    aria-label={accessibilityLabel}
    data-testid={testID}
    {...(rest as SVGProps<SVGSVGElement>)}
    style={StyleSheet.flatten(style) as SVGProps<SVGSVGElement>["style"]}
  />
);

export const Path = (props: PathProps) => <path {...(props as SVGProps<SVGPathElement>)} />;
