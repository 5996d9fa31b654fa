/*
 * Puts the staff's dialogs and pages through a failing, then a slow server, and checks that input
 * survives a refusal and is stored once the slow answer has come. The cases come from tables, so a
 * new entry there becomes a test here. The server's pace is switched within the open page, which
 * is why the tests move on by links after a change instead of loading an address. The last test
 * stands apart and tries double clicks and held keys on a list.
 */
import type { Locator } from "@playwright/test";
import { expect, test } from "./server";
import { CHANGES } from "./staff/changes";
import { WORKS } from "./staff/dialogs";
import { button, dialogOf, goTo, SLOW, setServer } from "./staff/kit";
import { ENTRIES } from "./staff/pages";

test.use({ appDirectory: "dist/kit", viewport: { width: 1400, height: 1000 }, locale: "en-GB" });

/** A page of the same tenants. */
const ELSEWHERE = "Foundation";
/**
 * "try again" may stand anywhere in the alert, the other two words only at its start.
 */
const REFUSAL = /try again|^Failed|^Error/;

const valuesIn = (place: Locator) =>
  place
    .getByRole("textbox")
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));

/** A long list is drawn little by little. */
async function countDrawn(rows: Locator) {
  // No list has -1 rows, so the first look can't pass and two equal counts half a second apart are
  // needed. With 10, 20 and 20 rows the third look returns 20.
  let count = -1;
  await expect(async () => {
    const before = count;
    count = await rows.count();
    expect(count).toBe(before);
  }).toPass({ intervals: [500] });
  return count;
}

/** The key comes before the page is drawn anew, as on a slow device. */
const pressThenEscape = (target: Locator) =>
  target.evaluate(async (element) => {
    (element as HTMLElement).click();
    // Two microtasks let the click's own promise callbacks run, yet end before the browser can
    // draw. Separate calls from the test would leave it time to do so.
    await new Promise((resolve) => queueMicrotask(() => queueMicrotask(() => resolve(undefined))));
    document.dispatchEvent(new KeyboardEvent("keyup", { key: "Escape", bubbles: true }));
  });

for (const [name, { screen, look, begin, save, typed, stored, isGone, back, opens }] of Object.entries(
  WORKS,
)) {
  test(`${name} is stored once, and its dialog stays until then`, async ({ page }) => {
    await page.goto(`/screens/${screen}`);
    await expect(page.locator("main").getByRole("button").first()).toBeVisible();
    await look?.(page);
    // Counted before the dialog opens, as the base for the comparison at the end.
    const before = await countDrawn(stored(page));
    await begin(page);
    // What follows may open a dialog of its own.
    const title = (await dialogOf(page).getAttribute("aria-label")) ?? "";
    const dialog = page.getByRole("dialog", { name: title, exact: true });

    await setServer(page, "failing");
    await button(dialog, save).click();
    await expect(dialog.getByRole("alert").filter({ hasText: REFUSAL })).toBeAttached();
    await expect(button(dialog, save)).toBeEnabled();
    if (typed) expect(await valuesIn(dialog)).toContain(typed);

    await setServer(page, "slow");
    // Taken before the press, so a dialog that closes ahead of the answer shows up as less than
    // 4000 ms.
    const pressedAt = Date.now();
    await pressThenEscape(button(dialog, save));
    // What is being saved takes no press, however quick.
    await button(dialog, save).dblclick({ force: true });
    // Near the lower left corner of the 1400 by 1000 window, to press beside the dialog while it
    // saves.
    await page.mouse.click(5, 990);
    await expect(dialog).toBeHidden();
    expect(Date.now() - pressedAt).toBeGreaterThanOrEqual(SLOW);

    await setServer(page, "quick");
    if (back) await button(page, back).click();
    if (opens) await button(page.getByRole("dialog", { name: opens, exact: true }), "Close").click();
    await look?.(page);
    // From 8 entries it must come to 9, or to 7 where the work removes one. A second storing would
    // give 10.
    await expect(stored(page)).toHaveCount(before + (isGone ? -1 : 1));
  });
}

for (const [name, { screen, title, open, type, save, close, value }] of Object.entries(ENTRIES)) {
  test(`${name}: kept after a failure, and stored though the page was left`, async ({ page }) => {
    await page.goto(`/screens/${screen}`);
    await open?.(page);
    const before = await value(page);
    await type(page);
    const typed = await value(page);
    expect(typed).not.toBe(before);

    await setServer(page, "failing");
    await save(page).click();
    await expect(page.getByRole("alert").filter({ hasText: REFUSAL }).first()).toBeAttached();
    await expect(save(page)).toBeEnabled();
    expect(await value(page)).toBe(typed);

    await setServer(page, "slow");
    // Leaves at once, without waiting for the answer, so the save is still under way when the
    // screen changes.
    await save(page).dblclick();
    await close?.(page);
    await goTo(page, ELSEWHERE);
    await goTo(page, title);
    await open?.(page);
    // Polled, since the slow answer may arrive after the return to the screen.
    await expect.poll(() => value(page)).toBe(typed);
  });
}

for (const [name, { screen, make, expectBoth }] of Object.entries(CHANGES)) {
  test(`${name}: both are kept`, async ({ page }) => {
    await page.goto(`/screens/${screen}`);
    await make(page);
    await expectBoth(page);
  });
}

test("a double click on a bin removes one entry, and so does Enter held there", async ({ page }) => {
  await page.goto("/address");
  const bins = page.locator("[id^=ui-alias][id$=-delete]");
  // Two entries are removed below and one bin must be left for the Tab key, hence three.
  for (let count = 0; count < 3; count++) await page.locator("#ui-alias-add").first().click();
  const before = await countDrawn(bins);
  await bins.first().dblclick();
  await expect(bins).toHaveCount(before - 1);

  await page.waitForTimeout(1000);
  await bins.first().focus();
  await page.keyboard.down("Enter");
  await page.waitForTimeout(600);
  // Further presses without a release count as repeats of a held key. Only the first may remove an
  // entry, so 3 bins become 2 by the double click and 1 by Enter.
  for (let count = 0; count < 10; count++) await page.keyboard.down("Enter");
  await page.keyboard.up("Enter");
  await expect(bins).toHaveCount(before - 2);

  // The Tab key held leads past it.
  await bins.first().focus();
  // Steps back before the bin, so that the first Tab lands on it and the repeated one has to leave
  // it.
  await page.keyboard.press("Shift+Tab");
  await page.keyboard.down("Tab");
  await expect(bins.first()).toBeFocused();
  await page.keyboard.down("Tab");
  await expect(bins.first()).not.toBeFocused();
});
