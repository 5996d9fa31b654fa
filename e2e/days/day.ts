import type { Locator, Page } from "@playwright/test";
import { test as base, expect } from "../server";
import { askForCode, type Person, passFirstUse, pickDay } from "../steps";
import { openSlowLine } from "./slowLine";

interface Line {
  /** What the browser takes for the server. */
  origin: string;
  cut: () => void;
}

export interface DayOptions {
  connection: "good" | "bad";
}

/** A day in somebody's life with the application, on a device and a connection that the project chooses. */
export const test = base.extend<DayOptions & { line: Line }>({
  connection: ["good", { option: true }],
  line: async ({ connection, server }, use) => {
    if (connection === "good") return use({ origin: server.origin, cut: () => {} });
    const line = await openSlowLine(Number(new URL(server.origin).port));
    await use(line);
    line.close();
  },
  baseURL: ({ line }, use) => use(line.origin),
});

export { expect };

/** Presses until it has had its effect, as one does on a bad connection. */
export async function insist(button: Locator, outcome: Locator) {
  await expect(async () => {
    if (!(await outcome.isVisible())) await button.click({ timeout: 5_000 });
    await expect(outcome).toBeVisible({ timeout: 15_000 });
  }).toPass();
}

/** Signs in on a new device, pressing again where the connection has let the person down. */
export async function signIn(page: Page, person: Person, path: string) {
  await page.goto(path);
  await passFirstUse(page);
  await askForCode(page, person);
  await insist(
    page.getByRole("button", { name: "Continuer" }),
    page.getByRole("button", { name: "Notifications" }),
  );
}

/** Opens an entry of the menu, which a phone keeps behind a button of its home page. */
export async function goTo(page: Page, entry: string) {
  const link = page.getByRole("link", { name: entry });
  const menu = page.getByRole("button", { name: "Ouvrir le menu" });
  await menu.waitFor();
  if (!(await link.isVisible())) await menu.click();
  await link.click();
  // The open menu lies over the page until the mouse has left it.
  await page.mouse.move(1000, 400);
}

interface NewPatient {
  firstName: string;
  lastName: string;
  gender: "Masculin" | "Féminin";
  birthDate: string;
  phone: string;
}

export async function signUp(page: Page, { firstName, lastName, gender, birthDate, phone }: NewPatient) {
  await page.goto("/");
  await passFirstUse(page);
  await page.getByRole("button", { name: /Inscrivez.vous/ }).click();
  await page.getByText(gender, { exact: true }).click();
  await page.getByLabel("Prénom").fill(firstName);
  await page.getByRole("textbox", { name: "Nom", exact: true }).fill(lastName);
  await pickDay(page, "Date de naissance", birthDate);
  await page.getByLabel("Numéro de téléphone").fill(phone);
  await page.getByRole("switch", { name: /conditions/ }).click();
  const accept = page.getByRole("button", { name: "Accepter" });
  await insist(page.getByRole("button", { name: "Continuer" }), accept);
  await insist(accept, page.getByText(`Bienvenue, ${firstName}`));
}

/** Follows an announcement from the corner of the page. */
export async function openNews(page: Page, text: string) {
  const news = page.getByRole("group").filter({ hasText: text });
  await news.getByText("Voir les détails").click();
}

/** Opens a part of a record, which a phone lists behind the name of the open one. */
export async function openSection(page: Page, name: string) {
  const tab = page.getByRole("tab", { name });
  const list = page.getByRole("main").getByRole("combobox").first();
  await tab.or(list).first().waitFor();
  if (await tab.isVisible()) return tab.click();
  await list.click();
  await page.getByRole("option", { name }).click();
}
