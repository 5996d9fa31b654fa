import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";

/** Writes an invoice's own sums, which are in the tenant's currency. */
export function useTenantMoney() {
  const { defaultCurrency: currency } = useConfig();
  const moneyText = useLocalized(formatMoney);
  return (value: number) => moneyText({ value, currency });
}
