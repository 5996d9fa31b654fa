/*
 * Opens two tabs of one browser, which share a session, and checks that signing in or out in one
 * carries over to the other while their records stay apart. The test server is told to delay or
 * fail single requests, and its log shows what really reached it. The order of steps matters in
 * the second test, where faults, offline changes and a change of user build on one another.
 */
import type { Page } from "@playwright/test";
import { CLARISSE, WITH_NEWS, WITH_PIN } from "../server/testServer";
import { expect, test } from "./server";
import { askForCode, signIn } from "./steps";

const signOut = (tab: Page) => tab.getByRole("button", { name: "Se déconnecter" }).last();

test("another open tab follows to the sign-in page, and then to the next user's PIN", async ({
  page,
  context,
}) => {
  await signIn(page, CLARISSE);
  const other = await context.newPage();
  await other.goto("/appointments");
  // The second tab must be signed in and drawn first, or its later move to the sign-in page would
  // prove nothing.
  await expect(signOut(other)).toBeVisible();

  await signOut(page).click();
  await expect(other).toHaveURL(/\/auth\/login$/);
  await expect(signOut(other)).toBeHidden();

  await askForCode(page, WITH_PIN);
  await expect(other.getByRole("textbox", { name: /^Code/ })).toBeVisible();
  // Only the first tab was used to sign in, so the second must have followed by itself.
  await expect(other).toHaveURL(/\/dashboard$/);
});

test("a mother's record and her child's, open in two tabs, never get into each other's way", async ({
  page: mothers,
  context,
  server,
}) => {
  const firstName = (tab: Page) => tab.getByRole("textbox", { name: "Prénom" }).first();
  const occupation = (tab: Page) => tab.getByRole("textbox", { name: "Profession" });
  async function save(tab: Page) {
    await tab.locator("#ui-demographics-cancelsave-save").click();
    await expect(tab.getByText(/Modifications enregistrées|Enregistré sur cet appareil/)).toBeVisible();
  }
  // Uses the child's tab, which is declared further down, so it may be called only after that tab
  // has been opened.
  async function expectOwners() {
    await expect(firstName(mothers)).toHaveValue("Clarisse");
    await expect(mothers.getByRole("banner")).toContainText("Clarisse");
    await expect(firstName(childs)).toHaveValue("Grace Divine");
    await expect(childs.getByRole("banner")).toContainText("Grace Divine");
  }

  await signIn(mothers, CLARISSE, "/records/patient-001");
  const childs = await context.newPage();
  await childs.goto("/records/patient-002");
  await expectOwners();

  // The mother's answer comes last, and the child's not at all.
  await server.control("POST", "faults", { pathPattern: "records/patient-001$", delayMs: 3000, times: 1 });
  // Without a number of times this fault lasts until the faults are deleted, so the retry comes
  // after that. The mother's delay applies to one request.
  await server.control("POST", "faults", { pathPattern: "records/patient-002$", failStatus: 503 });
  await Promise.all([mothers.reload(), childs.reload()]);
  await expect(childs.getByText("Votre dossier médical n'a pas pu être chargé")).toBeVisible();
  await expect(firstName(mothers)).toHaveValue("Clarisse");
  await expect(firstName(childs)).toHaveCount(0);
  await server.control("DELETE", "faults");
  await childs.getByRole("button", { name: "Réessayer" }).click();
  await expectOwners();

  // Both are changed without a connection, one while the other is half written.
  const kept = () => childs.evaluate(async () => (await caches.keys()).length);
  // The reloads below happen offline, so the browser must have begun to keep files.
  await expect.poll(kept, { timeout: 40_000 }).toBeGreaterThan(0);
  await context.setOffline(true);
  await occupation(mothers).fill("Infirmière");
  await occupation(childs).fill("Écolière");
  // The child's tab saves and reloads while the mother's text is still unsaved, which must survive
  // in the other tab.
  await save(childs);
  await childs.reload();
  await expect(occupation(childs)).toHaveValue("Écolière");
  await save(mothers);
  await mothers.reload();
  await expect(occupation(mothers)).toHaveValue("Infirmière");
  await expectOwners();

  // Empties the log, so that the count below covers what is sent from the reconnection on.
  await server.control("DELETE", "requests");
  await context.setOffline(false);
  // Reads the records through a session of its own, past both tabs, to see what the server holds.
  const { get } = await server.signIn(...CLARISSE);
  const stored = async (id: string) => JSON.stringify((await get(`patient/records/${id}`)).body.patient);
  await expect.poll(() => stored("patient-001")).toContain("Infirmière");
  await expect.poll(() => stored("patient-002")).toContain("Écolière");
  expect(await stored("patient-001")).not.toContain("Écolière");
  const { body: requests } = await server.control("GET", "requests");
  // One PUT for each record: a third would mean that both tabs had sent the same change.
  expect(requests.filter(({ method }: { method: string }) => method === "PUT")).toHaveLength(2);

  await signOut(childs).click();
  await expect(mothers).toHaveURL(/\/auth\/login$/);
  await expect(firstName(mothers)).toHaveCount(0);
  await askForCode(childs, WITH_NEWS);
  await mothers.waitForURL(/\/dashboard$/);
  // The new user asks for the former one's record, and nothing kept in the browser may show it.
  await mothers.goto("/records/patient-001");
  await expect(mothers.getByText("Votre dossier médical n'a pas pu être chargé")).toBeVisible();
  await expect(mothers.getByText("Clarisse")).toHaveCount(0);
});
