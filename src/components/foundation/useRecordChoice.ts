import { placed, placeOf } from "./openLists";
import { type ListPlace, useRecordList } from "./useRecordList";
import type { SaveRecord } from "./useRecordSaves";

/** Where a record holds what is chosen. */
export type ChoicePlace<Item> = Pick<ListPlace<Item, string>, "name" | "read" | "write">;

const sameFields = <Choice extends object>(choice: Choice) => choice;

/** Several codes or references of a record that are chosen, not edited: together they are one entry. */
export function useRecordChoice<Item extends { resourceType: string; id?: string }>(
  record: Item,
  saveRecord: SaveRecord<Item>,
  { name, read, write }: ChoicePlace<Item>,
) {
  const { list, save } = useRecordList(record, saveRecord, {
    name,
    read: (item) => [{ chosen: read(item) ?? [] }],
    write: (item, [{ chosen }]) => write(item, [...chosen]),
    fields: sameFields,
  });
  const [choice] = list;
  return {
    chosen: choice.chosen as string[],
    choose: (chosen: readonly string[]) => save([placed({ chosen }, placeOf(choice))]),
  };
}
