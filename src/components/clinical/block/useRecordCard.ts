import type { Encounter, FhirResource, Reference } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useLatest } from "#/components/foundation/useLatest";
import { useAutoSave } from "#/core/hooks/useAutoSave";
import { useMessage } from "#/core/hooks/useMessage";
import { useValue } from "#/core/hooks/useValue";
import { compareObjects } from "#/fhir/compare";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { message } from "#/fhir/validation";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { type Changes, recordKey, useUnsavedWork } from "./unsavedWork";

/** What a block gives the card of each of its records. Alone, a card needs the record only. */
export interface RecordCardProps<Item, Options = unknown> {
  item: Item;
  /** The place in the block's list. */
  index?: number;
  /** All records of the block. */
  list?: readonly Item[];
  id?: string;
  editable?: boolean;
  autoSave?: boolean;
  diagnosis?: boolean;
  consultation?: Encounter;
  setConsultation?: (consultation: Encounter) => unknown;
  subject?: Reference;
  /** What only this kind of block is told. */
  options?: Options;
  onUpdate?: (item: Item) => unknown;
  onDelete?: (item: Item) => unknown;
}

interface CardRules<Item, Entries, Name> {
  /** Root of the element ids. */
  stem: string;
  /** All that the card can change. A stored draft gives these back. */
  fields: readonly Name[];
  /** What the card edits in a form that the record doesn't have, such as a result as it is typed. */
  entries?: (item: Item) => Entries;
  /** Adds what a save stamps; nothing while the record can't be saved. */
  finish?: (draft: Item & Entries) => Item | undefined;
  isComplete?: (draft: Item & Entries) => boolean;
  /** Text key of what a save finds missing. */
  refusal?: (draft: Item & Entries) => string | undefined;
  /** For what lies outside the record, which is stored or deleted by then. */
  afterSave?: (draft: Item & Entries, edits: Partial<Item & Entries>) => unknown;
  afterDelete?: () => unknown;
  /** Text key. */
  failure?: string;
}

/** One field of a record, as the inputs of a card take it. */
export interface RecordField<Value> {
  editable: boolean;
  stored: Value;
  value: Value;
  onChange: (value: Value) => void;
}

/**
 * The draft of one record. It holds the changed fields alone, so that all others stay as the host last gave them;
 * a field that the host changes meanwhile shows the host's value.
 */
export function useRecordCard<
  Item extends FhirResource,
  Name extends string,
  Entries extends object = object,
