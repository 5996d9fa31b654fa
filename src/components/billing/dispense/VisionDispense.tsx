import type { Invoice, VisionPrescription } from "fhir/r4";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { LensLines } from "#/components/orders/LensLines";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { formatMoney, moneyValue } from "#/fhir/money";
import { DispenseActionRow, type DispenseActions } from "./DispenseActionRow";

type VisionDispenseProps = ItemCardProps &
  Pick<ResourceCardProps, "value"> & {
    /** An optician's dispense is kept as an invoice. Absent while a new one is being made. */
    item?: Invoice;
    /** What it was made for. */
    request?: VisionPrescription;
    /** Shown in place of the dispense's own; an empty text shows none. */
    total?: string;
    actions?: DispenseActions<Invoice>;
  };

const containedPrescription = (item?: Invoice) =>
  item?.contained?.find(
    (resource): resource is VisionPrescription => resource.resourceType === "VisionPrescription",
  );

/** The glasses or lenses that an optician delivered, and what they cost. */
export function VisionDispense({
  item,
  request = containedPrescription(item),
  total,
  actions,
  value: _value,
  ...card
}: VisionDispenseProps) {
  const dateText = useLocalized(formatDate);
  const moneyText = useLocalized(formatMoney);
  const shownTotal = total ?? moneyText({ ...item?.totalNet, value: moneyValue(item?.totalNet) });

  return (
    <ItemCard
      icon="vision-prescription"
      date={dateText(item?.date, "LLL")}
      title={<LensLines prescription={request} />}
      {...card}
      id={item?.id ?? card.id}
    >
      {shownTotal !== "" && (
        <Typography id="ui-visiondispense-total" family="SEMIBOLD" size="lg" align="right">
          {shownTotal}
        </Typography>
      )}
      {actions && <DispenseActionRow id="ui-visiondispense" item={item} actions={actions} />}
    </ItemCard>
  );
}
