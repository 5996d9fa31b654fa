/*
 * Tests the dictation buttons against the real queue, with the recogniser, the network state, the
 * audio store and the server replaced by mocks. A test plays the recogniser itself: pressing the
 * button hands its callbacks to `dictation`, and the test then calls onStart, onText and onEnd in
 * the order it wants to try. What reaches the field is read from `host`, what is kept for later
 * from `pendingDictations$`, and what the user is told from the toasts. Drawing the field again
 * with another record stands for the user moving on.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Alert, Text } from "react-native";
import Toast from "react-native-toast-message";
import { FormInput } from "#/components/foundation/FormInput";
import { Tabs } from "#/components/tabs/Tabs";
import { enqueueDictation, pendingDictations$, putAudio, replayDictations } from "#/core/dictationQueue";
import { isOnline } from "#/core/network";
import { type DictationOptions, type DictationOutcome, startDictation } from "#/platform/dictation";
import { draw } from "#/testing/draw";
import { DictationScope, NewRecordScope } from "./DictationScope";
import { Transcript } from "./Transcript";
import { transcribe } from "./transcribe";

jest.mock("#/core/network", () => ({ ...jest.requireActual("#/core/network"), isOnline: jest.fn() }));
// `putAudio` alone is replaced, so queueing, replaying and the list of waiting notes run their
// real code.
jest.mock("#/core/dictationQueue", () => ({
  ...jest.requireActual("#/core/dictationQueue"),
  putAudio: jest.fn(async () => {}),
}));
jest.mock("#/platform/dictation", () => ({ startDictation: jest.fn() }));
jest.mock("#/platform/recordedFile", () => ({ deleteRecording: jest.fn() }));
jest.mock("./transcribe", () => ({ transcribe: jest.fn() }));

const host = { onAdd: jest.fn(), onSave: jest.fn(), onReset: jest.fn() };
const [stop, discard] = [jest.fn(), jest.fn()];
/**
 * The options of the latest startDictation call. Callbacks of an earlier session are out of reach
 * once a new one has started.
 */
let dictation: DictationOptions;

beforeEach(() => {
  // Forgets the calls but keeps the implementations, so a test that went offline would leave
  // `isOnline` false for the next one without the reset below.
  jest.clearAllMocks();
  // The queue lives in its module and outlasts a test, so it has to be emptied by hand.
  pendingDictations$.set({});
  jest.mocked(isOnline).mockReturnValue(true);
  jest.spyOn(Toast, "show").mockImplementation(() => {});
  jest.spyOn(Alert, "alert").mockImplementation(() => {});
  jest.spyOn(console, "error").mockImplementation(() => {});
  jest.mocked(startDictation).mockImplementation((options) => {
    dictation = options;
    return { stop, discard };
  });
});

/**
 * Scope and id together make the key of a note: "Patient/a" and "note" give "Patient/a/note".
 * Without a record there is no key.
 */
const field = (record?: string, id?: string) => (
  <DictationScope of={record}>
    <Transcript id={id} {...host} />
  </DictationScope>
);
const recording = new Blob(["sound"]);
/**
 * The record button is drawn before the one that clears, so it is the first.
 */
const start = () => fireEvent.press(screen.getAllByRole("button")[0]);
/**
 * The async `act` also lets the promises settle that the end of a dictation sets off.
 */
const end = (outcome: DictationOutcome) => act(async () => dictation.onEnd(outcome));
const waiting = () => Object.values(pendingDictations$.get());
/** Gives what lets the server answer. */
function transcribeLater() {
  let answer = (_: string) => {};
  jest.mocked(transcribe).mockReturnValue(
    new Promise((resolve) => {
      // A promise runs its executor at once, so `answer` is already the real resolver when it is
      // returned.
      answer = resolve;
    }),
  );
  return answer;
}
const toasts = () => jest.mocked(Toast.show).mock.calls.map(([toast]) => toast.text1);

