/*
 * Fills in the reimbursement form and returns its save button unpressed, so that a test can still
 * set faults or listen for requests. The list of reimbursements has to be open.
 */
import type { Page } from "@playwright/test";
import { expect } from "./server";

interface Attachment {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

/**
 * Options are sought in the whole page, not in the form, and the first that contains the text is
 * taken.
 */
async function choose(page: Page, label: string, option: string | RegExp) {
  await page.getByRole("combobox", { name: label }).click();
  await page.getByRole("option").filter({ hasText: option }).first().click();
}

/** From the list to Clarisse's form, which the button that it gives sends. */
export async function prepareReimbursement(page: Page, amount: string, attachment: Attachment) {
  await page.getByRole("button", { name: "Ajouter" }).first().click();
  const form = page.getByRole("dialog", { name: "Nouvelle demande de remboursement" });
  await choose(page, "Dépendant", /Clarisse/i);
  await choose(page, "Couverture", "SAH-2024-00187");
  await choose(page, "Prestataire", /TALVO/);
  await choose(page, "Médecin", /MBALLA/);
  // Begun before the press and awaited after it, since a later wait could miss the event.
  const chooser = page.waitForEvent("filechooser");
  await form.getByRole("button", { name: "Ajouter" }).click();
  await (await chooser).setFiles(attachment);
  await expect(form.getByText(attachment.name)).toBeVisible();
  await form.getByLabel("Montant payé").fill(amount);
  return form.getByRole("button", { name: "Sauvegarder" });
}
