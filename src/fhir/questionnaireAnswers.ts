import type {
  Questionnaire,
  QuestionnaireItem,
  QuestionnaireResponse,
  QuestionnaireResponseItemAnswer as StoredAnswer,
  QuestionnaireResponseItem as StoredItem,
} from "fhir/r4";
import type { OptionsMap } from "./display";
import { withStoredOption } from "./pickedCodings";

type ItemType = QuestionnaireItem["type"];

/** What a control holds: a text, a number, a quantity, or the chosen codes. */
export type Answer = unknown;

/** Key of an answer's place → answer. */
export type Answers = Readonly<Record<string, Answer>>;

export const ANSWER_KEYS: Partial<Record<ItemType, keyof StoredAnswer>> = {
  boolean: "valueBoolean",
  date: "valueDate",
  dateTime: "valueDateTime",
  decimal: "valueDecimal",
  integer: "valueInteger",
  quantity: "valueQuantity",
  time: "valueTime",
  url: "valueUri",
};

export const isQuestion = ({ type }: QuestionnaireItem) => type !== "group" && type !== "display";

/** No control here takes a file or another record; a stored one can be read. */
export const isReadOnly = ({ type }: QuestionnaireItem) => type === "attachment" || type === "reference";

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

/** The way in which this application once stored several choices. */
export const listOf = ({ valueString }: StoredAnswer) =>
  Array.isArray(valueString) ? (valueString as string[]) : undefined;

export const codeOf = ({ valueString, valueCoding }: StoredAnswer) =>
  valueString ?? valueCoding?.code ?? valueCoding?.display;

/** What a question offers, with the stored answers that it no longer does. */
export const knownOptions = (item: QuestionnaireItem, stored: readonly StoredAnswer[]): OptionsMap =>
  stored.reduce(
    (options, answer) => withStoredOption(options, codeOf(answer) ?? "", answer.valueCoding?.display),
    answerOptions(item),
  );

function readValue(item: QuestionnaireItem, answer: StoredAnswer) {
  const value = answer[ANSWER_KEYS[item.type] ?? "valueString"];
  if (value !== undefined) return value;
  if (item.type === "decimal" || item.type === "integer") return answer.valueDecimal ?? answer.valueInteger;
  return ANSWER_KEYS[item.type] ? undefined : (answer.valueUri ?? answer.valueCoding?.display);
}

/** What the control of a question shows of its stored answers, whichever way they were written. */
export function readAnswer(item: QuestionnaireItem, answers: readonly StoredAnswer[]): Answer {
  if (isMultipleChoice(item)) return answers.flatMap((answer) => listOf(answer) ?? codeOf(answer) ?? []);
  const [first] = answers;
  if (!first) return undefined;
  return isChoice(item) ? codeOf(first) : readValue(item, first);
}

/**
 * Tells the places of a response apart: a group or a question may stand there several times, and have several
 * answers, each with questions of its own. The first of each is known by its link id alone.
 */
const within = (scope: string, mark: string, place: number) => (place ? `${scope}/${mark}${place}` : scope);

export interface Occurrence {
  scope: string;
  stored?: StoredItem;
}

/** Where an item of the template stands in a response; once, empty, where it doesn't stand yet. */
export function occurrencesOf(
  { linkId }: QuestionnaireItem,
  items: readonly StoredItem[] = [],
  scope = "",
): Occurrence[] {
  const found = items.filter((item) => item.linkId === linkId);
  if (found.length === 0) return [{ scope }];
  return found.map((stored, place) => ({ stored, scope: within(scope, `${linkId}:`, place) }));
}

export interface AnswerPlace {
  key: string;
  /** What its control shows: all of a multiple choice, else one. */
  answers: StoredAnswer[];
  /** The questions that follow from the answer. */
  below?: { items?: StoredItem[]; scope: string };
}

export const hasOwnItems = ({ answer = [] }: StoredItem) => answer.some(({ item }) => item);

/** One for each control of a question. */
export function answerPlaces(item: QuestionnaireItem, { stored, scope }: Occurrence): AnswerPlace[] {
  const answers = stored?.answer ?? [];
  const beside = { items: stored?.item, scope };
  if (isMultipleChoice(item)) return [{ key: item.linkId + scope, answers, below: beside }];
  if (answers.length === 0) return [{ key: item.linkId + scope, answers, below: beside }];
  return answers.map((answer, place) => {
    const inner = within(scope, `${item.linkId}.`, place);
    const ownItems = stored && hasOwnItems(stored) ? { items: answer.item, scope: inner } : undefined;
    return {
      key: item.linkId + inner,
      answers: [answer],
      below: ownItems ?? (place === 0 ? beside : undefined),
    };
  });
}

/** Key → what its control shows, for all questions of a template. */
export function readAnswers(
  questions: readonly QuestionnaireItem[] = [],
  items?: readonly StoredItem[],
  scope = "",
): Map<string, Answer> {
  const entries = questions.flatMap((question) =>
    occurrencesOf(question, items, scope).flatMap((occurrence) => {
      if (!isQuestion(question)) {
        return [...readAnswers(question.item, occurrence.stored?.item, occurrence.scope)];
      }
      return answerPlaces(question, occurrence).flatMap(({ key, answers, below }) => [
        [key, readAnswer(question, answers)] as const,
        ...(below ? readAnswers(question.item, below.items, below.scope) : []),
      ]);
    }),
  );
  return new Map(entries);
}

export const isAnswered = ({ answer, item }: StoredItem): boolean =>
  !!answer?.length || !!item?.some(isAnswered);

/** The template that a response names, in any of the forms in which it is named. */
export const templateOf = (response: QuestionnaireResponse, templates: readonly Questionnaire[] = []) =>
  templates.find(
    ({ id }) =>
      !!id &&
      !!response.questionnaire &&
      [`Questionnaire/${id}`, `#${id}`, id].includes(response.questionnaire),
  );
