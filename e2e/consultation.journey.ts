/*
 * Plays whole consultations in a browser: a visit documented with keys on a desktop, one with taps
 * on a phone, and dictation with a made-up microphone, including notes that wait for the network.
 * A step relies on the focus or the page that the one before it left behind. Later steps read back
 * what earlier ones entered, after leaving the visit or the page, which shows that it was kept.
 */
import type { Locator, Page, Route } from "@playwright/test";
import { PHONE } from "../playwright.config";
import { expect, test } from "./server";
import { registerPatient } from "./staff/dialogs";
import { button, choose, chooseAmong, dialogOf, goTo } from "./staff/kit";

const SCREEN = "/screens/consultations/list?tenant=ehr&language=fr";

/** One of the sections in which a consultation is documented. */
const part = (page: Page, name: string) =>
  page.locator(`#featureconsultation-ehrconsultationdetail-${name}`).last();

/**
 * Opens the first visit under way, so the list must hold one. The wait makes sure that the section
 * is drawn before a caller reads or types.
 */
async function openNotes(page: Page) {
  await page.locator("[id^=ui-list-]").filter({ hasText: "En cours" }).first().click();
  await page.getByRole("tab", { name: "Notes" }).click();
  const complaint = part(page, "chiefcomplaint").getByRole("textbox");
  await complaint.waitFor();
  return complaint;
}

test.use({ appDirectory: "dist/kit" });

