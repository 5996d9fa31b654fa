import type { Claim, FhirResource, Invoice, InvoiceLineItem, Money } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { lineAmount, lineCost } from "#/components/billing/invoiceLines";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { Table } from "#/components/lists/Table";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { codeableConceptDisplay, formatMoney } from "#/fhir/display";
import { exactAmount } from "#/fhir/money";
import { useBillingParties } from "./useBillingParties";

const isInvoice = (resource: FhirResource): resource is Invoice => resource.resourceType === "Invoice";

/** What a line costs, and how much of it is left after the deductions. */
export function lineShares(line: InvoiceLineItem) {
  const currency = line.priceComponent?.[0]?.amount?.currency;
  const money = (value: number): Money => ({ value: exactAmount(value), ...(currency && { currency }) });
  const deductible = lineAmount(line, "deduction");
  return {
    total: money(lineCost(line)),
    nonDeductible: money(lineCost(line) - deductible),
    deductible: deductible > 0 ? money(deductible) : undefined,
  };
}

/** Who gave the care that a facility claims for, and the lines of the invoice behind the claim. */
export function ClaimedInvoice({ claim }: { claim: Claim }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const { organization, doctor, isLoading } = useBillingParties(claim.provider);
  const labelOf = useLocalized(codeableConceptDisplay);
  const moneyText = useLocalized(formatMoney);
  const width = isLarge ? 200 : undefined;

  return (
    <View style={styles.parts}>
      <FieldRow>
        {(doctor || isLoading) && <Doctor id="featureclaim-claimdetail-doctor" item={doctor} />}
        {organization && <Organization id="featureclaim-claimdetail-provider" item={organization} />}
      </FieldRow>
      <Table
        data={(claim.contained?.find(isInvoice)?.lineItem ?? []).map((line) => {
          const { total, nonDeductible, deductible } = lineShares(line);
          return {
            item: labelOf(line.chargeItemCodeableConcept),
            total: moneyText(total),
            nonDeductible: moneyText(nonDeductible),
            deductible: moneyText(deductible) || "-",
          };
        })}
        fields={[
          { key: "item", label: "" },
          { key: "total", label: t("total_price"), width },
          { key: "nonDeductible", label: t("total_non_deductible"), width },
          { key: "deductible", label: t("total_deductible"), width },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ parts: { gap: space.xl } });
