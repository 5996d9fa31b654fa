import type { Locator, Page } from "@playwright/test";
import { expect, test } from "./server";

test.use({ appDirectory: "dist/kit", viewport: { width: 1400, height: 1000 }, locale: "en-GB" });

/** The switch stands outside the dialog, where the mouse doesn't reach. */
const setServer = (page: Page, pace: "quick" | "slow" | "failing") =>
  page.locator("[role=radio]", { hasText: new RegExp(`^${pace}$`) }).dispatchEvent("click");

const dialogOf = (page: Page) => page.getByRole("dialog").last();
const button = (place: Page | Locator, name: string) => place.getByRole("button", { name, exact: true });

const REFUSAL = /try again/;

const valuesIn = (place: Locator) =>
  place
    .getByRole("textbox")
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));

/** Something that staff store from a dialog. */
interface Work {
  screen: string;
  /** Opens the dialog and fills it in. */
  begin: (page: Page) => Promise<unknown>;
  /** The button that stores it. */
  save: string;
  /** What was typed, and has to outlast a failure. */
  typed?: string;
  /** What there is one more of once it was stored. */
  stored: (page: Page) => Locator;
  /** One less: it was deleted. */
  isGone?: boolean;
  /** Leads back to where that shows. */
  back?: string;
  /** The list is read anew, which takes a slow server its time. */
  readsAgain?: boolean;
}

const WORKS: Record<string, Work> = {
  "an invoice for care": {
    screen: "billing/invoices?tenant=ehr",
    begin: async (page) => {
      await page.getByRole("tab", { name: "To bill" }).click();
      await page.locator("#featureinvoice-tobilllist-bill-encounter-001").click();
    },
    save: "Save",
    back: "← All invoices",
    stored: (page) => page.locator("main").getByText("Draft", { exact: true }),
  },
  "a dispensed medicine": {
    screen: "billing/dispensing?tenant=ehr",
    begin: async (page) => {
      await page
        .getByRole("button", { name: /^Urethan/ })
        .first()
        .click();
      await dialogOf(page).getByLabel("Unit price").fill("1234");
    },
    save: "Save",
    typed: "1234",
    stored: (page) => page.getByText("2,468 XAF"),
  },
  "a department's new name": {
    screen: "organizations/departments?tenant=ehr",
    begin: async (page) => {
      await page.locator("#organization-003-edit, #organization-002-edit").first().click();
      await dialogOf(page).getByRole("textbox").first().fill("Heart clinic");
    },
    save: "Save",
    typed: "Heart clinic",
    stored: (page) => button(page, "Heart clinic"),
  },
  "a user's deletion": {
    screen: "users/facility?tenant=ehr",
    begin: async (page) => {
      await button(page, "Blaise Etame").click();
      await page.locator("[id^=user-userdetailheader-][id$=-delete]").click();
    },
    save: "Delete account",
    stored: (page) => button(page, "Blaise Etame"),
    isGone: true,
  },
  "a department's deletion": {
    screen: "organizations/departments?tenant=ehr",
    begin: async (page) => {
      await button(page, "Pediatric Medicine").click();
      await page.locator("#organization-406-delete").click();
    },
    save: "Confirm",
    stored: (page) => button(page, "Pediatric Medicine"),
    isGone: true,
  },
  "a facility's claim": {
    screen: "claims/facility?tenant=ehr",
    begin: async (page) => {
      await button(page, "Add").click();
      for (const name of ["Type of request", "Patient", "Invoice", "Coverage"]) {
        await dialogOf(page).getByRole("combobox", { name, exact: true }).click();
        await page.getByRole("option").first().click();
      }
    },
    save: "Save",
    stored: (page) => page.locator("main").getByRole("button", { name: /^Open/ }),
  },
  "an insurer's own claim": {
    screen: "claims/insurer?tenant=insurer",
    begin: async (page) => {
      await button(page, "Add").click();
      await dialogOf(page).getByRole("combobox", { name: "Policy" }).click();
      await page.getByRole("option").first().click();
    },
    save: "Save",
    stored: (page) => page.locator("[id^=featureclaim-insurerclaimlist-detail-]"),
  },
  "a cancelled appointment": {
    screen: "appointments/agenda?tenant=ehr",
    begin: async (page) => {
      await page.getByRole("tab", { name: "List" }).click();
      await page
        .getByRole("row", { name: /Request/ })
        .first()
        .getByRole("button")
        .click();
      await button(dialogOf(page), "Cancel").click();
      await dialogOf(page).getByRole("textbox").fill("On leave");
    },
    save: "Save",
    typed: "On leave",
    readsAgain: true,
    stored: (page) => page.getByRole("cell", { name: /^Cancel/ }),
  },
  "a patient's arrival": {
    screen: "consultations/list?tenant=ehr",
    begin: (page) => page.locator("#ui-list-6-other").click(),
    save: "Confirm arrival without biometrics",
    stored: (page) => button(page, "Triage"),
  },
  "a cancelled consultation": {
    screen: "consultations/list?tenant=ehr",
    begin: async (page) => {
      await page.locator("#ui-list-6-cancel").click();
      await dialogOf(page).getByRole("textbox").fill("Moved away");
    },
    save: "Confirm",
    typed: "Moved away",
    stored: (page) => page.getByText("Entered in error", { exact: true }),
  },
  "an insurer's payment": {
    screen: "claims/insurer?tenant=insurer",
    begin: async (page) => {
      await page.locator("#featureclaim-insurerclaimlist-detail-claim-001").click();
      await page.locator("#featureclaim-adjudication-complete").click();
      await button(dialogOf(page), "Save").click();
      await page.locator("#featureclaim-adjudication-pay").click();
      await dialogOf(page).getByRole("textbox").first().fill("100");
    },
    save: "Save",
    typed: "100",
    stored: (page) => page.locator("main").getByText("Payment recorded", { exact: true }),
  },
  "the end of a test": {
    screen: "records/tests?tenant=ehr",
    begin: async (page) => {
      await page.locator("#ui-list-0").click();
      await button(page, "Accept").click();
      await button(page, "Start").click();
      await button(page, "End").click();
    },
    save: "Confirm",
    stored: (page) => page.getByText("Completed", { exact: true }),
  },
};

