import { useTranslation } from "react-i18next";
import { FieldRow } from "#/components/foundation/FieldRow";
import { NumberInput } from "#/components/inputs/NumberInput";
import { TextArea } from "#/components/inputs/TextArea";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { OptionsMap } from "#/fhir/display";
import { formatNumber } from "#/fhir/numbers";
import type { ValueFields, ValueFieldsCheck } from "#/fhir/observationFields";
import { INTERPRETATIONS, QUALITATIVE_VALUES } from "#/fhir/observationValues";
import { ownEntry } from "#/fhir/ownEntry";
import { withStoredOption } from "#/fhir/pickedCodings";
import { LAB_UNITS } from "#/fhir/units";
import { codedKey } from "#/i18n/keys";
import { SIGNED_NUMBERS } from "#/platform/signedNumbers";

interface ObservationValueFieldsProps {
  /** Root of the element ids. */
  id: string;
  editable?: boolean;
  fields: ValueFields;
  setFields: (update: (fields: ValueFields) => ValueFields) => void;
  check: ValueFieldsCheck;
  /** Adds the unit and the reference range. */
  laboratory?: boolean;
}

/** All of an observation's result but its text. */
export function ObservationValueFields(props: ObservationValueFieldsProps) {
  const { id, editable = false, fields, setFields, check, laboratory = false } = props;
  const { t } = useTranslation();
  const numberText = useLocalized(formatNumber);
  const labelled = (codes: object, keyOf: (code: string) => string) =>
    Object.fromEntries(Object.keys(codes).map((code) => [code, t(keyOf(code))]));
  const results = labelled(QUALITATIVE_VALUES, (code) => codedKey("ui.observation_block.qualitative", code));
  const interpretations = labelled(INTERPRETATIONS, (code) =>
    codedKey("ui.observation_block.interpretation", code),
  );
  const units = withStoredOption({ ...LAB_UNITS, "1": t("ui.observation_block.unit.none") }, fields.unit);
  const change = (changes: Partial<ValueFields>) => setFields((latest) => ({ ...latest, ...changes }));

  if (!editable) {
    const { coded, unit, low, high, interpretation } = fields;
    const hasRange = low !== undefined || high !== undefined;
    const facts = [
      ["qualitative", t("ui.observation_block.qualitative.label"), ownEntry(results, coded)],
      ["unit", t("ui.observation_block.unit.label"), ownEntry(units, unit)],
      [
        "range",
        t("ui.observation_block.range.label"),
        hasRange && `${numberText(low) || "…"} – ${numberText(high) || "…"}`,
      ],
      [
        "interpretation",
        t("ui.observation_block.interpretation.label"),
        ownEntry(interpretations, interpretation),
      ],
    ] as const;
    return facts.map(
      ([part, label, value]) =>
        value && <TextArea key={part} bordered id={`${id}-${part}`} label={label} value={value} />,
    );
  }

  const derived = t("ui.observation_block.interpretation.placeholder");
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
            value={fields.low}
            onChange={(low) => change({ low })}
          />
          <NumberInput
            bordered
            controls={false}
            inputProps={SIGNED_NUMBERS}
            id={`${id}-rangehigh`}
            name="range_high"
            label={t("ui.observation_block.range.high")}
            value={fields.high}
            onChange={(high) => change({ high })}
          />
          {interpretationField}
        </FieldRow>
      )}
    </>
  );
}

const NONE = "none";

/** Lets a choice be taken back, or a number could never take the place of "Positive". */
const withNone = (options: OptionsMap, chosen: string, label: string): OptionsMap =>
  chosen ? { ...options, [NONE]: label } : options;

const codeOf = (choice: string) => (choice === NONE ? "" : choice);
