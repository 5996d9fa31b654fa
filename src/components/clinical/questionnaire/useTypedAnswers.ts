import type { Questionnaire, QuestionnaireResponse } from "fhir/r4";
import { useUnsavedWork } from "#/components/clinical/block/unsavedWork";
import { useEntry } from "#/components/clinical/block/useEntry";
import { useLatest } from "#/components/foundation/useLatest";
import { editsOf, type Fields, shownOf } from "#/core/entry";
import { answeredResponse } from "#/fhir/answeredResponse";
import { compareObjects } from "#/fhir/compare";
import { readAnswers } from "#/fhir/questionnaireAnswers";
import type { AnsweredForm } from "./answerContext";

/** Where the answers to a template are kept until they are stored. */
export const answersKey = (template?: Questionnaire, draftId?: string) =>
  `QuestionnaireResponse/${draftId ? `${draftId}-${template?.id}` : template?.id}`;

/** What is being answered in a questionnaire, be its form open or not. */
export function useTypedAnswers(
  template: Questionnaire | undefined,
  response: QuestionnaireResponse | undefined,
  /** Tells forms of the same questionnaire apart, and keeps each one's unfinished answers. */
  draftId?: string,
) {
  const work = useUnsavedWork();
  const latestResponse = useLatest(response);
  const key = !draftId && response ? `QuestionnaireResponse/${response.id}` : answersKey(template, draftId);

  /** Only what differs from the response as it now is, which keeps all else in whatever form. */
  function answered(answers: Fields, stored: QuestionnaireResponse | undefined) {
    const known = answersIn(template, stored);
    const changed = Object.keys({ ...known, ...answers })
      .filter((place) => !compareObjects(answers[place], known[place]))
      .map((place) => [place, answers[place]]);
    return answeredResponse(template, stored, Object.fromEntries(changed));
  }

  const { entry, tell, store } = useEntry<Fields>(work, key, answersIn(template, response), {
    build: (latest) => answered(shownOf(latest), response),
    autoSave: !!draftId,
  });

  return {
    form: {
      entry$: work.entries[key],
      change: (answers) => tell({ type: "typed", fields: answers }),
    } satisfies AnsweredForm,
    typed: editsOf(entry),
    /** The host answers `false` if it couldn't store the response; what was typed is unsaved again then. */
    save: (send: (response: QuestionnaireResponse) => unknown) =>
      store(shownOf(entry), (answers) => send(answered(answers, latestResponse.current))),
    takeBack: () => tell({ type: "taken back" }),
  };
}

const answersIn = (template?: Questionnaire, response?: QuestionnaireResponse): Fields =>
  Object.fromEntries(readAnswers(template?.item, response?.item));
