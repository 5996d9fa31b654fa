/*
 * Books a dentist's time on a phone-sized page, then reaches the same booking dialog on a wide
 * page with the keyboard alone. The first test goes on to save, once against a failing server and
 * once against a working one. The second stops when the dialog names the doctor, and books
 * nothing.
 */
import { CLARISSE } from "../server/testServer";
import { expect, test } from "./server";
import { signIn, tabTo } from "./steps";

test("who needs a dentist and knows no name books a time on a phone", async ({ page, server }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, CLARISSE, "/providers");
  await page.getByRole("tab", { name: "Médecins" }).click();
  await page.getByPlaceholder("Rechercher").fill("dentiste");
  await page.getByText("Dr Gilbert NANA").click();
  await page.waitForURL("**/providers/doctors/*");

  await page.getByText("Prochaine disponibilité").click();
  await page.getByRole("button", { name: "10:00" }).click();
  const dialog = page.getByRole("dialog", { name: "Prendre un rendez-vous" });
  await dialog.getByText("Sélectionner un patient").click();
  await page.getByText("Clarisse ESSOMBA").click();
  await dialog.locator("#appointment-booking-type").click();
  await page.getByText("Routine").click();

  // Set only now, so that the steps before it meet a working server. The 503 must leave the dialog
  // open with its choices, because the second press sends them without any being made again.
  await server.control("POST", "faults", { failStatus: 503, pathPattern: "patient/appointments" });
  const save = dialog.getByRole("button", { name: "Sauvegarder" });
  await save.click();
  await expect(dialog.getByText("Impossible de réserver le rendez-vous")).toBeVisible();
  await server.control("DELETE", "faults");
  await save.click();
  // The pattern asks for an identifier after /appointments/, so the address of the list alone
  // wouldn't end the wait.
  await page.waitForURL(/\/appointments\/[\w-]+$/);
});

test("a time is found and picked with the keyboard alone", async ({ page }) => {
  await page.setViewportSize({ width: 1400, height: 900 });
  await signIn(page, CLARISSE, "/providers");
  await tabTo(page, /^Médecins$/, "tab");
  await page.keyboard.press("Enter");
  await tabTo(page, /Gilbert NANA/);
  await page.keyboard.press("Enter");
  await tabTo(page, "Prochaine disponibilité");
  await page.keyboard.press("Enter");
  await tabTo(page, "10:00");
  await page.keyboard.press("Enter");
  const dialog = page.getByRole("dialog", { name: "Prendre un rendez-vous" });
  await expect(dialog).toContainText("Dr Gilbert NANA");
  await page.keyboard.press("Escape");
});
