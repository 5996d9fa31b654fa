import type { Locator, Page } from "@playwright/test";

/** The switch stands outside the dialog, where the mouse doesn't reach. */
export const setServer = (page: Page, pace: "quick" | "slow" | "failing") =>
  page.locator("[role=radio]", { hasText: new RegExp(`^${pace}$`) }).dispatchEvent("click");

/** How long a slow server takes. */
export const SLOW = 4000;

export const dialogOf = (page: Page) => page.getByRole("dialog").last();
export const button = (place: Page | Locator, name: string) =>
  place.getByRole("button", { name, exact: true });

/** Another screen, without the page being loaded anew. */
export const goTo = (page: Page, title: string) =>
  page.getByRole("link", { name: title, exact: true }).click();

export async function choose(place: Locator, picker: string) {
  await place.getByRole("combobox", { name: picker, exact: true }).click();
  await place.page().getByRole("listbox").last().getByRole("option").first().click();
}

/** One of a list from which several can be chosen. */
export async function chooseAmong(dialog: Locator, id: string) {
  const page = dialog.page();
  await dialog.locator(`#${id}-add`).click();
  await page.getByRole("option").first().click();
  await page.locator(`#${id}-apply`).click();
}
