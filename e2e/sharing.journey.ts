/*
 * Compares the switches on a patient's sharing page with what the server really allows. beforeEach
 * signs in and accepts the open request, so each test starts with the clinic let in. mayRead finds
 * a facility's switch, excluded counts on the server who is shut out, and doctorsAnswer tries to
 * open the record as a doctor. A test that checks both sides can tell a switch that merely looks
 * right from one that has taken effect.
 */
import type { Page } from "@playwright/test";
import { CLARISSE, type TestServer } from "../server/testServer";
import { expect, test } from "./server";
import { signIn } from "./steps";

const SHARING = "/account/sharing";
const CENTRE = "Centre médical TALVO";
const CLINIC = "Clinique des Sept Collines";

/**
 * The switches of all facilities bear the same name, so the group around them decides which one is
 * meant.
 */
const mayRead = (page: Page, facility: string) =>
  page.getByRole("group", { name: facility }).getByRole("switch", { name: "Peut consulter mon dossier" });
const shareAtAll = (page: Page) => page.getByRole("switch", { name: /^Partager mon dossier/ });

/** What the doctor of the medical centre gets when opening the record. */
const doctorsAnswer = async (server: TestServer) =>
  (await (await server.signInStaff("doctor@example.com")).get("Patient/patient-001")).status;

/**
 * Signs in and reads anew on each call, so it gives the server's present state and can be polled.
 */
const excluded = async (server: TestServer) => {
  const { body } = await (await server.signIn(...CLARISSE)).get("patient/sharing");
  return body.facilities.filter((row: { excluded: boolean }) => row.excluded).length;
};

test.use({ viewport: { width: 390, height: 800 } });

test.beforeEach(async ({ page }) => {
  await signIn(page, CLARISSE, SHARING);
  await page.getByRole("button", { name: "Accepter" }).click();
  await expect(mayRead(page, CLINIC)).toBeChecked();
  // The answered request has left its place to the clinics, which count no press for a moment.
  await expect(mayRead(page, CLINIC)).not.toHaveAttribute("aria-readonly", "true");
});

test("a late access request never comes under a finger, and whose record it is stands there", async ({
  page,
  server,
}) => {
  await server.control("POST", "faults", { pathPattern: "sharing/requests", delayMs: 3000, times: 1 });
  // Begun before the page is opened, so the answer can't slip by. It is awaited only after the
  // check that no switch is shown yet.
  const asked = page.waitForResponse(/sharing\/requests/);
  await page.goto(`${SHARING}?patientId=patient-003`);
  // The question mark in the pattern leaves out sharing/requests: this is the answer about the
  // facilities, which comes while the other is still held back.
  await page.waitForResponse(/patient\/sharing\?/);
  await expect(page.getByRole("switch")).toHaveCount(0);
  await asked;
  await expect(page.getByRole("switch", { name: /^Partager le dossier de / })).toBeVisible();
});

test("a facility that was let in can be shut out without a connection", async ({ page, context, server }) => {
  await page.goto("/account");
  // The account page has to be there before the connection is cut, as the sharing page is opened
  // from it offline.
  await page.getByRole("button", { name: /^Partage/ }).waitFor();
  await context.setOffline(true);
  await page.getByRole("button", { name: /^Partage/ }).click();
  await mayRead(page, CLINIC).click();
  await expect(mayRead(page, CLINIC)).not.toBeChecked();
  await context.setOffline(false);
  await expect.poll(() => excluded(server)).toBe(1);
});

