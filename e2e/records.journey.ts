/*
 * Follows a guardian through the records of a family: which child's data a page shows, what can be
 * read and done offline, and what is added, removed or left unsaved. Faults on the test server
 * delay or refuse chosen answers, and each test has a server of its own, so none of them inherits
 * another's faults or data. Where the page's word isn't enough, a test signs in on the server
 * directly and reads what was stored.
 */
import type { Locator, Page } from "@playwright/test";
import { CLARISSE } from "../server/testServer";
import { expect, test } from "./server";
import { pickDay, signIn } from "./steps";

/**
 * The keys are used in notifications and fault patterns, the values are the names as the pages
 * show them. Each name also makes its notification's text unique, which is how openNews finds it.
 */
const CHILDREN = { "patient-002": "Grace Divine", "patient-003": "Yannick Steve", "patient-004": "Maëlle" };

const header = (page: Page) => page.getByRole("banner");
test.describe("a guardian of three children", () => {
  test.use({ viewport: { width: 1400, height: 900 } });

  test("sees under each address that child's record alone, however late or wrong the answers are", async ({
    page,
    server,
  }) => {
    for (const [patientId, name] of Object.entries(CHILDREN)) {
      // slice(-3) takes the digits at the end, so patient-003 gives
      // ServiceRequest/servicerequest-001-child-003.
      const about = `ServiceRequest/servicerequest-001-child-${patientId.slice(-3)}`;
      await server.control("POST", "notifications", { patientId, text: `Résultat de ${name}`, about });
    }
    await signIn(page, CLARISSE, "/notifications");
    const openNews = (name: string) => page.getByRole("main").getByText(`Résultat de ${name}`).click();
    const dialog = page.getByRole("dialog", { name: "Examens" });

    // The first child's answer comes after the second child's record is open.
    await server.control("POST", "faults", { pathPattern: "records/patient-002$", delayMs: 3000 });
    await openNews("Grace Divine");
    // Leaves while the first answer is still held back for 3000 ms, so that it arrives when
    // another child's record is open.
    await page.goBack();
    await openNews("Yannick Steve");
    await expect(dialog).toContainText("Yannick Steve");
    // Longer than the delay of 3000 ms. Checked any sooner, the absence of the first name would
    // prove nothing, since the late answer might not have come yet.
    await page.waitForTimeout(3500);
    await expect(page.getByText("Grace Divine")).toHaveCount(0);
    await page.keyboard.press("Escape");
    await expect(header(page)).toContainText("Yannick Steve");

    // The third child's can't be read at first.
    await server.control("POST", "faults", { pathPattern: "records/patient-004", failStatus: 503 });
    await page.goBack();
    await openNews("Maëlle");
    await expect(page.getByText("Votre dossier médical n'a pas pu être chargé")).toBeVisible();
    // A failed read must not leave the previous child's data standing under this child's address.
    await expect(page.getByText("Yannick Steve")).toHaveCount(0);
    // The page reads again by itself once the server knows that the notification was opened.
    await page.waitForTimeout(1_000);
    await server.control("DELETE", "faults");
    await page.getByRole("button", { name: "Réessayer" }).click();
    await expect(dialog).toContainText("Maëlle");
  });
});

/** The files of pages not yet opened are fetched when the connection is quiet. */
const allFilesKept = (page: Page) =>
  expect
    .poll(() =>
      page.evaluate(async () => {
        // Reads the service worker's script as text and takes from it each quoted path that ends
        // in an extension: "/app/main.js" gives /app/main.js, while "/app" has no dot and is
        // passed over.
        const files = [...(await (await fetch("/sw.js")).text()).matchAll(/"(\/[^"]+\.\w+)"/g)];
        // caches.match searches all caches of the origin and gives undefined for a file that isn't
        // kept.
        const kept = await Promise.all(files.map(([, file]) => caches.match(file)));
        // every is true for an empty list, so without the check of the length a script that names
        // no files would pass.
        return kept.length > 0 && kept.every(Boolean);
      }),
    )
    .toBe(true);

