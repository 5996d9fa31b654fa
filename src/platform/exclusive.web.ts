import { takeTurns } from "./turns";

/** Holds across all open tabs where the browser can do that: on a secure connection. */
export function exclusive<T>(name: string, task: () => Promise<T>): Promise<T> {
  return navigator.locks ? (navigator.locks.request(name, task) as Promise<T>) : takeTurns(name, task);
}
