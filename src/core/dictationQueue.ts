import { announcer } from "#/platform/announcer";
import { exclusive } from "#/platform/exclusive";
import { deleteRecording } from "#/platform/recordedFile";
import { seal, unseal } from "#/platform/sealing";
import { storage } from "#/platform/storage";
import { isGivenUp, isRefusal, type Refusals, withRefusal } from "./answers";
import { observable, type Table } from "./observable";
import { persist } from "./persist";
import { noteLost, noteRefusal } from "./refusedWrites";
import { signedInUser } from "./stores";

export type PendingDictation = {
  /** The record that was spoken about, and its field: "Encounter/1/complaint". */
  fieldId: string;
  /** Locale such as "en-US". */
  lang: string;
} & (
  | { /** Key of a recording kept by `putAudio`. */ blobKey: string; uri?: undefined }
  | { /** Address of a recorded file. */ uri: string; blobKey?: undefined }
);

/** Words that have no recording, or need it no longer. */
type Words = Pick<PendingDictation, "fieldId" | "lang"> & {
  transcript: string;
  blobKey?: string;
  uri?: string;
};

type Dictation = ((PendingDictation & { transcript?: undefined }) | Words) & {
  owner?: string;
} & Refusals;

const audioKey = (key: string) => `audio/${key}`;

export const pendingDictations$ = observable<Table<Dictation>>({});
const stored = persist(pendingDictations$, {
  name: "dictations",
  isSealed: true,
  onLost: () => noteLost(),
});

export const loadDictations = (): Promise<void> => stored.load();

export async function putAudio(key: string, recording: Blob): Promise<void> {
  await storage.write([[audioKey(key), await seal(await toDataUrl(recording))]]);
}

export async function getAudio(key: string): Promise<Blob | undefined> {
  const sealed = await storage.getItem(audioKey(key));
  const dataUrl = sealed && (await unseal(sealed));
  return dataUrl ? (await fetch(dataUrl)).blob() : undefined;
}

const kept = announcer();
/** Hears of each recording that has to wait. */
export const onDictationKept = kept.subscribe;

function add(entry: PendingDictation | Words, owner: string | undefined): string {
  const fieldId = currentId(entry.fieldId);
  const id = `${Date.now().toString(36).padStart(9, "0")}-${fieldId}`;
  pendingDictations$[id].set({ ...entry, fieldId, owner, refusals: 0 });
  return id;
}

export function enqueueDictation(entry: PendingDictation, owner = signedInUser()): void {
  add(entry, owner);
  kept.announce();
}

/** Keeps what was heard for a field that isn't shown any more. */
export function keepWords(words: Words, owner: string | undefined): void {
  add(words, owner);
}

/** Whoever sends a recording is waited for, or its words would come twice. */
const whileSending = <T>(id: string, task: () => Promise<T>) => exclusive(`dictations/${id}`, task);

/**
 * Has a new recording transcribed at once. It is in the queue from before it is sent until its words are in the field:
 * if the page ends meanwhile, they come back to it. `take` answers whether the field was there to take them. Answers
 * whether the recording still waits.
 */
export async function transcribeNow(
  entry: PendingDictation,
  owner: string | undefined,
  transcriber: () => Promise<string | undefined>,
  take: (text: string) => boolean,
): Promise<boolean> {
  const id = add(entry, owner);
  const text = await whileSending(id, async () => {
    await stored.save();
    const text = await transcriber();
    // Its form may have been left.
    if (text && pendingDictations$[id].get()) await settle(id, entry, take(text) ? undefined : text);
    return text;
  });
  const isWaiting = !text && !!pendingDictations$[id].get();
  if (isWaiting) kept.announce();
  return isWaiting;
}

/** Without a text the field has nothing more to wait for. */
async function settle(id: string, dictation: PendingDictation, text: string | undefined) {
  if (text) pendingDictations$[id].transcript.set(text);
  else pendingDictations$[id].delete();
  // A restart right now must find the recording or its text.
  await stored.save();
  await dropAudio(dictation);
}

/** Reference that a new record began with → the one it was stored under. Its card goes on with the first. */
const storedReferences = new Map<string, string>();

const currentId = (fieldId: string) =>
  [...storedReferences]
    .reduce((id, [first, stored]) => id.replace(`${first}/`, `${stored}/`), `${fieldId}/`)
    .slice(0, -1);