test("what was seen of a record opens without a connection, after a restart too", async ({
  page,
  context,
  server,
}) => {
  await signIn(page, CLARISSE, "/records/patient-001?section=consultations&item=encounter-001");
  const dialog = page.getByRole("dialog", { name: "Consultations" });
  await expect(dialog).toContainText("Consultation urgente");
  await page.goto("/records/treatments/medicationrequest-001");
  await expect(page.getByText("Suivi des prises")).toBeVisible();
  await page.goto("/records/treatments");
  await expect(page.getByText("Paracétamol", { exact: false }).first()).toBeVisible();
  // A page that is left while it stores one answer has no time for the next.
  await page.waitForTimeout(1000);
  await page.goto("/dashboard");
  await expect(page.getByText("Dr Solange Marie MBALLA")).toBeVisible();
  await page.goto("/records/patient-001?section=consultations&item=encounter-001");
  await expect(dialog).toContainText("Consultation urgente");
  // Has to come before the connection is cut, because a file that isn't kept by then can't be
  // fetched any more.
  await allFilesKept(page);
  await context.setOffline(true);
  await page.reload();
  await expect(dialog).toContainText("Consultation urgente");
  // This tab wasn't opened while there was a connection, so its content has to come from what was
  // stored with the record.
  await dialog.getByRole("tab", { name: "Notes" }).click();
  await expect(dialog.getByRole("heading", { name: "Paludisme simple" })).toBeVisible();

  await page.goto("/dashboard");
  await expect(page.getByText("Dr Solange Marie MBALLA")).toBeVisible();

  // Seen in the list alone.
  await page.goto("/records/treatments/medicationrequest-002");
  await expect(page.getByText("Ordonnance")).toBeVisible();

  // Asks the server from the test itself. setOffline cuts off the browser context alone, so the
  // intakes can be counted while the page is offline.
  const { get } = await server.signIn(...CLARISSE);
  const intakes = async () =>
    (await get("patient/treatments/medicationrequest-001/intakes")).body.intakes.length;
  // Counted before the button is pressed, so the check at the end needs no fixed number: with 3
  // intakes here it waits for 4.
  const before = await intakes();
  await page.goto("/records/treatments/medicationrequest-001");
  await page.getByRole("button", { name: "J'ai pris mon traitement" }).click();
  const taken = page.getByText(/^Prise enregistrée aujourd'hui à/);
  await expect(taken).toBeVisible();
  // Still offline, so the intake that is shown after this reload can only come from what the
  // browser kept.
  await page.reload();
  await expect(taken).toBeVisible();
  await context.setOffline(false);
  // A browser that never knew of the lost connection tells nothing of its return: the next try is half a minute away.
  await expect.poll(intakes, { timeout: 60_000 }).toBe(before + 1);
});

test("a patient chooses who carries out a treatment, and says when it was taken", async ({
  page,
  server,
}) => {
  await signIn(page, CLARISSE, "/records/treatments/medicationrequest-004");
  await page.getByRole("button", { name: "J'ai pris mon traitement" }).click();
  await expect(page.getByText(/^Prise enregistrée aujourd'hui à/)).toBeVisible();

  await page.getByRole("button", { name: "Choisir un prestataire" }).click();
  await page.getByRole("dialog").getByRole("listitem").first().click();
  // last() takes the button that stands last in the document, should the page hold others of that
  // name.
  await page.getByRole("button", { name: "Sélectionner" }).last().click();
  await page.getByRole("button", { name: "Confirmer" }).last().click();
  await expect(page.getByRole("button", { name: "Choisir un prestataire" })).toBeHidden();

  const { get } = await server.signIn(...CLARISSE);
  const { body } = await get("patient/medication-requests/medicationrequest-004");
  // Searched as text, so the check doesn't depend on where in the extension the word stands.
  expect(JSON.stringify(body.extension)).toContain("assigned-provider");
});

test("a coverage is added to the record that is open, and to no other", async ({ page, server }) => {
  // The form asks again for the insurers that the page couldn't read.
  await server.control("POST", "faults", {
    pathPattern: "Organization\\?type=ins",
    failStatus: 503,
    times: 1,
  });
  await signIn(page, CLARISSE, "/records/patient-003");
  await page.getByRole("tab", { name: "Couverture" }).click();
  await page.getByRole("button", { name: "Ajouter" }).click();
  const form = page.getByRole("dialog", { name: "Ajouter une couverture médicale" });
  await form.getByLabel("Assureur").click();
  await page.getByRole("option", { name: "Nkol Santé Assurances SARL" }).click();
  // The spaces belong to the test: the search on the server below compares with "NKS-77" exactly,
  // so a number stored with them wouldn't be found.
  await form.getByLabel("Numéro du bénéficiaire").fill(" NKS-77 ");
  await form.getByRole("button", { name: "Sauvegarder" }).click();
  await expect(form).toBeHidden();
  await expect(page.getByRole("listitem").filter({ hasText: "NKS-77" })).toBeVisible();

  const { get } = await server.signIn(...CLARISSE);
  const { body } = await get("patient/coverages");
  const added = body.find(({ subscriberId }: { subscriberId?: string }) => subscriberId === "NKS-77");
  // The guardian is signed in, yet the coverage has to belong to the child whose record was open.
  expect(added.beneficiary.reference).toBe("Patient/patient-003");
});

test("a child's record opens at once, an adult's only with their consent, and both can be removed", async ({
  page,
  server,
}) => {
  await signIn(page, CLARISSE, "/records");
  // Fills in the form and goes on to the step after "Continuer". What opens then depends on the
  // date of birth: 2020-02-02 leads straight to the child's record, 1960-03-03 to the dialog for
  // adults.
  const add = async (firstName: string, birthDate: string) => {
    await page.getByRole("button", { name: "Ajouter", exact: true }).click();
    const form = page.getByRole("dialog", { name: "Ajouter un dépendant" });
    await form.getByLabel("Prénom").fill(firstName);
    // Without exact, the label would also match "Prénom", because Playwright looks for a part of
    // the text and ignores case.
    await form.getByLabel("Nom", { exact: true }).fill("Essomba");
    await pickDay(page, "Date de naissance", birthDate);
    await form.getByLabel("Numéro de téléphone").fill("612340099");
    await form.getByRole("button", { name: "Sauvegarder" }).click();
    await form.getByRole("button", { name: "Continuer" }).click();
  };
  await add("Léo", "2020-02-02");
  await expect(page.getByRole("banner")).toContainText("Léo ESSOMBA");
  await page.goBack();

  await add("Rose", "1960-03-03");
  const guardianship = page.getByRole("dialog", { name: "Personne majeure" });
  // With times: 1 the first press of "Valider" uses the fault up, so the second one gets through
  // without a DELETE. The dialog has to stay open in between.
  await server.control("POST", "faults", { pathPattern: "guardianship$", failStatus: 503, times: 1 });
  await guardianship.getByRole("button", { name: "Valider" }).click();
  await expect(page.getByText("Une erreur s'est produite", { exact: false }).first()).toBeVisible();
  await guardianship.getByRole("button", { name: "Valider" }).click();
  await expect(guardianship).toBeHidden();
  // Without the code that only she was sent, the record stays closed.
  await expect(page.getByRole("dialog", { name: "Ouvrir le dossier" })).toBeVisible();
  // Closes the dialog without a code. The dependent must stay in the list all the same, marked as
  // waiting for access.
  await page.keyboard.press("Escape");
  const rose = page.getByRole("row").filter({ hasText: "Rose" });
  // One row now gives the count of zero after the removal its meaning.
  await expect(rose).toHaveCount(1);
  await expect(rose).toContainText("Accès en attente");

  await rose.getByRole("button", { name: "Supprimer" }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Confirmer" }).click();
  await expect(rose).toHaveCount(0);
});

/**
 * Each entry holds the words for the test's title, the address, and a function that finds the
 * field. It is a function because a locator belongs to one page, and each test gets a new one.
 */
const UNSAVED: [what: string, path: string, field: (page: Page) => Locator][] = [
  ["an own name", "/account", (page) => page.getByLabel("Prénom")],
  ["personal data", "/records/demographics", (page) => page.getByRole("textbox", { name: "Profession" })],
];

for (const [what, path, field] of UNSAVED) {
  test(`${what}, typed and not saved, is there again after another page and after a reload`, async ({
    page,
  }) => {
    await signIn(page, CLARISSE, path);
    // Read before anything is typed, since this is the value that "Annuler" has to bring back.
    const stored = await field(page).inputValue();
    await field(page).fill("Dactylo");
    await page.getByRole("link", { name: "Rendez-vous" }).first().click();
    await expect(page).toHaveURL(/appointments/);
    await page.goBack();
    await expect(field(page)).toHaveValue("Dactylo");
    await page.reload();
    await expect(field(page)).toHaveValue("Dactylo");

    // Buttons of this name can be in the document without being shown, so the hidden ones are left
    // out before the first is taken.
    await page.getByRole("button", { name: "Annuler" }).filter({ visible: true }).first().click();
    await expect(field(page)).toHaveValue(stored);
    // The field alone could have been reset. Only a reload shows that the kept draft is gone as
    // well.
    await page.reload();
    await expect(field(page)).toHaveValue(stored);
  });
}
