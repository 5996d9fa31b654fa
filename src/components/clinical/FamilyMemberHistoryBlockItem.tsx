/*
 * Shows one relative with their illnesses as a card that can be read or edited. useRecordCard
 * holds a draft of the whole record, and the illnesses are rows inside it: changeRow and addRow
 * build a new list of conditions and hand it to change, so there is no separate state for rows. On
 * finish, the draft is compared with the record before the edit, both for the relative as a whole
 * and row by row. Rows are matched by their place, which holds as long as they keep their order.
 */
import type { FamilyMemberHistory, FamilyMemberHistoryCondition } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { statedTime } from "#/components/cards/statedTime";
import { Card } from "#/components/foundation/Card";
import { Ranked, WHOLE_LINE } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { AddPicker } from "#/components/pickers/AddPicker";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { withoutOldParts } from "#/fhir/changedCode";
import { displayCodeableConcept } from "#/fhir/display";
import { pickedCodeableConcept } from "#/fhir/pickedCodings";
import { withNewTime } from "#/fhir/statedTime";
import { ChoiceField, StatusField, withoutAdding } from "./block/CodedField";
import { CodedListField } from "./block/CodedListField";
import { cardIdOf, RecordCard } from "./block/RecordCard";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";
import { FurtherFacts } from "./FurtherFacts";
import { RelativeCondition } from "./RelativeCondition";

/**
 * Facts that describe the person and not their relationship to the patient. Birth, age and death
 * can each be recorded in several forms, so all the forms used here are named one by one; the
 * satisfies clause lets the compiler catch a misspelt field.
 */
const PERSONAL = [
  "name",
  "sex",
  "bornDate",
  "bornPeriod",
  "bornString",
  "ageAge",
  "ageRange",
  "ageString",
  "estimatedAge",
  "deceasedBoolean",
  "deceasedAge",
  "deceasedRange",
  "deceasedDate",
  "deceasedString",
] as const satisfies (keyof FamilyMemberHistory)[];

/** One relative and what they suffer or suffered from. */
export function FamilyMemberHistoryBlockItem(props: RecordCardProps<FamilyMemberHistory>) {
  const { index, editable = false } = props;
  const { t } = useTranslation();
  const relationships = useCodeSystem("v3-FamilyMember");
  const statuses = useCodeSystem("history-status");
  const findings = useCodeSystem("clinical-findings");
  const conditions = useCodeSystem("condition-code");
  const card = useRecordCard(props, {
    stem: "ui-familymemberhistoryblock",
    fields: ["relationship", "status", "reasonCode", "condition"],
    // The condition key follows the spread and so replaces the draft's rows with the finished
    // ones. Each row is compared with the stored row at the same place; a row without one is
    // compared with itself. With two stored rows and three in the draft, places 0 and 1 have a
    // stored partner and place 2 stands for itself.
    finish: (draft) => ({
      // Another relative is another person.
      ...withoutOldParts(draft, props.item, "relationship", PERSONAL),
      condition: draft.condition?.map((row, place) =>
        withNewTime(row, props.item.condition?.[place] ?? row, "onset", "String"),
      ),
    }),
  });
  const { item, draft, field, change } = card;
  // Rows come from the draft, so those just added are shown as well. The stored row goes along
  // separately and is undefined for a new one.
  const rows = draft.condition ?? [];
  // Also tells when the relative died: a deceasedBoolean of true reads as yes, and otherwise the
  // time under the stem "deceased" is put into words. An empty text leaves the fact out.
  const timeText = useLocalized(statedTime);
  const id = cardIdOf(props.id, index);

  // Bound to a place first and given the changes later, so each row gets its own onChange. With
  // three rows, changeRow(1)({ onsetString: "40" }) makes a new list in which only the middle row
  // is a new object; its other fields are kept and the outer rows are passed on as they are.
  const changeRow = (place: number) => (changes: Partial<FamilyMemberHistoryCondition>) =>
    change({ condition: rows.map((row, other) => (other === place ? { ...row, ...changes } : row)) });

  // Puts the new row at the end, since places serve as keys and as the link to the stored rows;
  // inserting it earlier would pair the later rows with the wrong ones. It holds nothing but the
  // code, with its label looked up in the condition options. The remaining details are filled in
  // on the row itself.
  function addRow(code: string) {
    const label = displayCodeableConcept(code, conditions.options);
    change({ condition: [...rows, { code: pickedCodeableConcept(conditions.contains, code, label) }] });
  }

  return (
    <RecordCard card={card} id={id} actionsId="-cancelsavedelete">
      <FieldRow shares={[2, 1]}>
        <Ranked as="title">
          <StatusField
            {...field("relationship")}
            codes={relationships}
            id="ui-familymemberhistoryblock-relationship"
            name="relationship"
            label={t("ui.family_member_history_block.relationship.label")}
            placeholder={t("ui.family_member_history_block.relationship.placeholder")}
          />
        </Ranked>
        <ChoiceField
          {...field("status")}
          codes={{ options: statuses.options }}
          id="ui-familymemberhistoryblock-status"
          name="status"
          label={t("ui.family_member_history_block.status.label")}
          placeholder={t("ui.family_member_history_block.status.placeholder")}
        />
      </FieldRow>
      <FurtherFacts
        record={item}
        facts={{
          [t("name")]: item.name,
          [t("deceased")]: item.deceasedBoolean ? t("yes") : timeText(item, "deceased", t),
        }}
      />
      <CodedListField
        {...field("reasonCode")}
        codes={withoutAdding(findings)}
        id="ui-familymemberhistoryblock-reasons"
        name="reasons"
        label={t("ui.family_member_history_block.reasons.label")}
        placeholder={t("ui.family_member_history_block.reasons.placeholder")}
      />
      <Card
        size="sm"
        borderless
        id="ui-familymemberhistoryblock-conditions"
        title={t("ui.family_member_history_block.conditions.title")}
        style={WHOLE_LINE}
        bodyStyle={{ gap: space.md }}
      >
        {rows.map((row, place) => (
          <RelativeCondition
            // biome-ignore lint/suspicious/noArrayIndexKey: rows are only ever added at the end
            key={place}
            id={id}
            place={place}
            codes={conditions}
            editable={editable}
            stored={item.condition?.[place]}
            value={row}
            onChange={changeRow(place)}
          />
        ))}
        {editable && (
          <AddPicker
            id="ui-familymemberhistoryblock-conditions-temp"
            placeholder={t("ui.family_member_history_block.conditions.temp")}
            options={conditions.options}
            groups={conditions.groups}
            onAdd={conditions.onAdd}
            onChange={addRow}
          />
        )}
      </Card>
    </RecordCard>
  );
}
