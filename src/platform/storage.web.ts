/*
 * Keeps the pairs in one IndexedDB object store and runs each operation in a transaction of its
 * own. Reads resolve with the answers to their requests, a write only when its whole transaction
 * has completed.
 */
import { createStore, promisifyRequest } from "idb-keyval";
import type { StorageChange, StoredEntry } from "./storage";

const database = createStore("talvo", "values");

/**
 * Both ends are included, so a key equal to the prefix counts too: "many/" covers "many/" itself
 * and "many/07", but not "many0".
 */
const under = (prefix: string) => IDBKeyRange.bound(prefix, `${prefix}\uffff`);

export const storage = {
  getItem: (key: string): Promise<string | undefined> =>
    database("readonly", (values) => promisifyRequest<string | undefined>(values.get(key))),

  entries: (prefix: string): Promise<StoredEntry[]> =>
    database("readonly", async (values) => {
      // Both requests are made before either is awaited, so they share one transaction and see the
      // same state. Both answer in the order of the keys, which is why an index pairs a key with
      // its text.
      const [keys, texts] = await Promise.all([
        promisifyRequest(values.getAllKeys(under(prefix))),
        promisifyRequest<string[]>(values.getAll(under(prefix))),
      ]);
      return keys.map((key, index): StoredEntry => [String(key), texts[index] ?? ""]);
    }),

  write: (changes: StorageChange[]): Promise<void> =>
    database("readwrite", (values) => {
      // The requests aren't awaited one by one: they run in the order they are made, so the last
      // change to a repeated key wins, and a request that fails aborts the transaction with the
      // others.
      for (const [key, value] of changes) {
        if (value === undefined) values.delete(key);
        else values.put(value, key);
      }
      // Listens to the transaction rather than to a single request: it resolves on completion and
      // rejects on an abort.
      const done = promisifyRequest(values.transaction);
      // Otherwise it ends with an answer to this page, which may be gone by then.
      values.transaction.commit();
      return done;
    }),
};