/** What was spoken about a new record, or into a field of it, stays with it once that has its id, after a restart too. */
export function followRecord(first: string, stored: string): void {
  storedReferences.set(first, stored);
  for (const [id, dictation] of Object.entries(pendingDictations$.get())) {
    if (dictation) pendingDictations$[id].fieldId.set(currentId(dictation.fieldId));
  }
}

/** References of forms that closed before their record was stored. */
const leftForms = new Set<string>();

const isAbout = (record: string, fieldId: string) => `${fieldId}/`.includes(`${record}/`);

/** Whether no field can ever show what is kept for this one. */
export const isFieldGone = (fieldId: string): boolean =>
  [...leftForms].some((form) => isAbout(form, currentId(fieldId)));

/** A form that was left can come back: its patient is chosen again. */
export function enterForm(form: string): void {
  leftForms.delete(form);
}

/** Drops what still waits for the form; tells whether anything did. */
export function leaveForm(form: string): Promise<boolean> {
  leftForms.add(form);
  // A note that is just being transcribed would come back with its text.
  return exclusive("dictations", async () => {
    const waiting = Object.entries(pendingDictations$.get());
    let hasDropped = false;
    for (const [id, dictation] of waiting) {
      if (!dictation || !isAbout(form, dictation.fieldId)) continue;
      pendingDictations$[id].delete();
      await dropAudio(dictation);
      hasDropped = true;
    }
    await stored.save();
    return hasDropped;
  });
}

/** Hands the user's waiting recordings over one after another; a failed one stays for a later replay. */
export function replayDictations(
  transcriber: (entry: PendingDictation) => Promise<string>,
  owner: string | null = signedInUser() ?? null,
): Promise<void> {
  return exclusive("dictations", async () => {
    await loadDictations();
    await refresh();
    for (const [id] of dictationsOf(owner)) await whileSending(id, () => replay(id, transcriber));
    await stored.save();
  });
}

/** Another tab may have had some of them transcribed meanwhile. */
async function refresh() {
  await stored.save();
  await stored.reload();
}

async function replay(id: string, transcriber: (entry: PendingDictation) => Promise<string>) {
  await refresh();
  const dictation = pendingDictations$[id].get();
  if (!dictation) return;
  if (isFieldGone(dictation.fieldId)) return giveUp(id, dictation);
  if (dictation.transcript !== undefined) return;
  try {
    await settle(id, dictation, await transcriber(dictation));
  } catch (error) {
    if (!isRefusal(error)) return;
    const { refusals, refusedAt } = withRefusal(dictation);
    if (isGivenUp({ refusals })) return giveUp(id, dictation);
    pendingDictations$[id].refusals.set(refusals);
    pendingDictations$[id].refusedAt.set(refusedAt);
  }
}

/** The user is told. */
async function giveUp(id: string, dictation: Dictation) {
  const { owner } = dictation;
  await noteRefusal(id, { owner, method: "POST", url: "transcribe", mayBeDone: false });
  pendingDictations$[id].delete();
  await dropAudio(dictation);
}

/** Whether a recording or its text waits for the field. */
export const pendingDictationFor = (fieldId: string): boolean =>
  dictationsOf(signedInUser() ?? null).some(([, dictation]) => dictation.fieldId === currentId(fieldId));

/** The fields of a record for which a recording or its text waits. */
export const waitingFields = (record: string): string[] =>
  dictationsOf(signedInUser() ?? null)
    .filter(([, { fieldId }]) => fieldId.startsWith(`${record}/`))
    .map(([, { fieldId }]) => fieldId.slice(record.length + 1));

/** The text for the field, handed out once. */
export function consumeDictation(fieldId: string): string | undefined {
  const ready = dictationsOf(signedInUser() ?? null).find(
    ([, dictation]) => dictation.fieldId === currentId(fieldId) && dictation.transcript !== undefined,
  );
  if (!ready) return undefined;
  const [id, { transcript }] = ready;
  pendingDictations$[id].delete();
  return transcript;
}

function dictationsOf(owner: string | null): [string, Dictation][] {
  return Object.entries(pendingDictations$.get())
    .filter((entry): entry is [string, Dictation] => entry[1] !== undefined)
    .filter(([, dictation]) => dictation.owner === undefined || dictation.owner === owner)
    .sort(([one], [other]) => one.localeCompare(other));
}

async function dropAudio({ blobKey, uri }: Pick<Dictation, "blobKey" | "uri">) {
  if (uri) deleteRecording(uri);
  if (blobKey) await storage.write([[audioKey(blobKey), undefined]]);
}

function toDataUrl(recording: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(recording);
  });
}
