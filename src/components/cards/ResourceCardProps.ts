import type { ItemCardProps } from "#/components/foundation/ItemCard";

/** What lists and pickers give the card of a record. */
export type ResourceCardProps<Item = object> = Pick<
  ItemCardProps,
  "id" | "index" | "onPress" | "selected" | "style" | "isPressable" | "prepend"
> & {
  /** Absent in a picker without a value and while a record loads. */
  item?: Item;
  /** The option's code, from pickers. */
  value?: string;
};
