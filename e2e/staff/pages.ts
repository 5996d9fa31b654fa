/*
 * Describes edits that staff make on a page as data, so that one test can put them all through the
 * same steps. An entry names the address and title of its screen, then how to open the record,
 * change it, save it and read it back. The small builders supply the change and the reading as a
 * pair for text fields and switches, and entries spread them in. Nothing runs here by itself: the
 * functions take the page of the running test.
 */
import type { Locator, Page } from "@playwright/test";
import { button, dialogOf } from "./kit";

/** Something that staff change on a page. */
export interface Entry {
  screen: string;
  /** The screen's own, by which one comes back to it. */
  title: string;
  /** Opens the record on that screen. */
  open?: (page: Page) => Promise<unknown>;
  /**
   * Runs once between two readings of the value, which have to differ, so the text must not be
   * what the record already holds.
   */
  type: (page: Page) => Promise<unknown>;
  /**
   * Returns the button instead of pressing it, because the caller presses it once, presses it
   * twice and waits for it to be enabled.
   */
  save: (page: Page) => Locator;
  /** Leads back to the page, if the record opens in a dialog. */
  close?: (page: Page) => Promise<unknown>;
  /** What the page shows of it. */
  value: (page: Page) => Promise<string | null>;
}

/**
 * Takes a function, since a locator exists only once a test has its page.
 */
const textIn = (field: (page: Page) => Locator, text: string) => ({
  type: (page: Page) => field(page).fill(text),
  value: (page: Page) => field(page).inputValue(),
});

/**
 * The press turns the switch to whichever state it wasn't in, so "false" becomes "true" and the
 * other way round.
 */
const switchOf = (id: string) => ({
  type: (page: Page) => page.locator(`#${id}`).click(),
  value: (page: Page) => page.locator(`#${id}`).getAttribute("aria-checked"),
});

/**
 * Evaluated in the browser, so it can't use variables of this module. What is typed into a
 * textarea shows in its value, not in its text content.
 */
const textOf = (element: Element) =>
  element instanceof HTMLTextAreaElement ? element.value : element.textContent;

const saveOf = (id: string) => (page: Page) => page.locator(`#${id}-save`).first();
const mode = (page: Page) => page.getByRole("combobox", { name: "Mode" });

const THANKS = "Thank you for telling us.";

export const ENTRIES: Record<string, Entry> = {
  "the reply to a review": {
    screen: "administration/reviews?tenant=ehr",
    title: "Reviews",
    type: async (page) => {
      await page.locator("#review-reply-1").click();
      await page.getByPlaceholder("Write your reply...").fill(THANKS);
    },
    save: (page) => page.locator("#review-submit-1"),
    // Null until the reply field is open. Afterwards it reads the field while one writes, and the
    // plain text once the reply is stored. The count comes first because evaluate would wait for
    // an element.
    value: async (page) => {
      const shown = page.getByText(THANKS).or(page.getByPlaceholder("Write your reply..."));
      return (await shown.count()) > 0 ? shown.evaluate(textOf) : null;
    },
  },
  "a subscriber's name": {
    screen: "organizations/subscribers?tenant=insurer",
    title: "Subscribers and policies",
    open: (page) => page.getByRole("row").nth(1).getByRole("button").click(),
    ...textIn((page) => page.getByRole("textbox", { name: "Name" }).first(), "Laboratory of the river"),
    save: saveOf("ui-subscribergeneralinfo-cancelsavedelete"),
    close: (page) => button(dialogOf(page), "Close").click(),
  },
  "a doctor's biography": {
    screen: "organizations/doctor?tenant=ehr",
    title: "Doctor's profile",
    ...textIn((page) => page.getByRole("textbox", { name: "Biography" }), "Sees children on Mondays."),
    save: saveOf("ui-doctorprofile-biography-cancelsave"),
  },
  "a facility's address": {
    screen: "organizations/profile?tenant=ehr",
    title: "Own organization",
    ...textIn((page) => page.getByRole("textbox", { name: "City" }).first(), "Edea"),
    save: saveOf("organization-organizationprofile-addressinput-cancelsavedelete"),
  },
  "opening hours": {
    screen: "administration/openingHours?tenant=ehr",
    title: "Opening hours",
    ...switchOf("operatinghours-saturday-switch"),
    save: saveOf("featureorganization-operatinghours-cancelsave"),
  },
  "the portal's title": {
    screen: "administration/portal?tenant=ehr",
    title: "Portal settings",
    ...textIn((page) => page.getByPlaceholder("Enter the portal title"), "Our portal"),
    save: (page) => button(page, "Save").first(),
  },
  "a role's permissions": {
    screen: "administration/permissions?tenant=ehr",
    title: "Permissions",
    ...switchOf("permissions-nurse-patients-create"),
    save: (page) => button(page, "Save").first(),
  },
  "when a medical adviser is heard": {
    screen: "claims/reviewSettings?tenant=insurer",
    title: "Medical review settings",
    type: async (page) => {
      await mode(page).click();
      await page.getByRole("option", { name: "Required for every request" }).click();
    },
    save: saveOf("featureclaim-medicalreviewsettings"),
    value: (page) => mode(page).innerText(),
  },
  "a consultation's chief complaint": {
    screen: "consultations/list?tenant=ehr",
    title: "Consultations",
    // Presses 5 pixels in from the corner, where Playwright would otherwise take the middle of the
    // element.
    open: (page) => page.locator("#ui-list-4").click({ position: { x: 5, y: 5 } }),
    ...textIn((page) => page.getByRole("textbox", { name: "Chief complaint" }), "Cough since Monday"),
    save: saveOf("featureconsultation-consultationdetail-reasons-chiefcomplaint-cancelsavedelete"),
  },
};
