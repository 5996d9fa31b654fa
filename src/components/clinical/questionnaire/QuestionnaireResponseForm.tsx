import type {
  Questionnaire,
  QuestionnaireResponse,
  QuestionnaireResponseItem,
  QuestionnaireResponseItemAnswer,
} from "fhir/r4";
import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { Form } from "#/components/foundation/Form";
import { TextArea } from "#/components/inputs/TextArea";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { formatQuantity } from "#/fhir/numbers";
import { allItems, answerOptions } from "#/fhir/questionnaireAnswers";

interface Props {
  item?: QuestionnaireResponse;
  /** Gives chosen answers their labels. */
  template?: Questionnaire;
}

/** A filled-in questionnaire, to read. */
export function QuestionnaireResponseForm({ item, template }: Props) {
  if (!item?.questionnaire) return null;
  const labels = new Map(
    allItems(template?.item).map((question) => [question.linkId, answerOptions(question)]),
  );
  return (
    <Form id="ui-questionnaireresponseform">
      {item.item?.map((answered) => (
        <AnsweredItem key={answered.linkId} item={answered} labels={labels} />
      ))}
    </Form>
  );
}

interface AnsweredItemProps {
  item: QuestionnaireResponseItem;
  /** By question: a code of one may be a plain number in the answer to another. */
  labels: Map<string, OptionsMap>;
}

function AnsweredItem({ item, labels }: AnsweredItemProps) {
  const { t } = useTranslation();
  const ownLabels = labels.get(item.linkId) ?? {};
  const lines = item.answer?.map((answer) => answerText(answer, ownLabels, t)).filter(Boolean) ?? [];
  return (
    <>
      <TextArea
        id={`ui-questionnaireresponseform-${item.id ?? item.linkId}`}
        label={item.text}
        value={lines.join("\n")}
      />
      {item.item?.map((below) => (
        <AnsweredItem key={below.linkId} item={below} labels={labels} />
      ))}
    </>
  );
}

function answerText(answer: QuestionnaireResponseItemAnswer, labels: OptionsMap, t: TFunction): string {
  const { valueBoolean, valueDate, valueDateTime, valueDecimal, valueInteger } = answer;
  const { valueQuantity, valueString, valueTime, valueCoding } = answer;
  const value: unknown =
    valueBoolean ??
    valueDate ??
    valueDateTime ??
    valueDecimal ??
    valueInteger ??
    valueQuantity ??
    valueString ??
    valueTime ??
    valueCoding?.display ??
    valueCoding?.code;
  if (value === undefined || value === null) return "";
  if (typeof value === "boolean") return t(value ? "yes" : "no");
  if (typeof value === "object" && !Array.isArray(value)) return formatQuantity(value);
  return [value]
    .flat()
    .map((text) => displayCodeableConcept(String(text), labels) || text)
    .join(", ");
}
