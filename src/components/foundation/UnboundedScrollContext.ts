import { createContext } from "react";

/** True where the surroundings scroll already, so that content must not scroll by itself. */
export const UnboundedScrollContext = createContext(false);
