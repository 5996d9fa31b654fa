import type { QuestionnaireItem, QuestionnaireResponseItemAnswer } from "fhir/r4";
import { createContext, useContext, useSyncExternalStore } from "react";
import { type Entry, shownOf } from "#/core/entry";
import { type Observable, observable, type Table } from "#/core/observable";
import { type Answer, type Answers, readAnswer } from "#/fhir/questionnaireAnswers";

/** Where the controls of a form find what was answered and tell what is. */
export interface AnsweredForm {
  entry$: Pick<Observable<Entry | undefined>, "get" | "onChange">;
  change: (answers: Answers) => void;
}

export const AnswerContext = createContext<AnsweredForm>({
  entry$: observable<Table<Entry>>({}).none,
  change: () => undefined,
});

/** One control's answer to a question. Only that control follows it. */
export function useAnswer(item: QuestionnaireItem, key: string, stored: QuestionnaireResponseItemAnswer[]) {
  const { entry$, change } = useContext(AnswerContext);
  const latest = (): Answer => {
    const entry = entry$.get();
    return entry ? shownOf(entry)[key] : NOT_EDITED;
  };
  const value = useSyncExternalStore(entry$.onChange, latest, latest);
  return {
    value: value === NOT_EDITED ? readAnswer(item, stored) : value,
    // An emptied text is no answer.
    onChange: (answer: Answer) => change({ [key]: answer === "" ? undefined : answer }),
  };
}

const NOT_EDITED = Symbol("as it is stored");
