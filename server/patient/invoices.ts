/*
 * Serves a patient's own invoices, newest first, with drafts hidden from list and single reads.
 */
import type { Routes } from "../backend";
import { addOwnReads } from "./ownReads";

export const invoiceRoutes: Routes = (api, backend) =>
  addOwnReads(api, backend, "/patient/invoices", {
    type: "Invoice",
    date: ({ date }) => date,
    includes: ({ status }) => status !== "draft",
  });
