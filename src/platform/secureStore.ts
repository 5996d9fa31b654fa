import { deleteItemAsync, getItemAsync, isAvailableAsync, setItemAsync } from "expo-secure-store";

/** A few short secrets, encrypted by the platform; every operation rejects when the store fails. */
export const secureStore = {
  isAvailable: (): Promise<boolean> => isAvailableAsync(),
  getItem: async (key: string): Promise<string | undefined> => (await getItemAsync(key)) ?? undefined,
  setItem: (key: string, value: string): Promise<void> => setItemAsync(key, value),
  removeItem: (key: string): Promise<void> => deleteItemAsync(key),
};