for (const [name, { screen, begin, save, typed, stored, isGone, back, readsAgain }] of Object.entries(
  WORKS,
)) {
  test(`${name} is stored once, and its dialog stays until then`, async ({ page }) => {
    await page.goto(`/screens/${screen}`);
    await expect(page.locator("main").getByRole("button").first()).toBeVisible();
    const before = await stored(page).count();
    await begin(page);
    const dialog = dialogOf(page);

    await setServer(page, "failing");
    await button(dialog, save).click();
    await expect(dialog.getByRole("alert").filter({ hasText: REFUSAL })).toBeAttached();
    await expect(button(dialog, save)).toBeEnabled();
    if (typed) expect(await valuesIn(dialog)).toContain(typed);

    await setServer(page, "slow");
    await button(dialog, save).dblclick();
    await page.keyboard.press("Escape");
    await page.mouse.click(5, 990);
    await expect(dialog).toBeHidden();

    if (back) await button(page, back).click();
    // Sooner than the server would have answered a dialog that had closed without waiting.
    await expect(stored(page)).toHaveCount(before + (isGone ? -1 : 1), {
      timeout: readsAgain ? 20_000 : 2_000,
    });
  });
}

/** Two changes of one record, the second asked for before the first is stored. */
interface Changes {
  screen: string;
  make: (page: Page) => Promise<void>;
  /** What shows both, on the record's page. */
  expectBoth: (page: Page) => Promise<void>;
}

const USER = "#featureuser-facilityuserdetail";
const PAYMENTS = "#featureinvoice-ehrinvoicedetail";
const TEST = "#featurerecord-testdispenselist";

const CHANGES: Record<string, Changes> = {
  "a user's phone number, then the e-mail address": {
    screen: "users/facility?tenant=ehr",
    make: async (page) => {
      const change = async (name: string, field: string, text: string) => {
        await page.getByRole("textbox", { name }).fill(text);
        await page.locator(`${USER}-${field}-cancelsavedelete-save`).click();
      };
      await button(page, "Blaise Etame").click();
      await setServer(page, "slow");
      await change("Phone number", "phone", "699112233");
      await button(page, "← All users").click();
      await button(page, "Blaise Etame").click();
      await change("E-mail address", "email", "blaise@example.com");
    },
    expectBoth: async (page) => {
      await expect(page.getByRole("textbox", { name: "Phone number" })).toHaveValue(/699 ?112 ?233/);
      await expect(page.getByRole("textbox", { name: "E-mail address" })).toHaveValue("blaise@example.com");
      await button(page, "← All users").click();
      await button(page, "Blaise Etame").click();
      await expect(page.getByRole("textbox", { name: "Phone number" })).toHaveValue(/699 ?112 ?233/);
      await expect(page.getByRole("textbox", { name: "E-mail address" })).toHaveValue("blaise@example.com");
    },
  },
  "an invoice's payment, then its publication": {
    screen: "billing/invoices?tenant=ehr",
    make: async (page) => {
      await button(page, "Open").first().click();
      await page.getByRole("tab", { name: "Payments" }).click();
      await page.locator(`${PAYMENTS}-payments-add`).click();
      await page.getByRole("option", { name: "Cash" }).click();
      await setServer(page, "slow");
      await page.locator(`${PAYMENTS}-paymentcard-cancelsavedelete-save`).click();
      await button(page, "← All invoices").click();
      await button(page, "Open").first().click();
      await button(page, "Publish").click();
      await button(dialogOf(page), "Confirm").click();
    },
    expectBoth: async (page) => {
      await expect(button(page, "Publish")).toBeHidden();
      await expect(page.getByText("Received: 25,000 XAF")).toBeVisible();
    },
  },
  "a test's results, then its end": {
    screen: "records/tests?tenant=ehr",
    make: async (page) => {
      await page.locator("#ui-list-0").click();
      await button(page, "Accept").click();
      await button(page, "Start").click();
      await page.getByRole("tab", { name: "Results" }).click();
      await page
        .locator(`${TEST}-conclusion`)
        .getByRole("textbox")
        .or(page.getByRole("textbox", { name: "Conclusion" }))
        .last()
        .fill("Nothing unusual");
      await setServer(page, "slow");
      await page.locator("#ui-testdispenselist-cancelsavedelete-save").click();
      await button(page, "End").click();
      await button(dialogOf(page), "Confirm").click();
    },
    expectBoth: async (page) => {
      await expect(button(page, "End")).toBeHidden();
      await button(page, "← All tests").click();
      await page.locator("#ui-list-0").click();
      await page.getByRole("tab", { name: "Results" }).click();
      await expect(page.getByText("Nothing unusual")).toBeVisible();
    },
  },
};

for (const [name, { screen, make, expectBoth }] of Object.entries(CHANGES)) {
  test(`${name}: both are kept`, async ({ page }) => {
    await page.goto(`/screens/${screen}`);
    await make(page);
    await expectBoth(page);
  });
}
