import { getRandomValues, randomUUID } from "expo-crypto";

/** Installs what the device's engine lacks of the web interfaces that the application relies on. */
export function polyfillWebAPIs(): void {
  const crypto = (globalThis.crypto ?? {}) as Partial<Crypto>;
  crypto.getRandomValues ??= getRandomValues as Crypto["getRandomValues"];
  crypto.randomUUID ??= randomUUID as Crypto["randomUUID"];
  globalThis.crypto = crypto as Crypto;
  const intl = Intl as { PluralRules?: unknown };
  intl.PluralRules ??= PluralRules;
}

/** Which form a counted word has in the languages of the application: French says "0,5 comprimé", without an s. */
class PluralRules {
  private readonly singular: (count: number) => boolean;

  constructor(language: string) {
    const isFrench = /^(fr|pt)/.test(language);
    this.singular = isFrench ? (count) => Math.abs(count) < 2 : (count) => Math.abs(count) === 1;
  }

  select = (count: number) => (this.singular(count) ? "one" : "other");

  resolvedOptions = () => ({ pluralCategories: ["one", "other"] });
}
