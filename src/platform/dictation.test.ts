/*
 * Runs the device's dictation against a mocked recogniser whose events the tests send by hand.
 * `addListener` files each handler in `listeners`, `emit` calls the handlers of one name, and
 * `dictate` starts a dictation with spies as its callbacks. Starting waits for the permission
 * first, so the tests let `settled` pass before they emit; an earlier event would find no handler.
 */
import { ExpoSpeechRecognitionModule as recognizer } from "expo-speech-recognition";
import { startDictation } from "./dictation";
import { deleteRecording } from "./recordedFile";

jest.mock("./recordedFile", () => ({ deleteRecording: jest.fn() }));
jest.mock("expo-speech-recognition", () => ({
  ExpoSpeechRecognitionModule: {
    requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
    supportsRecording: () => true,
    addListener: jest.fn(),
    start: jest.fn(),
    stop: jest.fn(),
    abort: jest.fn(),
  },
}));

type Listener = (event: unknown) => void;
const listeners = new Set<{ name: string; listener: Listener }>();

function emit(name: string, event?: unknown) {
  // Goes through a copy, since the handler of "end" removes the dictation's entries from the set
  // meanwhile.
  for (const entry of [...listeners]) if (entry.name === name) entry.listener(event);
}

/**
 * An immediate runs after the pending promise callbacks, so the awaits that lead to
 * `recognizer.start` are through by then.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

function dictate() {
  const heard = { onStart: jest.fn(), onText: jest.fn(), onEnd: jest.fn() };
  return { ...heard, ...startDictation({ language: "fr", ...heard }) };
}

beforeEach(() => {
  listeners.clear();
  // Clears the recorded calls but keeps the implementations, such as the granted permission. The
  // dictation module's `current` isn't reset: a test that starts the recogniser has to emit "end",
  // or the next one would wait for it.
  jest.clearAllMocks();
  jest.mocked(recognizer.addListener).mockImplementation(((name: string, listener: Listener) => {
    const entry = { name, listener };
    listeners.add(entry);
    return { remove: () => listeners.delete(entry) };
  }) as never);
});

it("hands over each piece and leaves no recording behind", async () => {
  const { onText, onEnd } = dictate();
  await settled();
  emit("result", { results: [{ transcript: "Fièvre" }] });
  // A result without alternatives has no transcript to read and must not reach `onText`.
  emit("result", { results: [] });
  emit("audioend", { uri: "file:///note.wav" });
  emit("end");
  expect(onText.mock.calls).toEqual([["Fièvre"]]);
  expect(onEnd.mock.calls).toEqual([[{ kind: "transcribed" }]]);
  expect(deleteRecording).toHaveBeenCalledWith("file:///note.wav");
});

it("keeps the recording of an interrupted dictation, which is complete only after the error", async () => {
  const { onEnd } = dictate();
  await settled();
  emit("error", { error: "network", message: "Timed out" });
  emit("audioend", { uri: "file:///note.wav" });
  emit("end");
  expect(onEnd.mock.calls).toEqual([
    [{ kind: "interrupted", code: "network", message: "Timed out", uri: "file:///note.wav" }],
  ]);
  expect(deleteRecording).not.toHaveBeenCalled();
});

it("lets another field's dictation end before it starts its own", async () => {
  const first = dictate();
  await settled();
  const second = dictate();
  await settled();
  // The second dictation has asked the first to stop and is waiting for its "end", so it hasn't
  // started yet.
  expect(recognizer.start).toHaveBeenCalledTimes(1);
  emit("result", { results: [{ transcript: "last words" }] });
  emit("end");
  await settled();
  expect(first.onText).toHaveBeenCalledWith("last words");
  expect(recognizer.start).toHaveBeenCalledTimes(2);
  // The first dictation's handlers went with its "end", so these words can reach only the second.
  emit("result", { results: [{ transcript: "new words" }] });
  emit("end");
  expect(second.onText.mock.calls).toEqual([["new words"]]);
  expect(first.onEnd).toHaveBeenCalledTimes(1);
});

it("says nothing more once it is discarded", async () => {
  const { discard, onText, onEnd } = dictate();
  await settled();
  discard();
  expect(recognizer.abort).toHaveBeenCalled();
  // The handlers stay until "end"; what holds this text back is the discarded flag.
  emit("result", { results: [{ transcript: "late" }] });
  emit("end");
  expect(onText).not.toHaveBeenCalled();
  expect(onEnd).not.toHaveBeenCalled();
});

it("reports a refused permission", async () => {
  jest.mocked(recognizer.requestPermissionsAsync).mockResolvedValueOnce({ granted: false } as never);
  const { onEnd } = dictate();
  await settled();
  expect(onEnd).toHaveBeenCalledWith({ kind: "refused", reason: "speech-permission" });
  expect(recognizer.start).not.toHaveBeenCalled();
});
