/*
 * Types into a draft, then gives the hook a newly stored source, as after a save or somebody
 * else's change. What counts is whether the stored value of a field is one that the draft has
 * passed through.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useDraftOf } from "./useDraftOf";

// After typing, the earlier drafts are "a" and "ab". A stored "ab" is among them, so "abc" stays;
// "xy" is not, so it replaces what was typed.
test.each([
  ["outlasts the answer to its own save", "ab", "abc", true],
  ["gives way to what somebody else has written", "xy", "xy", false],
])("what is typed %s", (_name, stored, shown, isEdited) => {
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) =>
      useDraftOf({ text, stamp: text.length }, (source) => ({ text: source.text })),
    { initialProps: { text: "a" } },
  );
  // Each change needs its own `act`: `change` builds on the draft of the last drawing, so that a
  // second one in the same `act` would miss "ab".
  act(() => result.current.change({ text: "ab" }));
  act(() => result.current.change({ text: "abc" }));
  rerender({ text: stored });
  expect(result.current).toMatchObject({ draft: { text: shown }, isEdited });
  act(() => result.current.reset());
  expect(result.current).toMatchObject({ draft: { text: stored }, isEdited: false });
});

test("what is typed stays where somebody else has written beside it", () => {
  const { result, rerender } = renderHook(
    (person: { name: string; job: string }) => useDraftOf(person, (fields) => fields),
    {
      initialProps: { name: "Ada", job: "" },
    },
  );
  act(() => result.current.change({ name: "Eve" }));
  // The stored name is still "Ada", which the draft started from, so "Eve" stays; the job was
  // empty then and is taken over.
  rerender({ name: "Ada", job: "Baker" });
  expect(result.current).toMatchObject({ draft: { name: "Eve", job: "Baker" }, isEdited: true });
});
