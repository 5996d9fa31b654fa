/*
 * Shows a facility's invoices in a tab for active ones and a tab for archives, with an optional
 * third tab for consultations still to bill. The invoices pass through the filters, the search and
 * the sort order once, and the resulting rows are then split between the two tables. Consultations
 * go to their own list and are untouched by those filters.
 */
import type * as Fhir from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { invoiceSortOptions } from "#/components/billing/invoiceAmounts";
import { isActiveInvoice } from "#/components/billing/invoiceSteps";
import { invoiceTexts } from "#/components/billing/invoiceTexts";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { ListFilter } from "#/components/lists/ListFilter";
import { useListRows } from "#/components/lists/useListRows";
import { useListPage } from "#/components/shell/useListPage";
import { Tabs } from "#/components/tabs/Tabs";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { InvoiceTable, type InvoiceTableProps } from "./InvoiceTable";
import { ToBillList, type ToBillListProps } from "./ToBillList";
import { useInvoiceFilters } from "./useInvoiceFilters";

/**
 * Both toBill and onBill are optional, but the third tab needs the two together.
 */
interface EHRInvoiceListProps
  extends InvoiceTableProps,
    Partial<Pick<ToBillListProps, "onBill" | "patientOptions">> {
  onAdd: () => void;
  /** The consultations that no invoice bills yet. */
  toBill?: Fhir.Encounter[];
}

/** A facility's invoices, and what it has yet to bill. */
export function EHRInvoiceList({
  data,
  onAdd,
  onDetail,
  onEdit,
  toBill,
  onBill,
  patientOptions,
}: EHRInvoiceListProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // The same filters object feeds the list below and the filter controls, so what the user picks
  // there is what narrows the rows.
  const filters = useInvoiceFilters(data);
  const list = useListPage({
    label: t("invoices"),
    data,
    ...filters,
    sortOptions: invoiceSortOptions(),
    searchedTexts: useLocalized(invoiceTexts),
  });
  const { rows: invoices, sortProps } = useListRows(list);
  // Both invoice tabs are built here, so they share the handlers and differ in their rows alone.
  const table = (rows: readonly Fhir.Invoice[]) => <InvoiceTable {...{ onDetail, onEdit }} data={rows} />;

  // One test and its negation split the rows, so an invoice stands in exactly one of the two tabs.
  // An empty toBill still gives the third tab, since an empty array is truthy; if toBill or onBill
  // is absent, the spread adds nothing.
  const tabs: Record<string, ReactNode> = {
    active: table(invoices.filter(isActiveInvoice)),
    archives: table(invoices.filter((invoice) => !isActiveInvoice(invoice))),
    ...(toBill &&
      onBill && { to_bill: <ToBillList {...{ onBill, patientOptions }} data={toBill} searchable={false} /> }),
  };

  // The filter controls are drawn on large windows only. There the row is aligned to its end; on
  // smaller ones the button stretches over the width.
  return (
    <Container style={{ gap: space.md }}>
      <View style={[styles.controls, isLarge && styles.atEnd]}>
        {isLarge && <ListFilter {...filters} {...sortProps} />}
        <Button
          id="featureinvoice-ehrinvoicelist-add"
          color="secondary"
          icon="add-circle"
          title={t("new_invoice")}
          onPress={onAdd}
          containerStyle={!isLarge && styles.filling}
        />
      </View>
      <Tabs id="featureinvoice-ehrinvoicelist-tabs" scrollEnabled items={tabs} />
    </Container>
  );
}

const styles = StyleSheet.create({
  controls: { flexDirection: "row", alignItems: "center", gap: space.md },
  filling: { flex: 1 },
  atEnd: { justifyContent: "flex-end" },
});
