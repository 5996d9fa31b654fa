/*
 * Runs one dictation at a time for a text field and brings what was said to the field, or to the
 * queue when the field can't take it. `start` opens a dictation whose callbacks end in `settle`,
 * which hands a refusal to `explain`, an interruption to `rescue` and a recording to `deliver`,
 * and otherwise saves the field or calls `keepSaid`. Refs hold what callbacks have to read after
 * later renders: the dictation, whether the field is mounted, the latest host and field id. A page
 * turn and unmounting both go through `end`.
 */
import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { Alert } from "react-native";
import Toast from "react-native-toast-message";
import { useLatest } from "#/components/foundation/useLatest";
import { useClient } from "#/core/ClientProvider";
import {
  enqueueDictation,
  isFieldGone,
  keepWords,
  type PendingDictation,
  putAudio,
  transcribeNow,
} from "#/core/dictationQueue";
import { isOnline } from "#/core/network";
import { signedInUser } from "#/core/stores";
import { type Dictation, type DictationOutcome, startDictation } from "#/platform/dictation";
import { deleteRecording } from "#/platform/recordedFile";
import { dictationLocale } from "./dictationLocale";
import { pageTurn } from "./pageTurn";
import type { TranscriptProps } from "./Transcript";
import { transcribe } from "./transcribe";

type Interruption = Extract<DictationOutcome, { kind: "interrupted" }>;
type Refusal = Extract<DictationOutcome, { kind: "refused" }>;

/** What the queue has to know of one dictation. */
interface Speech {
  /**
   * Who was signed in when the dictation began, since the account may have changed by the time a
   * text arrives.
   */
  speaker: string | undefined;
  /** The pieces that the device has recognised. */
  said: string[];
}

