/** What the server called an answer when it sent it. A changed copy of the answer has none. */
const versions = new WeakMap<object, string>();

const isObject = (value: unknown): value is object => typeof value === "object" && value !== null;

export const versionOf = (answer: unknown): string | undefined =>
  isObject(answer) ? versions.get(answer) : undefined;

export function rememberVersion(answer: unknown, version: string | null | undefined): void {
  if (version && isObject(answer)) versions.set(answer, version);
}
