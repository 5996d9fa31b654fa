import type { Encounter, FhirResource, Reference } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useLatest } from "#/components/foundation/useLatest";
import { editsOf, type Fields, fieldsOf, latestOf } from "#/core/entry";
import { useMessage } from "#/core/hooks/useMessage";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { message } from "#/fhir/validation";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { recordKey, useUnsavedWork } from "./unsavedWork";
import { useEntry } from "./useEntry";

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
  setConsultation?: (consultation: Encounter, from: Encounter) => unknown;
  subject?: Reference;
  /** What only this kind of block is told. */
  options?: Options;
  onUpdate?: (item: Item) => unknown;
  onDelete?: (item: Item) => unknown;
}

interface CardRules<Item, Entries, Name> {
  /** Root of the element ids. */
  stem: string;
  /** All that the card can change. */
  fields: readonly Name[];
  /** What the card edits in a form that the record doesn't have, such as a result as it is typed. */
  entries?: (item: Item) => Entries;
  /** Adds what a save stamps; nothing while the record can't be saved. */
  finish?: (draft: Item & Entries) => Item | undefined;
  isComplete?: (draft: Item & Entries) => boolean;
  /** Text key of what keeps a record from being saved. */
  refusal?: (draft: Item & Entries, isStored: boolean) => string | undefined;
  /** For what lies outside the record, which is stored or deleted by then. */
  afterSave?: (draft: Item & Entries, edits: Partial<Item & Entries>, stored: Item) => unknown;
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
 * One record as its card shows and changes it. Only what was changed is saved; a field that somebody else has changed
 * meanwhile shows what it holds now.
 */
export function useRecordCard<
  Item extends FhirResource,
  Name extends string,
  Entries extends object = object,
>(
  {
    item: record,
    index,
    list,
    editable = false,
    autoSave = false,
    onUpdate,
    onDelete,
  }: RecordCardProps<Item>,
  rules: CardRules<Item, Entries, Name>,
) {
  type Shown = Item & Entries;
  type Field = Name & keyof Shown;
  type Update = Partial<Pick<Shown, Field>>;
  const {
    stem,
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
  const { message: shownMessage, setMessage } = useMessage();

  const read = (source: Item): Fields => ({ ...source, ...entries?.(source) });
  const finished = (draft: Shown, source: Item) => {
    const result = finish(draft);
    return result && (withoutAbsent({ ...result, ...absent(entries?.(source)) }) as Item);
  };
  const { entry, tell, store } = useEntry<Item>(work, key, record, {
    read,
    build: (latest) =>
      finished({ ...fieldsOf(latest, read), ...editsOf(latest, read) } as Shown, latestOf(latest)),
    autoSave: autoSave && editable,
    isListed: list !== undefined,
  });

  const item = fieldsOf(entry, read) as Shown;
  // What was never saved must not read as if it were in the record.
  const edits = (editable ? editsOf(entry, read) : {}) as Partial<Shown>;
  const isEdited = Object.keys(edits).length > 0;
  const isNotStored = !!entry.isNew && entry.saves.length === 0;
  const draft: Shown = { ...item, ...edits };

  const change = (fields: Update) => tell({ type: "typed", fields });
  const setterOf = useSetters<Update>(change);

  const send = (by: typeof afterSave, changes: Partial<Shown>) => async (latest: Item) => {
    const answer = await onUpdate?.(latest);
    if (answer !== false) await by?.(draft, changes, { ...latest, ...idIn(answer) });
    return answer;
  };

  async function save() {
    const refused = refusal?.(draft, !isNotStored);
    setMessage(refused ? message(t(refused), "danger") : undefined);
    if (refused) return;
    const changed = finished(draft, record);
    if (changed) await store(changed, send(afterSave, edits), edits);
  }

  async function remove() {
    if ((await onDelete?.(record)) !== false) await afterDelete?.();
  }

  const hasFailed = !!entry.tried && (isNotStored || isEdited);
  const notStoredText = t((!isNotStored && failure) || "ui.record_card.not_stored");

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
    /** Saves these fields alone, without what else is being typed. */
    storeOnly: (fields: Update) => store({ ...latestOf(entry), ...fields }, send(undefined, {}), fields),
    message: shownMessage ?? (hasFailed ? message(notStoredText, "danger") : undefined),
    field: <Each extends Field>(name: Each): RecordField<Shown[Each]> => ({
      editable,
      stored: item[name],
      value: draft[name],
      onChange: setterOf(name),
    }),
    actions: {
      onCancel: isEdited && entry.saves.length === 0 ? () => tell({ type: "taken back" }) : undefined,
      onSave: (isEdited || isNotStored) && isComplete(draft) && !holdsUnclear(draft) ? save : undefined,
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

/** A new record gets its id with the answer. */
const idIn = (answer: unknown) => {
  const { id } = (answer ?? {}) as { id?: string };
  return id ? { id } : {};
};

/** Takes the names away from a record once this lies over it. */
const absent = (entries: object = {}) =>
  Object.fromEntries(Object.keys(entries).map((name) => [name, undefined]));
