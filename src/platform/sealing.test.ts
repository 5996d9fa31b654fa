import { xchacha20poly1305 } from "@noble/ciphers/chacha.js";
import { toBase64 } from "./base64";
import { seal, unseal } from "./sealing";
import { secureStore } from "./secureStore";

const TEXT = '{"what":"a private matter, é"}';

it("opens what it has sealed, and nothing that was changed since", async () => {
  const sealed = await seal(TEXT);
  expect(sealed).not.toBe(await seal(TEXT));
  expect(await unseal(sealed)).toBe(TEXT);
  const last = sealed.at(-5) === "A" ? "B" : "A";
  expect(await unseal(sealed.slice(0, -5) + last + sealed.slice(-4))).toBeUndefined();
});

it("opens what earlier versions have sealed", async () => {
  const key = new Uint8Array(32).fill(7);
  const nonce = new Uint8Array(24).fill(9);
  await secureStore.setItem("sealing_key", toBase64(key));
  const box = xchacha20poly1305(key, nonce).encrypt(new TextEncoder().encode(TEXT));
  expect(await unseal(toBase64(new Uint8Array([...nonce, ...box])))).toBe(TEXT);
});
