/*
 * Draws the shared payment card under its own reference id, which follows the spread so that props
 * cannot replace it.
 */
import { type KeptPayment, PaymentCard } from "./PaymentCard";
import type { ResourceCardProps } from "./ResourceCardProps";

export function InsurerPayment(props: ResourceCardProps<KeptPayment>) {
  return <PaymentCard {...props} referenceId="ui-insurerpayment-reference" />;
}
