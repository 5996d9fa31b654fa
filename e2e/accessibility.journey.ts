/*
 * Walks through the application at a phone's and a desktop's width and has seriousFaults examine
 * the screens on the way. Before a check, a step usually waits for a text or control that shows
 * the screen has arrived, as a half-loaded page would prove little. Faults are collected softly,
 * so one run can report several screens, whereas a missing text ends its test at once. Further
 * tests cover the keyboard alone, the kit's samples and screens in two themes, and amounts at 200
 * % zoom.
 */
import { readdirSync } from "node:fs";
import type { Page } from "@playwright/test";
import { CLARISSE, CONSENT_DUE, WITH_NEWS, WITH_PIN } from "../server/testServer";
import { seriousFaults } from "./seriousFaults";
import { expect, test } from "./server";
import { askForCode, passFirstUse, pickDay, signIn } from "./steps";

/**
 * A soft expectation marks the test as failed but lets it go on to the next screen. The second
 * argument names the screen in the report, which would otherwise show only a list of faults.
 */
const expectUsable = async (page: Page, screen: string) =>
  expect.soft(await seriousFaults(page), screen).toEqual([]);

/** The pages that no other journey here opens, with a text that each has once it is there. */
const FURTHER_PAGES = {
  "/records/demographics": "Documents officiels",
  "/records/coverage": "SAH-2024-00187",
  "/records/coverage/coverage-001": "Souscripteur",
  "/records/consultations/encounter-001": "Motif principal",
  "/records/treatments/visionprescription-001": "Œil gauche",
  "/records/treatments/medicationrequest-001/dispenses": "Amlodipine",
  "/records/treatments/medicationrequest-001/dispenses/medicationdispense-001": "Délivré par",
  "/invoices": "FA-2026-002",
  "/invoices/invoice-001": "Total facturé",
  "/reimbursements": "Sahaba Assurances SA",
  "/reimbursements/claim-001": "Réponse de l’assureur",
  "/reimbursements/requests/claim-001": "Demande envoyée à l’assureur",
  "/account/security": "Code PIN",
  "/nothing/here": "404",
};

