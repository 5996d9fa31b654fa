import type {
  Quantity,
  Questionnaire,
  QuestionnaireItem,
  QuestionnaireResponse,
  QuestionnaireResponseItemAnswer as StoredAnswer,
  QuestionnaireResponseItem as StoredItem,
} from "fhir/r4";
import { enteredInstant } from "./dates";
import type { OptionsMap } from "./display";
import { withStoredOption } from "./pickedCodings";

type ItemType = QuestionnaireItem["type"];

/** What a control holds: a text, a number, a quantity, or the chosen codes. */
export type Answer = unknown;

/** Key of an answer's place → answer. */
export type Answers = Readonly<Record<string, Answer>>;

const ANSWER_KEYS: Partial<Record<ItemType, keyof StoredAnswer>> = {
  boolean: "valueBoolean",
  date: "valueDate",
  dateTime: "valueDateTime",
  decimal: "valueDecimal",
  integer: "valueInteger",
  quantity: "valueQuantity",
  time: "valueTime",
  url: "valueUri",
};

const isQuestion = ({ type }: QuestionnaireItem) => type !== "group" && type !== "display";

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
const listOf = ({ valueString }: StoredAnswer) =>
  Array.isArray(valueString) ? (valueString as string[]) : undefined;

const codeOf = ({ valueString, valueCoding }: StoredAnswer) =>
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

interface Occurrence {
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

interface AnswerPlace {
  key: string;
  /** What its control shows: all of a multiple choice, else one. */
  answers: StoredAnswer[];
  /** The questions that follow from the answer. */
  below?: { items?: StoredItem[]; scope: string };
}

const hasOwnItems = ({ answer = [] }: StoredItem) => answer.some(({ item }) => item);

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

const isPresent = (answer: Answer) =>
  answer !== undefined &&
  answer !== null &&
  answer !== "" &&
  !(typeof answer === "object" && "unit" in answer && !("value" in answer && answer.value !== undefined));

/** A chosen code as the template offers it. */
function choiceAnswer({ answerOption = [] }: QuestionnaireItem, code: string): StoredAnswer {
  const offered = answerOption.find(({ valueCoding }) => valueCoding?.code === code)?.valueCoding;
  return offered ? { valueCoding: offered } : { valueString: code };
}

/** An amount keeps what its control doesn't show, as long as the unit is the same. */
function withAmount(stored: Quantity | undefined, { value, unit }: Quantity): Quantity {
  return stored && stored.unit === unit ? { ...stored, value } : { value, ...(unit && { unit }) };
}

function newAnswer(item: QuestionnaireItem, answer: Answer, stored?: StoredAnswer): StoredAnswer {
  if (isChoice(item)) return choiceAnswer(item, String(answer));
  switch (item.type) {
    case "quantity":
      return { valueQuantity: withAmount(stored?.valueQuantity, answer as Quantity) };
    case "dateTime":
      return { valueDateTime: enteredInstant(String(answer)) };
    default:
      return { [ANSWER_KEYS[item.type] ?? "valueString"]: answer };
  }
}

/** The choices that stay are kept as they are stored. */
const chosenAnswers = (item: QuestionnaireItem, codes: readonly string[], stored: readonly StoredAnswer[]) =>
  codes.map(
    (code) => stored.find((answer) => !listOf(answer) && codeOf(answer) === code) ?? choiceAnswer(item, code),
  );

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
  stored: StoredItem[] | undefined,
  changed: Answers,
  scope = "",
): StoredItem[] | undefined {
  if (!questions) return stored;
  const items = [...(stored ?? [])];
  let place = 0;
  for (const question of questions) {
    for (const occurrence of occurrencesOf(question, stored, scope)) {
      const answered = answeredItem(question, occurrence, changed);
      const found = occurrence.stored ? items.indexOf(occurrence.stored) : -1;
      // What the template has gained since takes its place among the others.
      if (found < 0) items.splice(place, 0, answered);
      else items[found] = answered;
      place = found < 0 ? place + 1 : found + 1;
    }
  }
  return items;
}

function answeredItem(question: QuestionnaireItem, occurrence: Occurrence, changed: Answers): StoredItem {
  const { linkId, text } = question;
  const { stored, scope } = occurrence;
  const { answer: storedAnswer, item: storedItems, ...item } = stored ?? { linkId, ...(text && { text }) };
  const answer = isQuestion(question) ? changedAnswers(question, occurrence, changed) : storedAnswer;
  const items =
    stored && hasOwnItems(stored) ? storedItems : answeredItems(question.item, storedItems, changed, scope);
  return { ...item, ...(answer && { answer }), ...(items && { item: items }) };
}

function changedAnswers(question: QuestionnaireItem, occurrence: Occurrence, changed: Answers) {
  const { stored } = occurrence;
  const places = answerPlaces(question, occurrence);
  const [{ key, answers }] = places;
  if (isMultipleChoice(question)) {
    if (!Object.hasOwn(changed, key)) return stored?.answer;
    const chosen = chosenAnswers(question, (changed[key] as string[] | undefined) ?? [], answers);
    return chosen.length > 0 ? chosen : undefined;
  }
  const result = places.flatMap((place) =>
    changedAnswer(question, place, changed, !!stored && hasOwnItems(stored)),
  );
  return result.length > 0 ? result : undefined;
}

function changedAnswer(
  question: QuestionnaireItem,
  { key, answers: [stored], below }: AnswerPlace,
  changed: Answers,
  holdsItems: boolean,
): StoredAnswer[] {
  const { item: storedItems, ...value } = stored ?? {};
  const isChanged = Object.hasOwn(changed, key);
  const given = isPresent(changed[key]) ? newAnswer(question, changed[key], stored) : undefined;
  const answer = isChanged ? given : stored && value;
  const items = holdsItems
    ? answeredItems(question.item, storedItems, changed, below?.scope)?.filter(
        (item) => storedItems?.some(({ linkId }) => linkId === item.linkId) || isAnswered(item),
      )
    : undefined;
  if (!answer && !items?.some(isAnswered)) return [];
  return [{ ...answer, ...((items?.length || storedItems) && { item: items }) }];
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
