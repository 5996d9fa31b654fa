/*
 * Draws the input for one question of a questionnaire. The item, the key of the answer's place and
 * the stored answers go to useAnswer, which returns the current value and the onChange that the
 * editable controls call. The choice of control runs in a fixed order: read-only, multiple choice,
 * single choice, and then the item's type.
 */
import type { QuestionnaireItem, QuestionnaireResponseItemAnswer } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextInput } from "#/components/foundation/TextInput";
import { DateTimeInput } from "#/components/inputs/DateTimeInput";
import { NumberInput } from "#/components/inputs/NumberInput";
import { QuantityInput, type QuantityValue } from "#/components/inputs/QuantityInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { TextArea } from "#/components/inputs/TextArea";
import { TimeInput } from "#/components/inputs/TimeInput";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { withStoredOption } from "#/fhir/pickedCodings";
import { isChoice, isMultipleChoice, isReadOnly, knownOptions } from "#/fhir/questionnaireAnswers";
import { SIGNED_NUMBERS } from "#/platform/signedNumbers";
import { useAnswer } from "./answerContext";
import { answerText } from "./answerText";

/** A code of its own: an option without one can't be chosen, and an answer could not be taken back. */
const NO_ANSWER = "none";

interface AnswerInputProps {
  item: QuestionnaireItem;
  /** Of the answer's place. */
  answerKey: string;
  /** What is stored there. */
  stored: QuestionnaireResponseItemAnswer[];
}

/** The control that fits a question. */
export function AnswerInput({ item, answerKey, stored }: AnswerInputProps) {
  const { t } = useTranslation();
  // Runs before the read-only return, since hooks must be called in the same order on each render.
  const { value, onChange } = useAnswer(item, answerKey, stored);
  // The id ends with what follows the linkId in answerKey, so the key must begin with the linkId.
  // With linkId "q1" and key "q1-2" the ending is "-2", which keeps repeated places apart.
  const look = {
    id: `ui-questionnaireform-${item.id ?? item.linkId}${answerKey.slice(item.linkId.length)}`,
    name: answerKey,
    label: item.text,
    placeholder: item.text,
  };

  // Shows the stored answers, one per line, not the value from useAnswer.
  if (isReadOnly(item)) {
    const lines = stored.map((answer) => answerText(answer, {}, t));
    return <TextArea id={look.id} label={look.label} value={lines.join("\n")} />;
  }
  const options = knownOptions(item, stored);
  // Asked before isChoice, so an item that meets both tests gets the control for several answers.
  if (isMultipleChoice(item)) {
    return <SelectMultiple {...look} value={value as string[]} options={options} onChange={onChange} />;
  }
  if (isChoice(item)) {
    return <Select {...look} value={value as string} options={options} onChange={onChange} />;
  }
  switch (item.type) {
    // Three states pass through string codes: undefined becomes "none" and back, so an unanswered
    // question stays distinct from a "no".
    case "boolean":
      return (
        <RadioButton
          id={look.id}
          label={item.text}
          options={{ [NO_ANSWER]: "N/A", true: t("yes"), false: t("no") }}
          value={value === undefined ? NO_ANSWER : String(value)}
          onChange={(code) => onChange(code === NO_ANSWER ? undefined : code === "true")}
        />
      );
    case "decimal":
    case "integer":
      // Both number types share this control; whole is set for integers alone.
      return (
        <NumberInput
          {...look}
          whole={item.type === "integer"}
          inputProps={SIGNED_NUMBERS}
          value={value as number}
          onChange={onChange}
        />
      );
    // The unit on offer is taken from the current value itself.
    case "quantity":
      return (
        <QuantityInput
          {...look}
          inputProps={SIGNED_NUMBERS}
          value={value as QuantityValue}
          units={withStoredOption({}, (value as QuantityValue | undefined)?.unit ?? "")}
          onChange={onChange}
        />
      );
    case "date":
      return <DateInput {...look} value={value as string} onChange={onChange} />;
    case "dateTime":
      return <DateTimeInput {...look} value={value as string} onChange={onChange} />;
    case "time":
      return <TimeInput {...look} value={value as string} onChange={onChange} />;
    case "text":
      return <TextAreaInput {...look} transcript value={value as string} onChange={onChange} />;
    // Types without a case above, such as string and url, are answered as plain text.
    default:
      return <TextInput {...look} value={value as string} onChange={onChange} />;
  }
}
