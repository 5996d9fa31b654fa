import type { Locator, Page } from "@playwright/test";
import { CLARISSE, type TestServer } from "../server/testServer";
import { chooseFirstTime, completeBooking, saveBooking } from "./booking";
import { expect, test } from "./server";
import { askForCode, signIn } from "./steps";

interface Write {
  page: string;
  method: "POST" | "PUT";
  url: string;
  /** It begins with a read, which already ends a session that is over. */
  readsFirst?: boolean;
  /** Does all but the last press, and gives what that is on. */
  prepare: (page: Page) => Promise<Locator>;
}

const button = (page: Page, name: string) => page.getByRole("button", { name });
const inDialog = (page: Page, name: string) => page.getByRole("dialog").getByRole("button", { name });
const TREATMENT = "/records/treatments/medicationrequest-004";

const WRITES: Record<string, Write> = {
  "a booking": {
    page: "/providers",
    method: "POST",
    url: "patient/appointments",
    async prepare(page) {
      await chooseFirstTime(page);
      await completeBooking(page, "Clarisse");
      return saveBooking(page);
    },
  },
  "a cancelled appointment": {
    page: "/appointments",
    method: "PUT",
    url: "patient/appointments",
    async prepare(page) {
      await page.getByRole("listitem").filter({ hasText: "Avis d’un cardiologue" }).click();
      await page.locator("#featureappointment-detail-cancel").click();
      return inDialog(page, "Confirmer");
    },
  },
  "a dose": {
    page: TREATMENT,
    method: "POST",
    url: "patient/treatments/medicationrequest-004/intakes",
    prepare: async (page) => button(page, "J'ai pris mon traitement"),
  },
  "a chosen provider": {
    page: TREATMENT,
    method: "PUT",
    url: "patient/medication-requests",
    async prepare(page) {
      await button(page, "Choisir un prestataire").click();
      await page.getByRole("dialog").getByRole("listitem").first().click();
      await button(page, "Sélectionner").last().click();
      return button(page, "Confirmer").last();
    },
  },
  "a coverage": {
    page: "/records/coverage",
    method: "POST",
    url: "patient/coverages",
    async prepare(page) {
      await button(page, "Ajouter").click();
      const form = page.getByRole("dialog", { name: "Ajouter une couverture médicale" });
      await form.getByRole("combobox").first().click();
      await page.getByRole("option").filter({ hasText: "Clarisse" }).first().click();
      await form.getByLabel("Assureur").click();
      await page.getByText("Nkol Santé Assurances SARL").last().click();
      await form.getByLabel("Numéro du bénéficiaire").fill("NKS-77");
      return form.getByRole("button", { name: "Sauvegarder" });
    },
  },
  "the own name": {
    page: "/account",
    method: "PUT",
    url: "me/user",
    async prepare(page) {
      await page.getByLabel("Prénom").fill("Clara");
      return button(page, "Sauvegarder").first();
    },
  },
  "a way to be notified": {
    page: "/account",
    method: "PUT",
    url: "me/user",
    prepare: async (page) => page.getByTestId("user-usernotification-section").getByRole("switch").first(),
  },
  "a clinic that is shut out": {
    page: "/account/sharing",
    method: "PUT",
    url: "patient/sharing",
    readsFirst: true,
    prepare: async (page) =>
      page
        .getByRole("group", { name: "Centre médical TALVO" })
        .getByRole("switch", { name: "Peut consulter mon dossier" }),
  },
  "a refused access request": {
    page: "/account/sharing",
    method: "PUT",
    url: "patient/sharing/requests/request-1",
    prepare: async (page) => button(page, "Refuser").first(),
  },
  "the personal data": {
    page: "/records/demographics",
    method: "PUT",
    url: "patient/records",
    async prepare(page) {
      await page.getByRole("textbox", { name: "Profession" }).fill("Boulangère");
      return page.locator("#ui-demographics-cancelsave-save");
    },
  },
};

test.use({ viewport: { width: 390, height: 800 } });

/** Up to the last press, and gives what that is on. */
async function prepare(page: Page, write: Write) {
  await signIn(page, CLARISSE, write.page);
  const last = await write.prepare(page);
  await expect(last).toBeVisible();
  return last;
}

const arrivals = async (server: TestServer, { method, url }: Write) => {
  const { body } = await server.control("GET", "requests");
  const isArrival = (request: { method: string; url: string; status: number }) =>
    request.method === method && request.url === `/api/${url}` && request.status < 300;
  return body.filter(isArrival).length;
};

for (const [name, write] of Object.entries(WRITES)) {
  const fault = { method: write.method, pathPattern: `/api/${write.url}$` };

  test(`${name}: told to wait without a connection, and sent once there is one`, async ({
    page,
    context,
    server,
  }) => {
    const last = await prepare(page, write);
    await context.setOffline(true);
    await last.click();
    await expect(page.getByText("Enregistré sur cet appareil").last()).toBeVisible();
    expect(await arrivals(server, write)).toBe(0);
    await context.setOffline(false);
    await expect.poll(() => arrivals(server, write)).toBe(1);
  });

  test(`${name}: told to wait while the server is silent, and not lost by a reload`, async ({
    page,
    server,
  }) => {
    const last = await prepare(page, write);
    await server.control("POST", "faults", { ...fault, delayMs: 120_000 });
    await last.click();
    await expect(page.getByText("Enregistré sur cet appareil").last()).toBeVisible();
    await server.control("DELETE", "faults");
    await page.reload();
    await expect.poll(() => arrivals(server, write)).toBe(1);
  });

  if (write.readsFirst) continue;

  test(`${name}: sent after signing in again where the session had ended`, async ({ page, server }) => {
    const last = await prepare(page, write);
    const { pathname } = new URL(page.url());
    await server.control("POST", "faults", { pathPattern: "^/api/", failStatus: 401 });
    await last.click();
    await expect(page.getByText("Votre session a expiré").last()).toBeVisible();
    await expect(page).toHaveURL(/\/auth\/login$/);
    await server.control("DELETE", "faults");
    await askForCode(page, CLARISSE);
    await expect.poll(() => arrivals(server, write)).toBe(1);
    await expect(page).toHaveURL((url) => url.pathname === pathname);
  });
}
