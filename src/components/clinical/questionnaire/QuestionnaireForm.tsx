import type { Questionnaire, QuestionnaireResponse } from "fhir/r4";
import type { ReactNode } from "react";
import { DictationScope } from "#/components/dictation/DictationScope";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { AnswerContext } from "./answerContext";
import { QuestionnaireFormItem } from "./QuestionnaireFormItem";
import { useTypedAnswers } from "./useTypedAnswers";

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
export function QuestionnaireForm(props: QuestionnaireFormProps) {
  const { item, response, draftId } = props;
  return (
    <AnsweredForm {...props}>
      {/* The same before and after the first answers are stored. */}
      <DictationScope of={draftId && `${draftId}/${item?.id}`}>
        {item?.item
          ?.filter(({ readOnly }) => !readOnly)
          .map((question) => (
            <QuestionnaireFormItem key={question.linkId} item={question} stored={response?.item} />
          ))}
      </DictationScope>
    </AnsweredForm>
  );
}

/** Apart from the questions, so that a key redraws this and its own field alone. */
function AnsweredForm({
  item,
  response,
  onConfirm,
  onCancel,
  draftId,
  children,
}: QuestionnaireFormProps & { children: ReactNode }) {
  const { form, typed, save, takeBack } = useTypedAnswers(item, response, draftId);
  const isEdited = Object.keys(typed).length > 0;

  function cancel() {
    takeBack();
    onCancel?.();
  }

  return (
    <AnswerContext value={form}>
      <Form id="ui-questionnaireform">
        {children}
        <CancelSaveDelete
          id="ui-questionnaireform-cancelsavedelete"
          onCancel={onCancel || isEdited ? cancel : undefined}
          onSave={holdsUnclear(typed) ? undefined : () => save(onConfirm)}
        />
      </Form>
    </AnswerContext>
  );
}
