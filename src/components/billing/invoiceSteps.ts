import type { Invoice } from "fhir/r4";

type InvoiceStatus = Invoice["status"];

/** Each step with the statuses that it leaves. Statuses that none leaves are final. */
const STEPS = {
  issue: { from: ["draft"], to: "issued" },
  publish: { from: ["issued"], to: "balanced" },
  cancel: { from: ["draft", "issued"], to: "cancelled" },
} as const satisfies Record<string, { from: readonly InvoiceStatus[]; to: InvoiceStatus }>;

export type InvoiceStep = keyof typeof STEPS;

export function allowsStep(invoice: Invoice | undefined, step: InvoiceStep): boolean {
  const from: readonly InvoiceStatus[] = STEPS[step].from;
  return !!invoice && from.includes(invoice.status);
}

/** The invoice after the step; nothing where its status doesn't allow it. */
export const afterStep = (invoice: Invoice, step: InvoiceStep): Invoice | undefined =>
  allowsStep(invoice, step) ? { ...invoice, status: STEPS[step].to } : undefined;

/** What a facility may still change on its invoice. */
export const editableParts = (invoice?: Invoice) => ({
  references: invoice?.status === "draft",
  lines: invoice?.status === "draft",
  payments: invoice?.status === "issued",
});

export const isActiveInvoice = ({ status }: Invoice) => status === "draft" || status === "issued";