test.describe("on a desktop", () => {
  test.use({ viewport: { width: 1400, height: 900 } });

  test("the keyboard alone documents a visit, from its reason to its end", async ({ page }) => {
    const { keyboard } = page;

    // Presses the key until the target has the focus, which proves that a user without a mouse can
    // get there. The check comes before the press, so a target that is already focused costs no
    // key, and after 100 presses an error ends what could otherwise circle through the page for
    // ever.
    async function reach(target: Locator, key = "Tab") {
      await target.waitFor();
      for (let stops = 0; stops < 100; stops++) {
        if (await target.evaluate((element) => element === document.activeElement)) return;
        await keyboard.press(key);
      }
      throw new Error(`The ${key} key doesn't lead to ${target}`);
    }
    async function press(target: Locator, key?: string) {
      await reach(target, key);
      await keyboard.press("Enter");
    }
    // A list has to put the focus into this field by itself when it opens: the text that follows
    // is typed to the focus, not to a locator.
    const search = page.getByRole("combobox", { name: "Rechercher..." });
    async function pick(opener: Locator, text: string) {
      await press(opener);
      await expect(search).toBeFocused();
      await keyboard.type(text);
      // Enter takes the option at the top, so the filter must have done its work first; pressed
      // too early, it would choose whatever stood there before.
      await expect(page.getByRole("option").first()).toContainText(text, { ignoreCase: true });
      await keyboard.press("Enter");
    }
    /** Leads to the first field of the new entry. */
    async function add(place: Locator, text: string) {
      await pick(place.getByRole("button", { name: /^Sélectionne/ }).last(), text);
      // The text turns into a pattern here, so it mustn't hold characters with a meaning in
      // regular expressions. Joined with :focus, it proves that the new entry itself took the
      // focus and not just that it appeared.
      const entries = place.getByRole("combobox").filter({ hasText: new RegExp(text, "i") });
      await expect(entries.and(page.locator(":focus"))).toBeVisible();
      return place;
    }

    await page.goto(SCREEN);
    const visits = page.locator("[id^=ui-list-]").getByText("Planifié");
    await page.getByPlaceholder("Rechercher...").focus();
    // Counted beforehand, so the test needn't know what the list holds: with 3 planned visits now,
    // 4 must stand there after the save.
    const planned = await visits.count();

    await press(page.locator("#ui-list-add"));
    const form = page.getByRole("dialog", { name: "Nouvelle consultation" });
    await pick(form.getByRole("combobox", { name: "Patient" }), "Clarisse");
    await press(form.getByRole("button", { name: "Ajouter" }));
    await expect(search).toBeFocused();
    await keyboard.type("Emergency");
    await keyboard.press("Enter");
    await press(page.getByRole("button", { name: "Appliquer" }));
    await reach(form.getByRole("textbox", { name: "Motif principal" }));
    await keyboard.type("Fièvre depuis trois jours");
    await reach(form.getByRole("button", { name: "Sauvegarder" }));
    await keyboard.press("Enter");
    // A second Enter right after the first, as from an impatient hand. The count of planned visits
    // below may grow by one only, so the form must not save twice.
    await keyboard.press("Enter");
    await expect(page.locator("#ui-list-add")).toBeFocused();
    await expect(visits).toHaveCount(planned + 1);

    const visit = page.locator("#ui-list-0");
    await press(visit.getByRole("button", { name: "Arrivée" }));
    await press(page.getByRole("button", { name: "Confirmer l'arrivée sans biométrie" }));
    // After a step the button of the next one has to receive the focus, so Enter alone carries the
    // visit from triage to its start.
    for (const step of ["Triage", "Commencer"]) {
      await expect(visit.getByRole("button", { name: step })).toBeFocused();
      await keyboard.press("Enter");
    }
    await expect(visit.getByRole("button", { name: "Terminer" })).toBeFocused();
    await press(visit, "Shift+Tab");
    await press(page.getByRole("tab", { name: "Antécédents médicaux" }));
    for (const [name, text] of [
      ["surgeries", "Suture"],
      ["immunizations", "Tétanos"],
    ]) {
      const opener = page.locator(`#featureconsultation-ehrconsultationdetail-${name}-view`);
      await press(opener);
      await add(page.getByRole("dialog"), text);
      await keyboard.press("Escape");
      await expect(opener).toBeFocused();
    }
    await press(page.getByRole("tab", { name: "Notes" }), "Shift+Tab");

    const vitalSigns = await add(part(page, "vitalsignblock"), "Poids");
    await reach(vitalSigns.getByLabel("Valeur (kg)"));
    await keyboard.type("71");
    await keyboard.press("Enter");
    await expect(vitalSigns.getByRole("button", { name: "Sauvegarder" })).toBeDisabled();

    await add(part(page, "reviewsymptoms"), "Toux");
    // A finding that the list lacks.
    const examination = part(page, "physicalexamination");
    await press(examination.getByRole("button", { name: /^Sélectionne/ }));
    await press(page.locator("#ui-selectadd-btn"));
    await expect(page.getByRole("textbox", { name: "Libellé" })).toBeFocused();
    await keyboard.type("Auscultation pulmonaire");
    await expect(page.locator("#ui-selectadd-cancelsave-save")).toBeEnabled();
    await keyboard.press("Enter");
    await expect(examination.getByRole("combobox", { name: "Observation" })).toBeFocused();
    await reach(examination.getByRole("textbox", { name: "Valeur" }));
    await keyboard.type("Râles crépitants à droite");
    await press(examination.getByRole("button", { name: "Sauvegarder" }), "Shift+Tab");
    await expect(examination.getByRole("button", { name: "Sauvegarder" })).toBeFocused();
    await add(part(page, "diagnosis"), "Pneumonie");

    // What was saved last is still on its way to the server, which is about to fail.
    await page.waitForTimeout(2000);

    // The prescription is refused, and ordered once when the doctor insists.
    await page.getByRole("radio", { name: "failing" }).press("Enter");
    // Pressing the radio button moved the focus there, so it is put back into the section before
    // the walk goes on.
    await part(page, "drugprescriptions").getByRole("button", { name: "Protocole" }).focus();
    const prescriptions = await add(part(page, "drugprescriptions"), "Amoxicilline");
    await expect(prescriptions.getByText("Pas encore enregistré")).toBeVisible();
    await reach(prescriptions.getByRole("textbox", { name: "Dose" }));
    await keyboard.press("ArrowUp");
    await keyboard.press("ArrowUp");
    await pick(prescriptions.getByRole("combobox", { name: "Unité de la dose" }), "comprimé");
    await pick(prescriptions.getByRole("combobox", { name: "Voie" }), "orale");
    await reach(prescriptions.getByRole("textbox", { name: "Autres instructions" }));
    await keyboard.type("Boire beaucoup d'eau");
    await page.getByRole("radio", { name: "quick" }).press("Enter");
    // Switching the server back took the focus away again. The refused order is then sent with a
    // doubled Enter, and the absence of #2 in the final checks shows that just one came of it.
    await prescriptions.getByRole("textbox", { name: "Dose" }).focus();
    await keyboard.press("Enter");
    await keyboard.press("Enter");
    await expect(prescriptions.getByText("Pas encore enregistré")).toBeHidden();

    await add(part(page, "labanalyses"), "Numération");

    await page.getByRole("button", { name: "All consultations" }).press("Enter");
    await press(visit.getByRole("button", { name: "Terminer" }));
    await expect(visit.getByText("Terminé")).toBeVisible();
    await press(visit, "Shift+Tab");
    await press(page.getByRole("tab", { name: "Notes" }));
    await expect(part(page, "vitalsignblock")).toContainText("71 kg");
    await expect(part(page, "physicalexamination")).toContainText("Râles crépitants à droite");
    // Nothing above chose this status: the diagnosis has to get it by itself.
    await expect(part(page, "diagnosis")).toContainText("Confirmé");
    await expect(part(page, "drugprescriptions")).toContainText("Prendre 2 comprimés");
    await expect(part(page, "drugprescriptions")).not.toContainText("#2");
    await expect(part(page, "drugprescriptions")).toContainText("Boire beaucoup d'eau");
    await expect(part(page, "labanalyses")).toContainText("Numération");
  });
});

