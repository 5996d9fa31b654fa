/*
 * Shows one condition as a card that can be read or edited, whether it is a problem, a symptom or
 * a diagnosis of a consultation. useRecordCard keeps the draft, and its entries, refusal and
 * finish options adapt it to conditions: a rank is added for editing, some changes are refused,
 * and the draft is turned back into a record. The type from the options decides the label and the
 * category, while the diagnosis flag decides whether use and rank are shown and stored.
 */
import type { CodeableConcept, Condition, Encounter } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { statedTime } from "#/components/cards/statedTime";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { TextArea } from "#/components/inputs/TextArea";
import { DateInput } from "#/components/pickers/DateInput";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { withoutOldParts } from "#/fhir/changedCode";
import { DIAGNOSIS_USE_URL } from "#/fhir/consultation";
import { formatDate } from "#/fhir/dates";
import { diagnosisRank, nextDiagnosisRank, withDiagnosisRank } from "#/fhir/diagnosisRank";
import { codeableConceptCode, displayCodeableConcept } from "#/fhir/display";
import { withNewTime } from "#/fhir/statedTime";
import { ChoiceField, CodedField, StatusField } from "./block/CodedField";
import { CodedListField } from "./block/CodedListField";
import { codedExtension } from "./block/codedExtension";
import { EntryField } from "./block/EntryField";
import { cardIdOf, RecordCard } from "./block/RecordCard";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";
import { FurtherFacts } from "./FurtherFacts";

export type ConditionType = "problem-list-item" | "symptom" | "encounter-diagnosis";

/**
 * The satisfies clause makes the compiler demand a label for each ConditionType, so a new type
 * cannot be added without one. The values are translation keys.
 */
const CODE_LABEL = {
  "problem-list-item": "pathology",
  symptom: "symptom",
  "encounter-diagnosis": "diagnosis",
} as const satisfies Record<ConditionType, string>;

