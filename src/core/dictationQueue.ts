import { announcer } from "#/platform/announcer";
import { exclusive } from "#/platform/exclusive";
import { deleteRecording } from "#/platform/recordedFile";
import { seal, unseal } from "#/platform/sealing";
import { storage } from "#/platform/storage";
import { isRefusal, MAX_REFUSALS } from "./answers";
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

type Dictation = PendingDictation & { owner?: string; refusals: number; transcript?: string };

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

export function enqueueDictation(entry: PendingDictation): void {
  const fieldId = currentId(entry.fieldId);
  const id = `${Date.now().toString(36).padStart(9, "0")}-${fieldId}`;
  pendingDictations$[id].set({ ...entry, fieldId, owner: signedInUser(), refusals: 0 });
  kept.announce();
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
    // Another tab may have had some of them transcribed meanwhile.
    await stored.save();
    await stored.reload();
    for (const [id, dictation] of dictationsOf(owner)) {
      if (isFieldGone(dictation.fieldId)) {
        await giveUp(id, dictation);
        continue;
      }
      if (dictation.transcript !== undefined) continue;
      try {
        const transcript = await transcriber(dictation);
        // Nothing heard: the field has nothing to wait for.
        if (transcript) pendingDictations$[id].transcript.set(transcript);
        else pendingDictations$[id].delete();
        // A restart right now must find the recording or its text.
        await stored.save();
        await dropAudio(dictation);
      } catch (error) {
        const refusals = dictation.refusals + (isRefusal(error) ? 1 : 0);
        if (refusals < MAX_REFUSALS) {
          pendingDictations$[id].refusals.set(refusals);
          continue;
        }
        await giveUp(id, dictation);
      }
    }
    await stored.save();
  });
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

async function dropAudio({ blobKey, uri }: PendingDictation) {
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
