/*
 * Tests the observable store through its nodes: access at any depth, keys that come from data, the
 * identity of unchanged parts, nested notifications and content that arrives late. Each test
 * builds its own store, so none sees another's writes.
 */
import { awaitContent, observable, type Table } from "./observable";

interface State {
  user?: { name: string; tags?: string[] };
  records: Table<{ text: string }>;
  count: number;
}

const create = () => observable<State>({ records: {}, count: 0 });

it("reads, writes and deletes at any depth and creates what is missing on the way", () => {
  const state$ = create();
  expect(state$.user.name.get()).toBeUndefined();
  state$.user.name.set("Ada");
  // The key with its dot and slash is a single step, because a path is a list of keys and is never
  // joined into a string.
  state$.records["a.b/c"].text.set("x");
  state$.count.set((count) => count + 2);
  expect(state$.get()).toEqual({ user: { name: "Ada" }, records: { "a.b/c": { text: "x" } }, count: 2 });
  state$.records["a.b/c"].delete();
  state$.user.delete();
  expect(state$.get()).toEqual({ records: {}, count: 2 });
});

it("takes keys that come from data, whatever they are called", () => {
  const state$ = create();
  for (const key of ["constructor", "toString"]) {
    expect(state$.records[key].get()).toBeUndefined();
    state$.records[key].set({ text: key });
    expect(state$.records[key].text.get()).toBe(key);
  }
});

it("never changes what a reader holds, and keeps the identity of what stayed the same", () => {
  const state$ = create();
  state$.records.set({ one: { text: "1" }, two: { text: "2" } });
  const held = state$.records.get();
  state$.records.one.text.set("changed");
  expect(held.one).toEqual({ text: "1" });
  expect(state$.records.get().two).toBe(held.two);
});

it("tells a watcher of changes of its own node alone, the latest value last", () => {
  const state$ = create();
  const seen: (number | undefined)[] = [];
  // Registered first, this listener writes 2 while 1 is being announced. The nested round tells
  // the second listener 2; when the outer round reaches it, the value equals what it last saw, so
  // 1 never shows up and 2 comes once.
  state$.count.onChange(({ value }) => {
    if (value === 1) state$.count.set(2);
  });
  const stop = state$.count.onChange(({ value }) => seen.push(value));
  state$.user.name.set("Ada");
  state$.count.set(1);
  stop();
  state$.count.set(9);
  expect(seen).toEqual([2]);
});

it("puts writes made before the stored content arrived on top of it", () => {
  const state$ = create();
  const receive = awaitContent(state$);
  state$.count.set((count) => count + 1);
  state$.records.late.set({ text: "late" });
  state$.user.delete();
  // The early writes run again on this content: the count becomes 10 + 1 = 11, the late record
  // joins the early one, and the stored user is deleted.
  receive({ user: { name: "stored" }, records: { early: { text: "early" } }, count: 10 });
  expect(state$.get()).toEqual({ records: { early: { text: "early" }, late: { text: "late" } }, count: 11 });
});
