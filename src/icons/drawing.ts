/** "current" stands for the colour that the icon is drawn in. */
type Paint = "current" | (string & {});

export interface Shape {
  d: string;
  fill?: Paint;
  stroke?: Paint;
  strokeWidth?: number;
  opacity?: number;
  transform?: string;
}

/** The path of a line drawing on the grid of 24 units, or shapes painted one over the other. */
export type Drawing = string | { viewBox?: string; shapes: readonly Shape[] };