test("a facility that is shut out can't read the record from then on", async ({ page, server }) => {
  // Shows that the doctor could read the record before, so the 403 below is due to the switch.
  expect(await doctorsAnswer(server)).toBe(200);
  await mayRead(page, CENTRE).click();
  await expect(mayRead(page, CENTRE)).not.toBeChecked();
  expect(await doctorsAnswer(server)).toBe(403);

  // Off and on again for the whole record. The clinic comes back, but the centre that was refused
  // by itself must stay refused.
  await shareAtAll(page).click();
  await expect(mayRead(page, CLINIC)).not.toBeChecked();
  await shareAtAll(page).click();
  await expect(mayRead(page, CLINIC)).toBeChecked();
  await expect(mayRead(page, CENTRE)).not.toBeChecked();
  expect(await doctorsAnswer(server)).toBe(403);
});

test("the switches say what the server holds, also when its answers are slow or get lost", async ({
  page,
  server,
}) => {
  // Shared by the three faults below. Each one holds for a single PUT and is used up by the press
  // that follows, so none has to be deleted.
  const fault = { pathPattern: "patient/sharing", method: "PUT", times: 1 };
  await server.control("POST", "faults", { ...fault, failStatus: 500 });
  await mayRead(page, CENTRE).click();
  await expect(page.getByText("Une erreur s'est produite")).toBeVisible();
  await expect(mayRead(page, CENTRE)).toBeChecked();

  // Here the answer is lost where the server refused before, and the switch has to end on the new
  // value instead of going back.
  await server.control("POST", "faults", { ...fault, dropConnection: "after" });
  await mayRead(page, CENTRE).click();
  await expect(mayRead(page, CENTRE)).not.toBeChecked();

  // The centre is off at this point, so the first press asks for on. The two presses made while it
  // is busy must not count: both switches end on, and nobody is excluded.
  await server.control("POST", "faults", { ...fault, delayMs: 6000 });
  await mayRead(page, CENTRE).click();
  await expect(mayRead(page, CENTRE)).toHaveAttribute("aria-busy", "true");
  await mayRead(page, CENTRE).click();
  await mayRead(page, CLINIC).click();
  await expect(mayRead(page, CENTRE)).toBeChecked();
  await expect(mayRead(page, CLINIC)).toBeChecked();
  expect(await excluded(server)).toBe(0);
});

test("what one tab has refused, another one doesn't grant again", async ({ page, context, server }) => {
  // Opened before the centre is refused, so this tab still holds the older state in which the
  // centre may read.
  const other = await context.newPage();
  await other.goto(SHARING);
  await expect(mayRead(other, CLINIC)).toBeChecked();
  await mayRead(page, CENTRE).click();
  await expect(mayRead(page, CENTRE)).not.toBeChecked();

  // A change sent from the older state must carry the clinic alone. If it sent the whole list as
  // this tab knows it, the centre would be let in again and the count would be 1 instead of 2.
  await mayRead(other, CLINIC).click();
  await expect(mayRead(other, CLINIC)).not.toBeChecked();
  await expect(mayRead(other, CENTRE)).not.toBeChecked();
  expect(await excluded(server)).toBe(2);
});

test("everything refused without a connection is refused once there is one, whatever page is open then", async ({
  page,
  context,
  server,
}) => {
  await page.goto("/account");
  const openSharing = () => page.getByRole("button", { name: /^Partage/ }).click();
  // entries() gives 0 with the centre and 1 with the clinic, so the server should count 1
  // exclusion after the first round and 2 after the second.
  for (const [count, facility] of [CENTRE, CLINIC].entries()) {
    await openSharing();
    await expect(mayRead(page, facility)).not.toHaveAttribute("aria-readonly", "true");
    await context.setOffline(true);
    await mayRead(page, facility).click();
    await expect(mayRead(page, facility)).not.toBeChecked();
    // Leaves the switches before the connection is back, so the sending can't depend on their page
    // being open.
    await page.getByRole("button", { name: "Retour" }).click();
    await context.setOffline(false);
    await expect.poll(() => excluded(server)).toBe(count + 1);
    // Cut again after the refusal has arrived, so the second round opens the sharing page without
    // a connection.
    await context.setOffline(true);
  }
  expect(await doctorsAnswer(server)).toBe(403);
});
