/*
 * Encrypts text with XChaCha20-Poly1305 into one base64 string that carries its own nonce in
 * front. `decrypt` cuts at the same place, so changing the nonce's length makes everything
 * encrypted before unreadable.
 */
import { xchacha20poly1305 } from "@noble/ciphers/chacha.js";
import { fromBase64, toBase64 } from "./base64";

export const CIPHER_KEY_LENGTH = 32;
const NONCE_LENGTH = 24;

/** The random bytes make the nonce. */
export function encrypt(text: string, key: Uint8Array, randomBytes: (count: number) => Uint8Array): string {
  const nonce = randomBytes(NONCE_LENGTH);
  // For "hello": 24 bytes of nonce, 5 of text and a 16-byte tag make 45 bytes, or 60 characters.
  return toBase64(joinBytes(nonce, xchacha20poly1305(key, nonce).encrypt(new TextEncoder().encode(text))));
}

/** Throws when the text was damaged or encrypted with another key. */
export function decrypt(encrypted: string, key: Uint8Array): string {
  const bytes = fromBase64(encrypted);
  const cipher = xchacha20poly1305(key, bytes.subarray(0, NONCE_LENGTH));
  return new TextDecoder().decode(cipher.decrypt(bytes.subarray(NONCE_LENGTH)));
}

export function joinBytes(start: Uint8Array, end: Uint8Array): Uint8Array {
  const joined = new Uint8Array(start.length + end.length);
  joined.set(start);
  joined.set(end, start.length);
  return joined;
}
