/*
 * Edits a list of phones through the hook and checks that a row's key outlasts each keystroke but
 * isn't passed on to a later row. It does so for an owner that keeps the entries and for one that
 * copies them, where object identity can't carry the key.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useState } from "react";
import { useEditedList } from "./useEditedList";

interface Phone {
  number: string;
}

/** An owner who gives the list back as it is, or made anew as a server's answer is. */
function edit(isAnew: boolean) {
  const { result } = renderHook(() => {
    const [list, setList] = useState<Phone[]>([]);
    return useEditedList({
      list,
      // Copies have the same content but are other objects, so the hook has to match them with the
      // entries that it knew.
      setList: (changed) => setList(isAnew ? changed.map((phone) => ({ ...phone })) : changed),
    });
  });
  return {
    keys: () => result.current.keys,
    add: () => act(async () => void result.current.add({ number: "" })),
    type: (place: number, number: string) => act(async () => void result.current.replace(place, { number })),
    remove: (place: number) => act(async () => void result.current.remove(place)),
  };
}

test.each([false, true])(
  "a row stays the same while it is typed in, whatever another one held",
  async (isAnew) => {
    const list = edit(isAnew);
    await list.add();
    // It comes back to "67" after "677", so the row also takes on a value that it held before.
    for (const number of ["6", "67", "677", "67"]) await list.type(0, number);
    const [removed] = list.keys();
    await list.remove(0);
    await list.add();
    const [added] = list.keys();
    expect(added).not.toBe(removed);
    // The new row goes through numbers that the removed one held; keys remembered by content would
    // bring back the old key here.
    for (const number of ["6", "67", "677"]) {
      await list.type(0, number);
      expect(list.keys()).toEqual([added]);
    }
  },
);
