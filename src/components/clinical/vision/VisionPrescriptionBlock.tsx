/*
 * Describes vision prescriptions to the shared ClinicalBlock: which card draws a record, which
 * codes are offered, and how a picked concept becomes a new active prescription. The `controls`
 * option goes in through `options` and comes out in VisionPrescriptionCard, which spreads it onto
 * the item and hands `item` over as `visionPrescription`.
 */
import type { VisionPrescription } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { ClinicalBlock, type ClinicalBlockProps } from "../block/ClinicalBlock";
import type { ClinicalKind } from "../block/ClinicalKind";
import type { RecordCardProps } from "../block/useRecordCard";
import { newLenses } from "./lenses";
import { type VisionOptions, VisionPrescriptionBlockItem } from "./VisionPrescriptionBlockItem";

const VisionPrescriptionCard = ({
  item,
  options,
  ...card
}: RecordCardProps<VisionPrescription, VisionOptions>) => (
  <VisionPrescriptionBlockItem {...card} {...options} visionPrescription={item} />
);

const VISION_PRESCRIPTIONS: ClinicalKind<VisionPrescription, VisionOptions> = {
  stem: "ui-visionprescriptionblock",
  title: "ui.vision_prescription_block.title",
  Card: VisionPrescriptionCard,
  adding: {
    id: () => "ui-visionprescriptionblock-temp",
    placeholder: "ui.vision_prescription_block.temp",
  },
  // The concept becomes the product of a left and a right lens, each with four prisms of amount 0.
  // Without doctors the prescriber is an empty reference, because FHIR requires the element.
  create: ({ concept, now, subject, encounter, doctors }) => ({
    resourceType: "VisionPrescription",
    created: now,
    dateWritten: now,
    lensSpecification: newLenses(concept),
    patient: subject,
    prescriber: doctors?.[0] ?? {},
    status: "active",
    encounter,
  }),
  failures: { add: "vision_prescription_creation_failed" },
};

type VisionPrescriptionBlockProps = Omit<
  ClinicalBlockProps<VisionPrescription>,
  "compact" | "unaddable" | "subject" | "diagnosis"
> &
  VisionOptions & { visionPrescriptions?: VisionPrescription[] };

/** The glasses and contact lenses that a consultation prescribes. */
export function VisionPrescriptionBlock({
  visionPrescriptions,
  controls,
  ...block
}: VisionPrescriptionBlockProps) {
  const products = useCodeSystem("vision-product");
  return (
    <ClinicalBlock
      {...block}
      kind={VISION_PRESCRIPTIONS}
      codes={products}
      options={{ controls }}
      items={visionPrescriptions}
    />
  );
}

// Lets a caller draw a single prescription, outside the list, with the same import.
VisionPrescriptionBlock.Item = VisionPrescriptionBlockItem;
