import type { QuestionnaireItem } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextInput } from "#/components/foundation/TextInput";
import { DateTimeInput } from "#/components/inputs/DateTimeInput";
import { NumberInput } from "#/components/inputs/NumberInput";
import { QuantityInput, type QuantityValue } from "#/components/inputs/QuantityInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { TimeInput } from "#/components/inputs/TimeInput";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { answerOptions, isChoice, isMultipleChoice } from "#/fhir/questionnaireAnswers";
import { SIGNED_NUMBERS } from "#/platform/signedNumbers";
import { useAnswer } from "./answerContext";

/** A code of its own: an option without one can't be chosen, and an answer could not be taken back. */
const NO_ANSWER = "none";

/** The control that fits a question. */
export function AnswerInput({ item }: { item: QuestionnaireItem }) {
  const { t } = useTranslation();
  const { value, onChange } = useAnswer(item);
  const look = {
    // A waiting dictation finds its field by id.
    id: `ui-questionnaireform-${item.id ?? item.linkId}`,
    name: item.linkId,
    label: item.text,
    placeholder: item.text,
  };

  if (isMultipleChoice(item)) {
    return (
      <SelectMultiple {...look} value={value as string[]} options={answerOptions(item)} onChange={onChange} />
    );
  }
  if (isChoice(item)) {
    return <Select {...look} value={value as string} options={answerOptions(item)} onChange={onChange} />;
  }
  switch (item.type) {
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
      return (
        <NumberInput {...look} inputProps={SIGNED_NUMBERS} value={value as number} onChange={onChange} />
      );
    case "quantity":
      return (
        <QuantityInput
          {...look}
          inputProps={SIGNED_NUMBERS}
          value={value as QuantityValue}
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
    default:
      return <TextInput {...look} value={value as string} onChange={onChange} />;
  }
}
