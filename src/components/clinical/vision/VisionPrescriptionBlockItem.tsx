/*
 * Shows one vision prescription, with a product field and a grid of values for each pair of
 * lenses, and a note below. Edits are made on the draft of useRecordCard: a field changes its
 * pair, withPair puts the pair back among all lenses, and `change` passes the result on. From
 * there it goes either to the card's own draft or, where the parent gave `setVisionPrescription`,
 * straight to the parent.
 */
import type { VisionPrescriptionLensSpecification as Lens, VisionPrescription } from "fhir/r4";
import { Fragment } from "react";
import { useTranslation } from "react-i18next";
import { Ranked } from "#/components/foundation/Facts";
import { Typography } from "#/components/foundation/Typography";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { getExtension, withExtension } from "#/fhir/extensions";
import { lensDetails } from "#/fhir/lensText";
import { conceptKey } from "#/fhir/pickedCodings";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { CodedField } from "../block/CodedField";
import { EntryField } from "../block/EntryField";
import { RecordCard } from "../block/RecordCard";
import { type RecordCardProps, useRecordCard } from "../block/useRecordCard";
import { FurtherFacts } from "../FurtherFacts";
import { LensGrid } from "./LensGrid";
import { lensPairs, withPair, withProduct } from "./lenses";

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
  // Read without being taken out of `props`, since useRecordCard needs it as well.
  const { editable = false } = props;
  const { t } = useTranslation();
  const products = useCodeSystem("vision-product");
  const card = useRecordCard(
    { ...props, item: visionPrescription },
    {
      stem: "ui-visionprescriptionblock",
      fields: ["lensSpecification", "extension"],
      // Looks at the first lens only, which is enough for new records because newLenses and
      // withProduct give both eyes the same product.
      isComplete: ({ lensSpecification }) => conceptKey(lensSpecification?.[0]?.product) !== "",
      failure: "vision_prescription_update_failed",
    },
  );

  const { draft, part } = card;
  const lenses = draft.lensSpecification ?? [];
  // Paired from the record as it was passed in, so that each product field gets the stored value
  // beside the drafted one. The draft may have more pairs, hence the optional access by place.
  const storedPairs = lensPairs(visionPrescription.lensSpecification ?? []);
  const note = getExtension(draft, "note")?.valueString;

  // With `setVisionPrescription` the changes are merged into the prop, not into the draft. The
  // parent must pass the result back as `visionPrescription`, or the next change of another field
  // starts from the old record and loses this one.
  function change(changes: Partial<Pick<VisionPrescription, "extension" | "lensSpecification">>) {
    if (setVisionPrescription) setVisionPrescription(withoutAbsent({ ...visionPrescription, ...changes }));
    else card.change(changes);
  }

  // An empty text removes the note and leaves the other extensions as they are.
  function changeNote(valueString?: string) {
    const extension = valueString
      ? withExtension(draft.extension, { url: "note", valueString })
      : draft.extension?.filter(({ url }) => url !== "note");
    // FHIR allows no empty arrays, so a list that has lost its last extension becomes absent.
    change({ extension: extension?.length ? extension : undefined });
  }

  return (
    <RecordCard card={setVisionPrescription ? { ...card, actions: undefined } : card}>
      {lensPairs(lenses).map((pair, place) => {
        // withPair finds the lenses by identity, so `pair` must come from these same `lenses`.
        // Without any lenses there is still one empty pair; picking a product there makes a lens
        // for each eye, and both are appended.
        const changePair = (changed: Lens[]) =>
          change({ lensSpecification: withPair(lenses, pair, changed) });
        // Lenses without details are dropped, so that they leave no blank line in the joined text.
        const details = pair.map(lensDetails).filter(Boolean);
        return (
          <Fragment
            // What is typed in a pair must not cost its fields the focus.
            key={`pair-${String(place)}`}
          >
            <Ranked as="title">
              <CodedField
                editable={editable}
                stored={storedPairs[place]?.[0]?.product}
                value={pair[0]?.product}
                onChange={(product) => changePair(withProduct(pair, product))}
                codes={products}
                id={place ? `${part("product")}-${place}` : part("product")}
                name="product"
                label={t("ui.vision_prescription_block.product.label")}
                placeholder={t("ui.vision_prescription_block.product.placeholder")}
              />
            </Ranked>
            <LensGrid lenses={pair} controls={controls} onChange={editable ? changePair : undefined} />
            {details.length > 0 && <Typography>{details.join("\n")}</Typography>}
          </Fragment>
        );
      })}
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
      <FurtherFacts record={visionPrescription} />
    </RecordCard>
  );
}
