/*
 * Passes on just the language and its setter from the client context.
 */
import { useClient } from "#/core/ClientProvider";

export function useLanguage() {
  const { language, setLanguage } = useClient();
  return { language, setLanguage };
}
