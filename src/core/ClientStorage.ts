import { secureStore } from "#/platform/secureStore";
import { storage } from "#/platform/storage";
import { takeTurns } from "#/platform/turns";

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

  /** One after another: a token that takes long to encrypt must not be written after its removal. */
  private attempt<T>(key: string, secure: () => Promise<T>, plain: () => Promise<T>) {
    return takeTurns("client-storage", async () => {
      if (await this.useSecure(key)) return secure();
      // A secret is never written in the clear, not even where there is no secure store.
      return SECURE_KEYS.includes(key) ? undefined : plain();
    }).catch(() => undefined);
  }
}
