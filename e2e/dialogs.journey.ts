/*
 * Checks where the keyboard focus goes when dialogs open and close, and that one gesture does not
 * act twice. The tests work on the build in `dist/kit`, with mouse and key events sent one by one
 * where the moment between them matters. Two of them go through a menu to a booking dialog whose
 * Close button first brings up a question.
 */
import { expect, test } from "./server";

test.use({ appDirectory: "dist/kit" });

test("a double click and a key held down open one dialog, and leave it open", async ({ page }) => {
  await page.goto("/overlays");
  const opener = page.getByRole("button", { name: "Open", exact: true }).first();
  const dialog = page.getByRole("dialog", { name: "Contact" });

  await opener.hover();
  // A double click taken apart, so that the dialog can be checked after each half. The second
  // press falls on the same spot, where the open dialog may now lie, and must not close it.
  for (const clickCount of [1, 2]) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await expect(dialog).toBeVisible();
  }
  await page.keyboard.press("Escape");
  await expect(dialog).toBeHidden();

  await expect(opener).toBeFocused();
  await page.keyboard.down("Enter");
  const close = dialog.getByRole("button", { name: "Close" });
  await expect(close).toBeFocused();
  // A second `down` without an `up` in between is what a held key sends as a repeat. The focus is
  // on Close by now, so a repeat taken for a new press would shut the dialog. The fresh press
  // further down has to close it.
  await page.keyboard.down("Enter");
  await page.keyboard.up("Enter");
  await expect(dialog).toBeVisible();
  await close.press("Enter");
  await expect(dialog).toBeHidden();
});

test("after a dialog that a menu led to, the keyboard goes on at the menu's button", async ({ page }) => {
  await page.goto("/screens/dashboards/facility?tenant=ehr");
  const opener = page.locator("#dashboard-add").first();
  await opener.press("Enter");
  await page.getByRole("menuitem", { name: "Appointment" }).press("Enter");
  const booking = page.getByRole("dialog", { name: "Book an appointment" });
  // Close does not end the booking yet: the question with its Confirm button comes first. The menu
  // item that opened the dialog is no longer there to take the focus back, so it belongs to the
  // menu's button.
  await booking.getByRole("button", { name: "Close" }).press("Enter");
  await page.getByRole("button", { name: "Confirm" }).press("Enter");
  await expect(booking).toBeHidden();
  await expect(opener).toBeFocused();
});

test("a question over a dialog keeps the focus from its first drawing on", async ({ page }) => {
  await page.goto("/screens/dashboards/facility?tenant=ehr");
  await page.locator("#dashboard-add").first().press("Enter");
  await page.getByRole("menuitem", { name: "Appointment" }).press("Enter");
  const close = page
    .getByRole("dialog", { name: "Book an appointment" })
    .getByRole("button", { name: "Close" });
  await close.waitFor();
  // Left without `await`, as the promise settles only after the press below. Awaiting it here
  // would wait for a question that nothing has brought up.
  const keeps = page.evaluate(
    () =>
      new Promise((resolve) => {
        // The observer is called right after a change to the document and before the browser
        // paints, so the button gets the focus at the earliest moment it can. If the dialog
        // beneath still held the focus and pulled it back, `activeElement` would be another
        // element and the result false.
        const observer = new MutationObserver(() => {
          const confirm = [...document.querySelectorAll("button")].find(
            ({ textContent }) => textContent === "Confirm",
          );
          if (!confirm) return;
          // Stopped before the focus moves, so that changes caused by the focus do not call the
          // observer again.
          observer.disconnect();
          confirm.focus();
          resolve(document.activeElement === confirm);
        });
        observer.observe(document.body, { subtree: true, childList: true, attributes: true });
      }),
  );
  await close.press("Enter");
  expect(await keeps).toBe(true);
});
