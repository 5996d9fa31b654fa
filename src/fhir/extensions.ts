import type { Extension } from "fhir/r4";

type Extended = { extension?: Extension[] };

/** The extension with this url; each further url descends into the extensions of the one found so far. */
export function getExtension(
  element: Extended | undefined | null,
  url: string,
  ...deeper: string[]
): Extension | undefined {
  return [url, ...deeper].reduce<Extended | undefined | null>(
    (found, wanted) => found?.extension?.find((extension) => extension.url === wanted),
    element,
  ) as Extension | undefined;
}

/** The extension with this url, or one whose longer address names the word, as in other systems' records. */
export const extensionAbout = (element: Extended | undefined | null, word: string): Extension | undefined =>
  getExtension(element, word) ?? element?.extension?.find(({ url }) => url?.includes(word));

/** The codes of all extensions with this url, which hold one each. */
export const getExtensionCodes = (element: Extended | undefined | null, url: string): string[] =>
  (element?.extension ?? []).flatMap((extension) =>
    extension.url === url && extension.valueCode ? [extension.valueCode] : [],
  );

/** A list in which this extension has taken the place of the one with its url, or follows the others. */
export const withExtension = (extensions: readonly Extension[] = [], extension: Extension): Extension[] =>
  extensions.some(({ url }) => url === extension.url)
    ? extensions.map((other) => (other.url === extension.url ? { ...other, ...extension } : other))
    : [...extensions, extension];