/** Dictates into the field. What it can't be given now waits in the queue under `fieldId`. */
export function useDictation(fieldId: string | undefined, host: TranscriptProps) {
  const { t, i18n } = useTranslation();
  const { client, clientRef } = useClient();
  const latestHost = useLatest(host);
  const latestFieldId = useLatest(fieldId);
  const dictation = useRef<Dictation>(undefined);
  const isShown = useRef(false);
  const [isRecording, setIsRecording] = useState(false);
  const [isTranscribing, setIsTranscribing] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const wasRecording = useLatest(isRecording);
  // The app's language is tried before the client's: with `de-DE` and `fr-CA` the first has no
  // entry, so the result is `fr` with `fr-FR`.
  const { language, locale } = dictationLocale(i18n.language, clientRef?.current.language);

  // A dictation that hasn't reported its start is discarded. One that is recording is stopped
  // instead, so that its outcome can still come in through `onEnd`.
  function end() {
    if (wasRecording.current) dictation.current?.stop();
    else dictation.current?.discard();
    dictation.current = undefined;
  }

  // Subscribes once, with the first render's `end`. That copy stays valid because it reads nothing
  // but refs.
  useEffect(() => {
    isShown.current = true;
    const stopFollowing = pageTurn.subscribe(end);
    return () => {
      stopFollowing();
      // Set before `end`, so that whatever the stop brings in is kept for later and not given to a
      // host that has gone.
      isShown.current = false;
      end();
    };
  }, []);

  function start() {
    // The ref is filled before `isRecording` turns true, so a second press in between starts
    // nothing.
    if (dictation.current) return;
    const speech: Speech = { speaker: signedInUser(), said: [] };
    dictation.current = startDictation({
      language,
      vocabulary: host.contextualStrings,
      onStart() {
        setHasFailed(false);
        setIsRecording(true);
      },
      onText(text) {
        // Pieces are collected even while the field takes them, because it may be gone when the
        // dictation ends, and `keepSaid` then needs them all.
        speech.said.push(text);
        if (isShown.current) latestHost.current.onAdd(text);
      },
      onEnd(outcome) {
        dictation.current = undefined;
        setIsRecording(false);
        settle(outcome, speech);
      },
    });
  }

  async function settle(outcome: DictationOutcome, speech: Speech) {
    if (outcome.kind === "refused") return explain(outcome);
    if (outcome.kind === "interrupted") return rescue(outcome, speech);
    // A recorded outcome that has no recording falls through to the branches below, like one whose
    // text came in pieces.
    if (outcome.kind === "recorded" && outcome.recording) {
      setIsTranscribing(true);
      await deliver(outcome.recording, speech);
      setIsTranscribing(false);
    } else if (isShown.current) latestHost.current.onSave();
    else await keepSaid(speech);
  }

  // Stores the audio before asking the server, so that a failed request leaves a note to try
  // again. `wasOnline` is read before any waiting, so the request and the message to the user rest
  // on the same answer.
  async function deliver(recording: Blob, speech: Speech) {
    const wasOnline = isOnline();
    const note = await store(recording).catch(logNotKept);

    async function ask() {
      // The session may be somebody else's by now.
      const isOwn = signedInUser() === speech.speaker;
      // With neither a note nor a mounted field, a text would have nowhere to go, so the server
      // isn't asked.
      const canArrive = note || isShown.current;
      return wasOnline && isOwn && canArrive ? transcribe(client, recording, locale) : undefined;
    }
    function take(text: string | undefined) {
      if (!text || !isShown.current) return false;
      latestHost.current.onAdd(text);
      latestHost.current.onSave();
      return true;
    }

    // Either way the answer is whether the speech still has to wait. Without a note, `take`
    // decides: no text, or a field that has gone, means waiting, and `keep` then tries to store
    // the recording once more.
    const isWaiting = note ? await transcribeNow(note, speech.speaker, ask, take) : !take(await ask());
    if (!isWaiting) return;
    if (note) tellKept(wasOnline);
    else await keep(recording, speech, wasOnline);
    if (isShown.current) latestHost.current.onSave();
  }

  /** Gives nothing where no field could find it again. */
  async function store(recording: Blob | { uri: string }): Promise<PendingDictation | undefined> {
    const fieldId = latestFieldId.current;
    if (!fieldId || isFieldGone(fieldId)) return undefined;
    // A recorded file stays where it is and the note carries its uri, while a blob must first be
    // stored under a key that the note can name.
    if (!(recording instanceof Blob)) return { fieldId, lang: locale, uri: recording.uri };
    const blobKey = `dictation-${Date.now().toString(36)}`;
    await putAudio(blobKey, recording);
    return { fieldId, lang: locale, blobKey };
  }

  // If `store` gives no note, a recorded file is deleted, as nothing would refer to it any more. A
  // failure to store is caught here, so callers needn't handle it.
  async function keep(recording: Blob | { uri: string }, { speaker }: Speech, wasOnline: boolean) {
    try {
      const note = await store(recording);
      if (note) {
        enqueueDictation(note, speaker);
        return tellKept(wasOnline);
      }
      if (!(recording instanceof Blob)) deleteRecording(recording.uri);
      tellLost();
    } catch (error) {
      logNotKept(error);
      Toast.show({ type: "error", text1: t("ui.transcript.failed") });
    }
  }

  /** The field has gone with the pieces that it was given: it takes them only once the dictation ends. */
  function keepSaid({ speaker, said }: Speech) {
    // Silence calls for neither a note nor a message. Otherwise the pieces become one transcript,
    // each on its own line.
    if (said.length === 0) return;
    const fieldId = latestFieldId.current;
    if (!fieldId || isFieldGone(fieldId)) return tellLost();
    keepWords({ fieldId, lang: locale, transcript: said.join("\n") }, speaker);
  }

  function tellKept(wasOnline: boolean) {
    const text = wasOnline ? "ui.transcript.kept_after_failure" : "ui.transcript.kept_offline";
    Toast.show({ type: "info", text1: t(text) });
  }

  function tellLost() {
    // With a field id, the loss comes from the field being gone; without one, there was nothing to
    // queue the words under.
    const text = latestFieldId.current ? "ui.transcript.form_left" : "ui.transcript.not_kept";
    Toast.show({ type: "error", text1: t(text) });
  }

  function rescue({ code, message, uri }: Interruption, speech: Speech) {
    const wasOnline = isOnline();
    // Only a WAV file cut off by the connection is worth another try: code `network` with `a.wav`
    // is kept, while the same code with `a.m4a` has its file deleted and is reported as an error.
    const isUnreachable = code === "network" || code === "server" || !wasOnline;
    if (isUnreachable && uri?.endsWith(".wav")) return keep({ uri }, speech, wasOnline);
    if (uri) deleteRecording(uri);
    console.error("Speech recognition error:", code);
    if (!isShown.current) return keepSaid(speech);
    Alert.alert(t("ui.transcript.failed"), message);
  }

  function explain(refusal: Refusal) {
    setHasFailed(true);
    if (refusal.reason === "speech-permission") {
      Alert.alert(t("ui.transcript.native_permission_title"), t("ui.transcript.native_permission_body"));
      return;
    }
    // Only a `failure` carries a message to show, and an empty one gives way to the general text.
    const text = {
      "microphone-permission": t("ui.transcript.permission_required"),
      "no-microphone": t("ui.transcript.no_microphone"),
      "closed-microphone": t("ui.transcript.mic_unavailable"),
      failure: (refusal.reason === "failure" && refusal.message) || t("ui.transcript.failed"),
    }[refusal.reason];
    Toast.show({ type: "error", text1: text });
  }

  return {
    isRecording,
    isTranscribing,
    hasFailed,
    toggle: isRecording ? () => dictation.current?.stop() : start,
  };
}

/**
 * Returns nothing, so a `store` that fails in `deliver` looks the same as one that found no field.
 */
const logNotKept = (error: unknown) => console.error("Voice note not kept:", error);
