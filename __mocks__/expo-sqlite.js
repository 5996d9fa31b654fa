/** The device's database: the same SQL on a database in memory. */
// Outlives a reset of the modules, as the device's storage outlives a restart.
globalThis.__database ??= new (require("libsql"))(":memory:");
const database = globalThis.__database;

/** What the application has stored, for tests to look at and to change. */
const storedValues = {
  clear: () => database.exec("DELETE FROM stored"),
  set: (key, value) => void database.prepare("REPLACE INTO stored VALUES (?, ?)").run(key, value),
  get size() {
    return [...this].length;
  },
  [Symbol.iterator]: () => database.prepare("SELECT key, value FROM stored").raw().all().values(),
};

const openDatabaseAsync = async () => ({
  execAsync: async (sql) => {
    database.exec(sql);
    globalThis.__storedValues = storedValues;
  },
  runAsync: async (sql, ...values) => database.prepare(sql).run(...values.flat()),
  getFirstAsync: async (sql, ...values) => database.prepare(sql).get(...values.flat()) ?? null,
  getAllAsync: async (sql, ...values) => database.prepare(sql).all(...values.flat()),
  withTransactionAsync: async (task) => {
    database.exec("BEGIN");
    try {
      await task();
      database.exec("COMMIT");
    } catch (error) {
      database.exec("ROLLBACK");
      throw error;
    }
  },
});

module.exports = { openDatabaseAsync };
