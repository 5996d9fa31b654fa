import type { Money } from "fhir/r4";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";

/** Writes amounts in their own currency, and in the tenant's only where they name none. */
export function useMoneyText() {
  const { defaultCurrency } = useConfig();
  const moneyText = useLocalized(formatMoney);
  return (...sums: readonly Money[]) =>
    sums
      .map(({ value, currency = defaultCurrency as Money["currency"] }) => moneyText({ value, currency }))
      .join(" + ");
}
