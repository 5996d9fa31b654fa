/** Takes no room on the screen and is on no keyboard. */
const MARK = "\u2063";

/**
 * What stands in a number's place while nobody knows the number: the text as it was typed. Drafts keep it, on the
 * device as well, and nothing that holds one may be saved.
 */
export const unclearNumber = (typed: string) => (MARK + typed) as unknown as number;

export const unclearText = (value: unknown) =>
  typeof value === "string" && value.startsWith(MARK) ? value.slice(MARK.length) : undefined;

export const isUnclear = (value: unknown) => unclearText(value) !== undefined;

/** To be asked of all entries of a form before they are saved. What is computed from an unclear number is none. */
export const holdsUnclear = (entries: unknown): boolean =>
  typeof entries === "object" && entries !== null
    ? Object.values(entries).some(holdsUnclear)
    : isUnclear(entries) || Number.isNaN(entries);
