/*
 * Holds the list of claimed lines together with the state around it: whether the lines are
 * validated and whether the dialog for a new one is open. Changes travel as functions from the old
 * lines to the new, either to the caller's setter or to a local copy. The cards and the form share
 * that one path, so neither needs to know who owns the lines.
 */
import type { InvoiceLineItem } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { SectionProps } from "#/components/foundation/Section";
import { InvoiceCard } from "./InvoiceCard";
import { InvoiceForm } from "./InvoiceForm";
import { SectionToValidate } from "./SectionToValidate";

/**
 * A function instead of a finished list, so that each change builds on the latest lines and not on
 * those of an earlier render.
 */
export type LinesUpdate = (lines: readonly InvoiceLineItem[]) => InvoiceLineItem[];

interface InvoiceProps extends Pick<SectionProps, "borderless" | "style"> {
  items: readonly InvoiceLineItem[];
  /** Without it the section changes a copy of its own. */
  setItems?: (update: LinesUpdate) => void;
  validated?: boolean;
  editable?: boolean;
}

const ID = "featureclaim-claiminvoicedetail-invoice";

/** What is claimed, line by line. */
export function Invoice({ items, setItems, validated = false, editable = true, ...section }: InvoiceProps) {
  const { t } = useTranslation();
  // Taken from the first render only: without `setItems`, later changes to `items` don't show. The
  // same goes for `validated` and the state below it.
  const [copy, setCopy] = useState(items);
  const [isValidated, setIsValidated] = useState(validated);
  const [isAdding, setIsAdding] = useState(false);
  const lines = setItems ? items : copy;
  const setData = setItems ?? setCopy;

  return (
    <>
      <SectionToValidate
        {...section}
        id={ID}
        titleText={t("feature_claim.claim_invoice_detail.invoice.title")}
        subtitleText={t("feature_claim.claim_invoice_detail.invoice.subtitle")}
        placeholder={{ icons: ["billing"], text: "feature_claim.claim_invoice_detail.invoice.no_item" }}
        isValidated={isValidated}
        validateTitle={t("feature_claim.claim_invoice_detail.invoice.validate")}
        validatedTitle={t("feature_claim.claim_invoice_detail.invoice.validated")}
        {...(editable && { onAdd: () => setIsAdding(true), onValidate: () => setIsValidated(true) })}
      >
        {lines.map((item, index) => {
          const id = `${ID}-item-${index}`;
          // A read-only section shows fixed cards even if its lines were never validated.
          const isFixed = isValidated || !editable;
          return <InvoiceCard key={id} {...{ id, item, index, setData }} validated={isFixed} />;
        })}
      </SectionToValidate>
      <InvoiceForm
        show={isAdding}
        setShow={setIsAdding}
        onSave={(line) => setData((latest) => [...latest, line])}
      />
    </>
  );
}
