/*
 * Shows one allergy as a card that can be read or edited. useRecordCard holds the draft and hands
 * out the props of each field through field, while finish turns the draft into the record to keep.
 * Reading takes its texts from item and editing takes its values from draft, so the two must not
 * be mixed up when a field is added. Reactions have no single field of their own: each one gets a
 * list of manifestations, and its changes go back through card.change.
 */
import type { AllergyIntolerance } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { statedTime } from "#/components/cards/statedTime";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { TextArea } from "#/components/inputs/TextArea";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { withoutOldParts } from "#/fhir/changedCode";
import { allergenOf, toldReactions, withManifestation } from "#/fhir/reactions";
import { withNewTime } from "#/fhir/statedTime";
import { ChoiceField, CodedField, StatusField, withoutAdding } from "./block/CodedField";
import { CodedListField } from "./block/CodedListField";
import { EntryField, placedId } from "./block/EntryField";
import { cardIdOf, RecordCard } from "./block/RecordCard";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";
import { FurtherFacts } from "./FurtherFacts";
import { reactionDetail, reactionText } from "./reactionText";

export function AllergyBlockItem(props: RecordCardProps<AllergyIntolerance>) {
  const { index, id } = props;
  const { t } = useTranslation();
  const codes = useCodeSystem("allergyintolerance-code");
  const criticalities = useCodeSystem("allergy-intolerance-criticality");
  const clinical = useCodeSystem("allergyintolerance-clinical");
  const verification = useCodeSystem("allergyintolerance-verification");
  const findings = useCodeSystem("clinical-findings");

  // A field that is edited here has to be in fields under its name in the record; reaction is
  // listed although its inputs are wired by hand and do not use field.
  const card = useRecordCard(props, {
    stem: "ui-allergyblock",
    fields: ["code", "criticality", "clinicalStatus", "verificationStatus", "onsetString", "reaction"],
    // The calls nest, so withoutOldParts works on the draft first and withNewTime gets its result.
    // Both are also given props.item, the record before the edit, to compare with. The reaction
    // key comes after the spread so that the outcome of toldReactions replaces the draft's own
    // reactions.
    finish: (draft) => ({
      ...withNewTime(
        withoutOldParts(draft, props.item, "code", ["category", "type", "lastOccurrence"]),
        props.item,
        "onset",
        "String",
      ),
      reaction: toldReactions(draft.reaction),
    }),
  });
  const { item, draft, editable, field } = card;
  // An allergy without reactions still needs one empty input to start from, hence the list with a
  // single undefined. Its place is 0, so the first manifestation picked is written to place 0 of a
  // reaction list that is missing or empty. With two reactions there are two inputs, at places 0
  // and 1.
  const reactions = draft.reaction?.length ? draft.reaction : [undefined];
  // The onset may be recorded as an age, a range or a period, while editing only writes
  // onsetString. The text made from the stored item is therefore the value when reading and the
  // placeholder when editing, so that the recorded time stays in sight while the text field is
  // empty.
  const onset = useLocalized(statedTime)(item, "onset", t);
  const readReaction = useLocalized(reactionText);
  // In editing, this detail is joined to the manifestation label with " · " to tell several
  // reactions apart. An empty detail is filtered out and leaves the bare label. Reading uses
  // readReaction instead and puts each reaction on a line of its own.
  const readDetail = useLocalized(reactionDetail);
  const manifestationLabel = t("ui.allergy_block.manifestation.label");

  // The title shows draft.code while editing, because that is the field being changed, but
  // allergenOf(item) when reading, the same concept by which the block groups its allergies.
  return (
    <RecordCard card={card} id={cardIdOf(id, index)} actionsId="-cancelsavedelete">
      <Ranked as="title">
        <CodedField
          {...field("code")}
          value={editable ? draft.code : allergenOf(item)}
          codes={codes}
          id="ui-allergyblock-code"
          name="code"
          label={t("ui.allergy_block.code.label")}
          placeholder={t("ui.allergy_block.code.placeholder")}
        />
      </Ranked>
      <FieldRow>
        <ChoiceField
          {...field("criticality")}
          codes={criticalities}
          id="ui-allergyblock-criticality"
          name="criticality"
          label={t("ui.allergy_block.criticality.label")}
          placeholder={t("ui.allergy_block.criticality.placeholder")}
        />
        <StatusField
          {...field("clinicalStatus")}
          codes={clinical}
          id="ui-allergyblock-clinicalstatus"
          name="clinical_status"
          label={t("ui.allergy_block.clinical_status.label")}
          placeholder={t("ui.allergy_block.clinical_status.placeholder")}
        />
      </FieldRow>
      <FieldRow>
        <EntryField
          {...field("onsetString")}
          value={editable ? draft.onsetString : onset}
          transcript
          id={placedId("ui-allergyblock-onset", index)}
          name="onset"
          label={t("ui.allergy_block.onset.label")}
          placeholder={onset || t("ui.allergy_block.onset.placeholder")}
        />
        <StatusField
          {...field("verificationStatus")}
          codes={verification}
          id="ui-allergyblock-verificationstatus"
          name="verification_status"
          label={t("ui.allergy_block.verification_status.label")}
          placeholder={t("ui.allergy_block.verification_status.placeholder")}
        />
      </FieldRow>
      {editable ? (
        reactions.map((reaction, place) => (
          <CodedListField
            // biome-ignore lint/suspicious/noArrayIndexKey: reactions keep their places while they are edited
            key={place}
            editable
            stored={item.reaction?.[place]?.manifestation}
            value={reaction?.manifestation}
            onChange={(manifestation) =>
              card.change({ reaction: withManifestation(draft.reaction, place, manifestation) })
            }
            codes={withoutAdding(findings)}
            borderless
            id={placedId("ui-allergyblock-manifestation", place)}
            name="manifestation"
            label={[manifestationLabel, reaction && readDetail(reaction, t)].filter(Boolean).join(" · ")}
            placeholder={t("ui.allergy_block.manifestation.placeholder")}
          />
        ))
      ) : (
        <TextArea
          borderless
          id="ui-allergyblock-manifestation"
          label={manifestationLabel}
          value={item.reaction?.map((reaction) => readReaction(reaction, t)).join("\n")}
        />
      )}
      <FurtherFacts record={item} />
    </RecordCard>
  );
}
