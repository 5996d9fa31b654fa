import {
  consumeDictation,
  enqueueDictation,
  loadDictations,
  pendingDictationFor,
  pendingDictations$,
  replayDictations,
} from "./dictationQueue";
import { refusedWrites$, unreadRefusals } from "./refusedWrites";
import { general$ } from "./stores";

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
  dictate("note");
  expect([pendingDictationFor("note"), consumeDictation("note")]).toEqual([true, undefined]);
  const transcriber = jest.fn(async () => "hello");
  await replayDictations(transcriber, "u2");
  expect(transcriber).not.toHaveBeenCalled();
  await replayDictations(transcriber);
  signIn("u2");
  expect([pendingDictationFor("note"), consumeDictation("note")]).toEqual([false, undefined]);
  signIn("u1");
  expect([consumeDictation("note"), consumeDictation("note")]).toEqual(["hello", undefined]);
  expect(changed).toHaveBeenCalledTimes(3);
  stop();
});

it("keeps a recording through lost connections, and gives up one that is refused or silent", async () => {
  dictate("note");
  const replay = (error: unknown) => replayDictations(() => Promise.reject(error));
  for (let round = 0; round < 5; round++) await replay(new TypeError("Network request failed"));
  expect(pendingDictationFor("note")).toBe(true);
  for (let round = 0; round < 3; round++) await replay(Object.assign(new Error("gone"), { status: 410 }));
  expect(pendingDictationFor("note")).toBe(false);
  expect(unreadRefusals(refusedWrites$.get(), "u1")).toMatchObject([
    [expect.stringMatching(/note$/), { url: "transcribe" }],
  ]);

  dictate("silence");
  await replayDictations(async () => "");
  expect(pendingDictationFor("silence")).toBe(false);
});
