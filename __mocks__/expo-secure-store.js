/** The device's store for secrets, in memory. */
// Outlives a reset of the modules, as the device's storage outlives a restart.
globalThis.__storedSecrets ??= new Map();
const values = globalThis.__storedSecrets;

module.exports = {
  isAvailableAsync: async () => true,
  getItemAsync: async (key) => values.get(key) ?? null,
  setItemAsync: async (key, value) => void values.set(key, value),
  deleteItemAsync: async (key) => void values.delete(key),
};
