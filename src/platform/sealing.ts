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
/** What stands around the encrypted text: its nonce and its authentication tag. */
const FRAME_LENGTH = 12 + 16;

/** The answers that are kept can be megabytes, and no other app can read them here. */
export const sealsAnswers: boolean = false;

const getKey = once(async () => AESEncryptionKey.import(await readOrMakeKey()));

/** Encrypts a text of any size for the plain storage. */
export async function seal(text: string): Promise<string> {
  const box = await aesEncryptAsync(new TextEncoder().encode(text), await getKey());
  return box.combined("base64");
}

/** The sealed text; nothing when it is lost. Rejects when the device can't open it just now. */
export const unseal = (sealed: string): Promise<string | undefined> => openUnlessLost(sealed, { seal, open });

async function open(sealed: string): Promise<string> {
  const box = fromBase64(sealed);
  const bytes = await aesDecryptAsync(AESSealedData.fromCombined(box), await getKey());
  // The ciphers of older devices leave zeros behind the text.
  return new TextDecoder().decode(bytes.subarray(0, box.length - FRAME_LENGTH));
}

async function readOrMakeKey(): Promise<Uint8Array> {
  const stored = await secureStore.getItem(KEY_NAME);
  if (stored) return fromBase64(stored);
  const made = getRandomValues(new Uint8Array(32));
  await secureStore.setItem(KEY_NAME, toBase64(made));
  return made;
}
