/*
 * Plays seeded random sequences of typing, saving, cancelling, deleting, leaving and reopening
 * against a host that keeps requests waiting until the test answers them. The page is made of the
 * real hooks and ClinicalBlock with cards that draw nothing; they publish their text and actions
 * in a shared map, from which the next step is picked. Beside it, play keeps its own record of
 * what was typed and deleted. At the end all requests are answered, the page is opened afresh, and
 * that record is compared with the host, the page and the list of unsaved entries.
 */
import { act, screen } from "@testing-library/react-native";
import type { Condition, Encounter, FhirResource } from "fhir/r4";
import { useLayoutEffect, useState } from "react";
import { additionName } from "#/fhir/additionName";
import { consultationChiefComplaint } from "#/fhir/consultation";
import { withChiefComplaint } from "#/fhir/consultationChanges";
import { draw } from "#/testing/draw";
import { randomFrom } from "#/testing/randomFrom";
import { ClinicalBlock } from "../block/ClinicalBlock";
import type { ClinicalKind } from "../block/ClinicalKind";
import { resumeWork, UnsavedWorkContext } from "../block/unsavedWork";
import type { ClinicalList } from "../block/useClinicalList";
import { type RecordCardProps, useRecordCard } from "../block/useRecordCard";
import { unsavedEntries } from "./unsavedEntries";
import { useConsultationEntry } from "./useConsultationEntry";
import { useConsultationHost } from "./useConsultationHost";

/**
 * A doctor's work on a consultation in random orders of events, with a server that answers late, refuses or fails. Once
 * all answers are in, what was typed last has to be stored, or on the page and called unsaved.
 */
const SEQUENCES = 200;
/**
 * Steps for each sequence. A step that picks an action the entry doesn't offer counts too, so a
 * story may hold fewer than 14 events.
 */
const LENGTH = 14;

const COMPLAINT = "complaint";
const SYMPTOMS = ["cough", "fever", "itch"];

/** What it "loses" is its answer, though it has stored what it was sent. */
type Answer = "stores" | "loses" | "refuses" | "fails";

interface Request {
  about: string;
  isDeletion: boolean;
  settle: (answer: Answer) => void;
}

/** Stores each consultation exactly as it gets it, once it answers. An addition that comes again keeps its id. */
class Host {
  pending: Request[] = [];
  show: (consultation: Encounter) => void = () => undefined;
  private count = 0;

  constructor(public stored: Encounter) {}

  /**
   * Only queues the request: apply runs when the test settles it, so the consultation may have
   * changed in between. A request that fails or is refused never reaches apply, while one that
   * loses its answer does.
   */
  private ask<T>(about: string, apply: () => T, isDeletion = false) {
    return new Promise<T | false>((resolve, reject) => {
      const settle = (answer: Answer) => {
        if (answer === "fails") return reject(new Error("offline"));
        if (answer === "refuses") return resolve(false);
        const result = apply();
        // The copy drops undefined fields, as sending JSON does, and keeps the page from sharing
        // objects with what is stored.
        this.stored = JSON.parse(JSON.stringify(this.stored));
        this.show(this.stored);
        if (answer === "loses") reject(new Error("timeout"));
        else resolve(result);
      };
      this.pending.push({ about, isDeletion, settle });
    });
  }

  private change(update: (records: FhirResource[]) => FhirResource[]) {
    this.stored = { ...this.stored, contained: update(this.stored.contained ?? []) };
  }

  /**
   * onSave replaces the whole consultation, contained records included, whereas the other three
   * touch a single record. Saving an outdated consultation can therefore bring back a record that
   * was deleted meanwhile.
   */
  readonly callbacks = {
    onSave: (changed: Encounter) =>
      this.ask(COMPLAINT, () => {
        this.stored = changed;
      }),
    onAddItem: (item: FhirResource) =>
      this.ask(nameOf(item), () => {
        const isIt = (record: FhirResource) => additionName(record) === additionName(item);
        // An addition sent twice, because its first answer was lost, finds the record of the first
        // try by its addition name and replaces it under the same id. Otherwise a new id is
        // counted up, beginning with stored-0.
        const id = this.stored.contained?.find(isIt)?.id ?? `stored-${this.count++}`;
        this.change((records) => [...records.filter((other) => other.id !== id), { ...item, id }]);
        return id;
      }) as Promise<string | undefined>,
    // Gives undefined when it succeeds, which differs from the false of a refusal. If the record
    // is gone by then, nothing is changed and it isn't put back.
    onUpdateItem: (item: FhirResource) =>
      this.ask(nameOf(item), () =>
        this.change((records) => records.map((other) => (other.id === item.id ? item : other))),
      ),
    onDeleteItem: (item: FhirResource) =>
      this.ask(
        nameOf(item),
        () => this.change((records) => records.filter(({ id }) => id !== item.id)),
        true,
      ),
  };

