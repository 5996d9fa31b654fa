/*
 * Draws a text as a QR code in SVG: `encode` gives a grid with the margin included, and its dark
 * modules become unit squares of one path over a white ground.
 */
import { encode } from "uqr";
import { Path, Svg } from "#/platform/svg";

/** Light enough around for every scanner, whatever the colour of the page. */
const MARGIN = 2;

export function QrCode({ text, size, label }: { text: string; size: number; label?: string }) {
  const { data, size: modules } = encode(text, { ecc: "M", border: MARGIN });
  // A dark module at x 3, y 5 gives "M3 5h1v1h-1z".
  const dark = data.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])));
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${modules} ${modules}`} accessibilityLabel={label}>
      <Path d={`M0 0h${modules}v${modules}h-${modules}z`} fill="#fff" />
      <Path d={dark.join("")} fill="#000" />
    </Svg>
  );
}
