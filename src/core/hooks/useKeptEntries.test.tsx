/*
 * Types into a form, unmounts it and opens it again, to see when the unsaved text returns. Page
 * and form name together make the key under which it is kept, and the value it was typed over
 * decides whether it may come back. The tests share `temp$`, which is what carries the text from
 * one mount to the next.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { general$, temp$ } from "../stores";
import { KeptPage } from "./useKeptEntries";

beforeEach(() => {
  // Without this, "Kribi" kept by one row would turn up in the next.
  temp$.set({});
  general$.userProfile.set({ id: "u1" });
});

const HOME = { city: "Douala", street: "Rue Joss" };

function open({ page = "/records/a", form = "address-0", source = HOME } = {}) {
  const wrapper = ({ children }: PropsWithChildren) => <KeptPage value={page}>{children}</KeptPage>;
  return renderHook((given: typeof HOME) => useDraftOf(given, (stored) => stored, form), {
    wrapper,
    initialProps: source,
  });
}

// The typed city replaced "Douala". It returns where only the street has changed, but not where
// the city has become "Buea" in the meantime.
test.each([
  ["is there again when its page is", {}, "Kribi"],
  ["is there again beside a field that was saved since", { source: { ...HOME, street: "Rue Pau" } }, "Kribi"],
  ["stays off another record's page", { page: "/records/b" }, "Douala"],
  ["stays off the entry beside it", { form: "address-1" }, "Douala"],
  ["stays off an entry that has taken its place", { source: { ...HOME, city: "Buea" } }, "Buea"],
])("what was typed and not saved %s", (_name, where, shown) => {
  const first = open();
  act(() => first.result.current.change({ city: "Kribi" }));
  first.unmount();
  expect(open(where).result.current.draft.city).toBe(shown);
});

test("what was typed in an entry that was then taken back or removed is gone for good", () => {
  const first = open();
  act(() => first.result.current.change({ city: "Kribi" }));
  // Both happen in one batch, so the form can be gone before an effect notices the reset. What is
  // kept has to be given up in the reset itself.
  act(() => {
    first.result.current.reset();
    first.unmount();
  });
  expect(open().result.current.draft).toEqual(HOME);
});
