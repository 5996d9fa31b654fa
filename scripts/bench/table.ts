export interface Figure {
  name: string;
  value: number;
  aim: number;
}

/** Prints each figure beside its aim; what misses it stands out. */
export function printFigures(title: string, unit: string, digits: number, figures: readonly Figure[]) {
  console.log(`\n${title}`);
  for (const { name, value, aim } of figures) {
    const columns = [
      name.padEnd(52),
      `${value.toFixed(digits)} ${unit}`.padStart(12),
      `aim ${aim}`.padStart(10),
    ];
    console.log(`${columns.join("")}${value > aim ? "  MISSED" : ""}`);
  }
}