it("adds what the server heard, then commits", async () => {
  jest.mocked(transcribe).mockResolvedValue("Fever");
  draw(field("Patient/a", "note"));
  start();
  await end({ kind: "recorded", recording });
  expect(host.onAdd).toHaveBeenCalledWith("Fever");
  expect(host.onSave).toHaveBeenCalledTimes(1);
  expect(waiting()).toEqual([]);
});

it.each([
  [true, "Transcription did not go through: the voice note is kept and will be retried automatically"],
  [false, "Offline: the voice note is kept and will be transcribed when the connection is back"],
])("keeps a recording that can't be transcribed now (online: %s)", async (online, message) => {
  jest.mocked(isOnline).mockReturnValue(online);
  // An empty text counts as a transcription that did not go through.
  jest.mocked(transcribe).mockResolvedValue("");
  draw(field("Patient/a", "note"));
  start();
  await end({ kind: "recorded", recording });
  expect(transcribe).toHaveBeenCalledTimes(online ? 1 : 0);
  expect(putAudio).toHaveBeenCalledWith(expect.stringMatching(/^dictation-[0-9a-z]+$/), recording);
  expect(waiting()).toMatchObject([{ fieldId: "Patient/a/note", lang: "en-US" }]);
  expect(toasts()).toEqual([message]);
  // The field is committed even though no text has come yet.
  expect(host.onSave).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText("Voice note waiting for the network")).toBeOnTheScreen();
});

it("returns a late text to the record that it was spoken for, and to no other", async () => {
  // Queued directly, as if the note had been left from an earlier visit to the record.
  enqueueDictation({ fieldId: "Patient/a/note", lang: "en-US", blobKey: "dictation-1" });
  draw(field("Patient/b", "note"));
  // The transcription succeeds while another patient's field is shown, so the text has to wait in
  // the queue for its own field.
  await act(() => replayDictations(async () => "Fever"));
  expect(host.onAdd).not.toHaveBeenCalled();

  screen.rerender(field("Patient/a", "note"));
  expect(host.onAdd.mock.calls).toEqual([["Fever"]]);
  expect(host.onSave).toHaveBeenCalledTimes(1);
  expect(toasts()).toEqual(["Voice note transcribed"]);
  expect(waiting()).toEqual([]);
});

// `onStart` has not been called here, so nothing has been said and the session is discarded. Once
// it has begun to listen, it is stopped instead and its words are kept, as the next test shows.
it("doesn't begin to listen for a field that has come to show another record", () => {
  draw(field("Patient/a", "note"));
  start();
  screen.rerender(field("Patient/b", "note"));
  expect(discard).toHaveBeenCalledTimes(1);
});

// The words come either as one text from the server or in pieces from the device, and the last
// case ends with an error after the pieces. All three must keep the same two lines.
it.each<[string, string[], DictationOutcome]>([
  ["the server", [], { kind: "recorded", recording }],
  ["the device", ["Fever", "since Monday"], { kind: "transcribed" }],
  ["the device until it failed", ["Fever", "since Monday"], { kind: "interrupted", code: "x", message: "" }],
])(
  "keeps for its record what was being said when the field went, heard by %s",
  async (_, pieces, outcome) => {
    jest.mocked(transcribe).mockResolvedValue("Fever\nsince Monday");
    draw(field("Patient/a", "note"));
    start();
    act(() => dictation.onStart());
    // The change of record gives Controls a new key, so the old one is unmounted in the middle of
    // the dictation.
    screen.rerender(field("Patient/b", "note"));
    expect(stop).toHaveBeenCalledTimes(1);
    // Pieces may still arrive after `stop`, and they belong to the record that was left.
    for (const piece of pieces) dictation.onText(piece);
    await end(outcome);
    // Neither the text nor an error may reach the field that now shows Patient/b.
    expect([host.onAdd, host.onSave, Alert.alert].map((called) => jest.mocked(called).mock.calls)).toEqual([
      [],
      [],
      [],
    ]);

    screen.rerender(field("Patient/a", "note"));
    expect(host.onAdd.mock.calls).toEqual([["Fever\nsince Monday"]]);
  },
);

