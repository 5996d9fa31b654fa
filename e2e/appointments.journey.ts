/*
 * Books, cancels and confirms appointments through the pages, and compares what they show with
 * what the server has stored. The simpler tests count presses by touch, mouse and keyboard. The
 * others bring about what is hard to meet by chance: two patients after one time, a lost
 * connection, a change by the staff and an answer that never comes. Helpers from ./booking choose
 * the time and fill in the dialog, in that order, before saveBooking is pressed.
 */
import type { Locator, Page } from "@playwright/test";
import { CLARISSE, WITH_NEWS } from "../server/testServer";
import { bookingDialog, chooseFirstTime, completeBooking, saveBooking } from "./booking";
import { expect, test } from "./server";
import { signIn, tabTo } from "./steps";

/**
 * The keyboard test uses it up exactly: seven controls opened or pressed and two options chosen.
 * Another step in the booking would break it.
 */
const MOST_PRESSES = 9;
const DAY = 86_400_000;

/**
 * Needs an id after the slash, so the list at /appointments doesn't count as an opened
 * appointment.
 */
const openedAppointment = (page: Page) => page.waitForURL(/\/appointments\/[\w-]+$/);

for (const [device, use] of Object.entries({
  phone: { viewport: { width: 390, height: 800 }, hasTouch: true },
  desktop: { viewport: { width: 1400, height: 900 } },
})) {
  // The group has no title; it is there to keep the device's settings to its own two tests.
  test.describe(() => {
    test.use(use);
    test(`an appointment is booked in a few presses on a ${device}`, async ({ page }) => {
      let presses = 0;
      // Handed on to the booking helpers, so that presses made there are counted as well. A tap
      // works only in a context with touch, hence the distinction.
      const press = (control: Locator) => {
        presses++;
        return "hasTouch" in use ? control.tap() : control.click();
      };
      await signIn(page, CLARISSE, "/appointments");
      await press(page.getByRole("button", { name: "Prendre rendez-vous" }));
      const time = await chooseFirstTime(page, undefined, press);
      await completeBooking(page, "Clarisse", press);
      await press(saveBooking(page));
      await openedAppointment(page);
      await expect(page.getByText("En attente").first()).toBeVisible();
      await expect(page.getByText(time).first()).toBeVisible();
      expect(presses).toBeLessThanOrEqual(MOST_PRESSES);
    });

    test(`an appointment is booked on a ${device} with the keyboard alone`, async ({ page }) => {
      await signIn(page, CLARISSE, "/appointments");
      let presses = 0;
      // Only Enter is counted; the Tabs on the way to a control are not.
      const press = async (...control: [name: string | RegExp, role?: "tab" | "button" | "combobox"]) => {
        await tabTo(page, ...control);
        await page.keyboard.press("Enter");
        presses++;
      };
      const choose = async (option: string) => {
        // The list has to be open before ArrowDown is pressed. The name is only checked to be on
        // view: what gets chosen is the option that one ArrowDown leads to.
        await expect(page.getByRole("option", { name: option })).toBeVisible();
        await page.keyboard.press("ArrowDown");
        await page.keyboard.press("Enter");
        presses++;
      };
      await press("Prendre rendez-vous");
      await press("Médecins", "tab");
      await press(/Gilbert NANA/);
      await press(/^\d\d:\d\d$/);
      await press("Patient", "combobox");
      await choose("Clarisse");
      await press("Type", "combobox");
      await choose("Bilan de santé");
      await press("Sauvegarder");
      await openedAppointment(page);
      expect(presses).toBeLessThanOrEqual(MOST_PRESSES);
    });
  });
}

