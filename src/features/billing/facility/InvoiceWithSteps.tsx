import type * as Fhir from "fhir/r4";
import { createContext, useContext } from "react";
import { Invoice } from "#/components/billing/Invoice";
import { afterStep, type InvoiceStep } from "#/components/billing/invoiceSteps";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";

/** Stores an invoice of a list after a step. Lists draw their cards without knowing of it. */
export const StepContext = createContext<(invoice: Fhir.Invoice) => unknown>(() => undefined);

/** A card of a list, from which the invoice can be issued, published or cancelled. */
export function InvoiceWithSteps(card: ResourceCardProps<Fhir.Invoice>) {
  const store = useContext(StepContext);
  const take = (step: InvoiceStep) => (invoice: Fhir.Invoice) => {
    const changed = afterStep(invoice, step);
    return changed && store(changed);
  };
  return (
    <Invoice
      {...card}
      actions={{ onCancel: take("cancel"), onIssue: take("issue"), onPublish: take("publish") }}
    />
  );
}
