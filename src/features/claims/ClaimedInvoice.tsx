/*
 * Shows the parties behind a claim's provider and, below them, a list of invoice lines with their
 * amounts. The parties are looked up from the provider reference, while the lines come out of the
 * claim itself, from an invoice it contains or else from its own items. One function turns a line
 * into texts for both the card and the table row, so the two layouts can't differ in their
 * amounts.
 */
import type { Claim, FhirResource, Invoice, InvoiceLineItem } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { claimLines } from "#/components/billing/claims/claimLines";
import { lineShares } from "#/components/billing/lineMoney";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Captioned, Parties } from "#/components/foundation/Captioned";
import { Divider } from "#/components/foundation/Divider";
import { FactColumns } from "#/components/foundation/FactColumns";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { formatMoney } from "#/fhir/money";
import { useBillingParties } from "./useBillingParties";

/**
 * A type guard rather than a plain test, so that `find` on the mixed contained resources gives an
 * Invoice whose `lineItem` can be read.
 */
const isInvoice = (resource: FhirResource): resource is Invoice => resource.resourceType === "Invoice";

/**
 * The keys returned here are also the column keys of the table below. A deductible share that
 * formats to an empty text becomes "-", while the other two amounts are left as formatted.
 */
const lineRow = (line: InvoiceLineItem) => {
  const { total, nonDeductible, deductible } = lineShares(line);
  return {
    item: codeableConceptDisplay(line.chargeItemCodeableConcept),
    total: formatMoney(total),
    nonDeductible: formatMoney(nonDeductible),
    deductible: formatMoney(deductible) || "-",
  };
};

/**
 * An absent item counts as an empty line, so the card still renders; the default applies to
 * undefined, not to null.
 */
function LineCard({ item: line = {}, index }: ResourceCardProps<InvoiceLineItem>) {
  const { t } = useTranslation();
  const { item, total, nonDeductible, deductible } = useLocalized(lineRow)(line);
  return (
    <ItemCard index={index} isPressable={false} title={item}>
      <Divider />
      <FactColumns
        facts={[
          { label: t("total_price"), value: total },
          { label: t("total_non_deductible"), value: nonDeductible },
          { label: t("total_deductible"), value: deductible },
        ]}
      />
    </ItemCard>
  );
}

/** Who gave the care that a facility claims for, and the lines of the invoice behind the claim. */
export function ClaimedInvoice({ claim }: { claim: Claim }) {
  const { t } = useTranslation();
  const { organization, doctor, isLoading } = useBillingParties(claim.provider);
  const rowOf = useLocalized(lineRow);

  // While the parties load, the doctor's card is already there without an item, and it goes away
  // if none is found; the organization appears only once it is known. For the lines, the first
  // contained invoice wins. An invoice without `lineItem` falls back to the claim's own lines, but
  // one with an empty array doesn't, since `??` passes over only null and undefined.
  return (
    <View style={styles.parts}>
      <Parties>
        {(doctor || isLoading) && (
          <Captioned>
            <Doctor id="featureclaim-claimdetail-doctor" item={doctor} />
          </Captioned>
        )}
        {organization && (
          <Captioned>
            <Organization id="featureclaim-claimdetail-provider" item={organization} />
          </Captioned>
        )}
      </Parties>
      <ListWrapper
        id="featureclaim-claimdetail-lines"
        searchable={false}
        // A claim that came without its invoice still says what it asks for.
        data={claim.contained?.find(isInvoice)?.lineItem ?? claimLines(claim)}
        CardComponent={LineCard}
        tableMapFn={rowOf}
        fields={[
          { key: "item", label: "" },
          { key: "total", label: t("total_price"), width: 200 },
          { key: "nonDeductible", label: t("total_non_deductible"), width: 200 },
          { key: "deductible", label: t("total_deductible"), width: 200 },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: space.xl },
});
