/*
 * Books an appointment through the French screens, one press after another, from the directory to
 * the filled-in dialog. The way of pressing is a parameter, so other input than a click can take
 * the same path; saving is left to the caller.
 */
import type { Locator, Page } from "@playwright/test";

type Press = (control: Locator) => Promise<void>;

const click: Press = (control) => control.click();

export const bookingDialog = (page: Page) => page.getByRole("dialog", { name: "Prendre un rendez-vous" });

/** From the directory to the first free time of a doctor, and gives that time. */
export async function chooseFirstTime(page: Page, doctor = "Dr Gilbert NANA", press = click) {
  await press(page.getByRole("tab", { name: "Médecins", exact: true }));
  await press(page.getByText(doctor).first());
  const time = page.getByRole("button", { name: /^\d\d:\d\d$/ }).first();
  // Read before the press, which may take the button off the page.
  const chosen = await time.innerText();
  await press(time);
  return chosen;
}

export async function completeBooking(page: Page, patient: string, press = click) {
  await press(page.locator("#appointment-booking-patient"));
  await press(page.getByRole("option", { name: patient }));
  await press(bookingDialog(page).getByRole("combobox", { name: "Type" }));
  await press(page.getByRole("option", { name: "Routine" }));
}

export const saveBooking = (page: Page) => bookingDialog(page).getByRole("button", { name: "Sauvegarder" });
