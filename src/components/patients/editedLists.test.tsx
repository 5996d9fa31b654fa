/*
 * Plays random sequences of edits on three lists and checks that typed text is neither lost,
 * doubled nor shown wrongly. `Sequence` picks the steps and notes in a `Story` for each entry what
 * should become of it, while `Server` holds the patient and queues the saves of up to two pages.
 * In the end the waiting saves are answered and the stories compared with what is stored and
 * shown, first on the open pages and then on one opened anew. The choices come from a seeded
 * generator, so a failing sequence can be repeated.
 */
import { act, fireEvent, screen, within } from "@testing-library/react-native";
import type { Address, ContactPoint, Patient, PatientContact } from "fhir/r4";
import { type ReactNode, useSyncExternalStore } from "react";
import { View } from "react-native";
import type { ReactTestInstance } from "react-test-renderer";
import { type SaveRecord, useRecordSaves } from "#/components/foundation/useRecordSaves";
import { changedSince } from "#/fhir/changedSince";
import { announcer } from "#/platform/announcer";
import { draw } from "#/testing/draw";
import { randomFrom } from "#/testing/randomFrom";
import { AddressSection, ContactSection, EmergencySection } from "./demographicSections";

// A sequence picks what is added by itself. The fields that it leaves alone aren't drawn: so it plays many more.
jest.mock("#/components/pickers/AddPicker", () => {
  // Required within the factory, because Jest moves `jest.mock` above the imports and their names
  // can't be used here.
  const { View: Picker } = require("react-native");
  return {
    // `onChange` gets whatever the test passes to `onTouchEnd`, so an option is chosen without
    // opening a list.
    AddPicker: ({ onChange }: { onChange: () => void }) => <Picker testID="add" onTouchEnd={onChange} />,
  };
});
jest.mock("#/components/pickers/Select", () => ({ Select: () => null }));
jest.mock("#/icons/Icon", () => ({ Icon: () => null }));

/** How many sequences are played with each list, and from which one on. */
const { LISTS_ROUNDS = "12", LISTS_SEED = "1" } = process.env;

/**
 * `period` is where others write beside the texts that the cards show.
 */
type Entry = (Address | PatientContact | ContactPoint) & { period?: { start?: string } };

type Page = ReturnType<typeof within>;

interface Kind {
  Section(props: { patient: Patient; save: SaveRecord<Patient> }): ReactNode;
  list: "address" | "contact" | "telecom";
  /** What the picker of a new one gives. */
  added: string;
  make(...texts: string[]): Entry;
  /** The texts of an entry, and the fields that show them, of all cards. */
  texts(entry: Entry): (string | undefined)[];
  /**
   * Indexed by text first and by card second. The order of the texts must agree with `texts` and
   * `make`.
   */
  fields(page: Page): ReactTestInstance[][];
}

const KINDS: Record<string, Kind> = {
  addresses: {
    Section: AddressSection as Kind["Section"],
    list: "address",
    added: "postal",
    make: (city, district) => ({ city, district }),
    texts: ({ city, district }: Address) => [city, district],
    fields: (page) => [page.queryAllByLabelText("City"), page.queryAllByLabelText("District")],
  },
  "emergency contacts": {
    Section: EmergencySection,
    list: "contact",
    added: "E",
    make: (given, family) => ({ relationship: [{ text: "Friend" }], name: { given: [given], family } }),
    texts: ({ name }: PatientContact) => [name?.given?.join(" "), name?.family],
    fields: (page) => [page.queryAllByLabelText("First name"), page.queryAllByLabelText("Last name")],
  },
  "contact points": {
    Section: ContactSection as Kind["Section"],
    list: "telecom",
    added: "email",
    // A contact point has a single text, so the second one that callers pass is ignored.
    make: (value) => ({ system: "email", value }),
    texts: ({ value }: ContactPoint) => [value],
    fields: (page) => [page.queryAllByTestId("FormInput-TextInput")],
  },
};

/**
 * A copy through JSON shares no objects with its source, so comparing entries by identity can't
 * succeed by accident between server and page.
 */
