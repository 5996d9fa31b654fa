import { ExpoSpeechRecognitionModule as recognizer } from "expo-speech-recognition";
import { onErrand } from "./errands";
import { deleteRecording } from "./recordedFile";

export interface DictationOptions {
  /** Two letters. */
  language: string;
  /** Words that are likely to come up. */
  vocabulary?: string[];
  onStart: () => void;
  /** A piece recognised while the user goes on speaking. */
  onText: (text: string) => void;
  /** Called once, unless the dictation is discarded. */
  onEnd: (outcome: DictationOutcome) => void;
}

type Refusal =
  | "speech-permission"
  | "microphone-permission"
  /** There is none. */
  | "no-microphone"
  /** The browser keeps it from this page. */
  | "closed-microphone";

export type DictationOutcome =
  /** Every piece was handed to `onText`. */
  | { kind: "transcribed" }
  /** Sound that is still to be transcribed; none when nothing was captured. */
  | { kind: "recorded"; recording?: Blob }
  /** The recogniser gave up; the address leads to what it recorded until then. */
  | { kind: "interrupted"; code: string; message: string; uri?: string }
  | { kind: "refused"; reason: Refusal }
  | { kind: "refused"; reason: "failure"; message: string };

export interface Dictation {
  stop: () => void;
  /** Ends it without an outcome. */
  discard: () => void;
}

/** How long the dictation of another field may take to hand over its last words. */
const PATIENCE = 2_000;

/** The device has one recogniser, whose events reach everybody. */
let current: { stop: () => void; ended: Promise<void> } | undefined;

/** The device's recogniser, which transcribes while the user speaks. */
export function startDictation({
  language,
  vocabulary,
  onStart,
  onText,
  onEnd,
}: DictationOptions): Dictation {
  let isDiscarded = false;
  let isListening = false;

  async function start() {
    const { granted } = await onErrand(() => recognizer.requestPermissionsAsync());
    if (isDiscarded) return;
    if (!granted) return onEnd({ kind: "refused", reason: "speech-permission" });

    current?.stop();
    await current?.ended;
    if (isDiscarded) return;
    isListening = true;
    listen();
    // Older devices can't record while they recognise.
    const persist = recognizer.supportsRecording();
    recognizer.start({
      lang: language,
      interimResults: false,
      maxAlternatives: 1,
      continuous: true,
      requiresOnDeviceRecognition: false,
      addsPunctuation: true,
      recordingOptions: { persist },
      ...(vocabulary?.length && { contextualStrings: vocabulary }),
    });
  }

  function listen() {
    let uri: string | undefined;
    let failure: { code: string; message: string } | undefined;
    let release = () => {};
    const ended = new Promise<void>((resolve) => {
      release = resolve;
    });

    // The recording is complete only after an error was told, so the end alone settles the outcome.
    function finish() {
      for (const listener of listeners) listener.remove();
      if (current === session) current = undefined;
      release();
      if (uri && (isDiscarded || !failure)) deleteRecording(uri);
      if (!isDiscarded) onEnd(failure ? { kind: "interrupted", ...failure, uri } : { kind: "transcribed" });
    }

    const listeners = [
      recognizer.addListener("start", () => !isDiscarded && onStart()),
      recognizer.addListener("result", ({ results }) => {
        if (results[0] && !isDiscarded) onText(results[0].transcript);
      }),
      recognizer.addListener("audioend", (event) => {
        uri = event.uri ?? undefined;
      }),
      recognizer.addListener("error", ({ error, message }) => {
        failure = { code: error, message };
      }),
      recognizer.addListener("end", finish),
    ];
    const session = {
      ended,
      stop() {
        recognizer.stop();
        const timer = setTimeout(finish, PATIENCE);
        ended.then(() => clearTimeout(timer));
      },
    };
    current = session;
  }

  start().catch((error: Error) => {
    if (isDiscarded) return;
    isDiscarded = true;
    onEnd({ kind: "refused", reason: "failure", message: error.message });
  });

  return {
    stop: () => recognizer.stop(),
    discard() {
      isDiscarded = true;
      if (isListening) recognizer.abort();
    },
  };
}
