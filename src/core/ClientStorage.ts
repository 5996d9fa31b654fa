import { secureStore } from "#/platform/secureStore";
import { storage } from "#/platform/storage";

const SECURE_KEYS = ["fhir_access_token", "fhir_active_login"];
const place = (key: string) => `client/${key}`;

/** Where the client mirrors its token and login. A failing device storage never fails a caller. */
export class ClientStorage {
  async useSecure(key: string): Promise<boolean> {
    return SECURE_KEYS.includes(key) && (await secureStore.isAvailable());
  }

  async getItem(key: string): Promise<string | undefined> {
    return this.attempt(
      key,
      () => secureStore.getItem(key),
      () => storage.getItem(place(key)),
    );
  }

  async setItem(key: string, value: string): Promise<void> {
    await this.attempt(
      key,
      () => secureStore.setItem(key, value),
      () => storage.write([[place(key), value]]),
    );
  }

  async removeItem(key: string): Promise<void> {
    await this.attempt(
      key,
      () => secureStore.removeItem(key),
      () => storage.write([[place(key), undefined]]),
    );
  }

  private async attempt<T>(key: string, secure: () => Promise<T>, plain: () => Promise<T>) {
    try {
      // biome-ignore lint/correctness/useHookAtTopLevel: a question to the storage, not a hook
      if (await this.useSecure(key)) return await secure();
      // A secret is never written in the clear, not even where there is no secure store.
      return SECURE_KEYS.includes(key) ? undefined : await plain();
    } catch {
      return undefined;
    }
  }
}
