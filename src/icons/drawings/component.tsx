import { Artwork, type ArtworkProps } from "../Artwork";
import type { Drawing } from "../drawing";

export type DrawingProps = Omit<ArtworkProps, "drawing">;

/** The component that shows a drawing. */
export const component = (drawing: Drawing) => (props: DrawingProps) => (
  <Artwork drawing={drawing} {...props} />
);
