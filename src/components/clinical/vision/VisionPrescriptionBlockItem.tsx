import type { VisionPrescription } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Ranked } from "#/components/foundation/Facts";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { getExtension, withExtension } from "#/fhir/extensions";
import { conceptKey } from "#/fhir/pickedCodings";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { CodedField } from "../block/CodedField";
import { EntryField } from "../block/EntryField";
import { RecordCard } from "../block/RecordCard";
import { type RecordCardProps, useRecordCard } from "../block/useRecordCard";
import { LensGrid } from "./LensGrid";
import { withProduct } from "./lenses";

export interface VisionOptions {
  /** Shows the minus and plus buttons of the numbers. */
  controls?: boolean;
}

type VisionPrescriptionBlockItemProps = Omit<RecordCardProps<VisionPrescription>, "item"> &
  VisionOptions & {
    visionPrescription: VisionPrescription;
    /** Gets every change at once, in place of a save. */
    setVisionPrescription?: (prescription: VisionPrescription) => void;
  };

/** Lenses or contact lenses for both eyes. */
export function VisionPrescriptionBlockItem({
  visionPrescription,
  setVisionPrescription,
  controls = true,
  ...props
}: VisionPrescriptionBlockItemProps) {
  const { editable = false } = props;
  const { t } = useTranslation();
  const products = useCodeSystem("vision-product");
  const card = useRecordCard(
    { ...props, item: visionPrescription },
    {
      stem: "ui-visionprescriptionblock",
      fields: ["lensSpecification", "extension"],
      isComplete: ({ lensSpecification }) => conceptKey(lensSpecification?.[0]?.product) !== "",
      failure: "vision_prescription_update_failed",
    },
  );

  const { draft, part } = card;
  const lenses = draft.lensSpecification ?? [];
  const note = getExtension(draft, "note")?.valueString;

  function change(changes: Partial<Pick<VisionPrescription, "extension" | "lensSpecification">>) {
    if (setVisionPrescription) setVisionPrescription(withoutAbsent({ ...visionPrescription, ...changes }));
    else card.change(changes);
  }

  function changeNote(valueString?: string) {
    const extension = valueString
      ? withExtension(draft.extension, { url: "note", valueString })
      : draft.extension?.filter(({ url }) => url !== "note");
    change({ extension: extension?.length ? extension : undefined });
  }

  return (
    <RecordCard card={setVisionPrescription ? { ...card, actions: undefined } : card}>
      <Ranked as="title">
        <CodedField
          editable={editable}
          stored={visionPrescription.lensSpecification?.[0]?.product}
          value={lenses[0]?.product}
          onChange={(product) => change({ lensSpecification: withProduct(lenses, product) })}
          codes={products}
          id={part("product")}
          name="product"
          label={t("ui.vision_prescription_block.product.label")}
          placeholder={t("ui.vision_prescription_block.product.placeholder")}
        />
      </Ranked>
      <LensGrid
        lenses={lenses}
        controls={controls}
        onChange={editable ? (lensSpecification) => change({ lensSpecification }) : undefined}
      />
      {(editable || note) && (
        <EntryField
          editable={editable}
          value={note}
          onChange={changeNote}
          transcript
          lines={4}
          id={part("note")}
          name="note"
          label={t("ui.vision_prescription_block.note.label")}
          placeholder={t("ui.vision_prescription_block.note.placeholder")}
        />
      )}
    </RecordCard>
  );
}
