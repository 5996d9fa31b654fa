import { onLeaving } from "#/platform/leaving";
import { seal, unseal } from "#/platform/sealing";
import { secureStore } from "#/platform/secureStore";
import { type StorageChange, storage } from "#/platform/storage";
import { awaitContent, type Observable } from "./observable";

const RETRY_DELAY = 10_000;
const RETRY_PAUSES = [100, 500];

/** Shared by all persisted stores. */
export const persistOptions = { storage, secureStore, saveDelay: 100 };

interface PersistConfig {
  name: string;
  /** Fields that hold secrets: they go to the secure store alone. */
  secretFields?: readonly string[];
  /** Encrypts every field, or those named: for what is confidential but too large for the secure store. */
  isSealed?: boolean | readonly string[];
  /** What is written for a field, where that differs from its value. */
  pack?: (value: unknown) => unknown;
  /** Whether what is stored of a field says the same already, though the value is another one. */
  isStored?: (value: unknown, stored: unknown) => boolean;
  /** The field's value again; nothing when it must not be brought back. */
  unpack?: (stored: unknown) => unknown;
  /**
   * For what the user can't get back from elsewhere: hears of a field that can't be opened any more. One that can't
   * be opened just now is then never written over.
   */
  onLost?: (field: string) => void;
}

type Fields = Record<string, unknown>;

export interface PersistedStore {
  load: () => Promise<void>;
  /** Writes what is still waiting; never rejects. */
  save: () => Promise<void>;
  /** Takes over what another tab has saved, in place of this tab's content. */
  reload: (after?: Promise<void>) => Promise<void>;
}

/**
 * Keeps a store on the device. Each of its top-level fields is saved by itself, so that a change costs
 * as much as the field it touches, and two open tabs don't undo each other's changes.
 */
export function persist<T extends object>(store$: Observable<T>, config: PersistConfig): PersistedStore {
  const { name, secretFields = [], isSealed = false, pack = same, unpack = same, isStored, onLost } = config;
  const { storage, secureStore, saveDelay } = persistOptions;
  const place = (field: string) => `${name}/${field}`;
  const seals = (field: string) => (typeof isSealed === "boolean" ? isSealed : isSealed.includes(field));
  const content = () => store$.get() as Fields;

  const receiveFirst = awaitContent(store$);
  const defaults = content();
  let saved: Fields = defaults;
  let saving: Promise<void> = Promise.resolve();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let loading: Promise<void> | undefined;
  let isOutdated = false;
  const unopened = new Set<string>();

  async function load() {
    saved = await readStored();
    receiveFirst(saved as T);
    store$.onChange(saveSoon);
    onLeaving(save);
    // Makes the key, for which a page that is being left has no time.
    if (isSealed) seal("").catch(() => undefined);
    if (content() !== saved) saveSoon();
  }

  async function reload(after?: Promise<void>) {
    // From here on this tab must not write its old content over the new one.
    isOutdated = true;
    await Promise.all([loading, after]);
    await saving;
    const before = content();
    const receive = awaitContent(store$);
    const stored = await readStored();
    // What is the same keeps its identity, so that nobody redraws for nothing.
    saved = JSON.stringify(stored) === JSON.stringify(before) ? before : stored;
    isOutdated = false;
    receive(saved as T);
  }

  async function readStored(): Promise<Fields> {
    const [plain, secret] = await Promise.all([readPlain().catch(() => []), readSecrets()]);
    const stored = { ...defaults };
    for (const [field, text] of [...plain, ...secret]) {
      const value = parse(text);
      if (value !== undefined) stored[field] = value;
    }
    return stored;
  }

  async function readPlain(): Promise<[string, string][]> {
    const entries = await storage.entries(place(""));
    const found = await Promise.all(
      entries.map(async ([key, text]): Promise<[string, string][]> => {
        const field = key.slice(place("").length);
        if (!seals(field)) return [[field, text]];
        const opened = await openField(field, text);
        return opened === undefined ? [] : [[field, opened]];
      }),
    );
    return found.flat();
  }

  async function openField(field: string, sealed: string): Promise<string | undefined> {
    try {
      const text = await insist(() => unseal(sealed));
      unopened.delete(field);
      if (text === undefined && onLost) {
        onLost(field);
        await storage.write([[place(field), undefined]]);
      }
      return text;
    } catch (error) {
      console.warn(`Not opened for now: ${place(field)}`, error);
      if (onLost) unopened.add(field);
      return undefined;
    }
  }

  async function readSecrets(): Promise<[string, string][]> {
    const found = await Promise.all(
      secretFields.map(async (field): Promise<[string, string][]> => {
        const text = await insist(() => secureStore.getItem(secretName(field))).catch(() => undefined);
        return text === undefined ? [] : [[field, text]];
      }),
    );
    return found.flat();
  }

  function parse(text: string): unknown {
    try {
      return unpack(JSON.parse(text));
    } catch {
      return undefined;
    }
  }

  const secretName = (field: string) => `${name}.${field}`;

  function saveSoon() {
    timer ??= setTimeout(save, saveDelay);
  }

  function save() {
    clearTimeout(timer);
    timer = undefined;
    saving = saving.then(writeChanges).catch(tryAgain);
    return saving;
  }

  /** A full storage may have room by then. */
  function tryAgain() {
    clearTimeout(retry);
    retry = setTimeout(save, RETRY_DELAY);
  }

  async function writeChanges() {
    if (isOutdated) return;
    const now = content();
    const changed = Object.keys({ ...saved, ...now }).filter(
      (field) => !unopened.has(field) && isChanged(now[field], saved[field]),
    );
    if (changed.length === 0) {
      saved = now;
      return;
    }
    const text = (field: string) => (now[field] === undefined ? undefined : JSON.stringify(pack(now[field])));

    const plain = changed.filter((field) => !secretFields.includes(field));
    const changes = await Promise.all(
      plain.map(async (field): Promise<StorageChange> => {
        const plainText = text(field);
        if (plainText === undefined || !seals(field)) return [place(field), plainText];
        // What can't be sealed is never written, and doesn't keep the rest from being saved.
        return [place(field), (await secureStore.isAvailable()) ? await seal(plainText) : undefined];
      }),
    );
    // Where the storage is full, no session may be left beside the profile of another one.
    const secrets = changed.filter((field) => secretFields.includes(field));
    const writeSecrets = (fields: string[]) =>
      Promise.all(fields.map((field) => writeSecret(secretName(field), text(field))));
    await writeSecrets(secrets.filter((field) => now[field] === undefined));
    if (changes.length > 0) await storage.write(changes);
    await writeSecrets(secrets.filter((field) => now[field] !== undefined));
    saved = now;
  }

  function isChanged(value: unknown, stored: unknown) {
    if (value === stored) return false;
    return !isStored || !value || !stored || !isStored(value, stored);
  }

  async function writeSecret(key: string, value: string | undefined) {
    if (!(await secureStore.isAvailable())) return;
    await (value === undefined ? secureStore.removeItem(key) : secureStore.setItem(key, value));
  }

  return {
    load: () => {
      loading ??= load();
      return loading;
    },
    save: () => (loading ? loading.then(save) : Promise.resolve()),
    reload,
  };
}

const same = (value: unknown) => value;

/** The device's keys can be out of reach for a moment, and its memory short. */
async function insist<T>(read: () => Promise<T>): Promise<T> {
  for (const pause of RETRY_PAUSES) {
    try {
      return await read();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return read();
}
