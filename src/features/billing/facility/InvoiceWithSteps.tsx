import type * as Fhir from "fhir/r4";
import { createContext, useContext } from "react";
import { Invoice } from "#/components/billing/Invoice";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { useInvoiceSteps } from "./useInvoiceSteps";

/** Stores an invoice of a list after a step. Lists draw their cards without knowing of it. */
export const StepContext = createContext<(invoice: Fhir.Invoice) => unknown>(() => undefined);

/** A card of a list, from which the invoice can be issued, published or cancelled. */
export const InvoiceWithSteps = (card: ResourceCardProps<Fhir.Invoice>) =>
  card.item ? <Steps {...card} item={card.item} /> : <Invoice {...card} />;

function Steps(card: ResourceCardProps<Fhir.Invoice> & { item: Fhir.Invoice }) {
  const write = useRecordSaves(card.item, useContext(StepContext));
  return <Invoice {...card} actions={useInvoiceSteps(card.item, write)} />;
}
