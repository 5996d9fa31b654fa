import type { Questionnaire, QuestionnaireResponse } from "fhir/r4";
import { type Changes, useUnsavedWork } from "#/components/clinical/block/unsavedWork";
import { DictationScope } from "#/components/dictation/DictationScope";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { useAutoSave } from "#/core/hooks/useAutoSave";
import { useValue } from "#/core/hooks/useValue";
import type { Observable } from "#/core/observable";
import { answeredResponse } from "#/fhir/answeredResponse";
import { compareObjects } from "#/fhir/compare";
import { readAnswers } from "#/fhir/questionnaireAnswers";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { AnswerContext } from "./answerContext";
import { QuestionnaireFormItem } from "./QuestionnaireFormItem";
import { answersOf, formKey } from "./typedAnswers";

interface QuestionnaireFormProps {
  item?: Questionnaire;
  /** Answers that are stored already. */
  response?: QuestionnaireResponse;
  /** Answers false when the response wasn't stored; the form then keeps what was typed. */
  onConfirm: (response: QuestionnaireResponse) => unknown;
  onCancel?: () => void;
  /** Tells forms of the same questionnaire apart, so that each keeps its own unfinished answers. */
  draftId?: string;
}

/** Fills in a questionnaire. */
export function QuestionnaireForm({ item, response, onConfirm, onCancel, draftId }: QuestionnaireFormProps) {
  const key = formKey(draftId, response?.id ? response : item);
  const changes = useUnsavedWork().changes[`QuestionnaireResponse/${key}`];
  return (
    <AnswerContext value={changes}>
      <Form id="ui-questionnaireform">
        {/* The same before and after the first answers are stored. */}
        <DictationScope of={draftId && `${draftId}/${item?.id}`}>
          {item?.item
            ?.filter(({ readOnly }) => !readOnly)
            .map((question) => (
              <QuestionnaireFormItem key={question.linkId} item={question} stored={response?.item} />
            ))}
        </DictationScope>
        <Actions {...{ item, response, onConfirm, onCancel, changes }} draftId={draftId && key} />
      </Form>
    </AnswerContext>
  );
}

type ActionsProps = QuestionnaireFormProps & { changes: Observable<Changes | undefined> };

/** Apart from the questions, so that a key redraws this and its own field alone. */
function Actions({ item, response, onConfirm, onCancel, draftId, changes: changes$ }: ActionsProps) {
  const changes = useValue(changes$);
  const build = () => answeredResponse(item, response, answersOf(changes));

  const { clear } = useAutoSave<QuestionnaireResponse>({
    autoSave: !!draftId,
    deps: [changes],
    edited: !!changes,
    resource: draftId
      ? { resourceType: "QuestionnaireResponse", id: draftId, status: "in-progress" }
      : undefined,
    buildResult: () => ({ ...build(), id: draftId }),
    setInitialValues: (draft) => changes$.set((typed) => typed ?? changesOf(item, response, draft)),
  });

  function forget() {
    changes$.delete();
    clear();
  }

  async function save() {
    if ((await onConfirm(build())) !== false) forget();
  }

  function cancel() {
    forget();
    onCancel?.();
  }

  return (
    <CancelSaveDelete
      id="ui-questionnaireform-cancelsavedelete"
      onCancel={onCancel || changes ? cancel : undefined}
      onSave={holdsUnclear(changes) ? undefined : save}
    />
  );
}

/** What a draft answers otherwise than the stored response. */
function changesOf(
  template: Questionnaire | undefined,
  response: QuestionnaireResponse | undefined,
  draft: QuestionnaireResponse,
): Changes {
  const [stored, typed] = [response, draft].map((source) => readAnswers(template?.item, source?.item));
  const answers = [...new Set([...stored.keys(), ...typed.keys()])].map(
    (key) => [key, { from: stored.get(key), to: typed.get(key) }] as const,
  );
  return Object.fromEntries(answers.filter(([, { from, to }]) => !compareObjects(from, to)));
}
