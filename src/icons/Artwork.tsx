/*
 * Turns a drawing into an SVG element. A bare path string and a list of shapes are first brought
 * to one form, then each shape becomes a path whose paints are resolved against the caller's
 * colour.
 */
import type { SvgProps } from "react-native-svg";
import { Path, Svg } from "#/platform/svg";
import type { Drawing, Shape } from "./drawing";

export type ArtworkProps = Omit<SvgProps, "color" | "viewBox"> & { drawing: Drawing; color?: string };

/** Draws the shapes of a drawing. Without a colour, those in the current colour stay away. */
export function Artwork({ drawing, color = "none", ...rest }: ArtworkProps) {
  const { viewBox, shapes } = artwork(drawing);
  // The viewBox also gives the default size: "0 0 16 8" renders 16 by 8 unless the caller's props,
  // spread after it, say otherwise.
  const [, , width, height] = viewBox.split(" ");
  return (
    <Svg width={width} height={height} viewBox={viewBox} fill="none" {...rest}>
      {shapes.map((shape) => (
        <Path key={shape.d + shape.stroke} {...paint(shape, color)} />
      ))}
    </Svg>
  );
}

const GRID = "0 0 24 24";

function artwork(drawing: Drawing): { viewBox: string; shapes: readonly Shape[] } {
  if (typeof drawing === "string") return { viewBox: GRID, shapes: [{ d: drawing, stroke: "current" }] };
  // Spread last, so that a drawing's own viewBox replaces the grid.
  return { viewBox: GRID, ...drawing };
}

function paint({ fill = "none", stroke = "none", strokeWidth = 1.75, ...rest }: Shape, color: string) {
  return {
    ...rest,
    strokeWidth,
    fill: fill === "current" ? color : fill,
    stroke: stroke === "current" ? color : stroke,
    fillRule: "evenodd",
    strokeLinecap: "round",
    strokeLinejoin: "round",
  } as const;
}
