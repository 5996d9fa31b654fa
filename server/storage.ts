/*
 * Keeps JSON in SQLite: FHIR resources by type and id in one table, other records by collection
 * and key in a second. Calls are synchronous, so a piece of work runs to its end before other code
 * of the process gets a turn. The transaction flag and the list of follow-ups belong together:
 * while the flag is set, afterCommit queues its tasks, and transaction runs them after the commit.
 */
import type { FhirResource } from "fhir/r4";
import Database from "libsql";
import { badRequest } from "./httpError";

export type StoredResource = FhirResource & { id: string };
export type ResourceOf<Type extends string> = Extract<StoredResource, { resourceType: Type }>;

interface Row {
  body: string;
}

/** What callers sent as an id or key may be anything, and the driver ends the process at what it can't bind. */
function text(key: unknown) {
  if (typeof key !== "string") throw badRequest("a text expected as id");
  return key;
}

/** A named set of JSON records beside the FHIR resources: accounts, sessions, codes and the like. */
export interface Collection<Item> {
  get(key: string): Item | undefined;
  set(key: string, item: Item): void;
  delete(key: string): void;
  all(): Item[];
}

export class Storage {
  private readonly database: Database.Database;
  private inTransaction = false;
  private followUps: (() => void)[] = [];

  constructor(file: string) {
    this.database = new Database(file);
    // Write-ahead logging lets readers go on while another connection writes, and a locked
    // database is waited for up to five seconds. Tables are created only where missing, so opening
    // an existing file keeps its data.
    this.database.exec(`
      PRAGMA busy_timeout = 5000;
      PRAGMA journal_mode = WAL;
      PRAGMA synchronous = NORMAL;
      CREATE TABLE IF NOT EXISTS resource (
        type TEXT NOT NULL, id TEXT NOT NULL, body TEXT NOT NULL, PRIMARY KEY (type, id)
      );
      CREATE TABLE IF NOT EXISTS record (
        collection TEXT NOT NULL, key TEXT NOT NULL, body TEXT NOT NULL, PRIMARY KEY (collection, key)
      );
    `);
  }

  /**
   * Each read parses a fresh object, so changing it has no effect on the store until it is written
   * back.
   */
  read<Type extends StoredResource["resourceType"]>(type: Type, id: string): ResourceOf<Type> | undefined {
    const row = this.database
      .prepare("SELECT body FROM resource WHERE type = ? AND id = ?")
      .get(type, text(id));
    return row && JSON.parse((row as Row).body);
  }

  /** In the order in which the resources were first stored. */
  list<Type extends StoredResource["resourceType"]>(type: Type): ResourceOf<Type>[] {
    const rows = this.database.prepare("SELECT body FROM resource WHERE type = ? ORDER BY rowid").all(type);
    return (rows as Row[]).map((row) => JSON.parse(row.body));
  }

  /**
   * Writing an existing id replaces only the body. The row keeps its rowid and with it its place
   * in list.
   */
  write<Resource extends StoredResource>(resource: Resource): Resource {
    this.database
      .prepare(
        `INSERT INTO resource (type, id, body) VALUES (?, ?, ?)
         ON CONFLICT (type, id) DO UPDATE SET body = excluded.body`,
      )
      .run(resource.resourceType, text(resource.id), JSON.stringify(resource));
    return resource;
  }

  remove(type: string, id: string) {
    this.database.prepare("DELETE FROM resource WHERE type = ? AND id = ?").run(type, text(id));
  }

  /**
   * Creates nothing by itself: the name is just part of the key, so two collections opened under
   * one name share their records.
   */
  collection<Item>(name: string): Collection<Item> {
    const { database } = this;
    return {
      get(key) {
        const row = database
          .prepare("SELECT body FROM record WHERE collection = ? AND key = ?")
          .get(name, text(key));
        return row && JSON.parse((row as Row).body);
      },
      set(key, item) {
        database
          .prepare(
            `INSERT INTO record (collection, key, body) VALUES (?, ?, ?)
             ON CONFLICT (collection, key) DO UPDATE SET body = excluded.body`,
          )
          .run(name, text(key), JSON.stringify(item));
      },
      delete(key) {
        database.prepare("DELETE FROM record WHERE collection = ? AND key = ?").run(name, text(key));
      },
      all() {
        const rows = database
          .prepare("SELECT body FROM record WHERE collection = ? ORDER BY rowid")
          .all(name);
        return (rows as Row[]).map((row) => JSON.parse(row.body));
      },
    };
  }

  /** Runs what tells others about the work: only once that is stored, and never when it isn't. */
  afterCommit(task: () => void) {
    if (this.inTransaction) this.followUps.push(task);
    else task();
  }

  /** All of the work is stored, or, when it throws, none of it. */
  transaction<Result>(work: () => Result): Result {
    // An inner call joins the outer transaction and has no commit of its own. Its writes are
    // undone only if the error also leaves the outer work.
    if (this.inTransaction) return work();
    this.inTransaction = true;
    this.followUps = [];
    let result: Result;
    // Takes the write lock at the start, so what the work reads can't be changed by another
    // connection before it writes.
    this.database.exec("BEGIN IMMEDIATE");
    try {
      // The work must be synchronous. A promise would be returned at its first await, and the
      // commit would not wait for the rest.
      result = work();
      this.database.exec("COMMIT");
    } catch (error) {
      this.database.exec("ROLLBACK");
      throw error;
    } finally {
      this.inTransaction = false;
    }
    // Reached only after a commit, since a failure has thrown by then. The flag is already down,
    // so a task may open a transaction of its own, and an error in a task no longer undoes the
    // stored work.
    for (const task of this.followUps) task();
    return result;
  }

  close() {
    this.database.close();
  }
}
