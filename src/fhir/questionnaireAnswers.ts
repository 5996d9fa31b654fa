import type {
  Questionnaire,
  QuestionnaireItem,
  QuestionnaireResponse,
  QuestionnaireResponseItem,
  QuestionnaireResponseItemAnswer,
} from "fhir/r4";
import type { OptionsMap } from "./display";

type ItemType = QuestionnaireItem["type"];

/** What a control holds: a text, a number, a quantity, or the chosen codes. */
export type Answer = unknown;

/** Link id → answer. */
export type Answers = Readonly<Record<string, Answer>>;

const ANSWER_KEYS: Partial<Record<ItemType, keyof QuestionnaireResponseItemAnswer>> = {
  boolean: "valueBoolean",
  date: "valueDate",
  dateTime: "valueDateTime",
  decimal: "valueDecimal",
  integer: "valueInteger",
  quantity: "valueQuantity",
  time: "valueTime",
};

const isQuestion = ({ type }: QuestionnaireItem) => type !== "group" && type !== "display";

export const isChoice = ({ type }: QuestionnaireItem) => type === "choice" || type === "open-choice";

/** Its choices are further questions, each of which is answered by itself. */
export const isPickList = (item: QuestionnaireItem) =>
  isChoice(item) && !!item.item?.length && !item.answerOption?.length;

export const isMultipleChoice = (item: QuestionnaireItem) => isChoice(item) && !item.item?.length;

/** With those below them, at every level. */
export const allItems = (items: QuestionnaireItem[] = []): QuestionnaireItem[] =>
  items.flatMap((item) => [item, ...allItems(item.item)]);

/** Code → label of the answers that a question offers. */
export const answerOptions = ({ answerOption = [] }: QuestionnaireItem): OptionsMap =>
  Object.fromEntries(
    answerOption.flatMap(({ valueString, valueCoding }) => {
      if (valueString) return [[valueString, valueString]];
      return valueCoding?.code && valueCoding.display ? [[valueCoding.code, valueCoding.display]] : [];
    }),
  );

const codeOf = ({ valueString, valueCoding }: QuestionnaireResponseItemAnswer) =>
  valueString ?? valueCoding?.code;

/** What the control of a question shows of a stored answer, whichever way that was written. */
export function readAnswer(item: QuestionnaireItem, stored: QuestionnaireResponseItem | undefined): Answer {
  const answers = stored?.answer ?? [];
  if (isMultipleChoice(item)) return answers.flatMap((answer) => codeOf(answer) ?? []);
  const [first] = answers;
  if (!first) return undefined;
  return isChoice(item) ? codeOf(first) : first[ANSWER_KEYS[item.type] ?? "valueString"];
}

/** Every item of a response by its link id. */
export function itemsByLink(items: QuestionnaireResponseItem[] = []): Map<string, QuestionnaireResponseItem> {
  return new Map(items.flatMap((item) => [[item.linkId, item] as const, ...itemsByLink(item.item)]));
}

const isPresent = (answer: Answer) =>
  answer !== undefined &&
  answer !== null &&
  answer !== "" &&
  !(typeof answer === "object" && "unit" in answer && !("value" in answer && answer.value !== undefined));

function answerList(item: QuestionnaireItem, answer: Answer): QuestionnaireResponseItemAnswer[] | undefined {
  if (!isPresent(answer)) return undefined;
  return [{ [ANSWER_KEYS[item.type] ?? "valueString"]: answer }];
}

/** The response with the answers that were changed. All others stay as they are stored, in whatever form. */
export function answeredResponse(
  template: Questionnaire | undefined,
  stored: QuestionnaireResponse | undefined,
  changed: Answers,
): QuestionnaireResponse {
  return {
    ...(stored ?? {
      resourceType: "QuestionnaireResponse",
      ...(template?.id && { questionnaire: template.id }),
    }),
    status: "in-progress",
    item: answeredItems(template?.item, stored?.item, changed) ?? [],
  };
}

function answeredItems(
  questions: QuestionnaireItem[] | undefined,
  stored: QuestionnaireResponseItem[] | undefined,
  changed: Answers,
): QuestionnaireResponseItem[] | undefined {
  if (!questions) return stored;
  const items = [...(stored ?? [])];
  let place = 0;
  for (const question of questions) {
    const found = items.findIndex(({ linkId }) => linkId === question.linkId);
    // What the template has gained since takes its place among the others.
    if (found < 0) items.splice(place, 0, answeredItem(question, undefined, changed));
    else items[found] = answeredItem(question, items[found], changed);
    place = found < 0 ? place + 1 : found + 1;
  }
  return items;
}

function answeredItem(
  question: QuestionnaireItem,
  stored: QuestionnaireResponseItem | undefined,
  changed: Answers,
): QuestionnaireResponseItem {
  const { linkId, text } = question;
  const { answer: storedAnswer, ...item } = stored ?? { linkId, ...(text && { text }) };
  const isChanged = isQuestion(question) && Object.hasOwn(changed, linkId);
  const answer = isChanged ? answerList(question, changed[linkId]) : storedAnswer;
  const items = answeredItems(question.item, stored?.item, changed);
  return { ...item, ...(answer && { answer }), ...(items && { item: items }) };
}

/** The template that a response names, in any of the forms in which it is named. */
export const templateOf = (response: QuestionnaireResponse, templates: readonly Questionnaire[] = []) =>
  templates.find(
    ({ id }) =>
      !!id &&
      !!response.questionnaire &&
      [`Questionnaire/${id}`, `#${id}`, id].includes(response.questionnaire),
  );
