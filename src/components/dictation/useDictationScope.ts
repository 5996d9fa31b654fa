import { createContext, useContext } from "react";

/** Apart from the component that sets it, which fields of the first pages have no need of. */
export const ScopeContext = createContext<string | undefined>(undefined);

/** What the fields around here are about. */
export const useDictationScope = () => useContext(ScopeContext);
