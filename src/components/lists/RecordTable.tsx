import { recordKey } from "./recordIdentity";
import { Table, type TableProps } from "./Table";
import { tableRows } from "./tableRows";

type RecordTableProps<Item> = Omit<TableProps<object>, "data"> & {
  records: readonly Item[];
  project?: (item: Item) => object;
  onDetail?: (item: Item) => void;
};

/** A table of what the records look like, whose rows lead back to them. */
export function RecordTable<Item extends object>({
  records,
  project,
  onDetail,
  ...table
}: RecordTableProps<Item>) {
  const { rows, sourceOf } = tableRows(records, project);
  /** The row may show something else as its id. */
  const keyOf = (row: object, index: number) => recordKey(sourceOf(row)) ?? String(index);
  function open(row: object) {
    const record = sourceOf(row);
    if (record) onDetail?.(record);
  }
  return <Table keyOf={keyOf} {...table} data={rows} onRowPress={onDetail ? open : table.onRowPress} />;
}