  recordsOf = (name: string) => (this.stored.contained ?? []).filter((item) => nameOf(item) === name);

  /** What is stored of an entry; nothing if it isn't there. */
  textOf(name: string): string | undefined {
    if (name === COMPLAINT) return consultationChiefComplaint(this.stored);
    const [record] = this.recordsOf(name) as Condition[];
    // A record without an onset gives the empty text, so that undefined is left to mean that there
    // is no record.
    return record && (record.onsetString ?? "");
  }
}

const symptom = (name: string, id?: string): Condition => ({
  resourceType: "Condition",
  id,
  subject: {},
  code: { text: name },
});
/**
 * An encounter has no code and so gives the empty text, which play turns into the name of the
 * complaint.
 */
const nameOf = (item: FhirResource) => (item as Condition).code?.text ?? "";

interface Field {
  text: string;
  change: (text: string) => void;
  actions: { onCancel?: () => void; onSave?: () => unknown; onDelete?: () => unknown };
}

/** The entries as the page shows them. */
const shown = new Map<string, Field>();
/**
 * Set while the page renders, as ClinicalBlock hands out its list; usable once the page has been
 * opened.
 */
let add: ClinicalList<Condition>["add"];

function useShown(name: string, field: Field) {
  // Has no dependency list on purpose: each render registers anew, so a step calls the handlers of
  // the latest render and not outdated ones. The cleanup takes the entry out when its card goes.
  useLayoutEffect(() => {
    shown.set(name, field);
    return () => void shown.delete(name);
  });
}

function Symptom(props: RecordCardProps<Condition>) {
  const { draft, change, actions } = useRecordCard(props, { stem: "symptom", fields: ["onsetString"] });
  const text = draft.onsetString ?? "";
  useShown(nameOf(props.item), {
    text,
    actions,
    change: (typed) => change({ onsetString: typed || undefined }),
  });
  return null;
}

const SYMPTOM: ClinicalKind<Condition> = {
  stem: "symptom",
  title: "symptom",
  Card: Symptom,
  adding: { id: () => "add", placeholder: "symptom" },
  create: () => symptom("other"),
};

function Page({ host }: { host: Host }) {
  const [consultation, setConsultation] = useState(host.stored);
  // From here on each stored change reaches the page as a new consultation, until leave puts an
  // empty function in its place.
  host.show = setConsultation;
  // Fetched once for each opening of the page, by the consultation's id, so that work left unsaved
  // is found again after leaving.
  const [work] = useState(() => resumeWork(consultation.id ?? ""));
  const { onSave, items } = useConsultationHost(consultation, host.callbacks);
  return (
    <UnsavedWorkContext value={work}>
      <Complaint {...{ consultation, onSave }} />
      <ClinicalBlock
        {...items}
        editable
        unaddable
        autoSave
        id="symptoms"
        kind={SYMPTOM}
        codes={{ options: {}, contains: [] }}
        items={consultation.contained as Condition[]}
        beforeAdding={(records) => {
          add = records.add;
          return null;
        }}
      />
    </UnsavedWorkContext>
  );
}

function Complaint(editing: Pick<Parameters<typeof useConsultationEntry>[0], "consultation" | "onSave">) {
  const entry = useConsultationEntry({ ...editing, editable: true }, "chief-complaint", withChiefComplaint);
  useShown(COMPLAINT, { ...entry, text: entry.value });
  return null;
}

/**
 * Moves the fake clock by 5 ms and lets waiting promises go on, so that the effects of a step are
 * in before the next one.
 */
const settled = () => act(() => jest.advanceTimersByTimeAsync(5));

