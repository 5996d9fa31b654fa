/*
 * Takes dictations from recording to text with made-up transcribers. The tests share one queue,
 * loaded once, then emptied before each of them with u1 signed in. A dictation belongs to whoever
 * is signed in; a replay gives it a transcript, leaves it waiting or drops it, and consuming the
 * text removes it.
 */
import {
  consumeDictation,
  enqueueDictation,
  followRecord,
  loadDictations,
  pendingDictationFor,
  pendingDictations$,
  replayDictations,
} from "./dictationQueue";
import { refusedWrites$, unreadRefusals } from "./refusedWrites";
import { general$ } from "./stores";

const NOTE = "Patient/a/note";
const signIn = (id: string) => general$.userProfile.set({ id });
const dictate = (fieldId: string) =>
  enqueueDictation({ fieldId, lang: "en-US", uri: `file:///${fieldId}.wav` });

beforeAll(loadDictations);
beforeEach(() => {
  pendingDictations$.set({});
  signIn("u1");
});

it("hands a field its text once, and nothing of another user's", async () => {
  const changed = jest.fn();
  const stop = pendingDictations$.onChange(changed);
  dictate(NOTE);
  expect([pendingDictationFor(NOTE), consumeDictation(NOTE)]).toEqual([true, undefined]);
  const transcriber = jest.fn(async () => "hello");
  await replayDictations(transcriber, "u2");
  expect(transcriber).not.toHaveBeenCalled();
  await replayDictations(transcriber);
  signIn("u2");
  expect([pendingDictationFor(NOTE), consumeDictation(NOTE)]).toEqual([false, undefined]);
  signIn("u1");
  expect([consumeDictation(NOTE), consumeDictation(NOTE)]).toEqual(["hello", undefined]);
  // The entry is added, gets its transcript and goes with the first successful consumeDictation;
  // the replay for u2 and the repeated call change nothing.
  expect(changed).toHaveBeenCalledTimes(3);
  stop();
});

it("keeps a recording through lost connections, and gives up one that is refused or silent", async () => {
  dictate(NOTE);
  const replay = (error: unknown) => replayDictations(() => Promise.reject(error));
  // A lost connection isn't counted as a refusal, so five rounds leave the entry as it was.
  for (let round = 0; round < 5; round++) await replay(new TypeError("Network request failed"));
  expect(pendingDictationFor(NOTE)).toBe(true);
  const clock = jest.spyOn(Date, "now");
  for (const minute of [1, 2, 3]) {
    clock.mockReturnValue(minute * 60_000);
    await replay(Object.assign(new Error("gone"), { status: 410 }));
  }
  clock.mockRestore();
  expect(pendingDictationFor(NOTE)).toBe(false);
  // The refusal is noted under the dictation's own id, a time followed by the field, hence the
  // match on its end.
  expect(unreadRefusals(refusedWrites$.get(), "u1")).toMatchObject([
    [expect.stringMatching(/note$/), { url: "transcribe" }],
  ]);

  dictate("Patient/a/silence");
  await replayDictations(async () => "");
  expect(pendingDictationFor("Patient/a/silence")).toBe(false);
});

it.each([
  ["a new record", "Encounter/e/Condition/0.5/onset", ["Condition/0.5", "Condition/7"]],
  ["a field of one", "Patient/p/0.5/reason", ["Patient/p/0.5/reason", "Encounter/7/chief-complaint"]],
])("follows %s to where it is stored", async (_, first, [followed, place]) => {
  // Encounter/e/Condition/0.5/onset becomes Encounter/e/Condition/7/onset: only the reference
  // within it is replaced.
  const stored = first.replace(followed, place);
  dictate(first);
  followRecord(followed, place);
  // The card goes on with its first id.
  dictate(first);
  await replayDictations(async () => "May");
  expect(Object.values(pendingDictations$.get())).toMatchObject([{ fieldId: stored }, { fieldId: stored }]);
  // Both names lead to the stored field, and each call takes one of the two entries. Their ids
  // differ even within one millisecond, as the first keeps the one made from the old field.
  expect([consumeDictation(first), consumeDictation(stored)]).toEqual(["May", "May"]);
});