// Registers the whole group twice, with 390 as the phone and 1400 as the desktop. The width is
// part of the group's title, which keeps the test names apart.
for (const width of [390, 1400]) {
  const isPhone = width < 500;

  test.describe(`${width} pixels wide, everyone can use`, () => {
    test.use({ viewport: { width, height: 800 } });

    test("the way in", async ({ page }) => {
      await page.goto("/");
      await expect(page.getByText("Français")).toBeVisible();
      await expectUsable(page, "language");
      await page.getByText("Français").click();
      await expect(page.getByText("Passer")).toBeVisible();
      await expectUsable(page, "introduction");
      await page.getByText("Passer").click();
      await expect(page.getByLabel("Numéro de téléphone")).toBeVisible();
      await expectUsable(page, "sign-in");

      // The calendar is checked while open and then closed with Escape, as the sign-in form behind
      // it is needed for the next step.
      await page.getByRole("button", { name: "Date de naissance" }).click();
      await expect(page.getByRole("dialog")).toBeVisible();
      await expectUsable(page, "calendar");
      await page.keyboard.press("Escape");
      await askForCode(page, CONSENT_DUE);
      await expect(page.getByRole("button", { name: "Accepter" })).toBeVisible();
      await expectUsable(page, "consent");

      // Mistakes are made on purpose, so that the form is checked with its error messages on view.
      // The two digits "12" are too short for a phone number, and the wait is for the message
      // about them.
      await page.goto("/auth/register");
      await page.getByLabel("Prénom").fill("1");
      await page.getByLabel("Numéro de téléphone").fill("12");
      await expect(page.getByText("Numéro de téléphone invalide")).toBeVisible();
      await expectUsable(page, "sign-up with mistakes");
    });

    test("the shell", async ({ page }) => {
      await signIn(page, WITH_NEWS);
      await expectUsable(page, "dashboard");
      // On a phone the navigation has to be opened first, and is a screen of its own to check. On
      // the wide page the next step finds it without that.
      if (isPhone) {
        await page.getByRole("button", { name: "Ouvrir le menu" }).click();
        await expect(page.getByRole("navigation")).toBeVisible();
        await expectUsable(page, "sidebar");
      }
      await page.getByRole("navigation").getByLabel("Dépendants").click();
      await expect(page.getByRole("dialog")).toBeVisible();
      await expectUsable(page, "user menu");
      await page.getByRole("button", { name: "Ajouter un dépendant" }).click();
      await expect(page.getByRole("dialog", { name: "Créer un dépendant" })).toBeVisible();
      await expectUsable(page, "new dependent");

      await page.goto("/notifications");
      await expect(page.getByText("Une facture a été émise")).toBeVisible();
      await expectUsable(page, "notifications");
      // The wide run ends here; the filter dialog and the search field behind a button are checked
      // on the phone only.
      if (!isPhone) return;
      await page.getByRole("button", { name: "Filtre" }).click();
      await expect(page.getByRole("dialog")).toBeVisible();
      await expectUsable(page, "filters");
      // Loading the page anew gets rid of the open filter dialog, so that the search button in the
      // banner can be pressed.
      await page.reload();
      await page.getByRole("banner").getByRole("button", { name: "Rechercher" }).click();
      await page.getByPlaceholder("Rechercher").fill("facture");
      await expectUsable(page, "search");
    });

    test("the account", async ({ page }) => {
      await signIn(page, CLARISSE, "/account");
      await expect(page.getByLabel("Prénom")).toBeVisible();
      await expectUsable(page, "account");
      await page.getByRole("button", { name: "Exporter" }).click();
      await expect(page.getByRole("dialog")).toBeVisible();
      await expectUsable(page, "export");
      await page.goto("/account/sharing");
      await expect(page.getByRole("button", { name: "Accepter" })).toBeVisible();
      await expectUsable(page, "sharing");
    });

    test("a record", async ({ page }) => {
      await signIn(page, CLARISSE, "/records");
      await expect(page.getByText("Grace Divine")).toBeVisible();
      await expectUsable(page, "records");
      for (const section of ["consultations", "treatments", "tests"]) {
        await page.goto(`/records/patient-001?section=${section}`);
        // Matches a relative time such as "il y a 3 jours" at the start of a text. It stands in
        // the entries, so the check waits for them and not just for the frame of the section.
        await expect(page.getByText(/^il y a/).first()).toBeVisible();
        await expectUsable(page, section);
      }
      await page.goto("/records/vital-signs");
      await expect(page.getByRole("img", { name: /^Poids/ })).toBeVisible();
      await expectUsable(page, "vital signs");
      await page.goto("/records/summary");
      await expect(page.getByText("Hypertension artérielle").first()).toBeVisible();
      await expectUsable(page, "history");
      await page.goto("/records/treatments/medicationrequest-001");
      await expect(page.getByText("Suivi des prises")).toBeVisible();
      await expectUsable(page, "treatment");
      await page.goto("/records/tests/servicerequest-002");
      // The results are behind a tab or heading that has to be pressed; the wait for the final
      // report then shows that they are open.
      await page.getByText("Résultats").click();
      await expect(page.getByText("Compte rendu final")).toBeVisible();
      await expectUsable(page, "test results");
    });

    test("the directory", async ({ page }) => {
      await signIn(page, CLARISSE, "/providers");
      await expect(page.getByText("Centre médical TALVO").first()).toBeVisible();
      await expectUsable(page, "facilities");
      await page.goto("/providers/facilities/organization-001");
      await expect(page.getByText("accueil@talvo.example")).toBeVisible();
      await expectUsable(page, "facility");
      await page.goto("/providers/doctors/practitioner-018");
      await expect(page.getByText("Créneau horaire")).toBeVisible();
      await expectUsable(page, "doctor");
    });

    test("the appointments", async ({ page }) => {
      await signIn(page, CLARISSE, "/dashboard");
      await expect(page.getByText("Traitements en cours")).toBeVisible();
      await expectUsable(page, "full dashboard");
      await page.goto("/appointments");
      await expect(page.getByText("Dr Laure MANGA").first()).toBeVisible();
      await expectUsable(page, "appointments");
      // The two widths present the list differently: the phone takes the first text with the
      // doctor's name, the desktop a button whose name contains it. Both lead to the same details.
      if (isPhone) await page.getByText("Dr Laure MANGA").first().click();
      else await page.getByRole("button", { name: /Laure MANGA/ }).click();
      await expect(page.getByText("Type de rendez-vous")).toBeVisible();
      await expectUsable(page, "appointment");
      await page.getByRole("button", { name: "Reprogrammer" }).click();
      await expect(page.getByRole("dialog")).toBeVisible();
      await expectUsable(page, "new time");
    });

    // The theme is switched once, before the loop. Since goto loads each page from scratch, the
    // choice has to outlast a page load for the loop to run in the changed theme.
    test("every other page, in the dark as well", async ({ page }) => {
      await signIn(page, CLARISSE, "/account");
      await page.getByRole("button", { name: "Changer de thème" }).click();
      for (const [path, text] of Object.entries(FURTHER_PAGES)) {
        await page.goto(path);
        // Looks only inside the main area, so that the same word in the navigation can't pass for
        // the page's content.
        await expect(page.getByRole("main").getByText(text).first()).toBeVisible();
        // Exactly one top heading is expected: none fails as well as two. Being soft, it still
        // lets the remaining paths be visited.
        await expect.soft(page.getByRole("heading", { level: 1 }), path).toHaveCount(1);
        await expectUsable(page, path);
      }
    });

    test("the PIN lock", async ({ page }) => {
      await signIn(page, WITH_PIN);
      await expect(page.getByRole("textbox", { name: /^Code/ })).toBeVisible();
      await expectUsable(page, "PIN lock");
    });

    // A group of its own, because test.use applies to a whole group. With answerCodes off the test
    // can stop at the code page and check it.
    test.describe("with a code that comes by SMS", () => {
      test.use({ answerCodes: false });

      test("the code page", async ({ page }) => {
        await page.goto("/");
        await passFirstUse(page);
        await askForCode(page, CLARISSE);
        await expect(page.getByRole("textbox", { name: /^Code/ })).toBeVisible();
        await expectUsable(page, "code");
      });
    });
  });
}

