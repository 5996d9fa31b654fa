/*
 * Lists the writes as data, so that one set of journeys can run over them all. An entry names the
 * request by which the server's log is searched, the page and the person, and its flags say what
 * the user may expect when something goes wrong. Its `prepare` walks through the page up to the
 * last press and returns the button, switch or list entry for it. The journeys press that
 * themselves, often more than once, so it must be a locator that can still be found after a
 * failure or a reload.
 */
import type { Locator, Page } from "@playwright/test";
import { CLARISSE, CONSENT_DUE, WITH_CLOSED_DEPENDENT, WITH_NEWS, WITH_PIN } from "../server/testServer";
import { chooseFirstTime, completeBooking, saveBooking } from "./booking";
import { prepareReimbursement } from "./reimbursement";
import { askForCode, type Person, passFirstUse, pickDay } from "./steps";

/**
 * With no flag set, a write is kept on the device, the user is told that it waits, and it is sent
 * later without another press. No entry sets both `needsConnection` and `keepsTrying`, which would
 * ask for opposite things after a failure.
 */
export interface Write {
  /**
   * GET is there for the export alone, which is pressed and can fail like a write although it only
   * reads.
   */
  method: "POST" | "PUT" | "DELETE" | "GET";
  /**
   * Written without /api/ in front and without a query, because the journeys add the one and cut
   * off the other before they compare. It also becomes part of a regular expression unescaped, so
   * it should hold no special characters.
   */
  url: string;
  /** The page on which it is made. */
  path: string;
  /** Who writes, if not Clarisse. */
  person?: Person;
  /** Does all but the last press, and gives what that is on. */
  prepare: (page: Page) => Promise<Locator> | Locator;
  /** It carries a secret, or the next step needs its answer: the user is told of a failure and presses again. */
  needsConnection?: boolean;
  /** Nobody waits for it: the user hears of the session alone. */
  isSilent?: boolean;
  /** Nobody could repeat it, so it is tried again also after a failure of the server. */
  keepsTrying?: boolean;
  /** It is a step of signing in: no session can end. */
  isSignedOut?: boolean;
}

/**
 * Typed for the person WITH_PIN, so it has to agree with the data of the test server.
 */
const PIN = "246810";
/**
 * The dose names the same medication request in its `url`, so the two have to change together.
 */
const TREATMENT = "/records/treatments/medicationrequest-004";

/**
 * Playwright takes a name given as a string for a part of the whole name, in any case: "Supprimer"
 * also finds "Supprimer définitivement". A press on several matches fails, which is why many
 * callers add `first()` or `last()`.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name });
/**
 * Keeps to the dialog, so that a button of the same name on the page below isn't found.
 */
const inDialog = (page: Page, name: string) => page.getByRole("dialog").getByRole("button", { name });

/**
 * Ends before the button that asks for the code. One entry returns that button as its last press,
 * and the other presses it to get one step further.
 */
async function giveReason(page: Page) {
  await button(page, "Supprimer").click();
  const reasons = page.getByRole("dialog", { name: "Supprimer le compte" });
  // `nth` counts from zero, so this is the third switch.
  await reasons.getByRole("switch").nth(2).click();
  return reasons.getByRole("button", { name: "Supprimer le compte" });
}

