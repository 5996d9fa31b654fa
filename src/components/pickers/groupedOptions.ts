/** Code → name of the group under which a picker lists it. */
export type OptionGroups = Record<string, string>;

/** One offered option. The first of a group carries the group's name as its heading. */
export interface OptionRow<Item = string> {
  code: string;
  label: string;
  /** What the options map holds: the label itself, or a record. */
  item: Item;
  group?: string;
  heading?: string;
}

/** The entries that a picker offers, in the map's own order. */
export const offeredEntries = <Item>(options: Readonly<Record<string, Item>>) =>
  Object.entries(options).filter(([code]) => code !== "");

// One collator for all comparisons: asking the platform for each pair takes many times as long.
const collator = new Intl.Collator();
export const compareLabels = (a: string, b: string) => collator.compare(a, b);

/** By group, then by label; what has no group comes last. */
export function groupedOptions(
  entries: readonly (readonly [code: string, label: string])[],
  groups: OptionGroups = {},
): OptionRow[] {
  const names = [...new Set(Object.values(groups))].filter(Boolean).sort(compareLabels);
  const ranks = new Map(names.map((name, rank) => [name, rank]));
  const rankOf = ({ group }: OptionRow) => (group && ranks.get(group)) ?? names.length;

  const rows = entries.map(([code, label]): OptionRow => {
    const group = Object.hasOwn(groups, code) ? groups[code] : undefined;
    return { code, label, item: label, ...(group && { group }) };
  });
  return withHeadings(
    rows.sort((a, b) => Number(rankOf(a)) - Number(rankOf(b)) || compareLabels(a.label, b.label)),
  );
}

/** The best row first, each group staying together: what Enter takes stands on top. */
export function bestFirst<Item>(
  rows: readonly OptionRow<Item>[],
  rankOf: (row: OptionRow<Item>) => number,
): OptionRow<Item>[] {
  const ranks = new Map(rows.map((row) => [row, rankOf(row)]));
  const byRank = (a: OptionRow<Item>, b: OptionRow<Item>) => (ranks.get(a) ?? 0) - (ranks.get(b) ?? 0);
  const groups = new Map<string | undefined, OptionRow<Item>[]>();
  for (const row of rows) {
    const group = groups.get(row.group);
    if (group) group.push(row);
    else groups.set(row.group, [row]);
  }
  const sorted = [...groups.values()].map((group) => group.sort(byRank));
  return sorted.sort(([a], [b]) => byRank(a, b)).flat();
}

export function withHeadings<Item>(rows: readonly OptionRow<Item>[]): OptionRow<Item>[] {
  return rows.map((row, index) => {
    const heading = row.group === rows[index - 1]?.group ? undefined : row.group;
    return row.heading === heading ? row : { ...row, heading };
  });
}
