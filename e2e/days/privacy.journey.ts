/*
 * Takes one account through its privacy settings up to its deletion, and checks the effect outside
 * the page where there is one. A doctor's session asks the server whether the record may still be
 * read, the exported file is read from disk, and a last sign-in is tried against the server. The
 * order matters: the PIN set midway locks the page on reload, and deletion comes last because
 * nothing can be done with the account afterwards.
 */
import { readFile } from "node:fs/promises";
import { CLARISSE } from "../../server/testServer";
import { expect, insist, signIn, test } from "./day";

const PIN = "135790";

test("a careful patient shares, withdraws, exports, locks and deletes", async ({ page, server, line }) => {
  const doctor = await server.signInStaff("doctor@example.com");
  // Only the status counts: 200 while the record is shared and 403 once the consent is withdrawn.
  // It is fetched anew at each call, so it shows what the server applies and not merely what the
  // switch displays.
  const doctorsAnswer = async () => (await doctor.get("Patient/patient-001")).status;

  await signIn(page, CLARISSE, "/dashboard");
  await page.goto("/account/sharing");
  await page.getByRole("button", { name: "Accepter" }).click();
  const mayRead = (facility: string) =>
    page.getByRole("group", { name: facility }).getByRole("switch", { name: "Peut consulter mon dossier" });
  await expect(mayRead("Clinique des Sept Collines")).toBeChecked();
  expect(await doctorsAnswer()).toBe(200);
  // The page has just moved under the finger, and heeds no press for a moment.
  await expect(mayRead("Centre médical TALVO")).not.toHaveAttribute("aria-readonly", "true");
  await mayRead("Centre médical TALVO").click();
  await expect(mayRead("Centre médical TALVO")).not.toBeChecked();
  expect(await doctorsAnswer()).toBe(403);

  await page.goto("/account");
  await page.getByRole("button", { name: "Exporter" }).click();
  // The wait begins before the press, since a download that started earlier than the listener
  // would be missed. The promise is awaited only after the press.
  const download = page.waitForEvent("download");
  await page.getByRole("button", { name: "PDF", exact: true }).click();
  // In latin1 each byte becomes one character, so a binary file can be searched as a string. The
  // name is found only as long as it stands uncompressed in the PDF.
  const pdf = await readFile(await (await download).path(), "latin1");
  expect(pdf).toContain("Clarisse ESSOMBA");

  await page.getByTestId("user-patientsecurity-section").getByRole("switch").click();
  const setting = page.getByRole("dialog", { name: "Définir votre code PIN" });
  await setting.getByRole("textbox").fill(PIN);
  line.cut();
  await insist(setting.getByRole("button", { name: "Sauvegarder" }), page.getByText("Code PIN enregistré"));
  await page.reload();
  await expect(page.getByText("Votre compte est verrouillé", { exact: false })).toBeVisible();
  // No button is pressed after the PIN: the next step can find its own only if the complete code
  // has unlocked the page.
  await page.getByRole("textbox", { name: /^Code/ }).fill(PIN);

  // The exact name keeps this apart from the buttons of the later steps, whose names also begin
  // with "Supprimer".
  await page.getByRole("button", { name: "Supprimer", exact: true }).click();
  const reasons = page.getByRole("dialog", { name: "Supprimer le compte" });
  await reasons.getByRole("switch", { name: "Je veux simplement partir." }).click();
  await reasons.getByRole("button", { name: "Supprimer le compte" }).click();
  await page.getByRole("button", { name: "Supprimer définitivement" }).click();
  await page.getByRole("button", { name: /^Compris/ }).click();
  await expect(page).toHaveURL(/\/auth\/login/);
  // The return to the login page could be the work of the browser alone, so the server too must
  // refuse the person's details.
  await expect(server.signIn(...CLARISSE)).rejects.toThrow();
});