const copyOf = <T,>(value: T): T => JSON.parse(JSON.stringify(value));

type Answer = "stores" | "refuses" | "stores, and the answer is lost";

/** Holds the patient, as others may change it too, and answers when it is told to. */
class Server {
  stored: Patient;
  /**
   * What the pages see. It lags behind `stored` until `show` is called, which makes changes
   * possible that no page knows of yet.
   */
  private shown: Patient;
  private count = 0;
  private news = announcer();
  /**
   * Saves in the order in which they were asked for, each with the resolver of its promise.
   */
  private requests: { edited: Patient; before: Patient; settle: (answer: Patient | false) => void }[] = [];

  constructor(
    id: string,
    readonly list: Kind["list"],
    entries: Entry[],
    /** Whether it writes entries in its own way. */
    private readonly numbers: boolean,
  ) {
    this.stored = { resourceType: "Patient", id, [list]: entries };
    this.shown = copyOf(this.stored);
  }

  get entries() {
    return (this.stored[this.list] ?? []) as Entry[];
  }
  set entries(entries) {
    this.stored = { ...this.stored, [this.list]: entries };
  }
  get isBusy() {
    return this.requests.length > 0;
  }

  /**
   * The copy is made here and kept, because `useSyncExternalStore` needs the same snapshot until
   * something changes; copying while reading would make it render without end.
   */
  show() {
    this.shown = copyOf(this.stored);
    this.news.announce();
  }

  answer(how: Answer) {
    const request = this.requests.shift();
    if (!request) return;
    const { edited, before, settle } = request;
    if (how !== "refuses") {
      // Works from what is stored now and not from `before`, as others may have changed the
      // patient since the page saw it.
      this.stored = copyOf(changedSince(before, edited, this.stored));
      // The spread comes last, so an entry that has an id keeps it. The counter moves on all the
      // same: numbers may be skipped but aren't given twice.
      if (this.numbers) this.entries = this.entries.map((entry) => ({ id: `e${++this.count}`, ...entry }));
    }
    // On success the pages see the new patient before the save settles. A lost answer settles with
    // false just like a refusal, though the change is stored and stays unseen until the next
    // `show`.
    if (how === "stores") this.show();
    settle(how === "stores" && copyOf(this.stored));
  }

  /** A page that is shown by the application: it has the patient, and stores changes of it. */
  Page = ({ Section }: Pick<Kind, "Section">) => {
    const patient = useSyncExternalStore(this.news.subscribe, () => this.shown);
    const save = useRecordSaves<Patient>(
      patient,
      (edited, before) => new Promise((settle) => this.requests.push({ edited, before, settle })),
    );
    return <Section patient={patient} save={save} />;
  };
}

/** What became of an entry by the hands of the user and of others. */
interface Story {
  /** What was typed last into each field, unless it was taken back. */
  typed: (string | undefined)[];
  /** The field in which somebody else has written too: it may hold either. */
  shared?: number;
  isDeleted?: boolean;
  /** Its deletion was refused or made by somebody else. */
  isUnsure?: boolean;
  /** What somebody else has written where the user can't. */
  other?: string;
}

interface Card {
  name?: string;
  inputs: ReactTestInstance[];
  texts: string[];
  button: (action: "save" | "cancel" | "delete") => ReactTestInstance;
}

/**
 * Takes all digits, so "M12-30" belongs to M12 and not to M1.
 */
const NAME = /^M\d+/;
/**
 * Finds an entry's name in whichever text has one, whatever its case; undefined for a card that is
 * still empty.
 */
const nameIn = (texts: (string | undefined)[]) =>
  texts.flatMap((text) => NAME.exec(text?.toUpperCase() ?? "") ?? [])[0];

/**
 * Reads the disabled state from either of two props; an element with neither counts as enabled.
 */
const isEnabled = ({ props }: ReactTestInstance) =>
  !(props.accessibilityState?.disabled ?? props["aria-disabled"]);

