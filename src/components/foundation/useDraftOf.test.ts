import { act, renderHook } from "@testing-library/react-native";
import { useDraftOf } from "./useDraftOf";

test.each([
  ["outlasts the answer to its own save", "ab", "abc", true],
  ["gives way to what somebody else has written", "xy", "xy", false],
])("what is typed %s", (_name, stored, shown, isEdited) => {
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) =>
      useDraftOf({ text, stamp: text.length }, (source) => ({ text: source.text })),
    { initialProps: { text: "a" } },
  );
  act(() => result.current.change({ text: "ab" }));
  act(() => result.current.change({ text: "abc" }));
  rerender({ text: stored });
  expect(result.current).toMatchObject({ draft: { text: shown }, isEdited });
  act(() => result.current.reset());
  expect(result.current).toMatchObject({ draft: { text: stored }, isEdited: false });
});
