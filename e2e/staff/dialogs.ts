/*
 * Describes how staff store something from a dialog, as a table of works that a test can run
 * through. For each work, begin opens the dialog and fills it in, the button named by save stores
 * it, and stored finds what is then one more, or one less where isGone is set. The optional
 * members cover what differs: a text that must survive a failure, a page or dialog that opens
 * afterwards, and the way to where the result shows. The helpers above the table fill in times,
 * lead to the next day and register a patient.
 */
import type { Locator, Page } from "@playwright/test";
import { button, choose, chooseAmong, dialogOf, goTo } from "./kit";

/**
 * Sets the start, then the end. Times are written as hour and minute on a 24-hour clock, with the
 * digits just as the lists show them.
 */
async function pickTimes(dialog: Locator, start: string, end: string) {
  // The const assertion keeps each pair a tuple of pattern and text; without it both parts would
  // have the type of either, and split would not compile.
  for (const [name, time] of [
    [/^Start time/, start],
    [/^End time/, end],
  ] as const) {
    // 19:30 gives 19 for the list of hours and 30 for the list of minutes.
    const [hour, minute] = time.split(":");
    await dialog.getByRole("button", { name }).click();
    // The lists are looked up on the whole page, not within the dialog, so they are found even if
    // they open outside it.
    await dialog.page().getByLabel("Hours").getByText(hour, { exact: true }).click();
    await dialog.page().getByLabel("Minutes").getByText(minute, { exact: true }).click();
  }
}

/** No hour of that day is over. */
async function tomorrow(page: Page) {
  await goTo(page, "Agenda");
  await page.locator("#appointments-day-next").click();
}

/** Something that staff store from a dialog. */
export interface Work {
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
  /** Leads back from the page that opens once it is stored. */
  back?: string;
  /** The dialog that opens once it is stored. */
  opens?: string;
  /** Leads to where that shows, if `begin` leaves it. */
  look?: (page: Page) => Promise<unknown>;
}

/** Up to the picture of the face. */
export async function registerPatient(page: Page) {
  // Expects the registration dialog to be open already, and leaves it open: the caller still has
  // to finish the step that follows Save.
  const dialog = dialogOf(page);
  await dialog.getByRole("tab", { name: "New patient" }).click();
  await dialog.getByLabel("First name").fill("Aaron");
  await dialog.getByLabel("Last name").fill("Abena");
  await dialog.getByRole("button", { name: /^Birthdate/ }).click();
  // The calendar is a dialog of its own, looked up on the page by name so that it is not mixed up
  // with the registration.
  const days = page.getByRole("dialog", { name: "Birthdate" });
  // The day is picked by its position, one step back and then the first, so no fixed date is
  // written here.
  await button(days, "Previous").click();
  await days.getByRole("option").first().click();
  await dialog.getByLabel("Phone number").fill("699112233");
  await dialog.getByLabel("City").fill("Douala");
  await dialog.getByLabel("District").fill("Akwa");
  // Only the field is named, as the option itself does not matter here.
  await choose(dialog, "Region");
  await button(dialog, "Save").click();
}

/**
 * The keys say in words what is stored. As stored is there to be counted, its locators are left
 * without first or last: they have to match every such item, or the count could not change by one.
 */
