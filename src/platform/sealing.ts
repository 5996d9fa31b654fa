import { getRandomBytes } from "expo-crypto";
import { fromBase64, toBase64 } from "./base64";
import { CIPHER_KEY_LENGTH, decrypt, encrypt } from "./cipher";
import { once } from "./once";
import { secureStore } from "./secureStore";

const KEY_NAME = "sealing_key";

const getKey = once(readOrMakeKey);

/** Encrypts a text of any size for the plain storage. */
export async function seal(text: string): Promise<string> {
  return encrypt(text, await getKey(), getRandomBytes);
}

/** The sealed text; nothing when it was damaged or sealed with a key that no longer exists. */
export async function unseal(sealed: string): Promise<string | undefined> {
  const currentKey = await getKey();
  try {
    return decrypt(sealed, currentKey);
  } catch {
    return undefined;
  }
}

async function readOrMakeKey(): Promise<Uint8Array> {
  const stored = await secureStore.getItem(KEY_NAME);
  if (stored) return fromBase64(stored);
  const made = getRandomBytes(CIPHER_KEY_LENGTH);
  await secureStore.setItem(KEY_NAME, toBase64(made));
  return made;
}
