/** A tree of keyed texts; a key is the path to a text, joined with dots. */
export interface Catalogue {
  [segment: string]: string | Catalogue;
}

/** The groups of one language; the texts of `flat` stand at the top, outside any group. */
interface Groups {
  flat: Catalogue;
  [group: string]: Catalogue;
}

export type Language = "en" | "es" | "fr" | "pt";

type Catalogues = Partial<Record<Language, Catalogue>>;

/** Both catalogues in one; they may have groups in common. */
export function joined(one: Catalogue, other: Catalogue): Catalogue {
  const all = { ...one };
  for (const [segment, value] of Object.entries(other)) {
    const known = all[segment];
    all[segment] = typeof value === "object" && typeof known === "object" ? joined(known, value) : value;
  }
  return all;
}

export function catalogueOf({ flat, ...groups }: Groups): Catalogue {
  return { ...flat, ...groups };
}

const loadEnglish = async () => catalogueOf(await import("./en"));

/**
 * All but the texts of `first.json`, which come with the application. French is complete; Spanish and Portuguese
 * fall back to English. Each file is a download of its own.
 */
const LOADERS: Record<Language, () => Promise<Catalogues>> = {
  en: async () => ({ en: await loadEnglish() }),
  es: async () => ({ en: await loadEnglish(), es: (await import("./es")).es }),
  fr: async () => ({ fr: catalogueOf(await import("./fr")) }),
  pt: async () => ({ en: await loadEnglish(), pt: (await import("./pt")).pt }),
};

export function isLanguage(code: string): code is Language {
  return Object.hasOwn(LOADERS, code);
}

export function loadCatalogues(code: string): Promise<Catalogues> {
  return LOADERS[isLanguage(code) ? code : "en"]();
}
