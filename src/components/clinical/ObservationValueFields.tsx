/*
 * Draws the pickers and number fields for an observation's result, keeping no state of its own:
 * values come in through `fields`, and each edit goes out as an updater through `setFields`. The
 * option lists are put together on every render from translated codes and whatever code is already
 * stored. With `laboratory` set, the result stands beside its unit, and a second row takes both
 * range limits and the interpretation; otherwise the interpretation takes the unit's place. The
 * "none" entry exists only inside the pickers and becomes empty text before it reaches `fields`.
 */
import { useTranslation } from "react-i18next";
import { FieldRow } from "#/components/foundation/FieldRow";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { OptionsMap } from "#/fhir/display";
import { formatQuantity } from "#/fhir/numbers";
import {
  hasOtherRangeUnit,
  type ValueFields,
  type ValueFieldsCheck,
  withLimit,
} from "#/fhir/observationFields";
import { INTERPRETATIONS, QUALITATIVE_VALUES } from "#/fhir/observationValues";
import { codeWords, INTERPRETATION_NAMES, RESULT_NAMES } from "#/fhir/observationWords";
import { withStoredOption } from "#/fhir/pickedCodings";
import { isUnclear } from "#/fhir/unclearNumbers";
import { unitOptions, unitText } from "#/fhir/units";
import { codedKey } from "#/i18n/keys";
import { SIGNED_NUMBERS } from "#/platform/signedNumbers";

interface ObservationValueFieldsProps {
  /** Root of the element ids. */
  id: string;
  fields: ValueFields;
  /**
   * Takes an updater rather than finished fields, so that an edit builds on the newest state and
   * not on the one this render saw.
   */
  setFields: (update: (fields: ValueFields) => ValueFields) => void;
  /**
   * `unitMissing` puts an error on the unit picker, so it is seen only with `laboratory`, where
   * that picker is drawn.
   */
  check: ValueFieldsCheck;
  /** Adds the unit and the reference range. */
  laboratory?: boolean;
  /** The usual unit of the test. */
  testUnit?: string;
}

/** Takes all of an observation's result but its text. */
export function ObservationValueFields(props: ObservationValueFieldsProps) {
  const { id, fields, setFields, check, laboratory = false, testUnit } = props;
  const { t } = useTranslation();
  const wordsOf = useLocalized(codeWords);
  const optionsOf = useLocalized(unitOptions);
  const unitLabel = useLocalized(unitText);
  const quantityText = useLocalized(formatQuantity);
  // Reads only the keys of `codes`; the values in the table play no part. A key "x" becomes the
  // option { x: t(keyOf("x")) }.
  const labelled = (codes: object, keyOf: (code: string) => string) =>
    Object.fromEntries(Object.keys(codes).map((code) => [code, t(keyOf(code))]));
  const results = withStoredOption(
    labelled(QUALITATIVE_VALUES, (code) => codedKey("ui.observation_block.qualitative", code)),
    fields.coded,
    wordsOf(fields.coded, RESULT_NAMES),
  );
  const interpretations = withStoredOption(
    labelled(INTERPRETATIONS, (code) => codedKey("ui.observation_block.interpretation", code)),
    fields.interpretation,
    wordsOf(fields.interpretation, INTERPRETATION_NAMES),
  );
  // "1" is written after the spread, so it replaces any wording `unitOptions` has for that code.
  // This list doesn't go through `withNone`: going back to no unit means picking "1", which is
  // stored as it is and not as empty text.
  const units = withStoredOption(
    { ...optionsOf(testUnit), "1": t("ui.observation_block.unit.none") },
    fields.unit,
    unitLabel({ code: fields.unit }),
  );
  // Lays the changed fields over the latest ones. Spreading `fields` of this render instead could
  // undo another edit made before the next render.
  const change = (changes: Partial<ValueFields>) => setFields((latest) => ({ ...latest, ...changes }));

  const hasOtherUnit = hasOtherRangeUnit(fields);
  const rangeUnit = unitLabel({ code: fields.rangeUnit });
  // Gives a limit's input either a value or a placeholder, never both. With a result in mmol/L and
  // a low limit of 70 in mg/dL, the input stays empty and shows the 70 together with its own unit.
  // The test is for `undefined`, so a limit of 0 is shown this way too.
  const limit = (name: "low" | "high") => {
    const value = fields[name];
    return {
      // Beside a value in another unit the number alone would read as if it were in that. An unclear one has to be
      // corrected all the same.
      ...(hasOtherUnit && value !== undefined && !isUnclear(value)
        ? { placeholder: quantityText({ value, unit: rangeUnit }) }
        : { value }),
      // `name` picks the key: typing 4 into the low field passes { low: 4 }, and clearing it
      // passes { low: undefined }, with the key still there.
      onChange: (typed?: number) => setFields((latest) => withLimit(latest, { [name]: typed })),
    };
  };

  // Serves as the placeholder and as the label of the "none" entry, so taking an interpretation
  // back reads the same as never having picked one.
  const derived = t("ui.observation_block.interpretation.placeholder");
  // Built once and placed in one of two rows, depending on `laboratory`, so its id occurs once in
  // the form.
  const interpretationField = (
    <Select
      bordered
      id={`${id}-interpretation`}
      name="interpretation"
      label={t("ui.observation_block.interpretation.label")}
      placeholder={derived}
      value={fields.interpretation}
      options={withNone(interpretations, fields.interpretation, derived)}
      onChange={(interpretation) => change({ interpretation: codeOf(interpretation) })}
    />
  );
  return (
    <>
      <FieldRow>
        <Select
          bordered
          id={`${id}-qualitative`}
          name="qualitative"
          label={t("ui.observation_block.qualitative.label")}
          placeholder={t("ui.observation_block.qualitative.placeholder")}
          value={fields.coded}
          options={withNone(results, fields.coded, t("ui.observation_block.qualitative.none"))}
          onChange={(coded) => change({ coded: codeOf(coded) })}
        />
        {laboratory ? (
          <Select
            bordered
            id={`${id}-unit`}
            name="unit"
            label={t("ui.observation_block.unit.label")}
            placeholder={t("ui.observation_block.unit.placeholder")}
            value={fields.unit}
            options={units}
            error={check.unitMissing ? t("ui.observation_block.unit.error") : undefined}
            onChange={(unit) => change({ unit })}
          />
        ) : (
          interpretationField
        )}
      </FieldRow>
      {laboratory && (
        <FieldRow shares={[2, 2, 3]}>
          <NumberInput
            bordered
            controls={false}
            inputProps={SIGNED_NUMBERS}
            id={`${id}-rangelow`}
            name="range_low"
            label={t("ui.observation_block.range.low")}
            {...limit("low")}
          />
          <NumberInput
            bordered
            controls={false}
            inputProps={SIGNED_NUMBERS}
            id={`${id}-rangehigh`}
            name="range_high"
            label={t("ui.observation_block.range.high")}
            {...limit("high")}
          />
          {interpretationField}
        </FieldRow>
      )}
    </>
  );
}

/**
 * Must differ from the codes in both lists: `withNone` would overwrite the label of an equal code,
 * and `codeOf` would turn picking it into no choice.
 */
const NONE = "none";

/** Lets a choice be taken back, or a number could never take the place of "Positive". */
const withNone = (options: OptionsMap, chosen: string, label: string): OptionsMap =>
  chosen ? { ...options, [NONE]: label } : options;

/**
 * Empty text is falsy, so once "none" has been picked `withNone` leaves that entry out on the next
 * render. Other codes pass unchanged.
 */
const codeOf = (choice: string) => (choice === NONE ? "" : choice);
