import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Facts, Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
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
import { Interpretation, isNotable } from "./Interpretation";

interface ObservationValueFieldsProps {
  /** Root of the element ids. */
  id: string;
  editable?: boolean;
  fields: ValueFields;
  setFields: (update: (fields: ValueFields) => ValueFields) => void;
  check: ValueFieldsCheck;
  /** Adds the unit and the reference range. */
  laboratory?: boolean;
  /** The result's text. */
  children?: ReactNode;
}

/** All of an observation's result; its text is the caller's. */
export function ObservationValueFields(props: ObservationValueFieldsProps) {
  const { id, editable = false, fields, setFields, check, laboratory = false, children } = props;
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
    const range = hasRange && `${numberText(low) || "…"} – ${numberText(high) || "…"}`;
    const result = ownEntry(results, coded);
    const meaning = ownEntry(interpretations, interpretation);
    const resultLabel = t("ui.observation_block.qualitative.label");
    return (
      <View style={styles.result}>
        <Facts style={[styles.facts, meaning && styles.beside]}>
          {children}
          {result &&
            (isNotable(coded) && !meaning ? (
              <Interpretation code={coded} label={resultLabel} text={result} />
            ) : (
              <Ranked as="number">
                <TextArea id={`${id}-qualitative`} label={resultLabel} value={result} />
              </Ranked>
            ))}
          {ownEntry(units, unit) && (
            <Ranked as="plain">
              <TextArea
                id={`${id}-unit`}
                label={t("ui.observation_block.unit.label")}
                value={ownEntry(units, unit)}
              />
            </Ranked>
          )}
          {range && (
            <Ranked as="aside">
              <TextArea id={`${id}-range`} label={t("ui.observation_block.range.label")} value={range} />
            </Ranked>
          )}
        </Facts>
        {meaning && (
          <Interpretation
            code={interpretation}
            label={t("ui.observation_block.interpretation.label")}
            text={meaning}
          />
        )}
      </View>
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
      {children}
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

const styles = StyleSheet.create({
  // The meaning stays on the line of the value, whatever else finds no room there.
  result: { width: "100%", flexDirection: "row", alignItems: "baseline", columnGap: space.md },
  facts: { width: "auto", flexGrow: 1, flexShrink: 1, flexBasis: 0, columnGap: space.md, rowGap: space.xs },
  beside: { maxWidth: 420 },
});
