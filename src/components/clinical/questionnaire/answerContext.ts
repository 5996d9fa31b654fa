import type { QuestionnaireItem, QuestionnaireResponseItem } from "fhir/r4";
import { createContext, useContext } from "react";
import type { Changes } from "#/components/clinical/block/unsavedWork";
import { useValue } from "#/core/hooks/useValue";
import { type Observable, observable, type Table } from "#/core/observable";
import { type Answer, readAnswer } from "#/fhir/questionnaireAnswers";

interface Answering {
  /** Link id → the item as it is stored. */
  stored: Map<string, QuestionnaireResponseItem>;
  /** Link id → what the user has changed. */
  changes: Observable<Changes | undefined>;
}

export const AnswerContext = createContext<Answering>({
  stored: new Map(),
  changes: observable<Table<Changes>>({}).none,
});

/** The answer to one question. Only its own control follows it. */
export function useAnswer(item: QuestionnaireItem) {
  const { stored, changes } = useContext(AnswerContext);
  const change$ = changes[item.linkId];
  const change = useValue(change$);
  const from = readAnswer(item, stored.get(item.linkId));
  return {
    value: change ? change.to : from,
    onChange: (to: Answer) => change$.set({ from, to }),
  };
}
