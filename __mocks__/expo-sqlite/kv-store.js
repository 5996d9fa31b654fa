/** The device's key-value storage, in memory. */
// Outlives a reset of the modules, as the device's storage outlives a restart.
globalThis.__storedValues ??= new Map();
const values = globalThis.__storedValues;

module.exports = {
  __esModule: true,
  default: {
    getItem: async (key) => values.get(key) ?? null,
    getAllKeys: async () => [...values.keys()],
    multiGet: async (keys) => keys.map((key) => [key, values.get(key) ?? null]),
    multiSet: async (pairs) => {
      for (const [key, value] of pairs) values.set(key, value);
    },
    multiRemove: async (keys) => {
      for (const key of keys) values.delete(key);
    },
    clear: async () => values.clear(),
  },
};
