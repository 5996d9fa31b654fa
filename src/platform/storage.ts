import kvStore from "expo-sqlite/kv-store";

export type StoredEntry = [key: string, value: string];
/** Without a value the key is removed. */
export type StorageChange = [key: string, value: string | undefined];

/** The device's plain key-value storage; every operation rejects when the storage fails. */
export const storage = {
  async getItem(key: string): Promise<string | undefined> {
    return (await kvStore.getItem(key)) ?? undefined;
  },

  /** Everything under the keys that begin with this text, in the order of the keys. */
  async entries(prefix: string): Promise<StoredEntry[]> {
    const keys = (await kvStore.getAllKeys()).filter((key) => key.startsWith(prefix)).sort();
    const stored = await kvStore.multiGet(keys);
    return stored.filter((entry): entry is StoredEntry => entry[1] !== null);
  },

  async write(changes: StorageChange[]): Promise<void> {
    const kept = changes.filter((change): change is StoredEntry => change[1] !== undefined);
    const dropped = changes.filter(([, value]) => value === undefined).map(([key]) => key);
    if (kept.length > 0) await kvStore.multiSet(kept);
    if (dropped.length > 0) await kvStore.multiRemove(dropped);
  },
};