>(
  { item: record, index, editable = false, autoSave = false, onUpdate, onDelete }: RecordCardProps<Item>,
  rules: CardRules<Item, Entries, Name>,
) {
  type Shown = Item & Entries;
  type Field = Name & keyof Shown;
  type Update = Partial<Pick<Shown, Field>>;
  const {
    stem,
    fields,
    entries,
    finish = (draft) => draft,
    isComplete = () => true,
    refusal,
    afterSave,
    afterDelete,
    failure,
  } = rules;
  const { t } = useTranslation();
  const work = useUnsavedWork();
  const key = recordKey(work, record);
  const changes$ = work.changes[key];
  const changes = useValue(changes$);
  const isSaving = useValue(work.updates[key]) !== undefined;
  const failure$ = work.failures[key];
  const { message: shownMessage, setMessage } = useMessage();

  const withEntries = (source: Item) => ({ ...source, ...entries?.(source) }) as Shown;
  const item = withEntries(record);
  // What was never saved must not read as if it were in the record.
  const edits = editable ? currentEdits(item, changes) : {};
  const isEdited = Object.keys(edits).length > 0;
  const hasFailed = useValue(failure$) === true && isEdited;
  const draft: Shown = { ...item, ...edits };
  const result = () => {
    const finished = finish(draft);
    return finished && (withoutAbsent({ ...finished, ...absent(entries?.(record)) }) as Item);
  };

  const latestItem = useLatest(item);
  function change(update: Update) {
    const updates = Object.entries(update).map(([name, to]) => [
      name,
      { from: latestItem.current[name as keyof Shown], to },
    ]);
    changes$.set((earlier) => ({ ...earlier, ...Object.fromEntries(updates) }));
  }
  const setterOf = useSetters<Update>(change);

  const isRefused = useValue(work.refusals[record.id ?? ""]) === true;
  const isUnconfirmed = !!record.id && work.additions.has(record.id);
  const { clear: dropDraft } = useAutoSave<Item>({
    autoSave: autoSave && editable,
    deps: [changes, record.id],
    edited: isEdited || isSaving,
    // A draft under a temporary id would never be found again.
    resource: record.id && !isUnconfirmed ? record : undefined,
    buildResult: () => typedIn(work.consultationId, withoutFailure(result)),
    setInitialValues: (stored) => {
      if (changes) return;
      const kept = withEntries(stored);
      change(Object.fromEntries(fields.map((name) => [name, kept[name as Field]])) as Update);
    },
  });

  async function save() {
    const refused = refusal?.(draft);
    setMessage(refused ? message(t(refused), "danger") : undefined);
    if (refused) return;
    failure$.delete();
    try {
      const changed = result();
      if (!changed) return;
      if ((await onUpdate?.(changed)) === false) return failure$.set(true);
      await afterSave?.(draft, edits);
      // What was typed during the wait stays.
      changes$.set((latest) => withoutSaved(latest, changes));
      dropDraft();
    } catch (error) {
      console.warn("Record not saved:", error);
      failure$.set(true);
    }
  }

  function cancel() {
    changes$.delete();
    failure$.delete();
    dropDraft();
  }

  async function remove() {
    dropDraft();
    if ((await onDelete?.(record)) !== false) await afterDelete?.();
  }

  const notStored = isRefused || hasFailed;
  const notStoredText = t((!isRefused && failure) || "ui.record_card.not_stored");

  const part = (name?: string) => [stem, name, index].filter((each) => each !== undefined).join("-");

  return {
    /** Element id of a part of the card. */
    part,
    /** Finds the record again; nothing for one that has no id. */
    reference: record.id && key,
    frame: { index, id: part(), titleId: `${stem}-card-${index}-title`, actionsId: part("cancelsavedelete") },
    item,
    draft,
    editable,
    isEdited,
    change,
    message: shownMessage ?? (notStored ? message(notStoredText, "danger") : undefined),
    field: <Each extends Field>(name: Each): RecordField<Shown[Each]> => ({
      editable,
      stored: item[name],
      value: draft[name],
      onChange: setterOf(name),
    }),
    actions: {
      onCancel: isEdited ? cancel : undefined,
      onSave: (isEdited || isRefused) && isComplete(draft) && !holdsUnclear(draft) ? save : undefined,
      onDelete: remove,
    },
  };
}

/** The same function for a field at each draw, so that a key doesn't redraw the pickers beside it. */
function useSetters<Update extends object>(change: (update: Update) => void) {
  const latestChange = useLatest(change);
  const [setters] = useState(() => new Map<keyof Update, (value: unknown) => void>());
  return (name: keyof Update) => {
    const setter = setters.get(name) ?? ((value) => latestChange.current({ [name]: value } as Update));
    setters.set(name, setter);
    return setter;
  };
}

/** What differs from the record as it now is. */
function currentEdits<Shown extends object>(item: Shown, changes: Changes = {}): Partial<Shown> {
  const edits = Object.entries(changes).filter(([name, { from, to, isRefused }]) => {
    const stored = item[name as keyof Shown];
    return (isRefused || compareObjects(from, stored)) && !compareObjects(to, stored);
  });
  return Object.fromEntries(edits.map(([name, { to }]) => [name, to])) as Partial<Shown>;
}

/** Takes the names away from a record once this lies over it. */
const absent = (entries: object = {}) =>
  Object.fromEntries(Object.keys(entries).map((name) => [name, undefined]));

const withoutSaved = (latest: Changes = {}, saved: Changes = {}): Changes =>
  Object.fromEntries(Object.entries(latest).filter(([name, change]) => change !== saved[name]));

/** Who finishes the consultation is told of the draft, also where the record stands outside of it. */
const typedIn = <Item extends FhirResource>(consultationId?: string, draft?: Item): Item | undefined =>
  draft && consultationId
    ? { ...draft, meta: { ...draft.meta, source: `Encounter/${consultationId}` } }
    : draft;

function withoutFailure<Result>(build: () => Result): Result | undefined {
  try {
    return build();
  } catch {
    return undefined;
  }
}