test.describe("on a phone", () => {
  test.use(PHONE);

  test("a thumb documents a visit, which survives a closed page", async ({ page }) => {
    /** Presses beside the middle have to count as well, as far as a finger is wide. */
    async function tap(target: Locator) {
      // The points are measured against the window, so the target has to be scrolled into it
      // first; a point outside the window finds no element and counts as missed.
      await target.scrollIntoViewIfNeeded();
      await expect(target).toBeInViewport({ ratio: 0.9 });
      // Looks at what lies under the middle and under four points 18 pixels away from it. A button
      // 30 pixels wide reaches 15 to each side, so the points at -18 and 18 hit its neighbours and
      // come back as missed. What lies inside the target, such as an icon, counts as a hit.
      const missed = await target.evaluate((element) => {
        const { x, y, width, height } = element.getBoundingClientRect();
        const [midX, midY] = [x + width / 2, y + height / 2];
        const around = [
          [0, 0],
          [-18, 0],
          [18, 0],
          [0, -18],
          [0, 18],
        ];
        return around.filter(
          ([dx, dy]) => !element.contains(document.elementFromPoint(midX + dx, midY + dy)),
        );
      });
      expect(missed, `too small: ${target}`).toEqual([]);
      await target.tap();
    }
    /** The keyboard takes the lower half of the window. */
    async function type(field: Locator, text: string) {
      await tap(field);
      await page.setViewportSize({ width: 390, height: 500 });
      // The smaller window may have pushed the field out of sight, so it is scrolled back before
      // typing.
      await field.scrollIntoViewIfNeeded();
      await page.keyboard.type(text);
      await page.setViewportSize(PHONE.viewport);
    }
    async function add(place: Locator, text: string) {
      await tap(place.getByRole("button", { name: /^Sélectionne/ }).last());
      const sheet = page.getByRole("dialog").last();
      await type(sheet.getByRole("combobox"), text);
      await tap(sheet.getByRole("option", { name: text }).first());
      await expect(sheet.getByRole("option")).toHaveCount(0);
      return place;
    }
    async function save(place: Locator) {
      const button = place.getByRole("button", { name: "Sauvegarder" }).last();
      await tap(button);
      await expect(button).toBeDisabled();
    }
    const expectNoSideways = async () =>
      expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390);

    await page.goto(SCREEN);
    const complaint = await openNotes(page);
    await expectNoSideways();
    // A script scrolls also what no thumb can.
    await complaint.hover();
    await page.mouse.wheel(0, 700);
    await expect(complaint).not.toBeInViewport();

    const vitalSigns = await add(part(page, "vitalsignblock"), "Température");
    await type(vitalSigns.getByLabel(/^Valeur \(/), "38,5");
    await save(vitalSigns);

    const prescriptions = await add(part(page, "drugprescriptions"), "Amlodipine");
    await tap(prescriptions.getByRole("button", { name: "Augmenter" }).nth(1));
    await save(prescriptions);
    await expect(prescriptions.getByRole("textbox", { name: "Dose" })).toHaveValue("2");
    await expectNoSideways();

    await complaint.fill("Fièvre depuis hier");
    // Leaves without pressing save, which ends the application in this tab. The text must come
    // back by itself, and the save at the end shows that it still counts as unsaved.
    await page.goto("about:blank");
    await page.goto(SCREEN);
    await expect(await openNotes(page)).toHaveValue("Fièvre depuis hier");
    await save(part(page, "chiefcomplaint"));
  });
});

