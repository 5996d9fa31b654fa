import { type Dispatch, type SetStateAction, useRef } from "react";

type ListState<Entry> = readonly [
  Entry[] | undefined,
  Dispatch<SetStateAction<Entry[] | undefined>>,
  ...unknown[],
];

/**
 * A list whose changes are sent as they are made. A change that couldn't be saved is taken back: its row then shows
 * what was typed as unsaved, and a deleted entry is there again. `save` tells whether it worked.
 */
export function useSavedList<Entry>(
  [list, setList]: ListState<Entry>,
  save: (list: Entry[]) => Promise<object | boolean>,
) {
  const previous = useRef(list);

  function change(changed: Entry[]) {
    previous.current = list;
    setList(changed);
  }

  async function submit(sent = list ?? []) {
    const restored = previous.current;
    let isSaved = false;
    try {
      isSaved = Boolean(await save(sent));
    } finally {
      if (!isSaved) setList((current) => (current === sent ? restored : current));
    }
    return isSaved;
  }

  return { list, change, submit };
}
