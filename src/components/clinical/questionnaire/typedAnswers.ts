import type { Questionnaire, QuestionnaireResponse } from "fhir/r4";
import { type Changes, useUnsavedWork } from "#/components/clinical/block/unsavedWork";
import { keepWaitingDrafts } from "#/core/hooks/useAutoSave";
import { temp$ } from "#/core/stores";
import { answeredResponse } from "#/fhir/answeredResponse";
import type { Answers } from "#/fhir/questionnaireAnswers";

/** Tells the entries of one form from those of all others. */
export const formKey = (draftId?: string, filledIn?: { id?: string }) =>
  [draftId, filledIn?.id].filter(Boolean).join("-");

export const answersOf = (changes: Changes = {}): Answers =>
  Object.fromEntries(Object.entries(changes).map(([key, { to }]) => [key, to]));

/** What was typed into a template that isn't stored yet, be its form open or not. */
export function useTypedAnswers(template: Questionnaire | undefined, draftId?: string) {
  const key = formKey(draftId, template);
  const changes$ = useUnsavedWork().changes[`QuestionnaireResponse/${key}`];
  const draft$ = temp$.QuestionnaireResponse[key];

  function read(): QuestionnaireResponse {
    const draft = draftId ? (draft$.get() as QuestionnaireResponse | undefined) : undefined;
    const changes = changes$.get();
    const { item = [] } = changes ? answeredResponse(template, undefined, answersOf(changes)) : (draft ?? {});
    return {
      resourceType: "QuestionnaireResponse",
      status: "in-progress",
      questionnaire: template?.id,
      item,
    };
  }

  function forget() {
    changes$.delete();
    // Or the form would still keep them while it closes.
    keepWaitingDrafts();
    if (draftId) draft$.delete();
  }

  return { changes$, read, forget };
}
