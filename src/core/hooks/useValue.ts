import type { Observable } from "#/core/observable";
import { useOutside } from "./useOutside";

/** The node's value; redraws the component when it changes. */
export function useValue<T>(node: Pick<Observable<T>, "get" | "onChange">): T {
  return useOutside(node.onChange, node.get);
}
