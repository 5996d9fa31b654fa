const names = new Map<string, Intl.DisplayNames>();

/** The browser knows the names; older ones don't, and tell nothing. */
export function nameOfCountry(iso2: string, language: string): string | undefined {
  if (!Intl.DisplayNames) return undefined;
  const known = names.get(language) ?? new Intl.DisplayNames([language], { type: "region" });
  names.set(language, known);
  return known.of(iso2);
}
