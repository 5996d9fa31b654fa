/*
 * Plays scripted edits, answers and page refreshes against the list hook and the save hook
 * together, then compares what a simulated server holds with what the list shows. Requests wait in
 * a queue until a step answers the oldest, so the order of steps decides whether an edit falls
 * before or after an answer. Inside `page`, `stored` is the server's state and `given` the record
 * last handed to the editor; they differ until a step hands the stored one over.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { ContactPoint, Patient } from "fhir/r4";
import { telecomDraft } from "#/components/organization/telecomEntries";
import { placed, placeOf } from "./openLists";
import { useRecordList } from "./useRecordList";
import { useRecordSaves } from "./useRecordSaves";

/**
 * An entry without a value shows as "_", so a list of "a" and a begun row reads "a,_".
 */
const texts = (list: readonly ContactPoint[] = []) => list.map(({ value = "_" }) => value).join(",");

const TELECOM = {
  name: "telecom",
  fields: telecomDraft,
  read: ({ telecom }: Patient) => telecom,
  write: (patient: Patient, telecom: ContactPoint[]) => ({ ...patient, telecom }),
  isBegun: ({ value }: ContactPoint) => !value,
};

const LEARNT = "stored, as the page learns at once";
const ANEW = "opened anew";

/**
 * Queues of saves are kept by record name outside the hook, so each page gets an id of its own and
 * no case meets another's leftovers.
 */
let count = 0;

/** A page with a patient's contact points, and a server that answers when it is told to. */
function page(values: string) {
  const telecom = values.split(",").map((value) => ({ value }));
  let stored: Patient = { resourceType: "Patient", id: `p${count++}`, telecom };
  let given = stored;
  const requests: { body: Patient; answer: (answer: Patient | false) => void }[] = [];
  const send = (body: Patient) => new Promise((answer) => requests.push({ body, answer }));

  const open = () =>
    renderHook(
      (patient: Patient) => {
        const save = useRecordSaves(patient, send);
        return { save, telecom: useRecordList(patient, save, TELECOM) };
      },
      { initialProps: given },
    );
  let editor = open();
  const shown = () => editor.result.current.telecom.list;

  function answer(change = (body: Patient) => body) {
    const request = requests.shift();
    if (!request) throw new Error("Nothing was sent");
    stored = change(request.body);
    request.answer(stored);
  }
  function hand() {
    given = stored;
    editor.rerender(given);
  }
  // Gives back new objects with an added id, so the answer's entries are neither the same objects
  // nor equal to those sent.
  const withId = (entry: ContactPoint, index: number) => ({ ...entry, id: `${index}` });

  const steps: Record<string, () => unknown> = {
    [LEARNT]: () => {
      answer();
      hand();
    },
    stored: answer,
    "stored in the server's own way": () =>
      answer((body) => ({ ...body, telecom: body.telecom?.map(withId) })),
    // Leaves `stored` as it was: only the waiting save hears `false`.
    refused: () => requests.shift()?.answer(false),
    "read again": hand,
    "another patient": () => editor.rerender({ ...given, id: "other", telecom: [{ value: "x" }] }),
    "another part": () => editor.result.current.save((patient) => ({ ...patient, gender: "male" })),
    "a row begun": () => editor.result.current.telecom.save([...shown(), {}]),
  };

  // "a>A" changes an entry, "c>" deletes it and ">b" adds one.
  function change(step: string) {
    const { save } = editor.result.current.telecom;
    const [from, to] = step.split(">");
    // Takes the last match: in "a,a,b" the step "a>" deletes the second entry, and "a>A" then
    // changes the first.
    const place = shown().findLastIndex((entry) => texts([entry]) === from);
    if (!from) save([...shown(), { value: to }]);
    else {
      // The new object gets the old entry's place, which ties the edit to that entry.
      const changed = (entry: ContactPoint) => (to ? placed({ value: to }, placeOf(entry)) : []);
      save(shown().flatMap((entry, index) => (index === place ? changed(entry) : entry)));
    }
  }

  return {
    async take(step: string) {
      // Opens with `given`: right after "a>A" that is still the record from before the save.
      if (step === ANEW) {
        editor.unmount();
        // The promise of a save is dropped on purpose: it settles only with an answer that a later
        // step gives, so waiting here would hang.
        editor = open();
      } else await act(async () => void (step.includes(">") ? change(step) : steps[step]()));
    },
    shown: () => texts(shown()),
    stored: () => texts(stored.telecom),
  };
}

// The fifth column is needed only where screen and server end up different, as with a begun row or
// another patient. In "a>A", "b>B", LEARNT, "refused" the server first stores "A,b"; the second
// request carries "A,B" and is refused, so both sides end at "A,b".
test.each<[order: string, first: string, steps: string[], expected: string, shown?: string]>([
  ["an editor drawn anew is used after the answer", "a,b", ["a>A", ANEW, LEARNT, "b>B", LEARNT], "A,B"],
  ["one is used before it", "a,b", ["a>A", ANEW, "b>B", LEARNT, LEARNT], "A,B"],
  ["one changes the same entry before it", "a,b", ["a>A", ANEW, "A>Z", LEARNT, LEARNT], "Z,b"],
  [
    "one is used after it, but before the page has learnt of it",
    "a,b",
    ["a>A", ANEW, "stored", "A>Z", "stored", "read again"],
    "Z,b",
  ],
  [
    "an earlier answer comes during a later save",
    "a,b,c",
    ["a>A", "b>B", LEARNT, "c>", LEARNT, LEARNT],
    "A,B",
  ],
  ["two are refused", "a,b,c", ["a>", "b>B", "refused", "refused", "c>C", LEARNT], "a,b,C"],
  ["one is refused after another was stored", "a,b", ["a>A", "b>B", LEARNT, "refused"], "A,b"],
  ["the first of two changes to an entry is refused", "a,b", ["a>A", "A>Z", "refused", LEARNT], "Z,b"],
  ["an entry is added and deleted at once", "a", [">b", "b>", LEARNT, LEARNT], "a"],
  ["its addition was refused", "a", [">b", "b>", "refused", LEARNT], "a"],
  ["one of two equal entries is deleted, the other changed", "a,a,b", ["a>", "a>A", LEARNT, LEARNT], "A,b"],
  [
    "the server writes entries in its own way",
    "a,b",
    ["a>A", "A>Z", "stored in the server's own way", LEARNT, "Z>Y", LEARNT],
    "Y,b",
  ],
  [
    "another part is saved beside a row that was only begun",
    "a",
    ["a row begun", "another part", LEARNT, "a>A", LEARNT],
    "A",
    "A,_",
  ],
  ["the first save of a row is refused", "a", ["a row begun", "_>b", "refused"], "a", "a,_"],
  ["the editor gets another patient", "a,b", ["a>A", "another patient", "stored"], "A,b", "x"],
  ["a row that was only begun is deleted", "a", ["a row begun", "_>"], "a"],
])("%s", async (_order, first, steps, expected, shown = expected) => {
  const editor = page(first);
  for (const step of steps) await editor.take(step);
  expect({ stored: editor.stored(), shown: editor.shown() }).toEqual({ stored: expected, shown });
});
