import { createStore, promisifyRequest } from "idb-keyval";
import { fromBase64, toBase64 } from "./base64";
import { onLeaving } from "./leaving.web";
import { once } from "./once";
import { openUnlessLost } from "./openUnlessLost";

const KEY_NAME = "sealing";
const NONCE_LENGTH = 12;
const ALGORITHM = "AES-GCM";

type Bytes = Uint8Array<ArrayBuffer>;

const keys = createStore("talvo-keys", "keys");

export const sealsAnswers = true;

const getKey = once(readOrMakeKey);

/**
 * The browser's cipher answers too late for a page that is being left, and its key can't be read for another one.
 * For that moment each page has a key of its own, which lies sealed beside the text that it has sealed.
 */
interface PageCipher {
  sealedKey: string;
  encrypt: (iv: Bytes, bytes: Bytes) => Uint8Array;
}

/** Between the parts of a text that was sealed in a hurry; no other has it. */
const SEPARATOR = ".";

let pageCipher: PageCipher | undefined;
let isLeaving = false;

onLeaving(() => {
  isLeaving = true;
  // A page that was only hidden goes on.
  setTimeout(() => {
    isLeaving = false;
  }, 1000);
});

const preparePageCipher = once(async () => {
  try {
    pageCipher = await makePageCipher();
  } catch (error) {
    console.warn("What is typed just before leaving may be lost:", error);
  }
});

async function makePageCipher(): Promise<PageCipher> {
  const { gcm } = await import("@noble/ciphers/aes.js");
  const key = crypto.getRandomValues(new Uint8Array(32));
  return {
    sealedKey: toBase64(await encrypt(key)),
    encrypt: (iv, bytes) => gcm(key, iv).encrypt(bytes),
  };
}

export async function seal(text: string): Promise<string> {
  const bytes = new TextEncoder().encode(text);
  if (isLeaving && pageCipher) {
    const iv = newIv();
    return [pageCipher.sealedKey, toBase64(joined(iv, pageCipher.encrypt(iv, bytes)))].join(SEPARATOR);
  }
  // At the start there is nothing to seal yet, and no time to load more.
  if (text) preparePageCipher();
  return toBase64(await encrypt(bytes));
}

/** The sealed text; nothing when it is lost. Rejects when the browser can't open it just now. */
export const unseal = (sealed: string): Promise<string | undefined> => openUnlessLost(sealed, { seal, open });

async function open(sealed: string): Promise<string> {
  const ownKey = await getKey();
  const [box, sealedKey] = sealed.split(SEPARATOR).reverse();
  const key =
    sealedKey === undefined ? ownKey : await importKey(await decrypt(fromBase64(sealedKey), ownKey));
  return new TextDecoder().decode(await decrypt(fromBase64(box), key));
}

async function encrypt(bytes: Bytes): Promise<Bytes> {
  const iv = newIv();
  return joined(
    iv,
    new Uint8Array(await crypto.subtle.encrypt({ name: ALGORITHM, iv }, await getKey(), bytes)),
  );
}

async function decrypt(sealed: Bytes, key: CryptoKey): Promise<Bytes> {
  const iv = sealed.subarray(0, NONCE_LENGTH);
  return new Uint8Array(
    await crypto.subtle.decrypt({ name: ALGORITHM, iv }, key, sealed.subarray(NONCE_LENGTH)),
  );
}

function joined(iv: Bytes, box: Uint8Array): Bytes {
  const sealed = new Uint8Array(iv.length + box.length);
  sealed.set(iv);
  sealed.set(box, iv.length);
  return sealed;
}

const newIv = () => crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));

const importKey = (key: Bytes) => crypto.subtle.importKey("raw", key, ALGORITHM, false, ["decrypt"]);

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
