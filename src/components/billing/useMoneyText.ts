import type { Money } from "fhir/r4";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";

/** Writes an amount in its own currency, and in the tenant's only where it names none. */
export function useMoneyText() {
  const { defaultCurrency } = useConfig();
  const moneyText = useLocalized(formatMoney);
  return ({ value, currency = defaultCurrency as Money["currency"] }: Money) =>
    moneyText({ value, currency });
}
