/*
 * Draws the shared payment card with "ui-payment-reference" as its fixed reference id.
 */
import { type KeptPayment, PaymentCard } from "./PaymentCard";
import type { ResourceCardProps } from "./ResourceCardProps";

export function Payment(props: ResourceCardProps<KeptPayment>) {
  return <PaymentCard {...props} referenceId="ui-payment-reference" />;
}
