/*
 * Files a claim with an invoice, has the insurer accept it, and follows the announcement back to
 * the same claim. The id in the address after saving ties the steps together: the clinic accepts
 * that claim, and the page must return to it. The dashboard is opened in between, so that the news
 * reaches the patient away from the claim's own page.
 */
import { CLARISSE } from "../../server/testServer";
import { openClinic } from "./clinic";
import { expect, goTo, openNews, signIn, test } from "./day";

/**
 * Filler bytes and no real picture; the size is what counts. At the 50 bytes per millisecond of
 * the slow line, 150,000 bytes take about three seconds to upload.
 */
const INVOICE = { name: "facture.jpg", mimeType: "image/jpeg", buffer: Buffer.alloc(150_000, 7) };

test("an insured patient asks for a reimbursement and follows it until it is accepted", async ({
  page,
  server,
  line,
}) => {
  await signIn(page, CLARISSE, "/dashboard");
  await goTo(page, "Remboursements");
  await page.getByRole("button", { name: "Ajouter" }).click();
  const form = page.getByRole("dialog", { name: "Nouvelle demande de remboursement" });
  // The options are sought in the page and not in the form, and by a part of their text, so
  // "MBALLA" is enough for a doctor's full name.
  for (const [label, option] of [
    ["Dépendant", "Clarisse"],
    ["Prestataire", "Centre médical TALVO"],
    ["Médecin", "MBALLA"],
  ]) {
    await form.getByRole("combobox", { name: label }).click();
    await page.getByRole("option").filter({ hasText: option }).first().click();
  }
  await expect(form.getByText("SAH-2024-00187")).toBeVisible();
  // The listener has to stand before the press that opens the file chooser, or the event could
  // pass unnoticed.
  const chooser = page.waitForEvent("filechooser");
  await form.getByRole("button", { name: "Ajouter" }).click();
  await (await chooser).setFiles(INVOICE);
  await form.getByLabel("Montant payé").fill("12500");
  await form.getByRole("button", { name: "Sauvegarder" }).click();
  await page.waitForURL(/\/reimbursements\/[\w-]+$/);
  await expect(page.getByText("Pas encore de réponse de l’assureur.")).toBeVisible();

  const claim = new URL(page.url()).pathname.split("/")[2];
  await page.goto("/dashboard");
  await expect(page.getByText("Mon prochain rendez-vous")).toBeVisible();
  line.cut();
  await (await openClinic(server)).accept(claim, 10_000);
  await openNews(page, "Votre demande a été acceptée par l’assureur");
  await page.waitForURL(`**/reimbursements/${claim}`);
  // French formatting puts a no-break space between the thousands, which `\s` matches and a typed
  // space would not.
  await expect(page.getByText(/10\s000 XAF/).first()).toBeVisible();
});
