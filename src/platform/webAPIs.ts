import { getRandomValues, randomUUID } from "expo-crypto";

/** Installs what the device's engine lacks of the web interfaces that the application relies on. */
export function polyfillWebAPIs(): void {
  const crypto = (globalThis.crypto ?? {}) as Partial<Crypto>;
  crypto.getRandomValues ??= getRandomValues as Crypto["getRandomValues"];
  crypto.randomUUID ??= randomUUID as Crypto["randomUUID"];
  globalThis.crypto = crypto as Crypto;
}
