/*
 * Turns a questionnaire item into controls and calls itself for the items below it. Each item is
 * first spread over its occurrences: a group becomes a section, a pick list shows a selection of
 * its questions, and other questions get one input for each answer place. Stored items and scope
 * are handed down together, level by level, so that a nested control finds its own answer. Edits
 * don't travel back up this way; they go through `AnswerContext`.
 */
import type { QuestionnaireItem, QuestionnaireResponseItem } from "fhir/r4";
import { Fragment, useContext, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { AddPicker } from "#/components/pickers/AddPicker";
import {
  answerPlaces,
  isAnswered,
  isChoice,
  isPickList,
  occurrencesOf,
  readAnswers,
} from "#/fhir/questionnaireAnswers";
import { AnswerInput } from "./AnswerInput";
import { AnswerContext } from "./answerContext";

/** Where questions are answered in the stored response. */
interface AnsweredPlace {
  /**
   * The response items on the same level as the question, not the whole response.
   */
  stored?: QuestionnaireResponseItem[];
  /**
   * Joined to a link id, it tells the same question in two occurrences of a group apart.
   */
  scope?: string;
}

interface ItemsProps extends AnsweredPlace {
  items?: QuestionnaireItem[];
}

const Items = ({ items = [], ...place }: ItemsProps) =>
  items.map((item) => <QuestionnaireFormItem key={item.linkId} item={item} {...place} />);

interface QuestionnaireFormItemProps extends AnsweredPlace {
  item: QuestionnaireItem;
}

/** One item of a questionnaire with all that lies below it, as often as it was answered. */
export function QuestionnaireFormItem({ item, stored, scope }: QuestionnaireFormItemProps) {
  if (item.type === "display") return <Typography>{item.text}</Typography>;
  return occurrencesOf(item, stored, scope).map((occurrence) => {
    // Items below are looked up inside this occurrence alone; one that isn't stored yet has none.
    const below = { stored: occurrence.stored?.item, scope: occurrence.scope };
    if (item.type === "group") {
      return (
        <Section
          key={occurrence.scope}
          size="sm"
          id={item.linkId + occurrence.scope}
          titleText={item.text}
          bodyStyle={styles.items}
        >
          <Items items={item.item} {...below} />
        </Section>
      );
    }
    // Comes before the inputs are drawn, because a pick list has no input of its own: picking only
    // brings a question into view.
    if (isPickList(item)) return <PickList key={occurrence.scope} item={item} {...below} />;
    // Questions below an answer follow right after its input and carry that answer's own items and
    // scope. Those of a choice are not drawn here.
    return answerPlaces(item, occurrence).map((place) => (
      <Fragment key={place.key}>
        <AnswerInput item={item} answerKey={place.key} stored={place.answers} />
        {!isChoice(item) && place.below && (
          <Items items={item.item} stored={place.below.items} scope={place.below.scope} />
        )}
      </Fragment>
    ));
  });
}

/** Shows those of its questions that are answered or that the user picks. */
function PickList({ item, stored = [], scope = "" }: QuestionnaireFormItemProps) {
  const { entry$, change } = useContext(AnswerContext);
  const questions = item.item ?? [];
  // Worked out once, when the list is first drawn, so a question stays in view while its answer is
  // emptied. With the scope "" the question `wine` is looked up as "wine" among the typed answers,
  // then by link id among the stored ones.
  const [shown, setShown] = useState(() => {
    const typed = entry$.get()?.typed ?? {};
    return questions
      .map(({ linkId }) => linkId)
      .filter(
        (linkId) =>
          linkId + scope in typed ||
          stored.some((answered) => answered.linkId === linkId && isAnswered(answered)),
      );
  });
  // The questions are filtered by this, so they stand in the questionnaire's order and not in the
  // order they were picked.
  const isShown = ({ linkId }: QuestionnaireItem) => shown.includes(linkId);

  /** An answer out of sight must not be saved. */
  function remove(question: QuestionnaireItem) {
    const places = [...readAnswers([question], stored, scope).keys()];
    // The places stay in the change with `undefined` as their value, since leaving them out would
    // say nothing about the stored answers.
    change(Object.fromEntries(places.map((place) => [place, undefined])));
    setShown(shown.filter((other) => other !== question.linkId));
  }

  // A question without a text would be an option without a label. It is still shown if it is
  // answered.
  const offered = questions.filter((question) => question.text && !isShown(question));

  return (
    <View style={styles.items}>
      <Typography>{item.text}</Typography>
      {questions.filter(isShown).map((question) => (
        <View key={question.linkId} style={styles.removable}>
          <View style={styles.question}>
            <QuestionnaireFormItem item={question} stored={stored} scope={scope} />
          </View>
          <Button
            id={`${question.linkId}-delete`}
            type="clear"
            color="warning"
            icon="delete"
            onPress={() => remove(question)}
          />
        </View>
      ))}
      <AddPicker
        id={`ui-questionnaireform-${item.id ?? item.linkId}`}
        placeholder={item.text ?? ""}
        options={Object.fromEntries(offered.map(({ linkId, text }) => [linkId, text ?? ""]))}
        onChange={(linkId) => setShown([...shown, linkId])}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  items: { gap: space.md },
  removable: { flexDirection: "row", alignItems: "center", gap: space.sm },
  question: { flex: 1, minWidth: 0, gap: space.md },
});
