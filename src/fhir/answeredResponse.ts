/*
 * Merges changed answers into a stored questionnaire response by walking the template's questions
 * alongside the stored items. answeredItems goes through one level, answeredItem rebuilds one
 * item, and changedAnswers settles its answers; nested questions lead back to answeredItems with a
 * scope of their own. A key that is absent from the changes means untouched, while a key with an
 * empty value means cleared. New lists and objects are built, and the stored response isn't
 * altered.
 */
import type {
  Quantity,
  Questionnaire,
  QuestionnaireItem,
  QuestionnaireResponse,
  QuestionnaireResponseItemAnswer as StoredAnswer,
  QuestionnaireResponseItem as StoredItem,
} from "fhir/r4";
import { enteredInstant } from "./dates";
import {
  ANSWER_KEYS,
  type Answer,
  type AnswerPlace,
  type Answers,
  answerPlaces,
  codeOf,
  hasOwnItems,
  isAnswered,
  isChoice,
  isMultipleChoice,
  isQuestion,
  listOf,
  type Occurrence,
  occurrencesOf,
} from "./questionnaireAnswers";

/**
 * 0 and false are answers. An amount with a unit but no value, such as { unit: "kg" }, is not,
 * whereas { value: 0, unit: "kg" } is.
 */
const isPresent = (answer: Answer) =>
  answer !== undefined &&
  answer !== null &&
  answer !== "" &&
  !(typeof answer === "object" && "unit" in answer && !("value" in answer && answer.value !== undefined));

/** A chosen code as the template offers it. */
function choiceAnswer({ answerOption = [] }: QuestionnaireItem, code: string): StoredAnswer {
  // A code that the template doesn't offer is stored as plain text instead of being lost.
  const offered = answerOption.find(({ valueCoding }) => valueCoding?.code === code)?.valueCoding;
  return offered ? { valueCoding: offered } : { valueString: code };
}

/** An amount keeps what its control doesn't show, as long as the unit is the same. */
function withAmount(stored: Quantity | undefined, { value, unit }: Quantity): Quantity {
  // From 5 mg to 7 mg a stored system and code stay; from 5 mg to 5 g they are dropped, since they
  // describe the old unit.
  return stored && stored.unit === unit ? { ...stored, value } : { value, ...(unit && { unit }) };
}

function newAnswer(item: QuestionnaireItem, answer: Answer, stored?: StoredAnswer): StoredAnswer {
  // Comes before the switch, so that a choice is stored as a coding whatever its type says there.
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
  // The status is set after the spread and so replaces the stored one. Without a template the
  // stored items pass through unchanged.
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
  // A copy, because splice below would otherwise change the stored list.
  const items = [...(stored ?? [])];
  // Where the next missing item goes. With questions a, b, c and stored items a, c: a is found at
  // 0, so place is 1; b is put in at 1, so place is 2; c is then found at 2.
  let place = 0;
  for (const question of questions) {
    for (const occurrence of occurrencesOf(question, stored, scope)) {
      const answered = answeredItem(question, occurrence, changed);
      // Found by identity, not by linkId, as a repeated question has several items with the same
      // one.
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
  // Answers and nested items are taken off, so that they return only if something is left of them;
  // the item's other fields stay.
  const { answer: storedAnswer, item: storedItems, ...item } = stored ?? { linkId, ...(text && { text }) };
  const answer = isQuestion(question) ? changedAnswers(question, occurrence, changed) : storedAnswer;
  // Where hasOwnItems holds, a question's nested questions are handled beneath its answers in
  // changedAnswer, so the items here stay as stored.
  const items =
    stored && hasOwnItems(stored) ? storedItems : answeredItems(question.item, storedItems, changed, scope);
  return { ...item, ...(answer && { answer }), ...(items && { item: items }) };
}

function changedAnswers(question: QuestionnaireItem, occurrence: Occurrence, changed: Answers) {
  const { stored } = occurrence;
  const places = answerPlaces(question, occurrence);
  // Relies on answerPlaces giving at least one place, even for an unanswered question.
  const [{ key, answers }] = places;
  if (isMultipleChoice(question)) {
    // All choices share the first place's key, so the list under it replaces the stored choices as
    // a whole.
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
  // Asks for the key, not the value: { k: undefined } removes the stored answer, {} keeps it.
  const isChanged = Object.hasOwn(changed, key);
  const given = isPresent(changed[key]) ? newAnswer(question, changed[key], stored) : undefined;
  const answer = isChanged ? given : stored && value;
  // Unanswered items stay if they were stored before; those that the template would add are left
  // out until they are answered.
  const items = holdsItems
    ? answeredItems(question.item, storedItems, changed, below?.scope)?.filter(
        (item) => storedItems?.some(({ linkId }) => linkId === item.linkId) || isAnswered(item),
      )
    : undefined;
  // A cleared answer survives without a value as long as an item beneath it is answered, so that
  // clearing it doesn't take those along.
  if (!answer && !items?.some(isAnswered)) return [];
  return [{ ...answer, ...((items?.length || storedItems) && { item: items }) }];
}
