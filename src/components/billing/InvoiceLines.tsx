/*
 * Lists the lines of an invoice or claim in a titled section, one card per line in the order
 * given, with a placeholder text handed to the section for when there are none.
 */
import type { InvoiceLineItem } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Section } from "#/components/foundation/Section";
import { InvoiceLineCard } from "./InvoiceLineCard";

/** What is billed or claimed, line by line. */
export function InvoiceLines({ items }: { items: readonly InvoiceLineItem[] }) {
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
        // Built from the position, and used both as the React key and as the card's element id.
        // Cards are therefore matched by place: after a removal, the next line takes over the card
        // before it.
        const id = `featureclaim-claiminvoicedetail-invoice-item-${index}`;
        return <InvoiceLineCard key={id} id={id} item={item} index={index} />;
      })}
    </Section>
  );
}
