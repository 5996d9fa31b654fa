import type { QuestionnaireItem, QuestionnaireResponseItemAnswer } from "fhir/r4";
import { createContext, useContext } from "react";
import type { Changes } from "#/components/clinical/block/unsavedWork";
import { useValue } from "#/core/hooks/useValue";
import { type Observable, observable, type Table } from "#/core/observable";
import { type Answer, readAnswer } from "#/fhir/questionnaireAnswers";

/** Key of an answer's place → what the user has changed there. */
export const AnswerContext = createContext<Observable<Changes | undefined>>(
  observable<Table<Changes>>({}).none,
);

/** One control's answer to a question. Only that control follows it. */
export function useAnswer(item: QuestionnaireItem, key: string, stored: QuestionnaireResponseItemAnswer[]) {
  const change$ = useContext(AnswerContext)[key];
  const change = useValue(change$);
  const from = readAnswer(item, stored);
  return {
    value: change ? change.to : from,
    onChange: (to: Answer) => change$.set({ from, to }),
  };
}
