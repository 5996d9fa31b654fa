/*
 * Reads the patient's invoices, as a list or singly by id, through the `get` that the caller's
 * context supplies.
 */
import type { Invoice } from "fhir/r4";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet } from "./requestContext";

const { invoices } = patientEndpoints;

export const invoicesService = {
  getInvoices: (context: CanGet) => () => context.get<Invoice[]>(invoices.list),
  readInvoice: (context: CanGet) => (id: string) => context.get<Invoice>(invoices.byId(id)),
};
