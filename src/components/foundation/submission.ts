import { createContext, type RefObject } from "react";

/** What Enter in a field does: the form's submit button puts it here for as long as it can be pressed. */
export const SubmissionContext = createContext<RefObject<(() => void) | undefined> | undefined>(undefined);
