import type { Extension, Reference } from "fhir/r4";

type Extended = { extension?: Extension[] };
type Identified = { resourceType: string; id?: string };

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

/** "Patient/123", or the empty text for a resource without an id. */
export function getReferenceString(resource: Identified | undefined | null): string {
  return resource?.id ? `${resource.resourceType}/${resource.id}` : "";
}

export function createReference(resource: Identified): Reference {
  return { reference: getReferenceString(resource) };
}

/** Type and id of the resource that a reference "Patient/123" names. */
export function parseReference(reference: Reference | undefined): [type: string, id: string] {
  const [type = "", id = ""] = (reference?.reference ?? "").split("/");
  return [type, id];
}

/** Unique without any coordination: 122 random bits in the usual hyphenated form. */
export function generateId(): string {
  return crypto.randomUUID();
}
