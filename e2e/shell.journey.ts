/*
 * Tests what surrounds the pages: the sidebar, the language, the way back, the focus, and a page
 * whose code fails. The last two tests, on opening an adult's record and on reading a
 * notification, run once at a phone's width and once at a desktop's, because the way to the same
 * control differs there. Each test signs in afresh on its own server.
 */
import type { Page } from "@playwright/test";
import { WITH_NEWS } from "../server/testServer";
import { expect, test } from "./server";
import { pickDay, signIn } from "./steps";

/**
 * On a phone the navigation has to be opened with the menu button first. On a wide page its links
 * are there from the start.
 */
async function openFromSidebar(page: Page, name: string, isPhone: boolean) {
  if (isPhone) await page.getByRole("button", { name: "Ouvrir le menu" }).click();
  await page.getByRole("navigation").getByLabel(name).click();
}

test("the narrow sidebar answers the first press, though it opens under the pointer", async ({ page }) => {
  await page.setViewportSize({ width: 1400, height: 800 });
  await signIn(page, WITH_NEWS, "/dashboard");
  const sidebar = page.getByRole("navigation").first();
  const press = async (name: string) => {
    // Takes the pointer off the sidebar and waits until it is narrow, so each press begins with
    // the sidebar closed.
    await page.mouse.move(700, 400);
    await expect(sidebar).toHaveCSS("width", "60px");
    // Without the checks, which would follow the link to its new place.
    await sidebar.getByLabel(name).first().click({ force: true });
  };
  await press("Rendez-vous");
  await expect(page).toHaveURL(/\/appointments$/);
  await press("Ouvrir le menu");
  // After a press on the menu button the sidebar has to stay 300 pixels wide without the pointer.
  // After the press on a link it had gone back to 60.
  await page.mouse.move(700, 400);
  await expect(sidebar).toHaveCSS("width", "300px");
});

test("another language reaches dates and texts at once", async ({ page }) => {
  await page.setViewportSize({ width: 1400, height: 800 });
  await signIn(page, WITH_NEWS, "/notifications");
  await expect(page.getByText("il y a 5 heures")).toBeVisible();
  await page.getByRole("combobox", { name: /langue/ }).click();
  await page.getByRole("option", { name: "English" }).click();
  await expect(page.getByText("5 hours ago", { exact: true })).toBeVisible();
  await expect(page.getByText("An invoice was issued")).toBeVisible();
  // Nothing of the former language may be left, neither in a relative date nor in a notification.
  await expect(page.getByText(/il y a|facture/)).toHaveCount(0);
});

test("the sidebar's links work with the keyboard, and Back leads home where nothing lies behind", async ({
  page,
}) => {
  await page.setViewportSize({ width: 1400, height: 800 });
  await signIn(page, WITH_NEWS, "/notifications");
  await page.getByRole("navigation").getByRole("link", { name: "Facturation" }).press("Enter");
  await expect(page).toHaveURL(/\/invoices$/);

  // Narrow from here on, for the button in the banner. Its first press undoes the step to the
  // invoices. The second finds no earlier page and has to lead to the dashboard.
  await page.setViewportSize({ width: 390, height: 800 });
  const back = page.getByRole("banner").getByRole("button", { name: "Retour" });
  await back.click();
  await expect(page).toHaveURL(/\/notifications$/);
  await back.click();
  await expect(page).toHaveURL(/\/dashboard$/);
});

test("the keyboard skips the sidebar, and goes on in the page that a card leads to", async ({ page }) => {
  await page.setViewportSize({ width: 1400, height: 800 });
  await signIn(page, WITH_NEWS, "/notifications");
  await expect(page.getByText("Une facture a été émise")).toBeVisible();
  // Reloading puts the focus back to the start of the document, so the first Tab reaches the
  // button that skips the sidebar.
  await page.reload();
  await expect(page.getByText("Une facture a été émise")).toBeVisible();
  await page.keyboard.press("Tab");
  await expect(page.getByRole("button", { name: "Aller au contenu" })).toBeFocused();
  await page.keyboard.press("Enter");
  // The next stop has to be the first filter of the page's content, not a link in the sidebar.
  await page.keyboard.press("Tab");
  await expect(page.getByRole("button", { name: "Tous" })).toBeFocused();

  await page.getByRole("button", { name: /Une facture a été émise/ }).press("Enter");
  await expect(page).toHaveURL(/\/invoices$/);
  // With the focus on the new page's main region, the next Tab goes on from there instead of from
  // a card that is gone.
  await expect(page.getByRole("main", { name: "Factures" })).toBeFocused();
});

