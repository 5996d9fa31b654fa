import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { Alert } from "react-native";
import Toast from "react-native-toast-message";
import { useLatest } from "#/components/foundation/useLatest";
import { useClient } from "#/core/ClientProvider";
import { enqueueDictation, isFieldGone, putAudio } from "#/core/dictationQueue";
import { isOnline } from "#/core/network";
import { signedInUser } from "#/core/stores";
import { type Dictation, type DictationOutcome, startDictation } from "#/platform/dictation";
import { deleteRecording } from "#/platform/recordedFile";
import { dictationLocale } from "./dictationLocale";
import type { TranscriptProps } from "./Transcript";
import { transcribe } from "./transcribe";

type Interruption = Extract<DictationOutcome, { kind: "interrupted" }>;
type Refusal = Extract<DictationOutcome, { kind: "refused" }>;

/** Dictates into the field. What can't be transcribed now waits in the queue under `fieldId`. */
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
  const { language, locale } = dictationLocale(i18n.language, clientRef?.current.language);

  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
      dictation.current?.discard();
      dictation.current = undefined;
      setIsRecording(false);
    };
  }, []);

  function start() {
    if (dictation.current) return;
    dictation.current = startDictation({
      language,
      vocabulary: host.contextualStrings,
      onStart() {
        setHasFailed(false);
        setIsRecording(true);
      },
      onText: (text) => latestHost.current.onAdd(text),
      onEnd(outcome) {
        dictation.current = undefined;
        setIsRecording(false);
        settle(outcome);
      },
    });
  }

  async function settle(outcome: DictationOutcome) {
    if (outcome.kind === "refused") return explain(outcome);
    if (outcome.kind === "interrupted") return rescue(outcome);
    if (outcome.kind === "recorded" && outcome.recording) {
      setIsTranscribing(true);
      await deliver(outcome.recording);
      setIsTranscribing(false);
    }
    if (isShown.current) latestHost.current.onSave();
  }

  async function deliver(recording: Blob) {
    const speaker = signedInUser();
    const wasOnline = isOnline();
    const text = wasOnline ? await transcribe(client, recording, locale) : undefined;
    if (text && isShown.current) return latestHost.current.onAdd(text);
    // The field may have gone meanwhile and finds the note when it is shown again, but only for who spoke it.
    if (signedInUser() === speaker) await keep(recording, wasOnline);
  }

  async function keep(recording: Blob | { uri: string }, wasOnline: boolean) {
    const fieldId = latestFieldId.current;
    if (!fieldId || isFieldGone(fieldId)) {
      if (!(recording instanceof Blob)) deleteRecording(recording.uri);
      const text = fieldId ? "ui.transcript.form_left" : "ui.transcript.not_kept";
      Toast.show({ type: "error", text1: t(text) });
      return;
    }
    try {
      if (recording instanceof Blob) {
        const blobKey = `dictation-${Date.now().toString(36)}`;
        await putAudio(blobKey, recording);
        enqueueDictation({ fieldId, lang: locale, blobKey });
      } else {
        enqueueDictation({ fieldId, lang: locale, uri: recording.uri });
      }
      const text = wasOnline ? "ui.transcript.kept_after_failure" : "ui.transcript.kept_offline";
      Toast.show({ type: "info", text1: t(text) });
    } catch (error) {
      console.error("Voice note not kept:", error);
      Toast.show({ type: "error", text1: t("ui.transcript.failed") });
    }
  }

  function rescue({ code, message, uri }: Interruption) {
    const wasOnline = isOnline();
    const isUnreachable = code === "network" || code === "server" || !wasOnline;
    if (isUnreachable && uri?.endsWith(".wav")) return keep({ uri }, wasOnline);
    if (uri) deleteRecording(uri);
    console.error("Speech recognition error:", code);
    Alert.alert(t("ui.transcript.failed"), message);
  }

  function explain(refusal: Refusal) {
    setHasFailed(true);
    if (refusal.reason === "speech-permission") {
      Alert.alert(t("ui.transcript.native_permission_title"), t("ui.transcript.native_permission_body"));
      return;
    }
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
