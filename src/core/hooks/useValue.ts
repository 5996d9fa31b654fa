import { useSyncExternalStore } from "react";
import type { Observable } from "#/core/observable";

/** The node's value; redraws the component when it changes. */
export function useValue<T>(node: Pick<Observable<T>, "get" | "onChange">): T {
  return useSyncExternalStore(node.onChange, node.get, node.get);
}
