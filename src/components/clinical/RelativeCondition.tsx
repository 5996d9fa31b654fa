/*
 * Draws one illness within a relative's record, without a draft of its own: it shows `value` and
 * reports each edit as a partial change through `onChange`. `stored` is handed to the inputs
 * beside the current value and supplies the wording of the onset. The fields are built once and
 * then framed in one of two ways, as a read-only record or as a numbered card.
 */
import type { FamilyMemberHistoryCondition } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { statedTime } from "#/components/cards/statedTime";
import { Card } from "#/components/foundation/Card";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import { ReadRecord } from "#/components/foundation/ReadRecord";
import { space } from "#/components/foundation/spacing";
import { Switch } from "#/components/inputs/Switch";
import { TextArea } from "#/components/inputs/TextArea";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { notesText } from "#/fhir/recordFacts";
import type { Codes } from "./block/ClinicalKind";
import { CodedField, StatusField } from "./block/CodedField";
import { EntryField } from "./block/EntryField";
import { FurtherFacts } from "./FurtherFacts";

interface Props {
  /** Of the relative's card. */
  id?: string;
  /**
   * Counts from zero. It tells the ids and names of several illnesses of one relative apart, and
   * the title shows it one higher.
   */
  place: number;
  codes: Codes;
  editable: boolean;
  /**
   * May be absent, in which case the coded fields and the onset have nothing stored to go by.
   */
  stored?: FamilyMemberHistoryCondition;
  value: FamilyMemberHistoryCondition;
  /**
   * Gets only the keys that changed; merging them into the illness is left to the caller.
   */
  onChange: (changes: Partial<FamilyMemberHistoryCondition>) => void;
}

/** An illness of a relative. */
export function RelativeCondition({ id, place, codes, editable, stored, value, onChange }: Props) {
  const { t } = useTranslation();
  const outcomes = useCodeSystem("condition-outcome");
  // The switch knows only on and off, so an unanswered question shows as off. The read-only view
  // looks at `value` again and stays empty when nothing was recorded, so that silence isn't shown
  // as "no".
  const hasContributed = value.contributedToDeath ?? false;
  // FHIR allows an onset as an age, a range, a period or a text, but only the text can be edited
  // here. An onset stored as an age of 50 therefore leaves the input empty and appears as its
  // placeholder. Taking it from `stored` keeps that hint steady while someone types.
  const onset = useLocalized(statedTime)(stored, "onset", t);
  const answer = hasContributed ? t("yes") : t("no");
  const contributedLabel = t("ui.family_member_history_block.contributed_to_death.label");

  // Without the relative's id the card has none either. An id of "r1" and place 0 give
  // "r1-condition-0".
  const cardId = id && `${id}-condition-${place}`;
  const fields = (
    <>
      <Ranked as="title">
        <CodedField
          editable={editable}
          stored={stored?.code}
          value={value.code}
          onChange={(code) => onChange({ code })}
          codes={codes}
          id="ui-familymemberhistoryblock-condition"
          name="condition"
          label={t("ui.family_member_history_block.condition.label")}
          placeholder={t("ui.family_member_history_block.condition.placeholder")}
        />
      </Ranked>
      <FieldRow shares={[2, 1]}>
        <StatusField
          editable={editable}
          stored={stored?.outcome}
          value={value.outcome}
          onChange={(outcome) => onChange({ outcome })}
          codes={outcomes}
          id="ui-familymemberhistoryblock-outcome"
          name="outcome"
          label={t("ui.family_member_history_block.outcome.label")}
          placeholder={t("ui.family_member_history_block.outcome.placeholder")}
        />
        {editable ? (
          <FormInputWrapper borderless input={false} label={contributedLabel}>
            <Switch
              id="ui-familymemberhistoryblock-contributedtodeath"
              checked={hasContributed}
              onChange={(contributedToDeath) => onChange({ contributedToDeath })}
              label={answer}
              style={AS_HIGH_AS_INPUTS}
            />
          </FormInputWrapper>
        ) : (
          <TextArea
            bordered
            id="ui-familymemberhistoryblock-contributedtodeath"
            label={contributedLabel}
            value={value.contributedToDeath === undefined ? undefined : answer}
          />
        )}
      </FieldRow>
      <EntryField
        editable={editable}
        stored={stored?.onsetString}
        value={editable ? value.onsetString : onset}
        onChange={(onsetString) => onChange({ onsetString })}
        transcript
        id={`${id ?? "ui-familymemberhistoryblock"}-onset-${place}`}
        name={`onset-${place}`}
        label={t("ui.family_member_history_block.onset.label")}
        placeholder={onset || t("ui.family_member_history_block.onset.placeholder")}
      />
      <FurtherFacts facts={{ [t("notes")]: notesText(value.note) }} />
    </>
  );
  // The two views have different outer components, so React mounts the fields anew when `editable`
  // changes. Whatever has to survive that belongs in `value`.
  if (!editable) {
    return (
      <ReadRecord id={cardId} index={place}>
        {fields}
      </ReadRecord>
    );
  }
  // The first illness has place 0 and is titled "#1".
  return (
    <Card size="sm" id={cardId} title={`#${place + 1}`} bodyStyle={{ gap: space.md }}>
      {fields}
    </Card>
  );
}

/**
 * Keeps the switch level with the input beside it in the row. Standing outside the component, it
 * is the same object on every render.
 */
const AS_HIGH_AS_INPUTS = { minHeight: 44 };
