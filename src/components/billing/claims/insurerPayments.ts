import { amountOrZero, exactAmount, sumOf } from "#/fhir/money";
import type { ClaimExchange } from "./claimExchange";
import { isAboveZero, type RuleResult, written } from "./ruleResult";

export const paidTotal = (exchange?: ClaimExchange): number =>
  sumOf(exchange?.payments, ({ amount }) => amountOrZero(amount));

/** What the insurer still owes. */
export const remainingToPay = (exchange?: ClaimExchange): number =>
  Math.max(0, exactAmount(amountOrZero(exchange?.response?.totalBenefit) - paidTotal(exchange)));

/** The translation key of why the amount can't be paid; nothing when it can. */
export function validatePayment(amount?: number, exchange?: ClaimExchange): string | undefined {
  if (!isAboveZero(amount)) return "feature_claim.clearing.errors.invalid_amount";
  if (amount > remainingToPay(exchange)) return "feature_claim.clearing.errors.overpayment";
}

/** An insurer's payment for a claim; the server takes a missing date for today. */
export interface PaymentBody {
  amount: number;
  date?: string;
  reference?: string;
}

export function buildPayment(
  form: { amount?: number; date?: string; reference?: string },
  exchange?: ClaimExchange,
): RuleResult<PaymentBody> {
  const error = validatePayment(form.amount, exchange);
  if (error) return { error };
  const amount = form.amount as number;
  return {
    body: {
      amount,
      ...(form.date && { date: form.date.slice(0, 10) }),
      ...written("reference", form.reference),
    },
  };
}