test.describe("a page that fails", () => {
  // A service worker could answer with the script from its cache, and page.route wouldn't get to
  // see the request.
  test.use({ serviceWorkers: "block" });

  test("says so at its own address, and leaves the way to the others open", async ({ page }) => {
    await page.setViewportSize({ width: 1400, height: 800 });
    await signIn(page, WITH_NEWS);
    await page.route("**/vital-signs-*.js", async (route) => {
      const response = await route.fetch();
      // Finds the start of each module in the script and puts a throw behind it:
      // "__d(function(a,b){" becomes "__d(function(a,b){throw Error('broken');". The file itself
      // still loads, and the error comes when a module is run.
      const broken = (await response.text()).replaceAll(
        /__d\(function\([^)]*\)\{/g,
        "$&throw Error('broken');",
      );
      // Status and headers are taken from the real response, and only the body is replaced.
      await route.fulfill({ response, body: broken });
    });
    await page.goto("/records/vital-signs");
    await expect(page.getByText("Une erreur est survenue")).toBeVisible();
    await expect(page).toHaveURL(/\/records\/vital-signs$/);
    await page.getByRole("navigation").getByRole("link", { name: "Facturation" }).click();
    await expect(page).toHaveURL(/\/invoices$/);
    await expect(page.getByText("Une erreur est survenue")).toBeHidden();
  });
});

for (const width of [390, 1400]) {
  // 390 counts as a phone and 1400 doesn't. The tests below use this to choose their way through
  // the page.
  const isPhone = width < 500;

  test.describe(`${width} pixels wide`, () => {
    test.use({ viewport: { width, height: 800 } });

    test("an adult dependent's record opens with the code that they were sent", async ({ page, server }) => {
      await signIn(page, WITH_NEWS);
      await openFromSidebar(page, "Dépendants", isPhone);
      await page.getByRole("button", { name: "Ajouter un dépendant" }).click();
      const form = page.getByRole("dialog", { name: "Créer un dépendant" });
      await form.getByLabel("Prénom").fill("Ama");
      await form.getByLabel("Nom", { exact: true }).fill("Abena");
      await pickDay(page, "Date de naissance", "1995-05-05");
      // An adult's record opens by phone alone: saving leads back to a number that is missing or wrong.
      const phone = form.getByLabel("Numéro de téléphone");
      const save = form.getByRole("button", { name: "Sauvegarder" });
      await save.click();
      await expect(phone).toBeFocused();
      // Five digits, too few for a number: the field has to take the focus again, as it did when
      // it was empty. The nine digits further down are accepted.
      await phone.fill("61234");
      await save.click();
      await expect(phone).toBeFocused();
      await phone.fill("612340000");
      await save.click();

      const unlock = page.getByRole("dialog", { name: "Ouvrir le dossier" });
      await expect(unlock).toBeVisible();
      // at(-1) is the code that was sent last. Should there be none, an empty text is filled in
      // and the dialog stays closed to the test.
      await unlock.getByRole("textbox").fill(server.sentCodes.at(-1) ?? "");
      await unlock.getByRole("button", { name: "Confirmer" }).click();
      await expect(unlock).toBeHidden();
      await expect(page.getByText("Ama ABENA")).toBeVisible();
      await expect(page.getByText("Accès en attente")).toBeHidden();
    });

    test("a notification is found by its text, opened and then read", async ({ page }) => {
      await signIn(page, WITH_NEWS, "/notifications");
      // New ones also lie over the page for a while.
      const list = page.getByRole("main");
      const invoice = list.getByText("Une facture a été émise");
      await expect(list.getByText("Un rendez-vous a été confirmé")).toBeVisible();
      // The search is tried on the phone alone. The (1) in the button's name makes the test wait
      // until the filter has left a single result.
      if (isPhone) {
        await page.getByRole("banner").getByRole("button", { name: "Rechercher" }).click();
        await page.getByPlaceholder("Rechercher").fill("facture");
        await page.getByRole("button", { name: "Afficher les résultats (1)" }).click();
        await expect(list.getByText("Un rendez-vous a été confirmé")).toBeHidden();
      }
      await invoice.click();
      await page.waitForURL("**/invoices");

      await page.goBack();
      // On a phone the choice of unread ones lies behind the filter button. The invoice has to be
      // missing from it, because opening the notification has marked it as read.
      if (isPhone) await page.getByRole("button", { name: "Filtre" }).click();
      await page.getByRole("button", { name: "Non lues" }).click();
      await expect(invoice).toBeHidden();
    });
  });
}
