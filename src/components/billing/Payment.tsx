/*
 * Draws a payment card whose reference badge has a fixed element id.
 */
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { type KeptPayment, PaymentCard } from "./PaymentCard";

export function Payment(props: ResourceCardProps<KeptPayment>) {
  return <PaymentCard {...props} referenceId="ui-payment-reference" />;
}
