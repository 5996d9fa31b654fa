import { createContext, type RefObject, useContext, useEffect } from "react";

/** What Enter in a field does: the fields' save button puts it here for as long as it can be pressed. */
export type Submission = RefObject<(() => void) | undefined>;

export const SubmissionContext = createContext<Submission | undefined>(undefined);

/** Lets Enter do the same as the save button of the form, or of the fields that it was given. */
export function useSubmitOnEnter(submit: (() => void) | undefined, ofFields?: Submission) {
  const ofForm = useContext(SubmissionContext);
  const submission = ofFields ?? ofForm;
  useEffect(() => {
    if (!submission || !submit) return;
    submission.current = submit;
    return () => {
      submission.current = undefined;
    };
  });
}
