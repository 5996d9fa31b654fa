/*
 * Draws a country's flag from SVG text, with a thin edge over it. A few flags are at hand in a
 * table; the full set is imported only when another country is asked for, and nothing is drawn
 * until it has arrived.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useLoaded } from "#/components/foundation/useLoaded";
import { VectorPicture, type VectorPictureProps } from "#/platform/VectorPicture";
import { FREQUENT_FLAGS } from "./frequentFlags";

type Flags = Readonly<Record<string, string>>;

interface FlagProps extends Omit<VectorPictureProps, "xml" | "size"> {
  /** ISO 3166-1 alpha-2, in any case. */
  country?: string;
  ratio?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

const loadFlags = (): Promise<Flags> => import("country-flag-icons/string/3x2");
const noFlags = async (): Promise<Flags> => ({});

/** Draws nothing for a country without a flag. */
export function Flag({ country = "", ratio = "4x3", size = 24, style, ...rest }: FlagProps) {
  const code = country.toUpperCase();
  const frequent = FREQUENT_FLAGS[code];
  // An empty code needs no flag either, so it doesn't set off the import.
  const flags = useLoaded(frequent || !code ? noFlags : loadFlags);
  const xml = frequent ?? (flags && Object.hasOwn(flags, code) ? flags[code] : undefined);
  if (!xml || ratio !== "4x3") return null;
  // The flag is taken to fill the middle two thirds of a square: at size 24 the edge is 16 high
  // and starts 4 from the top.
  return (
    <View style={[{ width: size, height: size }, style]}>
      <VectorPicture {...rest} xml={xml} size={size} />
      <View style={[styles.edge, { width: size, height: (size * 2) / 3, top: size / 6 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  /** Without it a white stripe would be lost on a white page. */
  edge: {
    position: "absolute",
    borderWidth: 1,
    borderColor: "rgba(128, 128, 128, 0.3)",
    pointerEvents: "none",
  },
});