test("of two patients who press for the same time one gets it, the other reads why and takes the next", async ({
  page,
  browser,
  baseURL,
}) => {
  // A page made from the browser has a context of its own, so the second patient's session doesn't
  // replace the first one's. It isn't closed with the test's own page, which is why the test ends
  // by closing it.
  const other = await browser.newPage({ baseURL });
  const people = [
    { page, person: CLARISSE, name: "Clarisse" },
    { page: other, person: WITH_NEWS, name: "" },
  ];
  // Both patients have the booking filled in before either saves; otherwise the second might not
  // be offered the same time.
  const times = await Promise.all(
    people.map(async (patient) => {
      await signIn(patient.page, patient.person, "/providers");
      const time = await chooseFirstTime(patient.page);
      await completeBooking(patient.page, patient.name);
      return time;
    }),
  );
  expect(times[0]).toBe(times[1]);
  await Promise.all(people.map((patient) => saveBooking(patient.page).click()));

  const refusal = (on: Page) => bookingDialog(on).getByText("Ce créneau n'est plus disponible.");
  const refused = (on: Page) =>
    refusal(on)
      .waitFor()
      .then(() => on);
  // Either patient may be the slower one. The first page to show the refusal decides it, and
  // Promise.any ignores that the wait on the other page fails later.
  const late = await Promise.any([refused(page), refused(other)]);
  const early = late === page ? other : page;
  await openedAppointment(early);
  const free = bookingDialog(late).getByRole("button", { name: /^\d\d:\d\d$/ });
  // With the refusal the dialog has to offer fresh times: if 09:00 was taken, the first button may
  // no longer read 09:00.
  await expect(free.first()).not.toHaveText(times[0]);
  await free.first().click();
  await saveBooking(late).click();
  await openedAppointment(late);
  await other.close();
});

test("an appointment cancelled without a connection shows as such after a restart, and is sent once", async ({
  page,
  context,
  server,
}) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await signIn(page, CLARISSE, "/appointments");
  const card = page.getByRole("listitem").filter({ hasText: "Avis d’un cardiologue" });
  await card.click();
  const cancel = page.locator("#featureappointment-detail-cancel");
  await expect(cancel).toBeVisible();
  const kept = () => page.evaluate(async () => (await caches.keys()).length);
  // The reload without a connection below needs the page's files from the browser's cache, so the
  // test waits until there is one before it cuts the connection.
  await expect.poll(kept, { timeout: 40_000 }).toBeGreaterThan(0);

  await context.setOffline(true);
  await cancel.click();
  await page.getByRole("dialog").getByRole("button", { name: "Confirmer" }).click();
  await expect(page.getByText("Annulé").first()).toBeVisible();
  await page.goBack();
  await expect(card).toContainText("Annulé");
  await page.reload();
  await expect(card).toContainText("Annulé");
  await card.click();
  await expect(page.getByText("Type de rendez-vous")).toBeVisible();
  await expect(cancel).toBeHidden();
  await page.goBack();

  // Empties the server's record of requests, so that only what is sent after the connection
  // returns is counted.
  await server.control("DELETE", "requests");
  await context.setOffline(false);
  const sent = async () => {
    const { body } = await server.control("GET", "requests");
    return body.filter(({ method }: { method: string }) => method === "PUT");
  };
  // Polls until the held-back cancellation has arrived, as the one and only PUT. The check after
  // the reload shows that it isn't sent a second time.
  await expect.poll(sent).toEqual([{ method: "PUT", url: "/api/patient/appointments", status: 200 }]);
  await page.reload();
  await expect(card).toContainText("Annulé");
  expect(await sent()).toHaveLength(1);
});

test("a time that the facility has changed is confirmed only once it was shown, and stays so without a connection", async ({
  page,
  context,
  server,
}) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await signIn(page, CLARISSE, "/appointments");
  const card = page.getByRole("listitem").filter({ hasText: "Contrôle de la tension artérielle" }).first();
  await card.click();
  await page.locator("#featureappointment-detail-confirm").click();

  const staff = await server.signInStaff("doctor@example.com");
  const { body: seen } = await staff.get("Appointment/upcoming-2");
  // Moves start and end by the same day, so the length stays as it was. This happens while the
  // patient's dialog still shows the old time.
  const [start, end] = [seen.start, seen.end].map((time) => new Date(Date.parse(time) + DAY).toISOString());
  await staff.put("Appointment/upcoming-2", { ...seen, start, end });
  const stored = async () => (await staff.get("Appointment/upcoming-2")).body;

  const confirm = page.getByRole("dialog").getByRole("button", { name: "Confirmer" });
  await confirm.click();
  await expect(page.getByText(/^Ce rendez-vous a été modifié/).last()).toBeVisible();
  // The first press must not confirm a time the patient hasn't seen: the server keeps the new
  // start and "pending". Only the second press, after the message, makes it "booked".
  expect(await stored()).toMatchObject({ start, status: "pending" });
  await confirm.click();
  await expect(page.getByText("Confirmé").first()).toBeVisible();
  expect(await stored()).toMatchObject({ start, status: "booked" });

  await context.setOffline(true);
  await page.goBack();
  await expect(card).toContainText("Confirmé");
});

