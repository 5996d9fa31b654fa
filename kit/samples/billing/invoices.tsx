/*
 * Offers sample states for an invoice, two of them fixed records from the seed and one that can be
 * taken through its steps. That one starts from `DRAFT` and replaces its local copy at each step,
 * so the seeded records stay as they were.
 */
import type * as Fhir from "fhir/r4";
import { useState } from "react";
import { Invoice } from "#/components/billing/Invoice";
import { afterStep, type InvoiceStep } from "#/components/billing/invoiceSteps";
import { getFhirData } from "#/seed";
import type { Sample } from "../../sample";

const INVOICES = getFhirData().filter((record): record is Fhir.Invoice => record.resourceType === "Invoice");

/**
 * Borrows the contents of the first seeded invoice; the fields after the spread override it,
 * clearing the date and the contained resources.
 */
const DRAFT: Fhir.Invoice = {
  ...INVOICES[0],
  id: "draft",
  status: "draft",
  identifier: [{ value: "F-2026-0042" }],
  date: undefined,
  contained: undefined,
};

/** Goes through its steps as a facility takes them. */
function Steps() {
  const [invoice, setInvoice] = useState(DRAFT);
  // Works on the latest state, so quick presses build on each other. When `afterStep` gives
  // nothing for a step, the invoice stays as it is.
  const take = (step: InvoiceStep) => () => setInvoice((current) => afterStep(current, step) ?? current);
  const actions = { onCancel: take("cancel"), onIssue: take("issue"), onPublish: take("publish") };
  return <Invoice item={invoice} actions={actions} />;
}

export const samples: Sample[] = [
  {
    name: "Invoice",
    about: "What is asked for, what was received, and the next steps.",
    states: {
      // Depends on the seed's order, whereas the next state searches by status.
      paid: () => <Invoice item={INVOICES[0]} />,
      "partially paid": () => <Invoice item={INVOICES.find(({ status }) => status === "issued")} />,
      "from draft to published": Steps,
    },
  },
];
