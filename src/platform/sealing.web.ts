import { createStore, promisifyRequest } from "idb-keyval";
import { fromBase64, toBase64 } from "./base64";
import { CIPHER_KEY_LENGTH, decrypt, encrypt, joinBytes } from "./cipher";
import { once } from "./once";

const KEY_NAME = "sealing";
const NONCE_LENGTH = 12;
const ALGORITHM = "AES-GCM";
/** A photograph would hold up the page for too long. */
const MAX_QUICK_LENGTH = 100_000;
const SEPARATOR = ".";

const keys = createStore("talvo-keys", "keys");

const getKey = once(readOrMakeKey);

interface QuickKey {
  key: Uint8Array;
  /** It is stored with every text that it encrypts, sealed itself. */
  sealed: string;
}

let quickKey: QuickKey | undefined;
const prepareQuickKey = once(async () => {
  const key = randomBytes(CIPHER_KEY_LENGTH);
  quickKey = { key, sealed: await sealBytes(key) };
});

/**
 * The browser's own cipher answers too late for what is stored while the page is being left. Ours is there at
 * once, with a key that lasts as long as the page.
 */
export async function seal(text: string): Promise<string> {
  if (quickKey && text.length <= MAX_QUICK_LENGTH) {
    return quickKey.sealed + SEPARATOR + encrypt(text, quickKey.key, randomBytes);
  }
  const sealed = await sealBytes(new TextEncoder().encode(text));
  await prepareQuickKey();
  return sealed;
}

export async function unseal(sealed: string): Promise<string | undefined> {
  const currentKey = await getKey();
  try {
    const [start, encrypted] = sealed.split(SEPARATOR);
    const bytes = await unsealBytes(start, currentKey);
    return encrypted === undefined ? new TextDecoder().decode(bytes) : decrypt(encrypted, bytes);
  } catch {
    return undefined;
  }
}

async function sealBytes(bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  const iv = randomBytes(NONCE_LENGTH);
  const box = await crypto.subtle.encrypt({ name: ALGORITHM, iv }, await getKey(), bytes);
  return toBase64(joinBytes(iv, new Uint8Array(box)));
}

async function unsealBytes(sealed: string, key: CryptoKey): Promise<Uint8Array> {
  const bytes = fromBase64(sealed);
  const algorithm = { name: ALGORITHM, iv: bytes.subarray(0, NONCE_LENGTH) };
  return new Uint8Array(await crypto.subtle.decrypt(algorithm, key, bytes.subarray(NONCE_LENGTH)));
}

const randomBytes = (count: number) => crypto.getRandomValues(new Uint8Array(count));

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
