/*
 * Checks when useAutoSave writes a draft to temp$, when it restores one and when it removes it.
 * Each test renders the hook as a form would, changes the note by rendering again, and moves fake
 * time forward. The store is emptied before each test, so a draft found there comes from that test
 * alone.
 */
import { renderHook } from "@testing-library/react-native";
import type { Condition } from "fhir/r4";
import { onLeaving } from "#/platform/leaving";
import { temp$ } from "../stores";
import { useAutoSave } from "./useAutoSave";

jest.mock("#/platform/leaving", () => ({ onLeaving: jest.fn() }));
/**
 * The hook's module registers its callback while it is imported, so the mock has already recorded
 * it here. Calling leave stands for leaving the application.
 */
const [[leave]] = jest.mocked(onLeaving).mock.calls;

const stored: Condition = { resourceType: "Condition", id: "c1", subject: {}, note: [{ text: "stored" }] };
const withNote = (text: string): Condition => ({ ...stored, note: [{ text }] });

beforeEach(() => {
  jest.useFakeTimers();
  temp$.set({});
});
afterEach(() => jest.useRealTimers());

/**
 * The first render is an unedited form; a later render that gives only a note counts as edited by
 * default.
 */
function openForm(setInitialValues = jest.fn()) {
  return renderHook(
    ({ note, edited = true, autoSave = true }: { note: string; edited?: boolean; autoSave?: boolean }) =>
      useAutoSave({
        autoSave,
        deps: [note],
        edited,
        resource: stored,
        // An empty note stands for a form that can't give a result at the moment.
        buildResult: () => (note ? withNote(note) : undefined),
        setInitialValues,
      }),
    {
      initialProps: { note: "stored", edited: false } as {
        note: string;
        edited?: boolean;
        autoSave?: boolean;
      },
    },
  );
}

const draft = () => temp$.Condition.c1.get();

test("the last of several changes is kept, even when the form closes before", () => {
  const form = openForm();
  form.rerender({ note: "one" });
  jest.advanceTimersByTime(9_000);
  form.rerender({ note: "two" });
  form.rerender({ note: "" });
  jest.advanceTimersByTime(9_000);
  // Eighteen seconds after the first change there is still no draft, because the changes at nine
  // seconds started the wait again.
  expect(draft()).toBeUndefined();
  form.unmount();
  jest.advanceTimersByTime(1_000);
  // The empty note gave no result, so the last one that did is kept.
  expect(draft()).toEqual(withNote("two"));
});

test("a form opens with its draft once, not again while the user types", () => {
  temp$.Condition.c1.set(withNote("unfinished"));
  const restore = jest.fn();
  const form = openForm(restore);
  form.rerender({ note: "unfinished and more" });
  expect(restore.mock.calls).toEqual([[withNote("unfinished")]]);
});

test("nothing is left after the edit was saved or given up", () => {
  temp$.Condition.c1.set(withNote("unfinished"));
  const form = openForm();
  form.rerender({ note: "more" });
  form.result.current.clear();
  jest.advanceTimersByTime(20_000);
  expect(draft()).toBeUndefined();
});

test("what is typed while a save waits for its answer outlasts the form", () => {
  const form = openForm();
  form.rerender({ note: "sent" });
  // Taken before the next change, as a save in progress would hold it: it may forget what was
  // sent, but not what was typed afterwards.
  const { clear } = form.result.current;
  form.rerender({ note: "sent, and more" });
  form.unmount();
  clear();
  expect(draft()).toEqual(withNote("sent, and more"));
});

test("a form without drafts touches none", () => {
  temp$.Condition.c1.set(withNote("unfinished"));
  const restore = jest.fn();
  const form = renderHook(() =>
    useAutoSave({
      autoSave: false,
      deps: [],
      edited: true,
      resource: stored,
      buildResult: () => withNote("other"),
      setInitialValues: restore,
    }),
  );
  jest.advanceTimersByTime(20_000);
  form.result.current.clear();
  expect(restore).not.toHaveBeenCalled();
  expect(draft()).toEqual(withNote("unfinished"));
});

test("leaving the application doesn't wait for a pause in the typing", () => {
  const form = openForm();
  form.rerender({ note: "in the middle of a wo" });
  // No time passes between this call and the check, so the draft has to be written at once.
  leave();
  expect(draft()).toEqual(withNote("in the middle of a wo"));
});
