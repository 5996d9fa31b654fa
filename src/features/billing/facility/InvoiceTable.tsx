/*
 * Lists invoices through ListWrapper, which is given a card component and a function that maps an
 * invoice to a table row. Opening an invoice goes through `onDetail`, whereas steps taken on a
 * card reach `onEdit` through StepContext, because the list creates its cards itself and has no
 * prop for it.
 */
import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { invoiceBadgeStatus, invoicePaidLabel, totalSums } from "#/components/billing/invoiceAmounts";
import { useMoneyText } from "#/components/billing/useMoneyText";
import { partyName } from "#/components/cards/recordTexts";
import { Badge } from "#/components/foundation/Badge";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { OpenButton } from "#/components/lists/OpenButton";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { InvoiceWithSteps, StepContext } from "./InvoiceWithSteps";
import { invoicePatient } from "./useInvoiceFilters";

export interface InvoiceTableProps {
  /** With their patients. */
  data: readonly Fhir.Invoice[];
  /**
   * Called both by the list itself and by the open button in a table row.
   */
  onDetail: (invoice: Fhir.Invoice) => void;
  /** Stores the invoice after a step. */
  onEdit: (invoice: Fhir.Invoice) => unknown;
}

/** Invoices as cards with their next steps or, on a wide window, as a table. */
export function InvoiceTable({ data, onDetail, onEdit }: InvoiceTableProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const moneyText = useMoneyText();

  // The keys returned here match the `key` values of `fields` below, so a renamed or added column
  // has to change in both places.
  function row(invoice: Fhir.Invoice) {
    // One value decides the badge's look and its text: it is mapped to a badge status and also
    // serves as the translation key.
    const state = invoicePaidLabel(invoice);
    return {
      date: dateText(invoice.date, "LL"),
      patient: partyName(invoicePatient(invoice)),
      status: (
        <Badge type="bulk" id={`${invoice.id}-status`} status={invoiceBadgeStatus(state)} value={t(state)} />
      ),
      total: moneyText(...totalSums(invoice)),
      action: <OpenButton record={resourceIdentifier(invoice)} onPress={() => onDetail(invoice)} />,
    };
  }

  // The provider has to enclose the list. A card drawn outside it would get the context's default,
  // a function that does nothing and returns undefined, so its steps would store nothing.
  return (
    <StepContext value={onEdit}>
      <ListWrapper
        id="invoice-ehrinvoicelist"
        searchable={false}
        data={data}
        itemLabel={t("feature_invoice.ehr_invoice_list.item_count_label")}
        onDetail={onDetail}
        CardComponent={InvoiceWithSteps}
        tableMapFn={row}
        fields={[
          {
            key: "date",
            label: t("feature_invoice.ehr_invoice_list.tableHeader.billDateAndTime"),
            width: 190,
          },
          { key: "patient", label: t("feature_invoice.ehr_invoice_list.tableHeader.patient") },
          { key: "status", label: t("feature_invoice.ehr_invoice_list.tableHeader.status"), width: 190 },
          { key: "total", label: t("feature_invoice.ehr_invoice_list.tableHeader.total"), width: 140 },
          { key: "action", label: "", width: 40 },
        ]}
      />
    </StepContext>
  );
}
