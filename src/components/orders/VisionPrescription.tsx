/*
 * Draws a prescription of lenses as a card titled with its lens lines and dated by `created`.
 */
import type * as Fhir from "fhir/r4";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { useLocalized } from "#/core/hooks/useLocalized";
import { LensLines } from "./LensLines";

type VisionPrescriptionProps = ItemCardProps &
  Pick<ResourceCardProps, "value"> & { item?: Fhir.VisionPrescription };

export function VisionPrescription({ item, value: _value, ...card }: VisionPrescriptionProps) {
  const agoText = useLocalized(timeFromNow);
  // The caller's props come first, so id, date, icon and title are fixed here, while the badge and
  // children arrive through `card`.
  return (
    <ItemCard
      {...card}
      id={item?.id}
      date={agoText(item?.created)}
      icon="vision-prescription"
      title={<LensLines prescription={item} />}
    />
  );
}