/** Plays one sequence and tells what ended wrong. */
async function play(seed: number): Promise<string[]> {
  const chance = randomFrom(seed);
  // Needs a list that isn't empty; with an empty one it gives undefined.
  const oneOf = <T,>(list: readonly T[]) => list[Math.floor(chance() * list.length)];
  const host = new Host({
    resourceType: "Encounter",
    id: `visit-${seed}`,
    class: {},
    status: "in-progress",
    reasonCode: [{}, { text: "old" }],
    contained: [symptom("cough", `cough-${seed}`)],
  });
  // Has a key for each entry that exists. Its value is the text that must not get lost, or
  // undefined if nothing is waiting to be checked, as at the start and after cancelling.
  const typed = new Map<string, string | undefined>([
    [COMPLAINT, undefined],
    ["cough", undefined],
  ]);
  const deleted = new Set<string>();
  /** The consultation may have been stored with it again, as nobody heard that it was gone. */
  const unsure = new Set<string>();
  const story: string[] = [];
  let isOpen = false;
  let words = 0;

  const open = () => {
    draw(<Page host={host} />, { tenant: { type: "ehr" } });
    isOpen = true;
  };
  const leave = () => {
    // An answer that comes after this still changes what the host stores, but no page hears of it.
    host.show = () => undefined;
    screen.unmount();
    isOpen = false;
  };
  const answer = (how: Answer) => {
    const { about } = oneOf(host.pending);
    // Of one entry the answers come in the order of the requests.
    const request = host.pending.find((other) => other.about === about);
    host.pending = host.pending.filter((other) => other !== request);
    act(() => request?.settle(how));
    // It is there again, with what was typed in it before.
    if (request?.isDeletion && how !== "stores") deleted.delete(about);
    if (request?.isDeletion && how === "loses") unsure.add(about);
    return `${how} ${about}`;
  };

  function step(): string | undefined {
    // Answers come more often while the page is closed, at 0.7 against 0.2, so that many arrive
    // when nobody is looking.
    if (host.pending.length > 0 && chance() < (isOpen ? 0.2 : 0.7)) {
      return answer(oneOf(["stores", "stores", "stores", "loses", "refuses", "fails"]));
    }
    if (!isOpen) {
      open();
      return "open";
    }
    if (chance() < 0.15) {
      leave();
      return "leave";
    }
    const missing = SYMPTOMS.filter((name) => !typed.has(name));
    if (missing.length > 0 && chance() < 0.1) {
      const name = oneOf(missing);
      typed.set(name, undefined);
      act(() => void add(symptom(name)));
      return `add ${name}`;
    }
    // Leaves out entries whose deletion is under way or done. The complaint is never deleted, so
    // an open page has something to choose.
    const [name, field] = oneOf([...shown].filter(([each]) => !deleted.has(each)));
    const action = oneOf(["type", "type", "type back", "save", "save", "save", "cancel", "delete"]);
    if (action.startsWith("type")) {
      // Typing back restores the stored text by hand, after which the entry must count as saved
      // although it was edited.
      const text = action === "type" ? `word${words++}` : (host.textOf(name) ?? "");
      if (text === field.text) return undefined;
      typed.set(name, text);
      act(() => field.change(text));
      return `type ${text} in ${name}`;
    }
    if (action === "cancel" && field.actions.onCancel) {
      // After cancelling, whatever is stored is right, so no text is expected any more.
      typed.set(name, undefined);
      act(field.actions.onCancel);
    } else if (action === "save" && field.actions.onSave) {
      act(() => void field.actions.onSave?.());
    } else if (action === "delete" && field.actions.onDelete && chance() < 0.4) {
      deleted.add(name);
      act(() => void field.actions.onDelete?.());
    } else return undefined;
    return `${action} ${name}`;
  }

  for (let count = 0; count < LENGTH; count++) {
    const event = step();
    await settled();
    if (event) story.push(event);
  }
  const answerAll = async () => {
    // A loop and not one pass, because an answer can let the page send its next request.
    while (host.pending.length > 0) {
      story.push(answer("stores"));
      await settled();
    }
  };
  await answerAll();

  if (isOpen) leave();
  // Asked while the page is closed, as a list of consultations would do it, and compared below
  // with what the reopened page shows.
  const named = unsavedEntries(host.stored).map((entry) => nameOf(entry) || COMPLAINT);
  open();
  await settled();
  await answerAll();
  // The first check that fits decides, so an entry reports one fault at most. Deleted entries must
  // be gone from both host and page; unsure ones may exist or not, as long as the two agree.
  const faults = [...typed].flatMap(([name, text]) => {
    const [stored, field] = [host.textOf(name), shown.get(name)];
    if (host.recordsOf(name).length > 1) return `${name} is stored twice`;
    if (deleted.has(name)) return field || stored !== undefined ? `${name} is there again` : [];
    if (unsure.has(name)) return !!field === (stored !== undefined) ? [] : `${name} is only shown`;
    // Without an expected text, any stored one will do. If word3 was typed and the host has word2,
    // the entry isn't stored, and the checks below want word3 on the page, a save action, and its
    // name among the unsaved.
    const isStored = stored !== undefined && (text ?? stored) === stored;
    if (!field) return `${name} is gone`;
    if (!isStored && text !== undefined && field.text !== text) return `${name} lost ${text}`;
    if (!!field.actions.onSave === isStored) return `${name} isn't shown as ${isStored ? "" : "un"}saved`;
    if (named.includes(name) === isStored) return `${name} is called ${isStored ? "unsaved" : "saved"}`;
    return [];
  });
  leave();
  // The seed leads the message, so that a failing sequence can be played again on its own.
  return faults.map((fault) => `${seed}: ${fault} after ${story.join("; ")}`);
}

test("no order of events loses, doubles or falsifies an entry of a consultation", async () => {
  jest.useFakeTimers();
  jest.spyOn(console, "warn").mockImplementation(() => undefined);
  jest.spyOn(console, "error").mockImplementation(() => undefined);
  // One after the other, as the sequences share the map of shown entries and the add function.
  for (let seed = 1; seed <= SEQUENCES; seed++) expect(await play(seed)).toEqual([]);
});
