export interface Reading {
  /** In milliseconds since 1970. */
  time: number;
  value: number;
}

interface Point {
  x: number;
  y: number;
}

interface Frame {
  width: number;
  height: number;
  /** Kept free around the curve, for its dots. */
  inset: number;
}

/** The lowest and highest value on the axis; a single value stands in the middle. */
export function axisOf(readings: readonly Reading[]): { low: number; high: number } {
  const values = readings.map(({ value }) => value);
  const [low, high] = [Math.min(...values), Math.max(...values)];
  return low === high ? { low: low - 1, high: high + 1 } : { low, high };
}

/** Where each reading lies in the frame, the earliest on the left. */
export function pointsOf(readings: readonly Reading[], { width, height, inset }: Frame): Point[] {
  const { low, high } = axisOf(readings);
  const start = readings[0]?.time ?? 0;
  const span = (readings[readings.length - 1]?.time ?? 0) - start;
  return readings.map(({ time, value }) => ({
    x: span ? inset + ((time - start) / span) * (width - 2 * inset) : width / 2,
    y: inset + ((high - value) / (high - low)) * (height - 2 * inset),
  }));
}

/** Level at every peak and trough, so that the line nowhere passes what was measured. */
function slopeAt(points: readonly Point[], index: number): number {
  const rise = (from?: Point, to?: Point) => (from && to ? (to.y - from.y) / (to.x - from.x || 1) : 0);
  const before = rise(points[index - 1], points[index]);
  const after = rise(points[index], points[index + 1]);
  return before * after > 0 ? (2 * before * after) / (before + after) : 0;
}

/** A rounded line through the points. */
export const pathThrough = (points: readonly Point[]) =>
  points
    .map((point, index) => {
      const { x, y } = point;
      if (index === 0) return `M${x} ${y}`;
      const before = points[index - 1];
      const third = (x - before.x) / 3;
      const leaving = before.y + third * slopeAt(points, index - 1);
      const arriving = y - third * slopeAt(points, index);
      return `C${before.x + third} ${leaving} ${x - third} ${arriving} ${x} ${y}`;
    })
    .join("");