/** A microphone that always hears something. */
const giveMicrophone = (page: Page) =>
  page.addInitScript(() => {
    // Replaced before the page's own scripts run, and again after each navigation, so call this
    // before the page is opened. The title is looked at on every call, which lets a test take the
    // microphone away halfway.
    navigator.mediaDevices.getUserMedia = async () => {
      if (document.title === "no microphone") throw new DOMException("", "NotAllowedError");
      const context = new AudioContext();
      const tone = context.createOscillator();
      const output = context.createMediaStreamDestination();
      tone.connect(output);
      tone.start();
      return output.stream;
    };
  });

test("a doctor dictates, types on meanwhile, and is told what went wrong", async ({ page }) => {
  await giveMicrophone(page);
  let answer = () => {};
  await page.route("**/transcribe?lang=fr-FR", async (route) => {
    // Holds the reply until the test calls answer, which leaves time to go on typing while the
    // transcription is under way. Before a request comes in, answer does nothing.
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    await route.fulfill({ json: { text: "depuis lundi" } });
  });
  await page.goto(SCREEN);
  const complaint = await openNotes(page);
  const dictate = part(page, "chiefcomplaint").getByRole("button", { name: "Dicter" });
  async function speak() {
    await dictate.click();
    const stop = part(page, "chiefcomplaint").getByRole("button", { name: "Arrêter la dictée" });
    await stop.waitFor();
    // Some sound has to arrive.
    await page.waitForTimeout(300);
    // The wait starts before the click, as a quick request could otherwise slip by unseen.
    const sent = page.waitForRequest(/transcribe/);
    await stop.click();
    await sent;
  }

  await complaint.fill("Fiè");
  await speak();
  // The cursor stands behind "Fiè" when the reply arrives. The dictated text goes onto a line of
  // its own and must leave the cursor alone: "vre" typed then completes "Fièvre" in the first line
  // and doesn't end up behind "lundi".
  await complaint.press("End");
  answer();
  await expect(complaint).toHaveValue("Fiè\ndepuis lundi");
  await page.keyboard.type("vre");
  await expect(complaint).toHaveValue("Fièvre\ndepuis lundi");

  await page.unroute("**/transcribe?lang=fr-FR");
  await page.route("**/transcribe?lang=fr-FR", (route) => route.fulfill({ json: { text: "sans toux" } }));
  const isAway = (route: Route) => route.fulfill({ status: 503, json: {} });
  // The handler added last is asked first and serves one request only, so this attempt gets a 503
  // and the next one falls through to the handler with the text.
  await page.route("**/transcribe?lang=fr-FR", isAway, { times: 1 });
  await speak();
  await expect(page.getByText("la note vocale est conservée")).toBeVisible();
  await expect(complaint).toHaveValue("Fièvre\ndepuis lundi");

  await page.evaluate(() => {
    document.title = "no microphone";
  });
  // One press does two things here: the kept note is transcribed and a new recording is tried. The
  // refused microphone has to be reported without holding up the note's text.
  await part(page, "chiefcomplaint").getByRole("button", { name: "Note vocale en attente" }).click();
  await expect(page.getByText("L'autorisation du microphone est requise")).toBeVisible();
  await expect(complaint).toHaveValue("Fièvre\ndepuis lundi\nsans toux");
});