test("the browser's back button asks before an open booking is lost, and leaves the page after that", async ({
  page,
}) => {
  await signIn(page, CLARISSE, "/dashboard");
  await page.getByRole("link", { name: "Rendez-vous" }).first().click();
  await page.getByRole("button", { name: "Prendre rendez-vous" }).click();
  await chooseFirstTime(page);
  await expect(bookingDialog(page)).toBeVisible();
  // The browser stays, for which the driver would wait.
  await page.goBack({ timeout: 1000 }).catch(() => undefined);
  // Agreeing closes the booking but stays on the providers' page; it takes another step back to
  // reach the appointments.
  await page.getByRole("button", { name: "Confirmer" }).click();
  await expect(page.getByRole("dialog")).toBeHidden();
  await expect(page).toHaveURL(/\/providers$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/appointments$/);
});

test("a booking whose answer hangs isn't made again once it is cancelled, and its time can be booked anew", async ({
  page,
  server,
}) => {
  const RETRY = 31_000;
  await page.setViewportSize({ width: 390, height: 800 });
  // Puts the page's timers under the test's control before the application starts any, so that
  // waits of 9 and 31 seconds pass at once.
  await page.clock.install();
  await signIn(page, CLARISSE, "/appointments");
  const clarisse = await server.signIn(...CLARISSE);
  // Remembers the ids from before, so that booked() reports only the appointments this test makes.
  const known = new Set(
    (await clarisse.get("patient/appointments")).body.map(({ id }: { id: string }) => id),
  );
  const booked = async () => {
    const { body } = await clarisse.get("patient/appointments");
    return body
      .filter(({ id }: { id: string }) => !known.has(id))
      .map(({ status }: { status: string }) => status);
  };
  const back = page.getByRole("button", { name: "Retour" });
  const waits = page.getByText("En attente d’envoi", { exact: false });

  const bookFirstTime = async () => {
    await page.getByRole("button", { name: "Prendre rendez-vous" }).click();
    const time = await chooseFirstTime(page);
    await completeBooking(page, "Clarisse");
    await saveBooking(page).click();
    return time;
  };
  let breakOff = () => {};
  const hangs = new Promise<void>((resolve) => (breakOff = resolve));
  let attempts = 0;
  await page.route("**/patient/appointments", async (route) => {
    // Only POSTs are counted, because the right side isn't evaluated for other methods. From the
    // third POST on, requests go through as usual.
    if (route.request().method() !== "POST" || ++attempts > 2) return route.fallback();
    // Of the first one the answer is lost, the second one never arrives.
    if (attempts === 1) {
      // Sends the booking on to the server, which stores it, while the page gets no answer until
      // breakOff is called.
      await route.fetch();
      await hangs;
    }
    await route.abort("connectionreset");
  });
  const time = await bookFirstTime();
  // The server already has the booking although the page doesn't know it yet.
  await expect.poll(booked).toEqual(["pending"]);
  await page.clock.fastForward(9_000);
  await expect(waits).toBeVisible();

  await back.click();
  await back.click();
  await page.getByRole("listitem").filter({ hasText: "En attente" }).filter({ hasText: time }).click();
  await page.locator("#featureappointment-detail-cancel").click();
  await page.getByRole("dialog").getByRole("button", { name: "Confirmer" }).click();
  // It follows the booking, whose answer is given up by then.
  await page.clock.fastForward(RETRY);
  await expect.poll(booked).toEqual(["cancelled"]);
  // Only now does the first request fail in the page. That late failure must not lead to the
  // cancelled booking being sent again.
  breakOff();
  await expect(page.getByText("Annulé").first()).toBeVisible();
  await back.click();
  await expect(waits).toBeHidden();
  expect(await booked()).toEqual(["cancelled"]);

  // Getting the same time shows that the cancellation has freed it.
  expect(await bookFirstTime()).toBe(time);
  await expect(waits).toBeVisible();
  await page.clock.fastForward(RETRY);
  await expect.poll(booked).toEqual(["pending", "cancelled"]);
  // One POST for the first booking and two for the second, whose first try was cut off: the
  // cancelled one was never repeated.
  expect(attempts).toBe(3);
});