export function ConditionBlockItem(props: RecordCardProps<Condition, { type: ConditionType }>) {
  const { index = 0, editable = false, diagnosis = false, consultation } = props;
  // A card used without options is treated as an entry of the problem list, which settles both its
  // label and the category that finish completes.
  const type = props.options?.type ?? "problem-list-item";
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const codes = useCodeSystem("condition-code");
  const severities = useCodeSystem("condition-severity");
  const clinical = useCodeSystem("condition-clinical");
  const verification = useCodeSystem("condition-ver-status");
  const bodySites = useCodeSystem("body-site");
  const categories = useCodeSystem("condition-category");
  const uses = useCodeSystem("diagnosis-role");

  const card = useRecordCard(props, {
    stem: "ui-conditionblock",
    fields: [
      "code",
      "extension",
      "rank",
      "severity",
      "bodySite",
      "onsetString",
      "abatementDateTime",
      "clinicalStatus",
      "verificationStatus",
    ],
    // The rank is not a plain field of a Condition, so it is read by diagnosisRank and kept in the
    // draft as a string, matching the option keys "1" and "2". A condition without a rank is
    // offered the next one while editing, counted over the consultation's other conditions; this
    // one is left out so that it does not push its own rank up. When only reading, a missing rank
    // stays empty.
    entries: (condition) => ({
      rank: String(diagnosisRank(condition) ?? (editable ? proposedRank(condition, consultation) : "")),
    }),
    // Gives the translation key of the reason when a stored condition has no consultation with a
    // subject at hand. A condition that is not stored yet gets no refusal from here.
    refusal: (_, isStored) =>
      isStored && !consultation?.subject ? "ui.condition_block.unchangeable" : undefined,
    // Each step takes the result of the one before: onset, then abatement, then the parts tied to
    // the code. All of them compare with props.item, the record before the edit. The category is
    // worked out from the draft and put in last, so it replaces the one carried through the steps.
    finish: (draft) => {
      const category = draft.category?.map((concept) => completeCategory(concept, type, categories));
      const started = withNewTime(draft, props.item, "onset", "String");
      const ended = withNewTime(started, props.item, "abatement", "DateTime");
      const told = withoutOldParts(ended, props.item, "code", ["stage", "evidence"]);
      const condition = { ...told, category };
      // The draft holds the rank as text, so "2" is turned into the number 2 before it is stored.
      // Without the diagnosis flag no rank is written.
      return diagnosis ? withDiagnosisRank(condition, Number(draft.rank)) : condition;
    },
  });
  const { item, draft, field, change } = card;
  const timeText = useLocalized(statedTime);
  const onset = timeText(item, "onset", t);
  // An end can be recorded in a form other than a date. Editing passes this text to the date input
  // as stated only if there is no abatementDateTime; reading falls back to it when no date can be
  // formatted. The date itself is cut to its first ten characters, so "2024-03-05T10:00:00Z" is
  // handled as "2024-03-05", and clearing the input stores undefined instead of an empty string.
  const end = timeText(item, "abatement", t);
  // Takes props.index and not the index defaulted to 0, so cardIdOf can still tell that none was
  // given.
  const id = cardIdOf(props.id, props.index);
  // The index keeps element ids apart when several cards are on one screen: the code field of the
  // card at index 2 is "ui-conditionblock-2-code".
  const part = (name: string) => `ui-conditionblock-${index}-${name}`;

  return (
    <RecordCard card={card} id={id} titleId={`${id}-title`} actionsId="ui-conditionblock-cancelsavedelete">
      <FieldRow>
        <Ranked as="title">
          <CodedField
            {...field("code")}
            codes={codes}
            id={part("code")}
            name="code"
            label={t(CODE_LABEL[type])}
            placeholder={t("ui.condition_block.code.placeholder")}
          />
        </Ranked>
        {diagnosis && (
          <StatusField
            {...codedExtension(card, DIAGNOSIS_USE_URL)}
            codes={uses}
            id={part("diagnosis")}
            name="diagnosis"
            label={t("ui.condition_block.diagnosis.label")}
            placeholder={t("ui.condition_block.diagnosis.placeholder")}
          />
        )}
        {diagnosis && (
          <ChoiceField
            {...field("rank")}
            codes={{
              options: {
                "1": t("ui.condition_block.rank.principal"),
                "2": t("ui.condition_block.rank.secondary"),
              },
            }}
            id={part("rank")}
            name="rank"
            label={t("ui.condition_block.rank.label")}
            placeholder={t("ui.condition_block.rank.label")}
          />
        )}
      </FieldRow>
      <FieldRow>
        <StatusField
          {...field("severity")}
          codes={severities}
          id={part("severity")}
          name="severity"
          label={t("ui.condition_block.severity.label")}
          placeholder={t("ui.condition_block.severity.placeholder")}
        />
        <CodedListField
          {...field("bodySite")}
          codes={bodySites}
          id={part("bodysite")}
          name="body_site"
          label={t("ui.condition_block.body_site.label")}
          placeholder={t("ui.condition_block.body_site.placeholder")}
        />
      </FieldRow>
      <FieldRow>
        <EntryField
          {...field("onsetString")}
          value={editable ? draft.onsetString : onset}
          id={part("onset")}
          name="onset"
          label={t("ui.condition_block.onset.label")}
          placeholder={onset || t("ui.condition_block.onset.placeholder")}
        />
        {editable ? (
          <DateInput
            bordered
            id={part("abatement")}
            name="abatement"
            label={t("ui.condition_block.abatement.label")}
            placeholder={t("ui.condition_block.abatement.placeholder")}
            stated={item.abatementDateTime ? undefined : end}
            value={draft.abatementDateTime?.slice(0, 10) ?? ""}
            onChange={(day) => change({ abatementDateTime: day || undefined })}
          />
        ) : (
          <TextArea
            bordered
            id={part("abatement")}
            label={t("ui.condition_block.abatement.label")}
            value={dateText(item.abatementDateTime?.slice(0, 10)) || end}
          />
        )}
      </FieldRow>
      <FieldRow>
        <StatusField
          {...field("verificationStatus")}
          codes={verification}
          id={part("verificationstatus")}
          name="verification_status"
          label={t("ui.condition_block.verification_status.label")}
          placeholder={t("ui.condition_block.verification_status.placeholder")}
        />
        <StatusField
          {...field("clinicalStatus")}
          codes={clinical}
          id={part("clinicalstatus")}
          name="clinical_status"
          label={t("ui.condition_block.clinical_status.label")}
          placeholder={t("ui.condition_block.clinical_status.placeholder")}
        />
      </FieldRow>
      <FurtherFacts record={item} />
    </RecordCard>
  );
}

/** Beside the consultation's other diagnoses. */
const proposedRank = (condition: Condition, consultation?: Encounter) =>
  nextDiagnosisRank(
    consultation?.contained?.filter(
      (other): other is Condition => other.resourceType === "Condition" && other.id !== condition.id,
    ),
  );

/** A new condition's category is its bare code. */
function completeCategory(
  concept: CodeableConcept,
  type: ConditionType,
  { url, options }: ReturnType<typeof useCodeSystem>,
): CodeableConcept {
  const display = displayCodeableConcept(type, options);
  // Leaves the concept as it is when it belongs to another category, already has a display, or
  // when the code system offers no text for the type. Running it again on a completed category
  // therefore changes nothing.
  if (codeableConceptCode(concept) !== type || concept.coding?.[0]?.display || !display) return concept;
  // For "symptom" with the display "Symptom", the bare code becomes a coding with code and display
  // plus the same text. The system is added only if the code system has a url, so no empty key is
  // stored.
  return { coding: [{ ...(url && { system: url }), code: type, display }], text: display };
}
