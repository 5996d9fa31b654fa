import * as here from "./heldHere";

/** A page that is closed lets go of its names by itself. */
export function hold(name: string): Promise<() => void> {
  if (!navigator.locks) return here.hold(name);
  return new Promise((resolve, reject) => {
    navigator.locks.request(name, () => new Promise<void>((letGo) => resolve(letGo))).catch(reject);
  });
}

/** Those of all open tabs, where the browser can tell: on a secure connection. */
export async function heldNames(): Promise<ReadonlySet<string>> {
  if (!navigator.locks) return here.heldNames();
  const { held = [] } = await navigator.locks.query();
  return new Set(held.flatMap(({ name }) => name ?? []));
}
