import type {
  Questionnaire,
  QuestionnaireItem,
  QuestionnaireResponse,
  QuestionnaireResponseItem,
  QuestionnaireResponseItemAnswer,
} from "fhir/r4";
import { Fragment } from "react";
import { useTranslation } from "react-i18next";
import { Form } from "#/components/foundation/Form";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { allItems, answerOptions } from "#/fhir/questionnaireAnswers";
import { answerText } from "./answerText";

interface Props {
  item?: QuestionnaireResponse;
  /** Gives chosen answers their labels. */
  template?: Questionnaire;
}

/** A filled-in questionnaire, to read. */
export function QuestionnaireResponseForm({ item, template }: Props) {
  if (!item) return null;
  const questions = new Map(allItems(template?.item).map((question) => [question.linkId, question]));
  return (
    <Form id="ui-questionnaireresponseform">
      <AnsweredItems items={item.item} questions={questions} />
    </Form>
  );
}

interface Questions {
  /** By link id. A code of one may be a plain number in the answer to another. */
  questions: Map<string, QuestionnaireItem>;
}

interface AnsweredItemProps extends Questions {
  item: QuestionnaireResponseItem;
}

function AnsweredItem({ item, questions }: AnsweredItemProps) {
  const { t } = useTranslation();
  const answerTextOf = useLocalized(answerText);
  const question = questions.get(item.linkId);
  const labels = question ? answerOptions(question) : {};
  const textOf = (answer: QuestionnaireResponseItemAnswer) => answerTextOf(answer, labels, t);
  const answers = item.answer ?? [];
  // Where an answer has questions of its own, they stand below it.
  const entries = answers.some((answer) => answer.item)
    ? answers.map((answer) => ({ text: textOf(answer), below: answer.item }))
    : [{ text: answers.map(textOf).filter(Boolean).join("\n"), below: undefined }];
  return (
    <>
      {entries.map(({ text, below }, index) => (
        // The same answer may have been given twice.
        <Fragment key={`${text}-${String(index)}`}>
          <TextArea
            id={`ui-questionnaireresponseform-${item.id ?? item.linkId}`}
            label={item.text ?? question?.text}
            value={text}
          />
          <AnsweredItems items={below} questions={questions} />
        </Fragment>
      ))}
      <AnsweredItems items={item.item} questions={questions} />
    </>
  );
}

const AnsweredItems = ({ items = [], questions }: { items?: QuestionnaireResponseItem[] } & Questions) =>
  items.map((item, index) => (
    // A question may have been answered several times.
    <AnsweredItem key={`${item.linkId}-${String(index)}`} item={item} questions={questions} />
  ));
