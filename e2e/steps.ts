import type { Page } from "@playwright/test";
import { expect } from "./server";

/** As the backend's demo accounts are given: "237 612345678" and "1988-12-12". */
export type Person = readonly [phone: string, birthDate: string];

/** From the language question of a new device to the page that its address asks for. */
export async function passFirstUse(page: Page) {
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
}

/** Picks a day no later than the one on which the calendar opens. */
export async function pickDay(page: Page, label: string, day: string) {
  const [year, month, date] = day.split("-").map(Number);
  await page.getByRole("button", { name: label }).last().click();
  const sheet = page.getByRole("dialog", { name: label });
  const cell = (name: string) => sheet.getByRole("option").getByText(name, { exact: true });

  await sheet.getByRole("button", { name: /^\d{4}$/ }).click();
  while (!(await cell(String(year)).isVisible()))
    await sheet.getByRole("button", { name: /^(Prev|Précédent)/ }).click();
  await cell(String(year)).click();
  await sheet
    .getByRole("option")
    .nth(month - 1)
    .click();
  await cell(String(date)).click();
  await expect(sheet).toBeHidden();
}

/** Fills in the sign-in page and asks for a code. */
export async function askForCode(page: Page, [phone, birthDate]: Person) {
  // Where a session has ended the page is still there, out of sight.
  await page.getByLabel("Numéro de téléphone").filter({ visible: true }).fill(phone.split(" ")[1]);
  await pickDay(page, "Date de naissance", birthDate);
  await page.getByRole("button", { name: "Continuer" }).click();
}

/** Opens a page on a new device and signs in, where the backend answers its codes. */
export async function signIn(page: Page, person: Person, path = "/") {
  await page.goto(path);
  await passFirstUse(page);
  await askForCode(page, person);
  await page.waitForURL((url) => !url.pathname.startsWith("/auth"));
}

/** Goes on with the Tab key until the control has the focus. */
export async function tabTo(
  page: Page,
  name: string | RegExp,
  role: "tab" | "button" | "group" | "combobox" = "button",
) {
  const target = page.getByRole(role, { name }).first();
  await target.waitFor();
  for (let count = 0; count < 80; count++) {
    if (await target.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press("Tab");
  }
  throw new Error(`The Tab key doesn't lead to ${name}`);
}