// Follows the focus through sign-in and menu on a narrow screen. The numbers of Tab presses are
// part of what is tested: one more focusable control ahead of a target would make Enter hit the
// wrong one.
test("the keyboard alone leads in, through the menus and back", async ({ page }) => {
  const { keyboard } = page;
  await page.setViewportSize({ width: 390, height: 800 });
  await page.goto("/");
  await expect(page.getByText("Français")).toBeVisible();
  for (const key of ["Tab", "Tab", "Enter"]) await keyboard.press(key);
  await expect(page.getByRole("button", { name: "Passer" })).toBeVisible();
  for (const key of ["Tab", "Enter"]) await keyboard.press(key);

  await page.getByLabel("Numéro de téléphone").focus();
  // Types only what follows the first space, up to a second one if there is any: "+1 2345" would
  // give "2345". The person's number has to be written with its prefix set apart.
  await keyboard.type(WITH_NEWS[0].split(" ")[1]);
  await keyboard.press("Tab");
  await keyboard.press("Enter");
  const calendar = page.getByRole("dialog", { name: "Date de naissance" });
  // An opened calendar has to take the focus into its list, and closing it has to hand the focus
  // back to the button that opened it. Otherwise someone without a mouse would lose their place.
  await expect(calendar.getByRole("listbox")).toBeFocused();
  await keyboard.press("Escape");
  await expect(calendar).toBeHidden();
  await expect(page.getByRole("button", { name: "Date de naissance" })).toBeFocused();
  await pickDay(page, "Date de naissance", WITH_NEWS[1]);
  // Relies on the focus being just before the submit button once a day is picked, so that a single
  // Tab reaches it.
  await keyboard.press("Tab");
  await keyboard.press("Enter");

  // The same rule as for the calendar: focus goes into the menu when it opens and back to its
  // opener on Escape.
  const opener = page.getByRole("button", { name: "Ouvrir le menu" });
  await opener.press("Enter");
  await expect(page.getByRole("button", { name: "Fermer le menu" })).toBeFocused();
  await keyboard.press("Escape");
  await expect(opener).toBeFocused();
});

test.describe("components", () => {
  // High enough to have every sample on view, as colours are checked only there.
  const WINDOWS = { light: { width: 390, height: 5000 }, dark: { width: 1400, height: 5000 } };
  // The pages come from dist/kit, while the names of the tests are read from the sources in kit,
  // so the two have to match.
  test.use({ appDirectory: "dist/kit" });

  // A recursive listing also returns directories, which the filter drops. "account/Login.tsx"
  // becomes the address "screens/account/Login".
  const screens = readdirSync("kit/screens", { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".tsx"))
    .map((file) => `screens/${file.replace(".tsx", "")}`);

  // Names in kit/samples are used as addresses just as they are, with no ending cut off.
  for (const family of [...readdirSync("kit/samples"), ...screens]) {
    test(`${family} can be used by everyone`, async ({ page }) => {
      // Light is checked at 390 pixels and dark at 1400, so each theme is seen at one width, not
      // at both.
      for (const [theme, viewport] of Object.entries(WINDOWS)) {
        await page.setViewportSize(viewport);
        await page.goto(`/${family}?theme=${theme}&language=fr`);
        const content = page.getByRole("main");
        // Outlines of what is on its way hold neither: the screen itself is there.
        await expect(content.getByRole("button").or(content.getByText(/\S/)).first()).toBeVisible();
        await expectUsable(page, theme);
      }
    });
  }
});

test.describe("on a phone at 200 % zoom", () => {
  // Zooming to 200 % halves the room a page has: 390 by 800 becomes 195 by 400.
  test.use({ viewport: { width: 195, height: 400 } });

  test("one can sign in and read whole amounts", async ({ page }) => {
    await signIn(page, CLARISSE);
    for (const address of ["/invoices", "/invoices/invoice-001"]) {
      await page.goto(address);
      // Finds a digit, one white-space character and the currency, as in "5 000 XAF"; \s also
      // matches a no-break space.
      const amounts = page.getByText(/\d\sXAF/);
      // Needed for the measurement below too: with no amounts Math.max() would give -Infinity, and
      // the test would pass without having looked at anything.
      await expect(amounts.first()).toBeVisible();
      const ends = await amounts.evaluateAll((texts) =>
        texts.map((text) => text.getBoundingClientRect().right),
      );
      // Compares the right edge of the widest-reaching amount with the window's width. One that
      // ends at 200 would be cut off or need scrolling sideways, and fails.
      expect(Math.max(...ends), address).toBeLessThanOrEqual(195);
    }
  });
});
