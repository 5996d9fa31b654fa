import type { AllergyIntolerance } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { withManifestation } from "#/fhir/reactions";
import { ChoiceField, CodedField, listedFrom, StatusField, withoutAdding } from "./block/CodedField";
import { CodedListField } from "./block/CodedListField";
import { dictatedId, EntryField } from "./block/EntryField";
import { cardIdOf, RecordCard } from "./block/RecordCard";
import { type RecordCardProps, useRecordCard } from "./block/useRecordCard";

export function AllergyBlockItem(props: RecordCardProps<AllergyIntolerance>) {
  const { index, id } = props;
  const { t } = useTranslation();
  const codes = useCodeSystem("allergyintolerance-code");
  const criticalities = useCodeSystem("allergy-intolerance-criticality");
  const clinical = useCodeSystem("allergyintolerance-clinical");
  const verification = useCodeSystem("allergyintolerance-verification");
  const findings = useCodeSystem("clinical-findings");

  const card = useRecordCard(props, {
    stem: "ui-allergyblock",
    fields: ["code", "criticality", "clinicalStatus", "verificationStatus", "onsetString", "reaction"],
    proposals: {
      clinicalStatus: listedFrom(clinical, "active"),
      verificationStatus: listedFrom(verification, "confirmed"),
    },
  });
  const { draft, field } = card;

  return (
    <RecordCard card={card} id={cardIdOf(id, index)} actionsId="-cancelsavedelete">
      <Ranked as="title">
        <CodedField
          {...field("code")}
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
          transcript
          id={dictatedId("ui-allergyblock-onset", index)}
          name="onset"
          label={t("ui.allergy_block.onset.label")}
          placeholder={t("ui.allergy_block.onset.placeholder")}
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
      <CodedListField
        editable={card.editable}
        stored={card.item.reaction?.[0]?.manifestation}
        value={draft.reaction?.[0]?.manifestation}
        onChange={(manifestation) =>
          card.change({ reaction: withManifestation(card.item.reaction, manifestation) })
        }
        codes={withoutAdding(findings)}
        borderless
        id="ui-allergyblock-manifestation"
        name="manifestation"
        label={t("ui.allergy_block.manifestation.label")}
        placeholder={t("ui.allergy_block.manifestation.placeholder")}
      />
    </RecordCard>
  );
}
