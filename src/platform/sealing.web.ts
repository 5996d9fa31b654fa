import { createStore, promisifyRequest } from "idb-keyval";
import { fromBase64, toBase64 } from "./base64";
import { once } from "./once";

const KEY_NAME = "sealing";
const NONCE_LENGTH = 12;
const ALGORITHM = "AES-GCM";

const keys = createStore("talvo-keys", "keys");

const getKey = once(readOrMakeKey);

export async function seal(text: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
  const box = await crypto.subtle.encrypt(
    { name: ALGORITHM, iv },
    await getKey(),
    new TextEncoder().encode(text),
  );
  const sealed = new Uint8Array(NONCE_LENGTH + box.byteLength);
  sealed.set(iv);
  sealed.set(new Uint8Array(box), NONCE_LENGTH);
  return toBase64(sealed);
}

export async function unseal(sealed: string): Promise<string | undefined> {
  const currentKey = await getKey();
  try {
    const bytes = fromBase64(sealed);
    const iv = bytes.subarray(0, NONCE_LENGTH);
    const text = await crypto.subtle.decrypt(
      { name: ALGORITHM, iv },
      currentKey,
      bytes.subarray(NONCE_LENGTH),
    );
    return new TextDecoder().decode(text);
  } catch {
    return undefined;
  }
}

/** The key can be used by this origin's pages but never read out, so a copy of the storage opens nothing. */
async function readOrMakeKey(): Promise<CryptoKey> {
  const made = await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  // One transaction, so that two tabs opened together end with the same key.
  return keys("readwrite", async (store) => {
    const stored = await promisifyRequest<CryptoKey | undefined>(store.get(KEY_NAME));
    if (stored) return stored;
    await promisifyRequest(store.put(made, KEY_NAME));
    return made;
  });
}
