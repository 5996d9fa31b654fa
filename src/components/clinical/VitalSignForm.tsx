/*
 * Shows or edits one vital sign in a tile, beside the previous value of the same kind.
 * `readVitalSign` splits the observation into code, number, pressure text and time; the inputs
 * change that draft, and `withVitalSign` turns it back into an observation. The draft's code
 * decides the input: a blood pressure is typed as one text such as 125/88, anything else as a
 * number with its unit. The read-only view formats the observation itself and not the draft.
 */
import type { Observation } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { TextInput } from "#/components/foundation/TextInput";
import { NumberInput } from "#/components/inputs/NumberInput";
import { TextArea } from "#/components/inputs/TextArea";
import { TimeInput } from "#/components/inputs/TimeInput";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { BLOOD_PRESSURE_PANEL, parseBloodPressure } from "#/fhir/bloodPressure";
import { dayKey, formatDate, shortMoment } from "#/fhir/dates";
import { formatObservationValue } from "#/fhir/observationReading";
import { observedAt } from "#/fhir/observationTime";
import { codedConcept } from "#/fhir/pickedCodings";
import { valueInUnitOf, vitalSignCode } from "#/fhir/units";
import { previousVitalSign, readVitalSign, shownUnit, withVitalSign } from "#/fhir/vitalSigns";
import { Icon } from "#/icons/Icon";
import { CodedField, withoutAdding } from "./block/CodedField";
import { RecordCard } from "./block/RecordCard";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";

/** One vital sign, beside the last value of the same. */
export function VitalSignForm(props: RecordCardProps<Observation>) {
  // An absent `list` becomes an empty one, so the search for a previous value has something to go
  // through.
  const { item: observation, list = [], index, editable = false } = props;
  const { t } = useTranslation();
  const codes = useCodeSystem("observation-vitalsignresult");
  const timeText = useLocalized(shortMoment);
  const dateText = useLocalized(formatDate);
  const valueText = useLocalized(formatObservationValue);
  // The initializer runs once, when the form is mounted. Taking the time anew on each render would
  // hand `readVitalSign` a different moment every time.
  const [firstShown] = useState(() => new Date().toISOString());

  const card = useRecordCard(props, {
    stem: "ui-vitalsignform",
    fields: ["code", "value", "pressure", "time"],
    // Passes the fixed moment along with the stored observation, so that reading the same record
    // again gives the same entries.
    entries: (stored) => readVitalSign(stored, firstShown),
    // Starts from the observation as it came in and hands over the draft's code and entries, since
    // value, pressure and time in the draft aren't in the shape of an observation.
    finish: (draft) => withVitalSign(observation, draft.code, draft),
    // Only a pressure that can't be read holds back saving. An empty one passes, and plain numbers
    // aren't checked here.
    isComplete: ({ code, pressure }) => !isInvalid(code, pressure),
    failure: "observation_update_failed",
  });
  const { draft, field, change } = card;
  const { code, value, pressure, time } = draft;
  // Goes by the code in the draft, so picking another code swaps the input at once, before
  // anything is saved.
  const isPressure = vitalSignCode(code) === BLOOD_PRESSURE_PANEL;
  const previous = previousVitalSign(list, observation);
  // Takes the code from the draft as well, so the label and the comparison below follow a newly
  // picked code.
  const unit = shownUnit(observation, vitalSignCode(code));
  // A weight in pounds isn't compared with one in kilograms.
  const previousValue = previous?.valueQuantity && valueInUnitOf({ unit }, previous.valueQuantity);
  const valueLabel = t("ui.vital_sign_form.value");
  // The field takes a time alone.
  const taken = observedAt(observation);
  // Adds the day in brackets when the sign was taken on another day than the one the form first
  // appeared on, as the time alone would mislead. Shown first on 4 May, a value from 3 May gets
  // the date; one from 4 May, or one without a time, keeps the plain label. A form left open past
  // midnight still compares with 4 May.
  const dated = (label: string) =>
    taken && dayKey(taken) !== dayKey(firstShown) ? `${label} (${dateText(taken, "L")})` : label;

  // The arrow after the past value needs both numbers and compares with the draft, so it follows
  // the typing. A missing value or a 0 on either side leaves it out.
  return (
    <RecordCard card={card} id={`ui-vitalform-${index}`} actionsId="-cancelsavedelete" isTile>
      {/* The label with a date stays on one line, so that the fields stand at one height. */}
      <FieldRow shares={[3, 2, 3, 2]}>
        <Ranked as="title">
          <CodedField
            {...field("code")}
            codes={withoutAdding(codes)}
            make={codedConcept}
            id="ui-vitalsignform-code"
            name="code"
            label={t("ui.vital_sign_form.code.label")}
            placeholder={t("ui.vital_sign_form.code.placeholder")}
          />
        </Ranked>
        {!editable ? (
          <Ranked as="number">
            <TextArea id="ui-vitalsignform-value" label={valueLabel} value={valueText(observation)} />
          </Ranked>
        ) : isPressure ? (
          <TextInput
            bordered
            id="ui-vitalsignform-pressure"
            name="pressure"
            label={`${valueLabel} (mmHg)`}
            placeholder="125/88"
            inputProps={{ keyboardType: "numbers-and-punctuation" }}
            value={pressure}
            onChange={(text) => change({ pressure: text })}
            error={isInvalid(code, pressure) ? t("ui.vital_sign_form.blood_pressure_invalid") : undefined}
          />
        ) : (
          <NumberInput
            bordered
            id="ui-vitalsignform-value"
            name="value"
            label={unit ? `${valueLabel} (${unit})` : valueLabel}
            placeholder={t("value")}
            value={value}
            onChange={(typed) => change({ value: typed })}
          />
        )}
        {editable ? (
          <TimeInput
            bordered
            id="ui-vitalsignform-effectivedatetime"
            name="effective_datetime"
            label={dated(t("ui.vital_sign_form.effective_date_time.label"))}
            placeholder={t("ui.vital_sign_form.effective_date_time.placeholder")}
            value={time}
            onChange={(picked) => change({ time: picked })}
          />
        ) : (
          <Ranked as="plain">
            <TextArea
              id="ui-vitalsignform-effectivedatetime"
              label={t("ui.vital_sign_form.effective_date_time.label")}
              value={timeText(taken)}
            />
          </Ranked>
        )}
        <Ranked as="aside">
          <TextArea
            bordered
            id="ui-vitalsignform-pastvalue"
            label={t("ui.vital_sign_form.past_value")}
            value={valueText(previous)}
            append={
              !!previousValue &&
              !!value && (
                <Icon name="arrow-right" size={20} style={previousValue < value ? RISING : undefined} />
              )
            }
          />
        </Ranked>
      </FieldRow>
    </RecordCard>
  );
}

/**
 * Used for the error under the input as well as for `isComplete`, so the two agree. The empty text
 * is let through, which allows a form that nobody has filled in yet.
 */
const isInvalid = (code: Observation["code"], pressure: string) =>
  vitalSignCode(code) === BLOOD_PRESSURE_PANEL && pressure !== "" && !parseBloodPressure(pressure);

/**
 * Turns the right-pointing arrow upwards: from 70 to 75 it points up, while for an equal or lower
 * value it stays pointing right.
 */
const RISING = { transform: [{ rotate: "-90deg" }] };
