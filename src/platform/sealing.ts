import {
  AESEncryptionKey,
  AESSealedData,
  aesDecryptAsync,
  aesEncryptAsync,
  getRandomValues,
} from "expo-crypto";
import { fromBase64, toBase64 } from "./base64";
import { once } from "./once";
import { openUnlessLost } from "./openUnlessLost";
import { secureStore } from "./secureStore";

const KEY_NAME = "sealing_key_aes";
/** Begins what the device's own cipher has sealed. */
const MARK = "aes.";
/** What stands around the encrypted text: its nonce and its authentication tag. */
const FRAME_LENGTH = 12 + 16;

/** The answers that are kept can be megabytes, and no other app can read them here. */
export const sealsAnswers: boolean = false;

const getKey = once(async () => AESEncryptionKey.import(await readOrMakeKey()));

/** Encrypts a text of any size for the plain storage. */
export async function seal(text: string): Promise<string> {
  const box = await aesEncryptAsync(new TextEncoder().encode(text), await getKey());
  return MARK + (await box.combined("base64"));
}

/** The sealed text; nothing when it is lost. Rejects when the device can't open it just now. */
export const unseal = (sealed: string): Promise<string | undefined> => openUnlessLost(sealed, { seal, open });

async function open(sealed: string): Promise<string> {
  if (!sealed.startsWith(MARK)) return openOlder(sealed);
  const box = fromBase64(sealed.slice(MARK.length));
  const bytes = await aesDecryptAsync(AESSealedData.fromCombined(box), await getKey());
  // The ciphers of older devices leave zeros behind the text.
  return new TextDecoder().decode(bytes.subarray(0, box.length - FRAME_LENGTH));
}

/** What earlier versions have sealed. */
async function openOlder(sealed: string): Promise<string> {
  const key = await secureStore.getItem("sealing_key");
  if (!key) throw new Error("The key of earlier versions is gone");
  const { xchacha20poly1305 } = await import("@noble/ciphers/chacha.js");
  const bytes = fromBase64(sealed);
  const cipher = xchacha20poly1305(fromBase64(key), bytes.subarray(0, 24));
  return new TextDecoder().decode(cipher.decrypt(bytes.subarray(24)));
}

async function readOrMakeKey(): Promise<Uint8Array> {
  const stored = await secureStore.getItem(KEY_NAME);
  if (stored) return fromBase64(stored);
  const made = getRandomValues(new Uint8Array(32));
  await secureStore.setItem(KEY_NAME, toBase64(made));
  return made;
}
