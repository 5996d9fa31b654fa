/** Stores the list that is made of the one then stored, and answers as hosts do. */
export type ListStore<Item> = (update: (list?: Item[]) => Item[]) => unknown;
