import { createContext } from "react";

/**
 * The record whose fields stand below, by its reference. A dictation that is transcribed later returns to the
 * field of that record only: the fields of another patient's record carry the same ids.
 */
export const DictationScope = createContext<string | undefined>(undefined);
