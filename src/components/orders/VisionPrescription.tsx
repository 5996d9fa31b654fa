import type * as Fhir from "fhir/r4";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { withUnits } from "#/components/foundation/lineBreaks";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { generateDText } from "#/fhir/lensText";

type VisionPrescriptionProps = ItemCardProps &
  Pick<ResourceCardProps, "value"> & { item?: Fhir.VisionPrescription };

export function VisionPrescription({ item, value: _value, ...card }: VisionPrescriptionProps) {
  const agoText = useLocalized(timeFromNow);
  return (
    <ItemCard
      {...card}
      id={item?.id}
      date={agoText(item?.created)}
      icon="vision-prescription"
      title={generateDText(item?.lensSpecification).map((line) => (
        <Typography key={line} family="SEMIBOLD">
          {withUnits(line)}
        </Typography>
      ))}
    />
  );
}