export const WORKS: Record<string, Work> = {
  "an invoice for care": {
    screen: "billing/invoices?tenant=ehr",
    begin: async (page) => {
      await page.getByRole("tab", { name: "To bill" }).click();
      await page.locator("#featureinvoice-tobilllist-bill-encounter-001").click();
    },
    save: "Save",
    back: "← All invoices",
    // Limited to the main area and to the exact word, so that longer texts or a label elsewhere do
    // not add to the count.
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
    // Twice the unit price: 2 * 1,234 is 2,468. The total is matched, not the typed price, so the
    // text in the dialog is not counted.
    stored: (page) => page.getByText("2,468 XAF"),
  },
  "an optician's glasses": {
    screen: "billing/dispensing?tenant=ehr",
    begin: async (page) => {
      await button(page, "Add").last().click();
      await dialogOf(page).getByRole("textbox", { name: "Price" }).first().fill("4321");
    },
    save: "Save",
    typed: "4321",
    // Here the total equals the price typed, but the separator keeps it apart from the 4321 in the
    // field.
    stored: (page) => page.getByText("4,321 XAF"),
  },
  "a department's new name": {
    screen: "organizations/departments?tenant=ehr",
    begin: async (page) => {
      // Either department will do: of those present, the one that comes first in the page is
      // edited.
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
      // The middle of the id varies with the user, so only its beginning and end are matched.
      await page.locator("[id^=user-userdetailheader-][id$=-delete]").click();
    },
    save: "Delete account",
    // The same locator serves for opening the user and for counting; with isGone, one fewer is
    // expected.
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
      // All four are chosen from lists and nothing is typed, so this work has no typed text to
      // look for after a failure.
      for (const name of ["Type of request", "Patient", "Invoice", "Coverage"])
        await choose(dialogOf(page), name);
    },
    save: "Save",
    stored: (page) => page.locator("main").getByRole("button", { name: /^Open/ }),
  },
  "an insurer's own claim": {
    screen: "claims/insurer?tenant=insurer",
    begin: async (page) => {
      await button(page, "Add").click();
      await choose(dialogOf(page), "Policy");
    },
    save: "Save",
    // Counts the claims by the common beginning of their ids, since the id of the new one is not
    // known beforehand.
    stored: (page) => page.locator("[id^=featureclaim-insurerclaimlist-detail-]"),
  },
  "a cancelled appointment": {
    screen: "appointments/agenda?tenant=ehr",
    begin: async (page) => {
      await page.getByRole("tab", { name: "List" }).click();
      // The row must hold just one button, because a click on a locator that matches several is an
      // error.
      await page
        .getByRole("row", { name: /Request/ })
        .first()
        .getByRole("button")
        .click();
      // In this dialog Cancel means calling off the appointment: it leads to the field for the
      // reason, and Save then stores it.
      await button(dialogOf(page), "Cancel").click();
      await dialogOf(page).getByRole("textbox").fill("On leave");
    },
    save: "Save",
    typed: "On leave",
    stored: (page) => page.getByRole("cell", { name: "Cancelled" }),
  },
  "a moved appointment": {
    screen: "appointments/forms?tenant=ehr",
    // Passes through Forms first, so that the agenda is entered from another screen even if it was
    // already open.
    look: async (page) => {
      await goTo(page, "Forms");
      await goTo(page, "Agenda");
      await page.getByRole("radio", { name: "Receptionist" }).click();
      await page.locator("#appointments-day-next").click();
    },
    begin: async (page) => {
      await button(page, "Reschedule").first().click();
      // 19:00 is what the agenda shows as 7:00 PM, and that is the text counted below.
      await pickTimes(dialogOf(page), "19:00", "19:30");
    },
    save: "Save",
    stored: (page) => page.locator("main").getByText("7:00 PM"),
  },
  "a deleted free time": {
    screen: "appointments/forms?tenant=ehr",
    look: async (page) => {
      await goTo(page, "Forms");
      await goTo(page, "Agenda");
      await button(page, "Next availability").click();
    },
    // Takes the last of the free times, while stored counts all of them. The id appears once for
    // each, so deleting one lowers the count by one.
    begin: (page) => page.locator("#ui-calendaritem-remove").last().click(),
    save: "Save",
    stored: (page) => page.locator("#ui-calendaritem-remove"),
    isGone: true,
  },
  "a patient's arrival": {
    screen: "consultations/list?tenant=ehr",
    begin: (page) => page.locator("#ui-list-6-other").click(),
    save: "Confirm arrival without biometrics",
    // The arrival is seen by what it makes possible: one more consultation offers triage.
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
    // A cancelled consultation is not removed from the list but marked with this status, so one
    // more is expected and not one less.
    stored: (page) => page.getByText("Entered in error", { exact: true }),
  },
  "an insurer's refusal": {
    screen: "claims/insurer?tenant=insurer",
    begin: async (page) => {
      await page.locator("#featureclaim-insurerclaimlist-detail-claim-001").click();
      await button(page, "Reject").click();
      await choose(dialogOf(page), "Reason");
      // The dialog may hold other text boxes before it, so the free text is taken from the end.
      await dialogOf(page).getByRole("textbox").last().fill("Not in the contract");
    },
    save: "Save",
    typed: "Not in the contract",
    stored: (page) => page.locator("main").getByText("Decision recorded", { exact: true }),
  },
  "an insurer's payment": {
    screen: "claims/insurer?tenant=insurer",
    begin: async (page) => {
      await page.locator("#featureclaim-insurerclaimlist-detail-claim-001").click();
      await page.locator("#featureclaim-adjudication-complete").click();
      // This Save belongs to the preparation: the claim has to be decided before it can be paid.
      // It stores the decision already, so only the payment is left for the work's own save.
      await button(dialogOf(page), "Save").click();
      await page.locator("#featureclaim-adjudication-pay").click();
      await dialogOf(page).getByRole("textbox").first().fill("100");
    },
    save: "Save",
    typed: "100",
    stored: (page) => page.locator("main").getByText("Payment recorded", { exact: true }),
  },
  "glasses that are handed over": {
    screen: "records/treatments?tenant=ehr",
    begin: async (page) => {
      // The treatment has to be accepted and then started before glasses can be handed over, and
      // both steps are stored before the dialog opens.
      await button(page, "Accept").click();
      await button(page, "Start").click();
      await page.getByRole("tab", { name: "Dispense" }).click();
      await page.locator("#ui-list-placeholder-add").click();
      await dialogOf(page).getByRole("textbox", { name: "Reference" }).fill("Round, blue");
    },
    save: "Save",
    typed: "Round, blue",
    // Only entries within the Dispense panel count, as other lists on the page have items too.
    stored: (page) => page.getByRole("tabpanel", { name: "Dispense" }).getByRole("listitem"),
  },
  "the end of a test": {
    screen: "records/tests?tenant=ehr",
    begin: async (page) => {
      await page.locator("#ui-list-0").click();
      await button(page, "Accept").click();
      await button(page, "Start").click();
      // Opens the question that Confirm answers. Accepting and starting come first, because only a
      // test under way can be ended.
      await button(page, "End").click();
    },
    save: "Confirm",
    stored: (page) => page.getByText("Completed", { exact: true }),
  },
  "a new user": {
    screen: "users/facility?tenant=ehr",
    begin: async (page) => {
      await button(page, "Add").first().click();
      const dialog = dialogOf(page);
      await dialog.getByLabel("First name").fill("Aaron");
      await dialog.getByLabel("Last name").fill("Abena");
      // Without exact the name would match Female as well, since it contains male and case is
      // ignored.
      await dialog.getByRole("radio", { name: "Male", exact: true }).click();
      // These two lists are found by id and not by label: the loop completes
      // featureuser-facilityuseradd- with roles, then features.
      for (const list of ["roles", "features"])
        await chooseAmong(dialog, `featureuser-facilityuseradd-${list}`);
      await dialog.getByLabel("E-mail address").fill("aaron@example.com");
      await dialog.getByLabel("Phone number").fill("699112233");
      // Exact again, because Confirm password contains this label.
      await dialog.getByLabel("Password", { exact: true }).fill("Passw0rd@x");
      await dialog.getByLabel("Confirm password").fill("Passw0rd@x");
    },
    save: "Save",
    typed: "Aaron",
    stored: (page) => button(page, "Aaron Abena"),
  },
  "a changed password": {
    screen: "users/facility?tenant=ehr",
    begin: async (page) => {
      await button(page, "Blaise Etame").click();
      await button(page, "Change password").click();
      const dialog = dialogOf(page);
      await dialog.getByLabel("Old password").fill("Passw0rd@w");
      // Confirm new password contains this label, so a loose match would find two fields.
      await dialog.getByLabel("New password", { exact: true }).fill("Passw0rd@x");
      await dialog.getByLabel("Confirm new password").fill("Passw0rd@x");
    },
    save: "Save",
    typed: "Passw0rd@x",
    // A password cannot be read back from the page, so the message is what shows that it was
    // stored.
    stored: (page) => page.getByText("Password changed"),
  },
  "a doctor's assistant": {
    screen: "users/ownProfile?tenant=ehr",
    // The button that begin presses is on this tab, so the tab has to be open when begin starts.
    look: (page) => page.getByRole("tab", { name: "Assistant" }).click(),
    begin: async (page) => {
      await button(page, "Add assistant").click();
      await dialogOf(page).getByText("Blaise Etame").click();
    },
    save: "Save",
    stored: (page) => page.locator("main").getByText("Blaise Etame"),
  },
  "a new patient": {
    screen: "patients/register?tenant=ehr",
    begin: async (page) => {
      await button(page, "Add").click();
      await registerPatient(page);
    },
    // Without a picture of the face.
    save: "Proceed",
    // The name must begin with Open and contain the family name; case is ignored, so ABENA matches
    // too.
    stored: (page) => page.getByRole("button", { name: /^Open.*Abena/i }),
  },
  "a new consultation": {
    screen: "consultations/list?tenant=ehr",
    begin: async (page) => {
      await button(page, "Add").click();
      const dialog = dialogOf(page);
      // Fields with a label are filled through it, while the services below are found by id.
      for (const name of ["Patient", "Reason", "Priority"]) await choose(dialog, name);
      await chooseAmong(dialog, "featureconsultation-consultationform-healthcareservices");
      await dialog.getByLabel("Chief complaint").fill("Cough since Monday");
    },
    save: "Save",
    typed: "Cough since Monday",
    // Matches the status element of each row whatever its number, so a new consultation adds one.
    stored: (page) => page.locator("[id^=ui-list-][id$=-status]"),
  },
  "a new department": {
    screen: "organizations/departments?tenant=ehr",
    begin: async (page) => {
      await button(page, "Add").first().click();
      await dialogOf(page).getByLabel("Name").fill("Sleep clinic");
      await dialogOf(page).getByLabel("Code").fill("SLP");
      await chooseAmong(dialogOf(page), "featureorganization-departmentadd-services");
    },
    save: "Save",
    typed: "Sleep clinic",
    stored: (page) => button(page, "Sleep clinic"),
  },
  "a booked appointment": {
    screen: "appointments/agenda?tenant=ehr",
    look: tomorrow,
    // Starts by leaving the agenda for Forms, so look is needed again afterwards to see the result
    // on the next day.
    begin: async (page) => {
      await goTo(page, "Forms");
      await button(page, "Book an appointment").click();
      const dialog = dialogOf(page);
      await button(dialog, "Next").click();
      for (const name of ["Patient", "Type", "Priority"]) await choose(dialog, name);
      // An evening half hour is used, and the appointment has to fall on the day that tomorrow
      // leads to, or its cancel button would not be counted there.
      await pickTimes(dialog, "19:00", "19:30");
      await dialog.getByLabel("Chief complaint").fill("Cough since Monday");
    },
    save: "Save",
    typed: "Cough since Monday",
    opens: "Appointment",
    stored: (page) => page.locator("#ui-calendaritem-cancel"),
  },
  "a schedule's times": {
    screen: "appointments/agenda?tenant=ehr",
    look: tomorrow,
    begin: async (page) => {
      await goTo(page, "Forms");
      await button(page, "Open times of a schedule").click();
      await dialogOf(page).getByRole("option", { selected: true }).click();
      // Moves on from the selected option by keyboard, so no date has to be named. What is picked
      // must match the day shown by tomorrow.
      await page.keyboard.press("ArrowRight");
      await page.keyboard.press("Enter");
      await pickTimes(dialogOf(page), "19:00", "19:30");
    },
    save: "Save",
    // A free time shows as something that can be booked, so the opened half hour has to add
    // exactly one such button.
    stored: (page) => page.locator("#ui-calendaritem-book"),
  },
  "a part of a day": {
    screen: "appointments/agenda?tenant=ehr",
    look: tomorrow,
    begin: async (page) => {
      await goTo(page, "Forms");
      await button(page, "Open a part of a day").click();
      await button(dialogOf(page), "Next").click();
      // A quarter of an hour, 19:00 to 19:15, so that the part opened yields one bookable time and
      // not several.
      await pickTimes(dialogOf(page), "19:00", "19:15");
    },
    save: "Save",
    stored: (page) => page.locator("#ui-calendaritem-book"),
  },
};
