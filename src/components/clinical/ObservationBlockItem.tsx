/*
 * Draws one observation as a card, to read or to edit. The draft holds the result as form fields
 * beside the record's own category and code; finish writes these fields back into an observation,
 * and isComplete decides whether it may be saved. Whether the draft still has the stored code runs
 * through all of it, since a result belongs to its test. The relevance for a diagnosis is part of
 * the draft as well, but is written separately by useDiagnosisRelevance.
 */
import type { CodeableConcept, Observation } from "fhir/r4";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { useLatest } from "#/components/foundation/useLatest";
import { useNumberError } from "#/components/inputs/useNumberError";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { catalogueEntryFor } from "#/fhir/catalogueLookup";
import { categoriesOf } from "#/fhir/categories";
import {
  EMPTY_FIELDS,
  hasResult,
  observationValueFields,
  readValueFields,
  type ValueFields,
  withoutResult,
  withValueFields,
} from "#/fhir/observationFields";
import { readObservation } from "#/fhir/observationReading";
import { unclearResult } from "#/fhir/observationValues";
import { conceptKey } from "#/fhir/pickedCodings";
import { unitText } from "#/fhir/units";
import { CodedField, StatusField } from "./block/CodedField";
import { DiagnosisRelevanceField } from "./block/DiagnosisRelevanceField";
import { EntryField, placedId } from "./block/EntryField";
import { RecordCard } from "./block/RecordCard";
import { useDiagnosisRelevance } from "./block/useDiagnosisRelevance";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";
import { ObservationParts, ObservationResult } from "./ObservationResult";
import { ObservationValueFields } from "./ObservationValueFields";

export interface ObservationOptions {
  /** Of all observations of the block; without it each card has its own. */
  category?: string;
  /**
   * Used when a new observation is made; the card itself doesn't read it.
   */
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
  const readingOf = useLocalized(readObservation);
  const unitLabel = useLocalized(unitText);
  const testUnitOf = useLocalized(testUnit);
  const unclearNumbersOf = useLocalized(unclearResult);
  const errorOf = useNumberError();
  const { roles, relevance, write, forget } = useDiagnosisRelevance(props);
  // A fixed category outweighs the record's own ones.
  const isLaboratory = (observation: Observation) =>
    (fixedCategory ? [fixedCategory] : categoriesOf(observation)).includes("laboratory");

  // True only if the stored observation had a code and the draft has a different one. Naming a new
  // observation for the first time doesn't count as a change.
  const isOther = ({ code }: Observation) =>
    conceptKey(observation.code) !== "" && conceptKey(code) !== conceptKey(observation.code);
  const stored = readValueFields(observation);
  // Tells whether the stored result is in a form that the fields can show, as text or as a chosen
  // code.
  const isTyped = stored.text !== "" || stored.coded !== "";
  // A stored result the fields can't show, such as a range, stays valid as long as no text is
  // typed and the code is the same. Without this, such a card could not be saved after a change of
  // its category alone.
  const keepsOtherResult = (draft: Observation & { result: ValueFields }) =>
    !isTyped && !draft.result.text && !isOther(draft) && hasResult(observation);

  const card = useRecordCard(props, {
    stem: "ui-observationblock",
    fields: ["category", "code", "result", "relevance"],
    // Adds two entries that aren't fields of an observation, so that they are edited and compared
    // like the others.
    entries: (stored) => ({ result: readValueFields(stored), relevance }),
    finish: (draft) => {
      // With another code, the old result is removed before the fields are written, so that
      // nothing of the former test remains under the new name.
      const changed = withValueFields(isOther(draft) ? withoutResult(draft) : draft, draft.result);
      // From here on, only the first result of a registered observation is meant. Later
      // corrections keep the time they had.
      if (hasResult(observation) || observation.status !== "registered") return changed;
      const now = new Date().toISOString();
      // Added at 9:00 and saved with a result at 9:20, it gets 9:20 as its effective time, while
      // issued stays at 9:00.
      return { ...changed, effectiveDateTime: now, issued: draft.issued ?? now };
    },
    // Needs a code, a complete or kept result, and a chosen use if it is marked as relevant for a
    // diagnosis.
    isComplete: (draft) =>
      conceptKey(draft.code) !== "" &&
      (observationValueFields(draft.result, isLaboratory(draft)).complete || keepsOtherResult(draft)) &&
      (!draft.relevance.isRelevant || draft.relevance.use !== ""),
    // Writes the relevance only if it was edited, and only after the save, since it is passed the
    // stored observation.
    afterSave: (draft, edits, stored) => edits.relevance && write(draft.relevance, stored),
    afterDelete: forget,
  });
  const { draft, field, change, isEdited } = card;
  const laboratory = isLaboratory(draft);
  // Only for the label of the text field, and not for laboratory results.
  const unit = !laboratory && draft.result.unit && unitLabel({ code: draft.result.unit });
  const unclear = unclearNumbersOf(draft.result);
  // The stored result in words, shown as the placeholder so that an empty field doesn't look like
  // a missing result.
  const otherResult = keepsOtherResult(draft) && readingOf(observation).value;
  const part = `ui-observationblock-${index}`;

