import { succeeds } from "#/components/foundation/succeeds";
import { useResettingState } from "#/core/hooks/useResettingState";

type Identified = { id?: string };

/** New records have no id yet, and are known by themselves. */
const isSame = (a: Identified, b: Identified) => (a.id && b.id ? a.id === b.id : a === b);

/**
 * A list that shows its changes at once, until the page gives a new one. A change that couldn't be stored is taken
 * back; each tells whether it was.
 */
export function useLocalList<Item extends Identified>(given: Item[]) {
  const [list, setList] = useResettingState(given);

  async function change(
    make: (list: Item[]) => Item[],
    undo: (list: Item[]) => Item[],
    store: () => unknown,
  ) {
    setList(make);
    const isStored = await succeeds(store);
    if (!isStored) setList(undo);
    return isStored;
  }

  return {
    list,
    add: (item: Item, store: () => unknown) =>
      change(
        (current) => [...current, item],
        (current) => current.filter((other) => other !== item),
        store,
      ),
    replace: (former: Item, item: Item, store: () => unknown) => {
      const put = (out: Item, into: Item) => (current: Item[]) =>
        current.map((other) => (other === out ? into : other));
      return change(put(former, item), put(item, former), store);
    },
    remove: (item: Item, store: () => unknown) =>
      change(
        (current) => current.filter((other) => !isSame(other, item)),
        (current) => [...current, item],
        store,
      ),
  };
}
