/*
 * Keeps secrets in the plain storage, sealed on the way in and opened on the way out. A secret
 * that was never stored and one that is lost both read as undefined.
 */
import { seal, unseal } from "./sealing";
import { storage } from "./storage";

const place = (key: string) => `secret/${key}`;

export const secureStore = {
  /** Browsers offer encryption to pages that came over a secure connection alone. */
  isAvailable: async (): Promise<boolean> => Boolean(globalThis.crypto?.subtle),

  async getItem(key: string): Promise<string | undefined> {
    const sealed = await storage.getItem(place(key));
    return sealed === undefined ? undefined : unseal(sealed);
  },

  async setItem(key: string, value: string): Promise<void> {
    // Sealing comes first, so if it fails nothing is written and the earlier value stays.
    await storage.write([[place(key), await seal(value)]]);
  },

  removeItem: (key: string): Promise<void> => storage.write([[place(key), undefined]]),
};
