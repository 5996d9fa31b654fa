/*
 * Draws a section with one card for each line item, in the order given. The titles are translated
 * here, while the placeholder is handed over as a translation key.
 */
import type { InvoiceLineItem } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Section } from "#/components/foundation/Section";
import { InvoiceCard } from "./InvoiceCard";

/** What an invoice bills, line by line. */
export function Invoice({ items }: { items: readonly InvoiceLineItem[] }) {
  const { t } = useTranslation();
  return (
    <Section
      borderless
      size="sm"
      id="featureclaim-claiminvoicedetail-invoice"
      titleText={t("feature_claim.claim_invoice_detail.invoice.title")}
      subtitleText={t("feature_claim.claim_invoice_detail.invoice.subtitle")}
      placeholder={{ icons: ["billing"], text: "feature_claim.claim_invoice_detail.invoice.no_item" }}
    >
      {items.map((item, index) => {
        // The position is the only key, so a line put in front of others would take over the card
        // that stood there.
        const id = `featureclaim-claiminvoicedetail-invoice-item-${index}`;
        return <InvoiceCard key={id} id={id} item={item} index={index} />;
      })}
    </Section>
  );
}
