/*
 * Shows a contract as a small item card whose date, title and status badge are only defaults for
 * what the caller may pass.
 */
import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatPeriod } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";

export type CompactPolicyProps = ResourceCardProps<Contract> & Omit<ItemCardProps, "children">;

/** A policy's number and period; what the caller sets itself takes their place. */
export function CompactPolicy({ item, value: _value, ...card }: CompactPolicyProps) {
  const { t } = useTranslation();
  const periodText = useLocalized(formatPeriod);
  // The spread has to stay last for the caller's props to win. Even a prop that is passed as
  // undefined then replaces the default. A contract without a status gets no badge.
  return (
    <ItemCard
      date={periodText(item?.applies)}
      title={`${t("policy")} N° ${resourceIdentifier(item)}`}
      addon={item?.status && <Badge type="bulk" id={`${item.id}-status`} value={t(item.status)} />}
      {...card}
    />
  );
}
