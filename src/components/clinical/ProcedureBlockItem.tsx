/*
 * Draws one procedure as a card and turns its edits back into a record. `entries` adds the period
 * and the diagnosis relevance to the draft as fields of their own, the inputs edit them, and
 * `finish` folds the period back into the procedure. The relevance takes another way: it is
 * written by `write` after the procedure has been saved, and `forget` runs after a deletion.
 */
import type { Procedure } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { statedTime } from "#/components/cards/statedTime";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { withoutOldParts } from "#/fhir/changedCode";
import { endsBeforeStart, performedEnd, performedStart, withPerformedPeriod } from "#/fhir/performedTime";
import { codedConcept, conceptKey } from "#/fhir/pickedCodings";
import { ChoiceField, CodedField } from "./block/CodedField";
import { DiagnosisRelevanceField } from "./block/DiagnosisRelevanceField";
import { RecordCard } from "./block/RecordCard";
import { useDiagnosisRelevance } from "./block/useDiagnosisRelevance";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";
import { FurtherFacts } from "./FurtherFacts";
import { type Performed, PerformedFields } from "./PerformedFields";

const performedOf = (procedure: Procedure): Performed => ({
  start: performedStart(procedure),
  end: performedEnd(procedure),
});

/** The stored time keeps its form until another one is picked. */
function withPerformed(procedure: Procedure, { start, end }: Performed): Procedure {
  // Date edits go into the draft's separate `performed` entry, so the procedure's own time is
  // still the stored one here. Comparing the two tells whether a date was changed; if not, the
  // same object goes back with its time of day untouched.
  const stored = performedOf(procedure);
  if (start === stored.start && end === stored.end) return procedure;
  const changed = withPerformedPeriod(procedure, start, end);
  // With an end but no start, the period is set to the end alone: "" and "2024-05-03" give { end:
  // "2024-05-03" }, without an empty `start`.
  return !start && end ? { ...changed, performedPeriod: { end } } : changed;
}

export function ProcedureBlockItem(props: RecordCardProps<Procedure>) {
  const { editable = false, diagnosis = false } = props;
  const { t } = useTranslation();
  const codes = useCodeSystem("procedure-code", "procedure");
  const statuses = useCodeSystem("event-status");
  // Has to come before `useRecordCard`, which takes `relevance` for its entries and the two
  // functions for after saving and deleting.
  const { roles, relevance, write, forget } = useDiagnosisRelevance(props);

  const card = useRecordCard(props, {
    stem: "ui-procedureblock",
    fields: ["code", "performed", "status", "relevance"],
    // `performed` is derived from the stored procedure, but `relevance` comes from the hook above,
    // as the procedure doesn't hold it.
    entries: (stored) => ({ performed: performedOf(stored), relevance }),
    // The period is folded in first; the result then goes on together with the procedure as it
    // came in, `code`, and the names of the parts that hang on that code.
    finish: (draft) =>
      withoutOldParts(withPerformed(draft, draft.performed), props.item, "code", [
        "category",
        "bodySite",
        "outcome",
        "complication",
        "complicationDetail",
        "focalDevice",
        "followUp",
      ]),
    // Needs a code and an end that isn't before the start. A use is asked for only when the
    // procedure is marked relevant: relevant with an empty use is incomplete, not relevant with an
    // empty use is fine.
    isComplete: ({ code, performed, relevance: { isRelevant, use } }) =>
      conceptKey(code) !== "" &&
      !endsBeforeStart(performed.start, performed.end) &&
      (!isRelevant || use !== ""),
    // Saving a change to the code, dates or status alone leaves the relevance unwritten.
    afterSave: (draft, edits, stored) => edits.relevance && write(draft.relevance, stored),
    afterDelete: forget,
    failure: "procedure_update_failed",
  });
  const { item, field, part } = card;
  const timeText = useLocalized(statedTime);
  // Read from the card's item and not from `props`, so the dates belong to the same record as the
  // fields below. One known end is enough to leave `undated` empty.
  const { start, end } = performedOf(item);
  const undated = start || end ? "" : timeText(item, "performed", t);

  return (
    <RecordCard card={card}>
      <Ranked as="title">
        <CodedField
          {...field("code")}
          codes={codes}
          make={codedConcept}
          id={part("code")}
          name="code"
          label={editable ? t("ui.procedure_block.code.label") : t("procedure")}
          placeholder={t("ui.procedure_block.code.placeholder")}
        />
      </Ranked>
      {diagnosis && (
        <DiagnosisRelevanceField
          {...field("relevance")}
          codes={roles}
          id={part("diagnosisuse")}
          label={t("ui.procedure_block.diagnosis.label")}
          placeholder={t("ui.procedure_block.diagnosis.placeholder")}
        />
      )}
      <FieldRow shares={[2, 1]}>
        <PerformedFields {...field("performed")} undated={undated} idOf={part} />
        <ChoiceField
          {...field("status")}
          codes={{ options: statuses.options }}
          id={part("status")}
          name="status"
          label={t("ui.procedure_block.status.label")}
          placeholder={t("ui.procedure_block.status.placeholder")}
        />
      </FieldRow>
      <FurtherFacts record={item} />
    </RecordCard>
  );
}
