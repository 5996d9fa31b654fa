import { xchacha20poly1305 } from "@noble/ciphers/chacha.js";
import { getRandomBytes } from "expo-crypto";
import { fromBase64, toBase64 } from "./base64";
import { once } from "./once";
import { secureStore } from "./secureStore";

const KEY_NAME = "sealing_key";
const NONCE_LENGTH = 24;

const getKey = once(readOrMakeKey);

/** Encrypts a text of any size for the plain storage. */
export async function seal(text: string): Promise<string> {
  const nonce = getRandomBytes(NONCE_LENGTH);
  const box = xchacha20poly1305(await getKey(), nonce).encrypt(new TextEncoder().encode(text));
  const sealed = new Uint8Array(NONCE_LENGTH + box.length);
  sealed.set(nonce);
  sealed.set(box, NONCE_LENGTH);
  return toBase64(sealed);
}

/** The sealed text; nothing when it was damaged or sealed with a key that no longer exists. */
export async function unseal(sealed: string): Promise<string | undefined> {
  const currentKey = await getKey();
  try {
    const bytes = fromBase64(sealed);
    const cipher = xchacha20poly1305(currentKey, bytes.subarray(0, NONCE_LENGTH));
    return new TextDecoder().decode(cipher.decrypt(bytes.subarray(NONCE_LENGTH)));
  } catch {
    return undefined;
  }
}

async function readOrMakeKey(): Promise<Uint8Array> {
  const stored = await secureStore.getItem(KEY_NAME);
  if (stored) return fromBase64(stored);
  const made = getRandomBytes(32);
  await secureStore.setItem(KEY_NAME, toBase64(made));
  return made;
}
