/*
 * Draws orders inside a DashboardSection, cut to the five newest until the reader asks for the
 * rest. The cut selects by date but keeps the order given. All props besides the orders and their
 * renderer go on to the section.
 */
import { type ComponentProps, type ReactElement, useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { RowList } from "#/components/lists/RowList";
import type { Order } from "#/fhir/orderWorkflow";
import { DashboardSection } from "./DashboardSection";

const FEW = 5;

const dateOf = (order: Order) =>
  order.resourceType === "VisionPrescription" ? order.created : order.authoredOn;

/** The newest, in the order in which they were given. */
function newestOrders<T extends Order>(orders: readonly T[]): readonly T[] {
  if (orders.length <= FEW) return orders;
  // A missing or unreadable date parses to NaN, which becomes 0, so such an order counts as one of
  // 1970 and the sort never compares NaN.
  const timeOf = (order: T) => Date.parse(dateOf(order) ?? "") || 0;
  // Sorts a copy, because sort works in place and the caller owns the list.
  const newest = new Set([...orders].sort((a, b) => timeOf(b) - timeOf(a)).slice(0, FEW));
  return orders.filter((order) => newest.has(order));
}

type OrderSectionProps<T> = Omit<ComponentProps<typeof DashboardSection>, "children"> & {
  orders: readonly T[];
  renderOrder: (order: T, index: number) => ReactElement;
};

/** The newest orders of a kind, and all of them when asked for: a long illness brings hundreds. */
export function OrderSection<T extends Order>({ orders, renderOrder, ...section }: OrderSectionProps<T>) {
  const { t } = useTranslation();
  const [isWhole, setIsWhole] = useState(false);
  // With 8 orders 5 are shown and the button appears; once whole, both lengths are equal and it
  // goes.
  const shown = isWhole ? orders : newestOrders(orders);
  return (
    <DashboardSection {...section}>
      {orders.length > 0 && <RowList scrollEnabled={false} rows={shown} renderRow={renderOrder} />}
      {shown.length < orders.length && (
        <Button
          type="clear"
          color="secondary"
          title={`${t("see_all")} (${orders.length})`}
          aria-label={`${t("see_all")}: ${section.title}`}
          onPress={() => setIsWhole(true)}
        />
      )}
    </DashboardSection>
  );
}