/** Everything that a patient can send to the server. */
export const WRITES: Record<string, Write> = {
  "a booking": {
    method: "POST",
    url: "patient/appointments",
    path: "/providers",
    // The steps build on each other: a time is chosen first, then the booking is filled in, and
    // what `saveBooking` gives is the last press.
    async prepare(page) {
      await chooseFirstTime(page);
      await completeBooking(page, "Clarisse");
      return saveBooking(page);
    },
  },
  "a cancelled appointment": {
    method: "PUT",
    url: "patient/appointments",
    path: "/appointments",
    async prepare(page) {
      // The text has to fit exactly one appointment in the list, as a click on several matches
      // fails.
      await page.getByRole("listitem").filter({ hasText: "Avis d’un cardiologue" }).click();
      await page.locator("#featureappointment-detail-cancel").click();
      return inDialog(page, "Confirmer");
    },
  },
  "a dose": {
    method: "POST",
    url: "patient/treatments/medicationrequest-004/intakes",
    path: TREATMENT,
    // Nothing comes before the press. The journey with the wrong clocks uses this entry too, and
    // reads the same `url` to count the doses.
    async prepare(page) {
      return button(page, "J'ai pris mon traitement");
    },
  },
  "a chosen provider": {
    method: "PUT",
    url: "patient/medication-requests",
    path: TREATMENT,
    async prepare(page) {
      await button(page, "Choisir un prestataire").click();
      await page.getByRole("dialog").getByRole("listitem").first().click();
      // `last()` takes the button that stands latest in the document, in case the page has another
      // of that name.
      await button(page, "Sélectionner").last().click();
      return button(page, "Confirmer").last();
    },
  },
  "a coverage": {
    method: "POST",
    url: "patient/coverages",
    path: "/records/coverage",
    async prepare(page) {
      await button(page, "Ajouter").click();
      const form = page.getByRole("dialog", { name: "Ajouter une couverture médicale" });
      await form.getByRole("combobox").first().click();
      // The options are looked for in the whole page and not in `form`, so it doesn't matter
      // whether their list opens inside the dialog or beside it.
      await page.getByRole("option").filter({ hasText: "Clarisse" }).first().click();
      await form.getByLabel("Assureur").click();
      await page.getByRole("option", { name: "Nkol Santé Assurances SARL" }).click();
      await form.getByLabel("Numéro du bénéficiaire").fill("NKS-77");
      return form.getByRole("button", { name: "Sauvegarder" });
    },
  },
  "a new dependent": {
    method: "POST",
    url: "patient/records",
    needsConnection: true,
    path: "/records",
    async prepare(page) {
      await button(page, "Ajouter").first().click();
      const form = page.getByRole("dialog", { name: "Ajouter un dépendant" });
      await form.getByLabel("Prénom").fill("Léo");
      // Without `exact` the label would also fit "Prénom", which contains "nom", and the field
      // would be ambiguous.
      await form.getByLabel("Nom", { exact: true }).fill("Essomba");
      await pickDay(page, "Date de naissance", "2020-02-02");
      await form.getByLabel("Numéro de téléphone").fill("612340099");
      // Saving only leads to one more step here, and the request is expected from "Continuer".
      await form.getByRole("button", { name: "Sauvegarder" }).click();
      return form.getByRole("button", { name: "Continuer" });
    },
  },
  "a code for an adult's record": {
    method: "POST",
    url: "patient/records/patient-113/guardianship",
    needsConnection: true,
    path: "/records/patient-113",
    person: WITH_CLOSED_DEPENDENT,
    // The record in `url` is the one that `path` opens, and WITH_CLOSED_DEPENDENT is the person
    // who asks for it again.
    async prepare(page) {
      await button(page, "Redemander l'accès").click();
      const form = page.getByRole("dialog", { name: "Personne majeure" });
      await form.getByLabel("Numéro qui recevra le code").fill("612345613");
      return form.getByRole("button", { name: "Valider" });
    },
  },
  "a dependent who is removed": {
    method: "DELETE",
    url: "patient/records/patient-003",
    needsConnection: true,
    path: "/records",
    async prepare(page) {
      // The card has to be that of the record in `url`. The button is sought inside it, as other
      // cards can have one of the same name.
      const card = page.getByRole("listitem").filter({ hasText: "Yannick" });
      await card.getByRole("button", { name: "Supprimer" }).click();
      return inDialog(page, "Confirmer");
    },
  },
  "a reimbursement": {
    method: "POST",
    url: "patient/reimbursements",
    path: "/reimbursements",
    // The file consists of the four bytes with which a PDF begins, which is enough for a name, a
    // type and some content.
    prepare: (page) =>
      prepareReimbursement(page, "4321", {
        name: "facture.pdf",
        mimeType: "application/pdf",
        buffer: Buffer.from("%PDF"),
      }),
  },
  "the own name": {
    method: "PUT",
    url: "me/user",
    path: "/account",
    async prepare(page) {
      await page.getByLabel("Prénom").fill("Clara");
      return button(page, "Sauvegarder").first();
    },
  },
  "a way to be notified": {
    method: "PUT",
    url: "me/user",
    path: "/account",
    // The switch is itself the last press, with no button to save. The request has the same method
    // and address as that for the own name.
    async prepare(page) {
      return page.getByTestId("user-usernotification-section").getByRole("switch").first();
    },
  },
  "a new PIN": {
    method: "PUT",
    url: "me/pin",
    needsConnection: true,
    path: "/account/security",
    async prepare(page) {
      // Here the switch only opens the dialog, and saving there is the last press. For a removed
      // PIN it is the other way round: the code is typed first, and the switch sends the request.
      await page.getByRole("switch").click();
      const dialog = page.getByRole("dialog", { name: "Définir votre code PIN" });
      await dialog.getByRole("textbox").fill("135790");
      return dialog.getByRole("button", { name: "Sauvegarder" });
    },
  },
  "a removed PIN": {
    method: "DELETE",
    url: "me/pin",
    needsConnection: true,
    path: "/account/security",
    person: WITH_PIN,
    async prepare(page) {
      await page.getByRole("textbox", { name: /^Code/ }).fill(PIN);
      return page.getByRole("switch");
    },
  },
  "a clinic that is shut out": {
    method: "PUT",
    url: "patient/sharing",
    path: "/account/sharing",
    async prepare(page) {
      // The group picks one clinic, as the same switch can stand under others.
      return page
        .getByRole("group", { name: "Centre médical TALVO" })
        .getByRole("switch", { name: "Peut consulter mon dossier" });
    },
  },
  "sharing as a whole": {
    method: "PUT",
    url: "patient/sharing",
    path: "/account/sharing",
    async prepare(page) {
      return page.getByRole("switch", { name: /^Partager mon dossier/ });
    },
  },
  "an accepted access request": {
    method: "PUT",
    url: "patient/sharing/requests/request-1",
    path: "/account/sharing",
    // This entry and the next answer the same request-1, so it must be open again at the start of
    // each test.
    async prepare(page) {
      return button(page, "Accepter").first();
    },
  },
  "a refused access request": {
    method: "PUT",
    url: "patient/sharing/requests/request-1",
    path: "/account/sharing",
    async prepare(page) {
      return button(page, "Refuser").first();
    },
  },
  "the personal data": {
    method: "PUT",
    url: "patient/records",
    path: "/records/demographics",
    async prepare(page) {
      await page.getByRole("textbox", { name: "Profession" }).fill("Boulangère");
      return page.locator("#ui-demographics-cancelsave-save");
    },
  },
  "consent at sign-in": {
    method: "PUT",
    url: "me/user",
    keepsTrying: true,
    isSignedOut: true,
    path: "/",
    // The journeys don't sign in for an entry with `isSignedOut`, so it opens its page and takes
    // the steps itself, up to the consent that CONSENT_DUE still has to give.
    async prepare(page) {
      await page.goto("/");
      await passFirstUse(page);
      await askForCode(page, CONSENT_DUE);
      return button(page, "Accepter");
    },
  },
  "a review": {
    method: "POST",
    url: "patient/reviews",
    path: "/records/patient-001?section=consultations",
    async prepare(page) {
      await page.getByRole("main").getByRole("listitem").first().click();
      await page.locator("#record-consultation-review").click();
      // The rating is chosen first, so that there is something to submit.
      await page.getByRole("radio", { name: "4 / 5" }).click();
      return page.locator("#ui-reviewinput-submit");
    },
  },
  "a notification that was read": {
    method: "PUT",
    url: "patient/notifications",
    isSilent: true,
    keepsTrying: true,
    path: "/notifications",
    person: WITH_NEWS,
    // The press on the entry is itself the write, and no button follows.
    async prepare(page) {
      return page.getByRole("main").getByRole("listitem").first();
    },
  },
  "an export": {
    method: "GET",
    url: "patient/export",
    needsConnection: true,
    path: "/account/management",
    async prepare(page) {
      // This opens the dialog without asking for any data. The choice of a format there is the
      // last press.
      await button(page, "Exporter").click();
      return page
        .getByRole("dialog", { name: "Exporter vos données" })
        .getByRole("button", { name: "FHIR (JSON)" });
    },
  },
  "a code to delete the account": {
    method: "POST",
    url: "patient/account/deletion-code",
    needsConnection: true,
    path: "/account/management",
    person: WITH_NEWS,
    prepare: giveReason,
  },
  "a deleted account": {
    method: "DELETE",
    url: "patient/account",
    needsConnection: true,
    path: "/account/management",
    person: WITH_NEWS,
    async prepare(page) {
      // This press already asks for the code, which is a POST to another address. So neither the
      // faults nor the count for the DELETE are touched by it.
      await (await giveReason(page)).click();
      return button(page, "Supprimer définitivement");
    },
  },
  "a new account": {
    method: "POST",
    url: "patient/register",
    needsConnection: true,
    isSignedOut: true,
    path: "/",
    async prepare(page) {
      await page.goto("/auth/register");
      await passFirstUse(page);
      // Needs `exact` for the same reason as the form for a dependent: "Nom" is also a part of
      // "Prénom".
      await page.getByLabel("Nom", { exact: true }).fill("Ngo Bassa");
      await pickDay(page, "Date de naissance", "1995-05-05");
      await page.getByLabel("Numéro de téléphone").fill("677000111");
      await page.getByRole("switch").click();
      return button(page, "Continuer");
    },
  },
  "a number to sign in with": {
    method: "POST",
    url: "patient/login",
    needsConnection: true,
    isSignedOut: true,
    path: "/",
    async prepare(page) {
      await page.goto("/");
      await passFirstUse(page);
      // Takes the part after the first space: "a b" gives "b". So the number in CLARISSE must keep
      // a space after its prefix.
      await page.getByLabel("Numéro de téléphone").fill(CLARISSE[0].split(" ")[1]);
      await pickDay(page, "Date de naissance", CLARISSE[1]);
      return button(page, "Continuer");
    },
  },
  "the code to sign in with": {
    method: "POST",
    url: "patient/otp",
    needsConnection: true,
    isSignedOut: true,
    path: "/",
    // The route must stand before the code is typed. It answers the first check in the browser, so
    // the server hears nothing of it, and lets the next one through.
    async prepare(page) {
      // It is checked as soon as it is complete. The user presses only after a first, failed check.
      await page.route("**/patient/otp", (route) => route.fulfill({ json: { success: false } }), {
        times: 1,
      });
      await page.goto("/");
      await passFirstUse(page);
      await askForCode(page, CLARISSE);
      return button(page, "Continuer");
    },
  },
};
