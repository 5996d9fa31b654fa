import { createStore, promisifyRequest } from "idb-keyval";
import { fromBase64, toBase64 } from "./base64";
import { onLeaving } from "./leaving.web";
import { once } from "./once";

const KEY_NAME = "sealing";
const NONCE_LENGTH = 12;
const ALGORITHM = "AES-GCM";

const keys = createStore("talvo-keys", "keys");

const getKey = once(readOrMakeKey);

/**
 * The browser's cipher answers too late for a page that is being left. For that moment its key stream is made
 * beforehand: mixed with it, a text is encrypted at once. No piece of it serves twice.
 */
interface KeyStream {
  iv: Uint8Array<ArrayBuffer>;
  bytes: Uint8Array;
  used: number;
}

const STREAM_LENGTH = 200_000;
/** Between the parts of a text that was sealed in a hurry; no other has it. */
const SEPARATOR = ".";

let stream: KeyStream | undefined;
let isLeaving = false;

onLeaving(() => {
  isLeaving = true;
  // A page that was only hidden goes on.
  setTimeout(() => {
    isLeaving = false;
  }, 1000);
});

export async function seal(text: string): Promise<string> {
  const bytes = new TextEncoder().encode(text);
  if (isLeaving && stream && stream.used + bytes.length <= STREAM_LENGTH) return sealAtOnce(bytes, stream);
  const iv = newIv();
  const box = await encrypt(iv, bytes);
  if (!stream || stream.used > 0) await prepareStream();
  const sealed = new Uint8Array(NONCE_LENGTH + box.length);
  sealed.set(iv);
  sealed.set(box, NONCE_LENGTH);
  return toBase64(sealed);
}

/** The sealed text; nothing when it was damaged or sealed with a key that no longer exists. */
export async function unseal(sealed: string): Promise<string | undefined> {
  const currentKey = await getKey();
  try {
    if (sealed.includes(SEPARATOR)) return await unsealMixed(sealed);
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

async function prepareStream() {
  const iv = newIv();
  stream = { iv, bytes: await keyStream(iv, STREAM_LENGTH), used: 0 };
}

function sealAtOnce(bytes: Uint8Array, { iv, bytes: keyBytes, used }: KeyStream): string {
  stream = { iv, bytes: keyBytes, used: used + bytes.length };
  return [toBase64(iv), used, toBase64(mix(bytes, keyBytes.subarray(used)))].join(SEPARATOR);
}

async function unsealMixed(sealed: string): Promise<string> {
  const [iv, start, mixed] = sealed.split(SEPARATOR);
  const bytes = fromBase64(mixed);
  const keyBytes = await keyStream(fromBase64(iv), Number(start) + bytes.length);
  // Another key leaves no readable text.
  return new TextDecoder("utf-8", { fatal: true }).decode(mix(bytes, keyBytes.subarray(Number(start))));
}

const mix = (bytes: Uint8Array, keyBytes: Uint8Array) => bytes.map((byte, index) => byte ^ keyBytes[index]);

/** What the cipher mixes a text with shows when there is nothing but zeros to encrypt. */
const keyStream = (iv: Uint8Array<ArrayBuffer>, length: number) => encrypt(iv, new Uint8Array(length));

async function encrypt(iv: Uint8Array<ArrayBuffer>, bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array> {
  return new Uint8Array(await crypto.subtle.encrypt({ name: ALGORITHM, iv }, await getKey(), bytes));
}

const newIv = () => crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));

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
