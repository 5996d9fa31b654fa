import { createContext, type RefObject, useContext, useEffect } from "react";

/** What Enter in a field does: the form's submit button puts it here for as long as it can be pressed. */
export const SubmissionContext = createContext<RefObject<(() => void) | undefined> | undefined>(undefined);

/** Lets Enter do the same as the form's submit button, while that can be pressed. */
export function useSubmitOnEnter(submit: (() => void) | undefined) {
  const submission = useContext(SubmissionContext);
  useEffect(() => {
    if (!submission || !submit) return;
    submission.current = submit;
    return () => {
      submission.current = undefined;
    };
  });
}
