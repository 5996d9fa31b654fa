import { openDatabaseAsync } from "expo-sqlite";
import { once } from "./once";
import { takeTurns } from "./turns";

export type StoredEntry = [key: string, value: string];
/** Without a value the key is removed. */
export type StorageChange = [key: string, value: string | undefined];

const SCHEMA = `
  PRAGMA journal_mode = WAL;
  CREATE TABLE IF NOT EXISTS stored (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL);
`;
const SET =
  "INSERT INTO stored (key, value) VALUES (?, ?) ON CONFLICT (key) DO UPDATE SET value = excluded.value";
const REMOVE = "DELETE FROM stored WHERE key = ?";
const GET = "SELECT value FROM stored WHERE key = ?";
const GET_RANGE = "SELECT key, value FROM stored WHERE key >= ? AND key < ? ORDER BY key";
const LAST_CHARACTER = "\uffff";

const openDatabase = once(async () => {
  const database = await openDatabaseAsync("talvo.db");
  await database.execAsync(SCHEMA);
  return database;
});

/** The device's plain key-value storage; every operation rejects when the storage fails. */
export const storage = {
  async getItem(key: string): Promise<string | undefined> {
    const database = await openDatabase();
    return (await database.getFirstAsync<{ value: string }>(GET, key))?.value;
  },

  /** Everything under the keys that begin with this text, in the order of the keys. */
  async entries(prefix: string): Promise<StoredEntry[]> {
    const database = await openDatabase();
    const range = [prefix, prefix + LAST_CHARACTER];
    const rows = await database.getAllAsync<{ key: string; value: string }>(GET_RANGE, range);
    return rows.map(({ key, value }) => [key, value]);
  },

  /** All of the changes or none. */
  write: (changes: StorageChange[]): Promise<void> =>
    // The database refuses a transaction while another one is open; it doesn't wait.
    takeTurns("storage", async () => {
      const database = await openDatabase();
      await database.withTransactionAsync(async () => {
        for (const [key, value] of changes) {
          await (value === undefined ? database.runAsync(REMOVE, key) : database.runAsync(SET, key, value));
        }
      });
    }),
};
