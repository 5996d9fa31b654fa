const LONGEST = 100;

// An encoded separator is one again once a file address is decoded, and no address of a file may have brackets.
const UNSAFE = new Set('%?#:*"<>|[]');

const isSafe = (character: string) => character >= " " && character !== "\x7f" && !UNSAFE.has(character);

/** A name for a file in a folder of its own, from a title that anybody may have written. */
export function fileName(title = ""): string {
  const lastSegment = title.split(/[/\\]/).at(-1) ?? "";
  const name = Array.from(lastSegment, (character) => (isSafe(character) ? character : "_"))
    .slice(-LONGEST)
    .join("")
    .trim();
  return /^\.*$/.test(name) ? "document" : name;
}