// The record stays the same here, so the text goes to its field without the user turning back to
// the tab.
it("stops listening when the user turns to another tab, and keeps what was said until then", async () => {
  draw(<Tabs keepsPages items={{ notes: field("Patient/a", "note"), other: <Text>Nothing</Text> }} />);
  start();
  act(() => dictation.onStart());
  fireEvent.press(screen.getByRole("tab", { name: "Other" }));
  expect(stop).toHaveBeenCalledTimes(1);
  dictation.onText("Fever");
  await end({ kind: "transcribed" });
  expect(host.onAdd.mock.calls).toEqual([["Fever"]]);
});

it("gives the next record nothing of what was said of another one", async () => {
  const onChange = jest.fn();
  const input = (record: string) => (
    <DictationScope of={record}>
      <FormInput transcript id="note" value="" onChange={onChange} />
    </DictationScope>
  );
  // Drawn through FormInput with a tenant, since FieldDictation shows the buttons only where
  // dictation is allowed.
  draw(input("Patient/a"), { tenant: { type: "ehr" } });
  for (const [record, text] of [
    ["Patient/a", "Fever"],
    ["Patient/b", "Cough"],
  ]) {
    screen.rerender(input(record));
    // FieldDictation loads Transcript lazily, so the buttons may appear later than the field.
    await screen.findAllByRole("button");
    start();
    act(() => dictation.onStart());
    act(() => dictation.onText(text));
  }
  // Ends only the session of Patient/b. "Fever" was said in the first one, whose end never comes,
  // and must not turn up in the second patient's text.
  await end({ kind: "transcribed" });
  expect(onChange.mock.calls).toEqual([["Cough"]]);
});

it("has a recording in the queue while its first answer is awaited, and nobody else sends it meanwhile", async () => {
  const answer = transcribeLater();
  draw(field("Patient/a", "note"));
  start();
  await end({ kind: "recorded", recording });
  expect(waiting()).toMatchObject([{ fieldId: "Patient/a/note", blobKey: expect.any(String) }]);
  // The note is in the queue already, but the button shows that it is transcribing, not that it
  // waits.
  expect(screen.queryByLabelText("Voice note waiting for the network")).toBeNull();

  const sendAgain = jest.fn(async () => "Fever");
  // Not awaited yet, so that the replay runs while the first answer is still outstanding.
  const replay = replayDictations(sendAgain);
  await act(async () => answer("Fever"));
  await act(() => replay);
  expect(sendAgain).not.toHaveBeenCalled();
  expect(host.onAdd.mock.calls).toEqual([["Fever"]]);
  expect(host.onSave).toHaveBeenCalledTimes(1);
  // A text that comes with the first attempt needs no toast, unlike one that arrives late.
  expect([waiting(), toasts()]).toEqual([[], []]);
});

it("keeps a note whose field has gone before the answer came", async () => {
  const answer = transcribeLater();
  draw(field("Patient/a", "note"));
  start();
  await end({ kind: "recorded", recording });
  screen.rerender(field("Patient/b", "note"));
  await act(async () => answer("Fever"));
  expect(host.onAdd).not.toHaveBeenCalled();
  expect(host.onSave).not.toHaveBeenCalled();
  // The answer came, but no field was there to take it, so the note stays queued under its own
  // record.
  expect(waiting()).toMatchObject([{ fieldId: "Patient/a/note" }]);
});

it("keeps no note that could be anybody's, and says so", async () => {
  jest.mocked(isOnline).mockReturnValue(false);
  draw(field(undefined, "note"));
  start();
  await end({ kind: "recorded", recording });
  expect(toasts()).toEqual([expect.stringContaining("the voice note isn't kept")]);
  expect(waiting()).toEqual([]);
});

