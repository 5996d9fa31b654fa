import { useSyncExternalStore } from "react";
import { announcer } from "#/platform/announcer";

/** What a demo server holds that isn't a record. It outlasts the screens, until the page is reloaded. */
export function kept<Value>(value: Value) {
  const { announce, subscribe } = announcer();
  return {
    subscribe,
    get: () => value,
    change(edit: (latest: Value) => Value) {
      value = edit(value);
      announce();
      return value;
    },
  };
}

export const useKept = <Value>({
  subscribe,
  get,
}: Pick<ReturnType<typeof kept<Value>>, "subscribe" | "get">) => useSyncExternalStore(subscribe, get);