const EDITORS = ["first", "second"] as const;
type Editor = (typeof EDITORS)[number];

/**
 * Gives each sequence a patient id of its own, so that what is remembered for one patient doesn't
 * reach the next sequence.
 */
let rounds = 0;

class Sequence {
  readonly steps: string[] = [];
  private readonly server: Server;
  private readonly stories = new Map<string, Story>();
  private open = new Set<Editor>(["first"]);
  /**
   * Numbers texts and names alike, so no text occurs twice. The three entries at the start use up
   * 1 to 6, so a new name is M7 at the earliest and can't collide with M1 to M3.
   */
  private count = 0;

  constructor(
    private readonly kind: Kind,
    private readonly chance: () => number,
  ) {
    const names = ["M1", "M2", "M3"];
    for (const name of names) this.stories.set(name, { typed: [] });
    this.server = new Server(
      `p${++rounds}`,
      kind.list,
      names.map((name) => kind.make(this.textOf(name), this.textOf(name))),
      chance() < 0.5,
    );
  }

  private textOf = (name: string) => `${name}-${++this.count}${this.kind.list === "telecom" ? "@B.CM" : ""}`;
  /**
   * Gives undefined for an empty list, which `step` relies on when no page is open.
   */
  private oneOf = <T,>(list: readonly T[]) => list[Math.floor(this.chance() * list.length)];

  private page() {
    const { Page } = this.server;
    return (
      <>
        {EDITORS.map((editor) => (
          <View key={editor} testID={editor}>
            {this.open.has(editor) && <Page Section={this.kind.Section} />}
          </View>
        ))}
      </>
    );
  }

  private cards(editor: Editor): Card[] {
    const page = within(screen.getByTestId(editor));
    const fields = this.kind.fields(page);
    const buttons = (action: string) =>
      page.queryAllByTestId(new RegExp(`cancelsavedelete-${action}$`), { includeHiddenElements: true });
    const actions = { save: buttons("save"), cancel: buttons("cancel"), delete: buttons("delete") };
    // Fields and buttons are joined to a card by their index alone. That holds only while each
    // card draws one of each, which is why hidden buttons are counted too.
    return actions.save.map((_, place) => {
      const inputs = fields.map((ofCards) => ofCards[place]);
      const texts = inputs.map(({ props }) => props.value ?? "");
      return { name: nameIn(texts), inputs, texts, button: (action) => actions[action][place] };
    });
  }

