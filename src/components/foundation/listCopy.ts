import { compareObjects } from "#/fhir/compare";
import { announcer } from "#/platform/announcer";
import { followedRows, type Row } from "./followedRows";

interface CopiedRow<Entry> extends Row<Entry> {
  /** As the user has begun it, until it is first saved: it is nowhere but here. */
  begun?: Entry;
}

interface Change<Entry> {
  /** What the record may hold of the entry by then, the latest first. */
  from: readonly Entry[];
  place: number;
  /** Nothing where it was deleted. */
  to?: Entry;
  begun?: Entry;
}

/** Stores the change of a list, made to what the record holds by then; answers with the list as it then is. */
type SaveList<Entry> = (
  edit: (latest: readonly Entry[]) => readonly Entry[],
) => Promise<readonly Entry[] | false>;

/**
 * What the screen shows of a record's list while its entries are changed. Only the changes are ever sent. Once the last
 * of them is answered, the list is shown as it was stored.
 */
export function listCopy<Entry>(given: readonly Entry[], isBegun: (entry: Entry) => boolean) {
  let rows: readonly CopiedRow<Entry>[] = [];
  let entries: readonly Entry[] = [];
  let stored = given;
  let sent: readonly Entry[] = [];
  let unsent: readonly Change<Entry>[] = [];
  let saves = 0;
  const { announce, subscribe } = announcer();

  function show(changed: readonly CopiedRow<Entry>[]) {
    rows = changed;
    entries = rows.map(({ entry }) => entry);
    announce();
  }

  const isAtRest = () => saves === 0 && unsent.length === 0;

  function settle() {
    if (!isAtRest()) return;
    sent = [];
    const begun = rows.flatMap((row) => row.begun ?? []);
    show([
      ...stored.map((entry) => ({ entry, earlier: [] })),
      ...begun.map((entry) => ({ entry, earlier: [], begun: entry })),
    ]);
  }
  settle();

  function change(list: readonly Entry[]) {
    const followed = followedRows(rows, list);
    const changes: Change<Entry>[] = [];
    const changed = list.map((entry, place): CopiedRow<Entry> => {
      const row = followed[place];
      if (row?.entry === entry) return row;
      const { begun } = row ?? {};
      if (isBegun(entry) && (!row || begun)) return { entry, earlier: [], begun: entry };
      const from = versions(row);
      changes.push({ from, place, to: entry, begun });
      return { entry, earlier: from, begun };
    });
    rows.forEach((row, place) => {
      if (followed.includes(row) || row.entry === row.begun) return;
      changes.push({ from: versions(row), place });
    });
    unsent = [...unsent, ...changes];
    show(changed);
  }

  async function submit(save: SaveList<Entry>): Promise<boolean> {
    const changes = unsent;
    unsent = [];
    if (changes.length === 0) return true;
    saves += 1;
    const answer = await save((latest) => {
      stored = latest;
      sent = changes.reduce((list, each) => made(each, list, sent), latest);
      return sent;
    });
    if (answer) {
      stored = answer;
      const isStored = (begun?: Entry) => begun && changes.some((each) => each.begun === begun);
      rows = rows.map((row) => (isStored(row.begun) ? { ...row, begun: undefined } : row));
    }
    saves -= 1;
    settle();
    return answer !== false;
  }

  return {
    subscribe,
    entries: () => entries,
    isAtRest,
    change,
    submit,
    /** The page has got the record anew. */
    follow(list: readonly Entry[]) {
      if (compareObjects(list, given)) return;
      given = list;
      if (!isAtRest()) return;
      stored = list;
      settle();
    },
  };
}

export type ListCopy<Entry> = ReturnType<typeof listCopy<Entry>>;

const versions = <Entry>(row?: CopiedRow<Entry>): readonly Entry[] =>
  row && row.entry !== row.begun ? [row.entry, ...row.earlier] : [];

/** A changed entry keeps its place, a new one goes last. */
function made<Entry>(
  change: Change<Entry>,
  list: readonly Entry[],
  sent: readonly Entry[],
): readonly Entry[] {
  const { to } = change;
  const found = placeOf(change, list, sent);
  if (to === undefined) return list.filter((_, place) => place !== found);
  return found < 0 ? [...list, to] : list.map((entry, place) => (place === found ? to : entry));
}

function placeOf<Entry>(
  { from, place }: Change<Entry>,
  list: readonly Entry[],
  sent: readonly Entry[],
): number {
  for (const entry of from) {
    const isSame = (other?: Entry) => compareObjects(other, entry);
    const found = isSame(list[place]) ? place : list.findIndex(isSame);
    if (found >= 0) return found;
  }
  // The server may write in its own way what it was sent a moment ago.
  const found = sent.length === list.length ? sent.findIndex((entry) => from.includes(entry)) : -1;
  return sent.some((entry) => compareObjects(entry, list[found])) ? -1 : found;
}
