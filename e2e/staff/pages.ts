import type { Locator, Page } from "@playwright/test";
import { button } from "./kit";

/** Something that staff change on a page. */
export interface Entry {
  screen: string;
  /** The screen's own, by which one comes back to it. */
  title: string;
  /** Opens the record on that screen. */
  open?: (page: Page) => Promise<unknown>;
  type: (page: Page) => Promise<unknown>;
  save: (page: Page) => Locator;
  /** What the page shows of it. */
  value: (page: Page) => Promise<string | null>;
}

const textIn = (field: (page: Page) => Locator, text: string) => ({
  type: (page: Page) => field(page).fill(text),
  value: (page: Page) => field(page).inputValue(),
});

const switchOf = (id: string) => ({
  type: (page: Page) => page.locator(`#${id}`).click(),
  value: (page: Page) => page.locator(`#${id}`).getAttribute("aria-checked"),
});

const saveOf = (id: string) => (page: Page) => page.locator(`#${id}-save`).first();
const mode = (page: Page) => page.getByRole("combobox", { name: "Mode" });

export const ENTRIES: Record<string, Entry> = {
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
    open: (page) => page.locator("#ui-list-4").click({ position: { x: 5, y: 5 } }),
    ...textIn((page) => page.getByRole("textbox", { name: "Chief complaint" }), "Cough since Monday"),
    save: saveOf("featureconsultation-consultationdetail-reasons-chiefcomplaint-cancelsavedelete"),
  },
};
