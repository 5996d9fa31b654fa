/*
 * Shows dictation in text fields, the recording buttons alone, and notes that wait in a queue
 * until they are transcribed. The fields keep their text in local state. In the waiting sample a
 * button stores a silent recording and queues a note for one patient's field; another replays the
 * queue with a fixed sentence in place of a real transcription, and a third switches the patient
 * shown.
 */
import { type PropsWithChildren, useState } from "react";
import { DictationScope } from "#/components/dictation/DictationScope";
import { Transcript } from "#/components/dictation/Transcript";
import { Button } from "#/components/foundation/Button";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextInput } from "#/components/foundation/TextInput";
import { Typography } from "#/components/foundation/Typography";
import { enqueueDictation, putAudio, replayDictations } from "#/core/dictationQueue";
import { encodeWav } from "#/platform/wav";
import type { Sample } from "../../sample";

const VOCABULARY = ["paludisme", "artemether", "Ngono"];
/**
 * Samples in a second. It serves as both the length and the rate of the recording below, which
 * makes it last exactly one second.
 */
const RATE = 16_000;

/**
 * The id is a parameter because queued notes name their field by it; see Waiting.
 */
function Complaint({ id = "complaint", cancelSave = false }: { id?: string; cancelSave?: boolean }) {
  const [value, setValue] = useState("");
  return (
    <TextAreaInput
      id={id}
      bordered
      transcript
      transcriptVocabulary={VOCABULARY}
      cancelSave={cancelSave}
      label="Chief complaint"
      placeholder="Press record and speak"
      value={value}
      onChange={setValue}
    />
  );
}

function Reason() {
  const [value, setValue] = useState("");
  return (
    <TextInput
      id="reason"
      bordered
      transcript
      label="Cancellation reason"
      value={value}
      onChange={setValue}
    />
  );
}

/** Only the buttons, with what they report. */
function Buttons() {
  // Texts in the order in which they came. A reset empties the whole list instead of adding a
  // line.
  const [reports, setReports] = useState<string[]>([]);
  // Appends through an update function, so an add and a save reported in the same moment are both
  // kept.
  const report = (text: string) => setReports((earlier) => [...earlier, text]);
  return (
    <>
      <Transcript
        id="buttons"
        onAdd={(text) => report(`add: ${text}`)}
        onSave={() => report("save")}
        onReset={() => setReports([])}
      />
      {reports.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the reports only grow
        <Typography key={index} size="sm">
          {text}
        </Typography>
      ))}
    </>
  );
}

/** Notes made without a connection; each returns to its own patient's field. */
function Waiting() {
  // Serves as the heading and as the name of the dictation scope, so switching it changes which
  // record the field belongs to.
  const [patient, setPatient] = useState("Patient/aicha");
  return (
    <>
      <Patient name={patient}>
        <Complaint id="waiting" />
      </Patient>
      <Button
        type="outline"
        size="sm"
        title="Queue a note for Patient/aicha"
        onPress={async () => {
          // The audio is stored before the note is queued, so the key in the queue already has its
          // recording. A new Float32Array is filled with zeros: 16,000 of them at 16,000 a second
          // are one second of silence.
          await putAudio("dictation-sample", new Blob([encodeWav([new Float32Array(RATE)], RATE)]));
          // The field id is the scope's name and the input's id joined by a slash: "Patient/aicha"
          // and "waiting". Renaming either one above means changing it here too.
          enqueueDictation({
            fieldId: "Patient/aicha/waiting",
            lang: "en-US",
            blobKey: "dictation-sample",
          });
        }}
      />
      <Button
        type="outline"
        size="sm"
        title="Transcribe waiting notes"
        onPress={() => replayDictations(async () => "Fever since Monday")}
      />
      <Button
        type="outline"
        size="sm"
        title="Show the other patient"
        onPress={() => setPatient(patient === "Patient/aicha" ? "Patient/samuel" : "Patient/aicha")}
      />
    </>
  );
}

/**
 * Everything inside belongs to the named scope, which lets two patients use an input with the same
 * id.
 */
function Patient({ name, children }: PropsWithChildren<{ name: string }>) {
  return (
    <DictationScope of={name}>
      <Typography size="sm">{name}</Typography>
      {children}
    </DictationScope>
  );
}

/**
 * Buttons, Reason and Waiting need no props and are given directly; Complaint is wrapped where its
 * props vary.
 */
export const samples: Sample[] = [
  {
    name: "Dictation into fields",
    about: "Shown to staff only: switch the tenant to ehr, insurer or admin.",
    states: {
      "several lines": () => <Complaint />,
      "with cancelSave": () => <Complaint id="saved" cancelSave />,
      "one line": Reason,
    },
  },
  { name: "Transcript", about: "The buttons alone.", states: { buttons: Buttons } },
  {
    name: "DictationScope",
    about: "A note transcribed later returns to the record that it was spoken for.",
    states: { waiting: Waiting },
  },
];