async function dictateOffline(page: Page, place: Locator) {
  // The connection goes before the recording and comes back after the note is shown as waiting, so
  // there is a note left over for the tests to follow. The microphone must have been replaced
  // already.
  await page.context().setOffline(true);
  await button(place, "Dictate").last().click();
  await button(place, "Stop dictating").waitFor();
  await page.waitForTimeout(300);
  await button(place, "Stop dictating").click();
  await expect(place).toContainText(WAITING_NOTE);
  await page.context().setOffline(false);
}

test("what is said and chosen for one patient never reaches the next", async ({ page }) => {
  await giveMicrophone(page);
  const visitOf = (name: string) =>
    page.locator("[id^=ui-list-]").filter({ hasText: "In progress" }).filter({ hasText: name }).first();
  const complaint = part(page, "chiefcomplaint");
  async function openNotesOf(name: string) {
    await visitOf(name).click();
    await page.getByRole("tab", { name: "Notes" }).click();
    await complaint.getByRole("textbox").waitFor();
  }

  await page.goto("/screens/consultations/list?tenant=ehr&language=en");
  await openNotesOf("Clarisse");
  await dictateOffline(page, complaint);
  await page.getByRole("button", { name: "All consultations" }).click();

  await button(page, "Add").click();
  const form = dialogOf(page);
  // A patient and a coverage are chosen first, then another patient takes the first one's place.
  // The coverage mustn't stay behind, which the general information of the new visit shows further
  // down.
  await choose(form, "Patient");
  await choose(form, "Coverage");
  await form.getByRole("combobox", { name: "Patient", exact: true }).click();
  await page.locator("#featureconsultation-consultationform-patient-add").click();
  await registerPatient(page);
  await button(dialogOf(page), "Proceed").click();
  await chooseAmong(form, "featureconsultation-consultationform-healthcareservices");
  await form.getByLabel("Chief complaint").fill("Cough");
  await button(form, "Save").click();
  const visit = page.locator("#ui-list-0");
  await button(visit, "Arrival").click();
  await button(page, "Confirm arrival without biometrics").click();
  await button(visit, "Triage").click();
  await button(visit, "Start").click();

  await openNotesOf("Aaron");
  await expect(complaint).not.toContainText(WAITING_NOTE);
  await page.getByRole("tab", { name: "General info" }).click();
  await expect(part(page, "coverage")).toContainText("Select coverage");

  await goTo(page, "Dictation");
  // Transcribed away from both visits, the note has to find its own: this complaint stays as it
  // was, and the first patient's gains the text.
  await button(page, "Transcribe waiting notes").click();
  await goTo(page, "Consultations");
  await openNotesOf("Aaron");
  await expect(complaint.getByRole("textbox")).toHaveValue("Cough");
  await page.getByRole("button", { name: "All consultations" }).click();
  await openNotesOf("Clarisse");
  await expect(complaint.getByRole("textbox")).toHaveValue(/Fever since Monday\.?$/);
});

test("what is said for a booking that was given up never reaches the next one", async ({ page }) => {
  await giveMicrophone(page);
  await page.goto("/screens/appointments/forms?tenant=ehr&language=en");
  const open = async () => {
    await button(page, "Book an appointment").click();
    await choose(dialogOf(page), "Patient");
  };
  await open();
  await dictateOffline(page, dialogOf(page));
  await button(dialogOf(page), "Cancel").click();
  await expect(page.getByText("A voice note was not transcribed in time").last()).toBeVisible();
  await open();
  // Wait for the button first: a form that isn't drawn yet would lack the waiting note for the
  // wrong reason.
  await expect(button(dialogOf(page), "Dictate").last()).toBeVisible();
  await expect(dialogOf(page)).not.toContainText(WAITING_NOTE);
});

/**
 * Read when a test runs, by which time the whole module has loaded; used while the module loads,
 * it would throw above this line.
 */
const WAITING_NOTE = "Voice note waiting for the network";