  private wait = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));

  private async write(card: Card, name: string, field: number) {
    const text = this.textOf(name);
    await act(async () => void fireEvent.changeText(card.inputs[field], text));
    // A card that was just added has no story yet; its first text begins one.
    const story = this.stories.get(name) ?? { typed: [] };
    story.typed[field] = text;
    this.stories.set(name, story);
    return `types ${text}`;
  }

  /** What the user can do with a page, each as often as it is listed. */
  private hands(editor: Editor): (() => Promise<string | undefined>)[] {
    const cards = this.cards(editor);
    const add = async () => {
      // The cards' own ones come first.
      const picker = within(screen.getByTestId(editor)).getAllByTestId("add").at(-1);
      await act(async () => void picker?.props.onTouchEnd(this.kind.added));
      await this.wait();
      const name = `M${++this.count}`;
      // The new card is known by having no name yet, so it must get a text before another one is
      // added.
      const card = this.cards(editor).find((each) => !each.name);
      if (!card) throw new Error("What was added isn't shown");
      return `adds one and ${await this.write(card, name, 0)}`;
    };
    const ofCards = cards.flatMap((card) => {
      const { name } = card;
      const story = name && this.stories.get(name);
      // An entry is left alone once its deletion was pressed, so later typing can't blur what is
      // expected of it.
      if (!name || !story || story.isDeleted) return [];
      const press = (action: "save" | "cancel" | "delete", change: () => void) => async () => {
        // A disabled button makes no step and leaves the story as it was.
        if (!isEnabled(card.button(action))) return undefined;
        change();
        await act(async () => void fireEvent.press(card.button(action)));
        return `presses "${action}" of ${name}`;
      };
      const save = press("save", () => undefined);
      const isKnown = this.find(name).length > 0;
      // Taking back the typed texts means that the stored ones are expected again. So it is
      // offered only for stored entries; any other would have nothing to return to.
      const cancel = press("cancel", () => (story.typed = []));
      const remove = press("delete", () => (story.isDeleted = true));
      const write = () => this.write(card, name, Math.floor(this.chance() * card.inputs.length));
      // Repetition sets the odds: for each card typing is listed three times and saving four,
      // against one cancel and, in about half of the cases, one delete.
      const often = [write, write, write, save, save, save, save];
      return [...often, ...(isKnown ? [cancel] : []), ...(this.chance() < 0.5 ? [remove] : [])];
    });
    return [add, ...ofCards];
  }

  /**
   * Names are unique, so more than one match means that an entry was stored twice.
   */
  private find = (name: string) =>
    this.server.entries.filter((entry) => nameIn(this.kind.texts(entry)) === name);

  private others(): string | undefined {
    const { server, kind } = this;
    const name = `M${++this.count}`;
    const what = this.oneOf(["add", "add", "delete", "write", "write beside"]);
    const place = Math.floor(this.chance() * server.entries.length);
    const entry = server.entries[place];
    const known = entry && nameIn(kind.texts(entry));
    const story = known && this.stories.get(known);
    if (what === "add") {
      server.entries = [...server.entries, kind.make(this.textOf(name), this.textOf(name))];
      this.stories.set(name, { typed: [] });
      return `somebody else adds ${name}`;
    }
    // An empty list ends here as well, since there is then neither an entry nor a story.
    if (!story) return undefined;
    if (what === "delete") {
      server.entries = server.entries.filter((other) => other !== entry);
      story.isUnsure = true;
      return `somebody else deletes ${known}`;
    }
    const isBeside = what === "write beside";
    const texts = kind.texts(entry);
    // The last text: the district, the family name or a contact point's only value.
    const field = texts.length - 1;
    const text = this.textOf(known);
    if (isBeside) story.other = text;
    else story.shared = field;
    // Writing beside keeps the shown texts and sets the period. Writing into an entry rebuilds its
    // texts with the last one replaced, and the spread keeps its id and period.
    const changed = isBeside
      ? { ...entry, period: { start: text } }
      : {
          ...entry,
          ...kind.make(...texts.map((before, index) => (index === field ? text : (before ?? "")))),
        };
    server.entries = server.entries.map((other) => (other === entry ? changed : other));
    return `somebody else writes ${text} ${isBeside ? "beside" : "into"} ${known}`;
  }

  private async answer(how: Answer) {
    // Which save is being refused isn't looked up, so every deletion made so far becomes unsure,
    // even one that was already stored.
    if (how === "refuses") for (const story of this.stories.values()) story.isUnsure ||= story.isDeleted;
    await act(async () => this.server.answer(how));
    return `the server ${how}`;
  }

  private async step(): Promise<string | undefined> {
    const { server, open } = this;
    // One draw picks the kind of step: below 0.3 an answer, below 0.4 a change by others, below
    // 0.5 a page opened or left, and otherwise the user's turn. While no save is waiting, draws
    // below 0.3 fall through to the others.
    const draws = this.chance();
    if (draws < 0.3 && server.isBusy)
      return this.answer(
        this.oneOf(["stores", "stores", "stores", "refuses", "refuses", "stores, and the answer is lost"]),
      );
    if (draws < 0.4) {
      const change = this.others();
      const isShown = this.chance() < 0.7;
      // Happens even when no change came about, and then reveals earlier ones that were unseen.
      if (isShown) await act(async () => server.show());
      return change && `${change}, ${isShown ? "and the pages show it" : "unseen"}`;
    }
    if (draws < 0.5) {
      const editor = this.oneOf(EDITORS);
      // `delete` is true if the page was open. Otherwise `add` runs and returns the set, whose
      // negation is false, so `isOpen` tells how the page was before.
      const isOpen = open.delete(editor) || !open.add(editor);
      await act(async () => screen.rerender(this.page()));
      return `the ${editor} page is ${isOpen ? "left" : "opened"}`;
    }
    const editor = this.oneOf([...open]);
    const done = editor && (await this.oneOf(this.hands(editor))());
    return done && `the user ${done} on the ${editor} page`;
  }

  async play(length: number) {
    draw(this.page());
    await this.wait();
    // Steps that came to nothing aren't counted, so the sequence has `length` steps that did
    // something.
    while (this.steps.length < length) {
      const step = await this.step();
      if (step) this.steps.push(step);
      await this.wait();
    }
    // Accepts all saves that are left, so whatever still differs from the record should be an edit
    // that a card offers to save.
    while (this.server.isBusy) {
      await this.answer("stores");
      await this.wait();
    }
    await act(async () => this.server.show());
    const faults = [...this.open].flatMap((editor) => this.faults(editor));
    // Closes both pages and opens the first anew, so the second check sees what outlives a page
    // and not what a mounted one still holds.
    this.open = new Set();
    await act(async () => screen.rerender(this.page()));
    this.open = new Set(["first"]);
    await act(async () => screen.rerender(this.page()));
    await this.wait();
    faults.push(...this.faults("first"));
    screen.unmount();
    return [...new Set(faults)];
  }

  /** Where the record, the screen and what the user did don't agree. */
  private faults(editor: Editor): string[] {
    const cards = this.cards(editor);
    const faults: string[] = [];
    for (const [name, { typed, shared, isDeleted, isUnsure, other }] of this.stories) {
      const stored = this.find(name);
      const shown = cards.filter((card) => card.name === name);
      // Comes before the unsure entries are skipped, as being there twice is wrong whatever
      // happened to an entry.
      if (stored.length > 1 || shown.length > 1) faults.push(`${name} is there twice`);
      if (isUnsure) continue;
      const [texts, [card]] = [stored[0] && this.kind.texts(stored[0]), shown];
      if (isDeleted) {
        if (texts || card) faults.push(`${name} was deleted and is there`);
        continue;
      }
      if (!texts && !card) faults.push(`${name} is gone`);
      const isUnsaved = card && isEnabled(card.button("save"));
      typed.forEach((text, field) => {
        // A typed text must be stored, or else be shown on a card that can still be saved. The
        // field that somebody else wrote into is exempt.
        if (text && field !== shared && texts?.[field] !== text && !(isUnsaved && card.texts[field] === text))
          faults.push(`${text} was typed, ${texts?.[field]} is stored, ${card?.texts[field]} is shown`);
      });
      // A disabled save button claims that the card is stored, so each field must equal the
      // record, with a missing text shown as empty.
      if (card && !isUnsaved && card.texts.some((text, field) => text !== (texts?.[field] ?? "")))
        faults.push(`${card.texts} is shown as saved, ${texts} is stored`);
      if (other && stored[0]?.period?.start !== other)
        faults.push(`what others wrote beside ${name} is gone`);
    }
    // Catches stored entries that have no known name, which the loop over the stories can't see.
    if (this.server.entries.length > this.stories.size) faults.push("more is stored than was ever entered");
    return faults;
  }
}

test.each(Object.entries(KINDS))(
  "%s end as they were edited, in whatever order",
  async (_name, kind) => {
    for (let round = 0; round < Number(LISTS_ROUNDS); round++) {
      // By default the seeds run from 1 to 12 and the lengths from 2 to 13 steps.
      const seed = Number(LISTS_SEED) + round;
      const sequence = new Sequence(kind, randomFrom(seed));
      const faults = await sequence.play(2 + (round % 12));
      // The seed and the steps are compared so that a failure prints them. Without faults `steps`
      // is false on both sides.
      expect({ seed, faults, steps: faults.length > 0 && sequence.steps }).toEqual({
        seed,
        faults: [],
        steps: false,
      });
    }
  },
  600_000,
);
