/*
 * Draws one vaccination as a card, to read or to edit. useRecordCard holds the draft and supplies
 * the props of each field; on saving, finish turns the draft into the record to store, comparing
 * it with the stored item to deal with a changed vaccine or time.
 */
import type { Immunization } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { momentText } from "#/components/cards/recordTexts";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { withoutOldParts } from "#/fhir/changedCode";
import { codedConcept } from "#/fhir/pickedCodings";
import { withNewTime } from "#/fhir/statedTime";
import { ChoiceField, CodedField } from "./block/CodedField";
import { EntryField } from "./block/EntryField";
import { RecordCard } from "./block/RecordCard";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";
import { FurtherFacts } from "./FurtherFacts";

/**
 * Details that belong to the vaccine the record had, handed to withoutOldParts together with its
 * code. The lot number isn't among them, because it is a field of the form and is saved as the
 * draft has it. The satisfies clause turns a misspelt field name into a type error.
 */
const OF_ONE_VACCINE = [
  "manufacturer",
  "expirationDate",
  "protocolApplied",
  "isSubpotent",
  "subpotentReason",
  "reaction",
] as const satisfies (keyof Immunization)[];

export function ImmunizationBlockItem(props: RecordCardProps<Immunization>) {
  const { t } = useTranslation();
  const dayText = useLocalized(momentText);
  const codes = useCodeSystem("vaccine-code");
  const statuses = useCodeSystem("event-status");

  const card = useRecordCard(props, {
    stem: "ui-immunizationblock",
    fields: ["vaccineCode", "occurrenceString", "status", "lotNumber"],
    // Works from the inside out: first the parts of a former vaccine, then the trimmed occurrence
    // text, then the time, so that withNewTime already sees a blank text as undefined. The lot
    // number is set last: " AB12 " is stored as "AB12", and spaces alone leave it out.
    finish: (draft) => ({
      ...withNewTime(
        {
          ...withoutOldParts(draft, props.item, "vaccineCode", OF_ONE_VACCINE),
          occurrenceString: draft.occurrenceString?.trim() || undefined,
        },
        props.item,
        "occurrence",
        "String",
      ),
      lotNumber: draft.lotNumber?.trim() || undefined,
    }),
    failure: "immunization_update_failed",
  });
  // Fields show the draft, while item is the stored record, which decides whether a lot number is
  // shown when reading.
  const { item, draft, editable, field, part } = card;
  // When reading, this day fills the occurrence field if there is no text. When editing, it is
  // only the placeholder, so that a stored date isn't taken for typed words and the user starts
  // with an empty field.
  const storedDay = dayText(item.occurrenceDateTime);

  return (
    <RecordCard card={card}>
      <Ranked as="title">
        <CodedField
          {...field("vaccineCode")}
          codes={codes}
          make={codedConcept}
          id={part("code")}
          name="code"
          label={editable ? t("ui.immunization_block.vaccine_code.label") : t("immunization")}
          placeholder={t("ui.immunization_block.vaccine_code.placeholder")}
        />
      </Ranked>
      <FieldRow shares={[2, 1]}>
        <EntryField
          {...field("occurrenceString")}
          value={draft.occurrenceString ?? (editable ? undefined : storedDay)}
          transcript
          id={part("occurrence")}
          name="occurrence"
          label={t("ui.immunization_block.occurrence.label")}
          placeholder={storedDay || t("ui.immunization_block.occurrence.placeholder")}
        />
        <ChoiceField
          {...field("status")}
          codes={{ options: statuses.options }}
          id={part("status")}
          name="status"
          label={t("ui.immunization_block.status.label")}
          placeholder={t("ui.immunization_block.status.placeholder")}
        />
      </FieldRow>
      {(editable || item.lotNumber) && (
        <EntryField
          {...field("lotNumber")}
          id={part("lotnumber")}
          name="lot_number"
          label={t("ui.immunization_block.lot_number.label")}
          placeholder={t("ui.immunization_block.lot_number.placeholder")}
        />
      )}
      <FurtherFacts record={item} />
    </RecordCard>
  );
}
