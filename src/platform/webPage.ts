/** So much of a file tells what it is. */
export const BEGINNING = 64;

/** Networks that ask for a sign-in of their own answer every request with their page, also that for a file. */
export function refuseWebPage(beginning: Uint8Array): void {
  if (new TextDecoder().decode(beginning).trimStart().startsWith("<"))
    throw new Error("A web page came in place of the file");
}
