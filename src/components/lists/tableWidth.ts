import { presentFields, type TableField, type TableFields } from "./TableField";

const GAP = 10;
const LETTER = 9;
const ICON = 24;
const NARROWEST = 80;

/** What a column needs for the longest word of its label. */
function labelWidth({ label, orderBy, filter }: TableField) {
  const letters = Math.max(...label.split(" ").map((word) => word.length));
  const icons = (orderBy ? 1 : 0) + (filter?.length ? 1 : 0);
  return Math.max(NARROWEST, letters * LETTER + icons * ICON);
}

/** The width below which words of the header would break. Columns without a width of their own share it equally. */
export function tableWidth(fields: TableFields): number {
  const columns = presentFields(fields);
  const sharing = columns.filter(({ width }) => width === undefined);
  const fixed = columns.reduce((sum, { width = 0 }) => sum + width + GAP, GAP);
  return fixed + sharing.length * Math.max(0, ...sharing.map(labelWidth));
}
