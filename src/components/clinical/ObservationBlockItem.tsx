import type { Observation } from "fhir/r4";
import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import { formatQuantity, formatRange } from "#/fhir/numbers";
import { observationValueFields, readValueFields, withValueFields } from "#/fhir/observationFields";
import { QUALITATIVE_VALUES } from "#/fhir/observationValues";
import { conceptKey } from "#/fhir/pickedCodings";
import { CodedField, StatusField } from "./block/CodedField";
import { DiagnosisRelevanceField } from "./block/DiagnosisRelevanceField";
import { dictatedId, EntryField } from "./block/EntryField";
import { RecordCard } from "./block/RecordCard";
import { useDiagnosisRelevance } from "./block/useDiagnosisRelevance";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";
import { ObservationValueFields } from "./ObservationValueFields";

export interface ObservationOptions {
  /** Of all observations of the block; without it each card has its own. */
  category?: string;
  categoryLabel?: string;
  /** Tells for every card whether it holds unsaved edits. */
  onPendingChange?: (id: string, isPending: boolean) => void;
}

export function ObservationBlockItem(props: RecordCardProps<Observation, ObservationOptions>) {
  const { item: observation, index, editable = false, autoSave, diagnosis = false, options } = props;
  const { category: fixedCategory, onPendingChange } = options ?? {};
  const { t } = useTranslation();
  const codes = useCodeSystem("observation-code");
  const categories = useCodeSystem("observation-category");
  const valueText = useLocalized(readValueText);
  const { roles, relevance, write, forget } = useDiagnosisRelevance(props);
  const isLaboratory = ({ category }: Observation) =>
    (fixedCategory ?? codeableConceptCode(category?.[0])) === "laboratory";

  const card = useRecordCard(props, {
    stem: "ui-observationblock",
    fields: ["category", "code", "result", "relevance"],
    entries: (stored) => ({ result: readValueFields(stored), relevance }),
    finish: (draft) => {
      const now = new Date().toISOString();
      const changed = withValueFields(draft, draft.result);
      return { ...changed, status: "registered", effectiveDateTime: now, issued: draft.issued ?? now };
    },
    isComplete: (draft) =>
      conceptKey(draft.code) !== "" &&
      observationValueFields(draft.result, isLaboratory(draft)).complete &&
      (!draft.relevance.isRelevant || draft.relevance.use !== ""),
    afterSave: (draft, edits) => edits.relevance && write(draft.relevance),
    afterDelete: forget,
  });
  const { draft, field, change, isEdited } = card;
  const laboratory = isLaboratory(draft);
  const storedText = valueText(observation);
  const readText = storedText || draft.result.text;

  const { id } = observation;
  const isPending = editable && isEdited;
  useEffect(() => {
    if (!id || !onPendingChange) return;
    onPendingChange(id, isPending);
    return () => onPendingChange(id, false);
    // Not with another function: hosts give a new one at each draw.
  }, [id, isPending]);

  const codeField = (fieldId: string, readLabel: string) => (
    <Ranked as="title">
      <CodedField
        {...field("code")}
        codes={codes}
        id={fieldId}
        name="type"
        label={editable ? t("observation") : readLabel}
        placeholder={t("observation_type_placeholder")}
      />
    </Ranked>
  );

  return (
    <RecordCard card={card} actionsId="ui-observationblock-cancelsavedelete">
      {fixedCategory ? (
        codeField("ui-observationblock-typecategory", t("observation"))
      ) : (
        <FieldRow>
          <Ranked as="aside">
            <StatusField
              editable={editable}
              stored={observation.category?.[0]}
              value={draft.category?.[0]}
              onChange={(category) => change({ category: [category] })}
              codes={categories}
              id="ui-observationblock-typecategory"
              name="category"
              label={t("category")}
              placeholder={t("observation_type_placeholder")}
            />
          </Ranked>
          {codeField("ui-observationblock-type", t("type"))}
        </FieldRow>
      )}
      {diagnosis && (
        <DiagnosisRelevanceField
          {...field("relevance")}
          onChange={(chosen) => {
            change({ relevance: chosen });
            // With drafts on, the consultation is kept up to date as the user goes.
            if (autoSave && (chosen.isRelevant || draft.relevance.isRelevant))
              write(chosen).catch((error) => console.warn("Diagnosis not noted yet:", error));
          }}
          codes={roles}
          id="ui-observationblock-diagnosisuse"
          label={t("diagnosis")}
          placeholder={t("diagnosis_use")}
        />
      )}
      <ObservationValueFields
        id={`ui-observationblock-${index}`}
        editable={editable}
        fields={draft.result}
        setFields={(update) => change({ result: update(draft.result) })}
        check={observationValueFields(draft.result, laboratory)}
        laboratory={laboratory}
      >
        <Ranked as={FIGURE.test(readText) ? "number" : undefined}>
          <EntryField
            editable={editable}
            value={editable ? draft.result.text : readText}
            onChange={(text = "") => change({ result: { ...draft.result, text } })}
            transcript
            lines={4}
            id={dictatedId("ui-observationblock-value", index)}
            name="value"
            label={t("ui.observation_block.value.label")}
            // Of a stored result in a form that isn't typed here, such as a range, the field itself is empty.
            placeholder={
              (!card.item.result.text && storedText) || t("ui.observation_block.value.placeholder")
            }
          />
        </Ranked>
      </ObservationValueFields>
    </RecordCard>
  );
}

/** A measured value, with its comparator or the end of its range. */
const FIGURE = /^[<>≤≥]?=?\s*-?\d[\d\s.,–-]*$/;

/** A number as one reads it, or a result that the fields have no place for, as other systems send it. */
function readValueText({ valueQuantity, valueRange, valueCodeableConcept, note }: Observation): string {
  if (valueQuantity) return formatQuantity({ ...valueQuantity, unit: undefined });
  if (note?.[0]?.text) return "";
  const isListed = Object.hasOwn(QUALITATIVE_VALUES, codeableConceptCode(valueCodeableConcept));
  return formatRange(valueRange) || (isListed ? "" : codeableConceptDisplay(valueCodeableConcept));
}
