/*
 * Hands its props on to PaymentCard, with a fixed referenceId that overrides theirs.
 */
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { type KeptPayment, PaymentCard } from "../PaymentCard";

export function InsurerPayment(props: ResourceCardProps<KeptPayment>) {
  return <PaymentCard {...props} referenceId="ui-insurerpayment-reference" />;
}
