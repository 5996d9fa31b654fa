/*
 * Draws the facility's invoice list with a long list multiplied from the active invoices.
 */
import { isActiveInvoice } from "#/components/billing/invoiceSteps";
import { EHRInvoiceList } from "#/features/billing/facility/EHRInvoiceList";
import { many } from "../../host/many";
import { recordsOf } from "../../host/memory";
import { resolved } from "../../host/resolved";
import type { Screen } from "../../screen";

const patients = recordsOf("Patient");
/**
 * Hands out patients in turn: with three patients, the invoice at index 4 gets patients[1]. This
 * runs once, when the module loads, so later changes to the records don't show.
 */
const invoices = many(recordsOf("Invoice").filter(isActiveInvoice)).map((invoice, index) => ({
  ...invoice,
  subject: resolved({ type: "Patient" }, patients[index % patients.length]),
}));
const ignore = () => undefined;

const ManyInvoices = () => (
  <EHRInvoiceList data={invoices} onAdd={ignore} onDetail={ignore} onEdit={ignore} />
);

export const screen: Screen = { title: "5,000 invoices", tenants: ["ehr"], Component: ManyInvoices };
