/*
 * Takes a patient from a list that fails to load to a single invoice. The fault is set before
 * sign-in, so the first load meets it, and lifted before the retry is pressed.
 */
import { expect, test } from "./server";
import { signIn } from "./steps";

const CLARISSE = ["237 612345678", "1988-12-12"] as const;

test("a patient reads an invoice, also where the list can't be loaded at first", async ({ page, server }) => {
  await server.control("POST", "faults", { failStatus: 503, pathPattern: "patient/invoices" });
  await signIn(page, CLARISSE, "/invoices");
  const retry = page.getByRole("button", { name: "Réessayer" });
  await expect(retry).toBeVisible();
  await server.control("DELETE", "faults");
  await retry.click();

  await page.getByText("FA-2026-002").click();
  const total = page.locator("#featureinvoice-patientinvoicedetail-total");
  await expect(total).toContainText(/8\s500 XAF/);

  // An address that belongs to no invoice must end in the retry button too, here with no fault
  // set.
  await page.goto("/invoices/nobody-has-it");
  await expect(retry).toBeVisible();
});
