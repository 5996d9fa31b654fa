/*
 * Holds cases in which staff make two changes to one record, with the test server slowed down
 * before the first is saved. A case starts on its screen, make carries out both changes, and
 * expectBoth goes on from wherever make left the page, so the two run in that order on the same
 * page. Most cases leave the record in between or go on to another of its actions, so the second
 * change may start from a state that lacks the first. A case fails if either change is lost.
 */
import { expect, type Page } from "@playwright/test";
import { button, choose, dialogOf, goTo, setServer } from "./kit";

/** Two changes of one record, the second asked for before the first is stored. */
export interface Changes {
  screen: string;
  /**
   * Ends without checking that either change was stored; that is left to expectBoth.
   */
  make: (page: Page) => Promise<void>;
  /** What shows both, on the record's page. */
  expectBoth: (page: Page) => Promise<void>;
}

/**
 * These are beginnings of element ids, completed where they are used: with
 * -phone-cancelsavedelete-save added, this one is the save button of the phone number alone.
 */
const USER = "#featureuser-facilityuserdetail";
const PAYMENTS = "#featureinvoice-ehrinvoicedetail";
const TEST = "#featurerecord-testdispenselist";

export const CHANGES: Record<string, Changes> = {
  "a user's phone number, then the e-mail address": {
    screen: "users/facility?tenant=ehr",
    make: async (page) => {
      // Each field has its own save button, so one call stores one field. The name is the label on
      // the screen, the field is the part of the id.
      const change = async (name: string, field: string, text: string) => {
        await page.getByRole("textbox", { name }).fill(text);
        await page.locator(`${USER}-${field}-cancelsavedelete-save`).click();
      };
      await button(page, "Blaise Etame").click();
      // Set after the user was opened, so that the first save is the first thing to be slowed.
      await setServer(page, "slow");
      await change("Phone number", "phone", "699112233");
      // Leaves and reopens the user while the phone number may still be on its way, so the e-mail
      // address is changed on a freshly opened page.
      await button(page, "← All users").click();
      await button(page, "Blaise Etame").click();
      await change("E-mail address", "email", "blaise@example.com");
    },
    expectBoth: async (page) => {
      // The spaces are optional: both 699112233 and 699 112 233 match.
      await expect(page.getByRole("textbox", { name: "Phone number" })).toHaveValue(/699 ?112 ?233/);
      await expect(page.getByRole("textbox", { name: "E-mail address" })).toHaveValue("blaise@example.com");
      // Looks again after leaving and reopening, since texts left standing in the fields would
      // pass the first check.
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
      // The one before may still be on its way.
      await page.locator(`${PAYMENTS}-paymentcard-cancelsavedelete-save`).last().click();
      await button(page, "← All invoices").click();
      // Has to open the same invoice as before, so the list must keep its order while the payment
      // is being stored.
      await button(page, "Open").first().click();
      await button(page, "Publish").click();
      await button(dialogOf(page), "Confirm").click();
    },
    expectBoth: async (page) => {
      // The missing button stands for the publication, the sum below for the payment.
      await expect(button(page, "Publish")).toBeHidden();
      await expect(page.getByText("Received: 25,000 XAF")).toBeVisible();
    },
  },
  "an assistant's right, then another": {
    screen: "users/ownProfile?tenant=ehr",
    make: async (page) => {
      const right = (name: string) => page.getByRole("switch", { name });
      await page.getByRole("tab", { name: "Assistant" }).click();
      await button(page, "Add assistant").click();
      await dialogOf(page).getByText("Blaise Etame").click();
      await button(dialogOf(page), "Save").click();
      // The first try is meant to fail, to show that a refused change leaves nothing behind that
      // disturbs the two that follow.
      await setServer(page, "failing");
      await right("Assistant can add an availability").click();
      await expect(page.getByRole("alert").first()).toBeAttached();
      // The switch must be off again before the next step. A click toggles it, so clicking one
      // that was still on would ask for the opposite.
      await expect(right("Assistant can add an availability")).not.toBeChecked();
      await setServer(page, "slow");
      await right("Assistant can add an availability").click();
      await right("Assistant can add a consultation").click();
      // Going away and back opens the profile anew, which is why expectBoth has to choose the tab
      // again.
      await goTo(page, "Foundation");
      await goTo(page, "A doctor's own profile");
    },
    expectBoth: async (page) => {
      await page.getByRole("tab", { name: "Assistant" }).click();
      for (const name of ["Assistant can add an availability", "Assistant can add a consultation"])
        await expect(page.getByRole("switch", { name })).toBeChecked();
    },
  },
  "a payment, then another": {
    screen: "billing/invoices?tenant=ehr",
    make: async (page) => {
      await setServer(page, "slow");
      // Both rounds open the first invoice of the list, the second while the payment of 1000 may
      // still be on its way.
      for (const amount of ["1000", "2000"]) {
        await button(page, "Open").first().click();
        await page.getByRole("tab", { name: "Payments" }).click();
        await page.locator(`${PAYMENTS}-payments-add`).click();
        await page.getByRole("option", { name: "Cash" }).click();
        // The newest payment's card is taken to be the last, so last points to the one just added
        // and not to an earlier payment.
        await page.getByLabel("Amount").last().fill(amount);
        // The one before may still be on its way.
        await page.locator(`${PAYMENTS}-paymentcard-cancelsavedelete-save`).last().click();
        await button(page, "← All invoices").click();
      }
      await button(page, "Open").first().click();
    },
    // 15,500 is 12,500 received before plus 1,000 and 2,000. Losing the first would show 14,500,
    // losing the second 13,500.
    expectBoth: (page) => expect(page.getByText("Received: 15,500 XAF")).toBeVisible(),
  },
  "a test's specimen, then its suspension": {
    screen: "records/tests?tenant=ehr",
    make: async (page) => {
      // A locator is looked up anew on each use, so it serves for the failed try and for the
      // repeated one.
      const record = button(page, "Record the sample");
      await page.locator("#ui-list-0").click();
      await button(page, "Accept").click();
      await button(page, "Start").click();
      await page.getByRole("tab", { name: "Results" }).click();
      await page.locator("#ui-specimencollection-collect").click();
      await choose(page.locator("#ui-specimencollection"), "Specimen type");
      await setServer(page, "failing");
      await record.click();
      await expect(page.getByRole("alert").first()).toBeAttached();
      await setServer(page, "slow");
      // The specimen type is not chosen again, so the form has to keep it after the failure.
      await record.click();
      await button(page, "Suspend").click();
    },
    expectBoth: async (page) => {
      await expect(button(page, "Resume")).toBeVisible();
      // Passes as well when the text is not in the page at all, which is the case hoped for.
      await expect(page.getByText("No specimen recorded")).toBeHidden();
    },
  },
  "a test's results, then its end": {
    screen: "records/tests?tenant=ehr",
    make: async (page) => {
      await page.locator("#ui-list-0").click();
      await button(page, "Accept").click();
      await button(page, "Start").click();
      await page.getByRole("tab", { name: "Results" }).click();
      // Finds the box either inside the conclusion's element or by its own name; last settles it
      // when both match.
      await page
        .locator(`${TEST}-conclusion`)
        .getByRole("textbox")
        .or(page.getByRole("textbox", { name: "Conclusion" }))
        .last()
        .fill("Nothing unusual");
      await page.getByRole("tab", { name: "Details" }).click();
      await button(page, "End").click();
      await expect(dialogOf(page).getByText(/typed but not saved/)).toBeVisible();
      // Cancelling keeps the test running. The conclusion is not typed again, so it must still be
      // there when the results are saved.
      await button(dialogOf(page), "Cancel").click();
      await page.getByRole("tab", { name: "Results" }).click();
      await setServer(page, "slow");
      await page.locator("#ui-testdispenselist-cancelsavedelete-save").click();
      // Pressed without waiting for the save. Once the results are on their way, the question has
      // to offer Confirm.
      await button(page, "End").click();
      await button(dialogOf(page), "Confirm").click();
    },
    expectBoth: async (page) => {
      await expect(button(page, "End")).toBeHidden();
      // Goes through the list and opens the test again, so that the conclusion is read from the
      // reopened record.
      await button(page, "← All tests").click();
      await page.locator("#ui-list-0").click();
      await page.getByRole("tab", { name: "Results" }).click();
      await expect(page.getByText("Nothing unusual")).toBeVisible();
    },
  },
};
