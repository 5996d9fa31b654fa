import { createContext } from "react";

/** True in an edited table without room for columns: the inputs of a row then stand below each other. */
export const StackedContext = createContext(false);
