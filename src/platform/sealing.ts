import {
  AESEncryptionKey,
  AESSealedData,
  aesDecryptAsync,
  aesEncryptAsync,
  getRandomValues,
} from "expo-crypto";
import { fromBase64, toBase64 } from "./base64";
import { once } from "./once";
import { secureStore } from "./secureStore";

const KEY_NAME = "sealing_key_aes";
/** Begins what the device's own cipher has sealed. */
const MARK = "aes.";

/** The answers that are kept can be megabytes, and no other app can read them here. */
export const sealsAnswers: boolean = false;

const getKey = once(async () => AESEncryptionKey.import(await readOrMakeKey()));

/** Encrypts a text of any size for the plain storage. */
export async function seal(text: string): Promise<string> {
  const box = await aesEncryptAsync(new TextEncoder().encode(text), await getKey());
  return MARK + (await box.combined("base64"));
}

/** The sealed text; nothing when it was damaged or sealed with a key that no longer exists. */
export async function unseal(sealed: string): Promise<string | undefined> {
  if (!sealed.startsWith(MARK)) return unsealOlder(sealed);
  const key = await getKey();
  try {
    const box = AESSealedData.fromCombined(fromBase64(sealed.slice(MARK.length)));
    const bytes = await aesDecryptAsync(box, key);
    // The ciphers of older devices leave zeros behind the text.
    return new TextDecoder().decode(bytes.subarray(0, box.combinedSize - box.ivSize - box.tagSize));
  } catch {
    return undefined;
  }
}

/** What earlier versions have sealed. */
async function unsealOlder(sealed: string): Promise<string | undefined> {
  const key = await secureStore.getItem("sealing_key");
  if (!key) return undefined;
  const { xchacha20poly1305 } = await import("@noble/ciphers/chacha.js");
  try {
    const bytes = fromBase64(sealed);
    const cipher = xchacha20poly1305(fromBase64(key), bytes.subarray(0, 24));
    return new TextDecoder().decode(cipher.decrypt(bytes.subarray(24)));
  } catch {
    return undefined;
  }
}

async function readOrMakeKey(): Promise<Uint8Array> {
  const stored = await secureStore.getItem(KEY_NAME);
  if (stored) return fromBase64(stored);
  const made = getRandomValues(new Uint8Array(32));
  await secureStore.setItem(KEY_NAME, toBase64(made));
  return made;
}