// The first case opens another new form for the same patient, the second one for another patient.
// Both change the reference, and that alone ends the old form.
it.each(["Patient/a/Appointment/2", "Patient/b/Appointment/1"])(
  "drops what waits for a form that wasn't stored before %s, and says so",
  async (next) => {
    const form = (record: string) => (
      <NewRecordScope of={record}>
        <Transcript id="note" {...host} />
      </NewRecordScope>
    );
    const lost = expect.stringContaining("is lost");
    jest.mocked(isOnline).mockReturnValue(false);
    draw(form("Patient/a/Appointment/1"));
    start();
    await end({ kind: "recorded", recording });
    expect(waiting()).toHaveLength(1);
    // leaveForm tells only through a promise whether something was dropped, so the toast appears
    // after an async `act`.
    await act(async () => screen.rerender(form(next)));
    expect(waiting()).toEqual([]);
    expect(toasts()).toEqual([expect.stringContaining("Offline"), lost]);

    jest.mocked(isOnline).mockReturnValue(true);
    // The second half leaves the form while the server still owes its answer. The text that then
    // arrives must be dropped too.
    const answer = transcribeLater();
    start();
    await end({ kind: "recorded", recording });
    screen.unmount();
    await act(async () => answer("Fever"));
    // The first two toasts belong to the half above, so just one new message is expected.
    expect([waiting(), toasts().slice(2)]).toEqual([[], [lost]]);
    expect(host.onAdd).not.toHaveBeenCalled();
  },
);

it("drops what was being said when its form was left, and says so", async () => {
  draw(
    <NewRecordScope of="Patient/a/Appointment/3">
      <Transcript id="note" {...host} />
    </NewRecordScope>,
  );
  start();
  act(() => dictation.onStart());
  // The form goes while the recording is still running, so the sound arrives when nobody can take
  // it. It is neither sent nor queued.
  screen.unmount();
  await end({ kind: "recorded", recording });
  expect(transcribe).not.toHaveBeenCalled();
  expect([waiting(), toasts()]).toEqual([[], [expect.stringContaining("is lost")]]);
});

it("keeps what is said while the user chooses the patient for that patient", async () => {
  jest.mocked(isOnline).mockReturnValue(false);
  draw(field(undefined, "note"));
  start();
  // Going from no record to Patient/a leaves the key of Controls at 0, so the dictation goes on.
  // Going from one record to another would raise it to 1 and end the session.
  screen.rerender(field("Patient/a", "note"));
  expect(discard).not.toHaveBeenCalled();
  await end({ kind: "recorded", recording });
  expect(waiting()).toMatchObject([{ fieldId: "Patient/a/note" }]);
});

// A note is kept only if the error is one of the network and there is a file to send later.
// Otherwise the user gets an alert, even when a file exists, as with "no-speech".
it.each([
  ["network", "file:///note.wav", true],
  ["network", undefined, false],
  ["no-speech", "file:///note.wav", false],
])("after the recogniser's error %s with the recording %s keeps it: %s", async (code, uri, isKept) => {
  draw(field("Patient/a", "note"));
  start();
  await end({ kind: "interrupted", code, message: "Sorry", uri });
  // toMatchObject compares the length of arrays, so `[]` demands an empty queue.
  expect(waiting()).toMatchObject(isKept ? [{ fieldId: "Patient/a/note", uri }] : []);
  expect(Alert.alert).toHaveBeenCalledTimes(isKept ? 0 : 1);
  expect(host.onSave).not.toHaveBeenCalled();
});

it("starts once while permission is being asked, and again after a refusal", async () => {
  draw(field("Patient/a", "note"));
  start();
  // The second press comes before the recogniser has answered and must not open another session.
  start();
  expect(startDictation).toHaveBeenCalledTimes(1);
  // A refusal ends the attempt, so the next press asks again.
  await end({ kind: "refused", reason: "microphone-permission" });
  expect(toasts()).toEqual(["Microphone permission is required"]);
  start();
  expect(startDictation).toHaveBeenCalledTimes(2);
});
