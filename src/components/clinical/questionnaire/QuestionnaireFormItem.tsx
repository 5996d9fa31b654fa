import type { QuestionnaireItem } from "fhir/r4";
import { useContext, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { AddPicker } from "#/components/pickers/AddPicker";
import { isChoice, isPickList } from "#/fhir/questionnaireAnswers";
import { AnswerInput } from "./AnswerInput";
import { AnswerContext } from "./answerContext";

const Items = ({ items = [] }: { items?: QuestionnaireItem[] }) =>
  items.map((item) => <QuestionnaireFormItem key={item.linkId} item={item} />);

/** One item of a questionnaire with all that lies below it. */
export function QuestionnaireFormItem({ item }: { item: QuestionnaireItem }) {
  if (item.type === "group") {
    return (
      <Section size="sm" id={item.linkId} titleText={item.text} bodyStyle={styles.items}>
        <Items items={item.item} />
      </Section>
    );
  }
  if (item.type === "display") return <Typography>{item.text}</Typography>;
  if (isPickList(item)) return <PickList item={item} />;
  return (
    <>
      <AnswerInput item={item} />
      {!isChoice(item) && <Items items={item.item} />}
    </>
  );
}

/** Shows those of its questions that the user picks. */
function PickList({ item }: { item: QuestionnaireItem }) {
  const { changes } = useContext(AnswerContext);
  const questions = item.item ?? [];
  const [shown, setShown] = useState(() =>
    questions.map(({ linkId }) => linkId).filter((linkId) => changes[linkId].get()),
  );
  const isShown = ({ linkId }: QuestionnaireItem) => shown.includes(linkId);
  const hide = (linkId: string) => setShown(shown.filter((other) => other !== linkId));
  const offered = questions.filter((question) => question.text && !isShown(question));

  return (
    <View style={styles.items}>
      <Typography>{item.text}</Typography>
      {questions.filter(isShown).map((question) => (
        <View key={question.linkId} style={styles.removable}>
          <View style={styles.question}>
            <QuestionnaireFormItem item={question} />
          </View>
          <Button
            id={`${question.linkId}-delete`}
            type="clear"
            color="warning"
            icon="delete"
            onPress={() => hide(question.linkId)}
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