  const { id } = observation;
  // When reading, a card never counts as pending.
  const isPending = editable && isEdited;
  useEffect(() => {
    if (!id || !onPendingChange) return;
    onPendingChange(id, isPending);
    // Runs before each new report and when the card goes away, so that a deleted or closed card
    // doesn't stay pending at the host. It uses the id and the function of the draw that reported.
    return () => onPendingChange(id, false);
    // Not with another function: hosts give a new one at each draw.
  }, [id, isPending]);

  // Called in place of the field's own change, because a new code may invalidate the result.
  function rename(code: CodeableConcept) {
    const { text, unit, coded } = draft.result;
    // With a code already set, "70" with the unit "kg" is emptied, while "pale" without a unit or
    // a chosen result is kept. If there was no code yet, all that was entered stays.
    const wasNamed = conceptKey(draft.code) !== "";
    // Words may describe another finding as well; a number or a chosen result belongs to its test.
    const result = wasNamed ? { ...EMPTY_FIELDS, text: unit || coded ? "" : text } : draft.result;
    // Both go into one change, so that no draft pairs the new code with the old number.
    change({ code, result });
  }

  // The same function at each draw, so that a key typed in the value doesn't redraw the picker.
  const latestRename = useLatest(rename);
  // The state is never set again, so the function lasts as long as the card. It looks up rename
  // only when called and so works on the draft of the latest draw.
  const [onRename] = useState(() => (code: CodeableConcept) => latestRename.current(code));

  // Shared by both layouts. onChange stands after the spread so that it replaces the one from
  // field.
  const codeField = (fieldId: string, readLabel: string) => (
    <Ranked as="title">
      <CodedField
        {...field("code")}
        onChange={onRename}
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
            // Here draft is still the state before this change, so the check below also catches a
            // relevance that was just taken back. If it is off both before and after, there is
            // nothing to write. A failed write is only logged, and the choice stays in the draft.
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
      {editable ? (
        <>
          <EntryField
            editable
            value={draft.result.text}
            onChange={(text = "") => change({ result: { ...draft.result, text } })}
            transcript
            lines={4}
            id={placedId("ui-observationblock-value", index)}
            name="value"
            label={[t("ui.observation_block.value.label"), unit && `(${unit})`].filter(Boolean).join(" ")}
            // Of a stored result in a form that isn't typed here, such as a range, the field itself is empty.
            placeholder={otherResult || t("ui.observation_block.value.placeholder")}
            fault={unclear && errorOf(unclear)}
          />
          <ObservationValueFields
            id={part}
            fields={draft.result}
            setFields={(update) => change({ result: update(draft.result) })}
            check={observationValueFields(draft.result, laboratory)}
            laboratory={laboratory}
            testUnit={testUnitOf(draft.code)}
          />
          {!isOther(draft) && <ObservationParts id={part} observation={observation} />}
        </>
      ) : (
        <ObservationResult id={part} observation={observation} />
      )}
    </RecordCard>
  );
}

/**
 * Looks at the first coding only. A concept without codings, such as that of a new observation,
 * gives undefined.
 */
const testUnit = ({ coding: [coding] = [] }: CodeableConcept) =>
  catalogueEntryFor(coding?.system, coding?.code)?.unit;
