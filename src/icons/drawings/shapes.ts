import type { Drawing, Shape } from "../drawing";

export const line = (d: string, stroke = "current"): Shape => ({ d, stroke });

/** The fainter layer of a drawing in two tones. */
export const tint = (d: string, fill = "current", opacity = 0.4): Shape => ({ d, fill, opacity });

export const roundedRect = (x: number, y: number, width: number, height: number, radius: number) => {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx * radius} ${dy * radius}`;
  const [across, down] = [width - 2 * radius, height - 2 * radius];
  return `M${x + radius} ${y}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}z`;
};

export const circle = (x: number, y: number, radius: number) =>
  roundedRect(x - radius, y - radius, 2 * radius, 2 * radius, radius);

/** Shapes made on the grid of 24 units, moved to the middle of a box and drawn at the given size. */
export const centred = (width: number, height: number, size: number, shapes: Shape[]): Shape[] => {
  const transform = `translate(${(width - size) / 2} ${(height - size) / 2}) scale(${size / 24})`;
  return shapes.map((shape) => ({ ...shape, transform }));
};

/** Shapes made on the grid of 24 units that fill a box of another size. */
export const filling = (width: number, height: number, ...shapes: Shape[]): Drawing => ({
  viewBox: `0 0 ${width} ${height}`,
  shapes: centred(width, height, Math.min(width, height), shapes),
});
