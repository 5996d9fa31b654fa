import { type Observable, observable, type Table } from "./observable";
import { type PersistedStore, persist } from "./persist";
import { noteLost } from "./refusedWrites";

interface OwnedStore extends PersistedStore {
  /** Changes a field for its owner, who may have signed out since. */
  change: (owner: string | undefined, field: string, change: (value: unknown) => unknown) => void;
}

/**
 * Keeps a store's content apart for each user, encrypted. The store itself holds what belongs to the one who is
 * signed in; the others find theirs again at their next sign-in.
 */
export function persistByOwner<T extends object>(
  store$: Observable<T>,
  owner$: Observable<string | undefined>,
  name: string,
): OwnedStore {
  const all$ = observable<Table<unknown>>({});
  const stored = persist(all$, {
    name,
    isSealed: true,
    onLost: (key) => noteLost(key.slice(0, key.indexOf("/")) || undefined),
  });
  const place = (owner = "", field = "") => `${owner}/${field}`;
  let shown = store$.get() as Table<unknown>;

  function show() {
    const prefix = place(owner$.get());
    const own = Object.entries(all$.get()).filter(([key]) => key.startsWith(prefix));
    shown = Object.fromEntries(own.map(([key, value]) => [key.slice(prefix.length), value]));
    store$.set(shown as T);
  }

  store$.onChange(({ value }) => {
    const before = shown;
    shown = value as Table<unknown>;
    for (const field of Object.keys({ ...before, ...shown })) {
      if (before[field] === shown[field]) continue;
      const kept$ = all$[place(owner$.get(), field)];
      if (shown[field] === undefined) kept$.delete();
      else kept$.set(shown[field]);
    }
  });
  owner$.onChange(show);

  return {
    save: stored.save,
    load: () => stored.load().then(show),
    reload: (after) => stored.reload(after).then(show),
    change: (owner, field, change) => {
      all$[place(owner, field)].set(change);
      if (owner === owner$.get()) show();
    },
  };
}
