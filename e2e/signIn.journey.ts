/*
 * Drives a browser through first use, login, consent, SMS code, registration and PIN, and checks
 * on which page each way ends and what the server has stored or been asked for. The steps module
 * does the typing that the tests share, while server.control reaches round the browser to move the
 * server's clock, inject faults and read or empty the log of requests. Codes are typed by hand in
 * the SMS block alone, taken from server.sentCodes in the order they were sent. In the PIN tests
 * the same code field locator finds the PIN entry.
 */
import type { Page } from "@playwright/test";
import { CLARISSE, CONSENT_DUE, type TestServer, WITH_PIN } from "../server/testServer";
import { expect, test } from "./server";
import { askForCode, passFirstUse, pickDay, signIn } from "./steps";

const PIN = "246810";
const WINDOWS = { phone: { width: 390, height: 800 }, desktop: { width: 1400, height: 900 } };

/**
 * Anchored at the start only, so any text box whose name begins with Code matches, for the SMS
 * code and the PIN alike.
 */
const codeField = (page: Page) => page.getByRole("textbox", { name: /^Code/ });
/**
 * Hidden copies are dropped before the first is taken; the other way round, a hidden copy that
 * comes earlier in the page would be the one picked.
 */
const noConnection = (page: Page) => page.getByText("Pas de connexion").filter({ visible: true }).first();
const continueButton = (page: Page) => page.getByRole("button", { name: "Continuer" });
/**
 * Plays leaving the tab and coming back without a second tab. The property set on the document
 * shadows the browser's own value until the next load. It must stay configurable, because it is
 * defined twice here and again on a later call, and a fixed one would throw.
 */
const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const value of ["hidden", "visible"]) {
      Object.defineProperty(document, "visibilityState", { value, configurable: true });
      document.dispatchEvent(new Event("visibilitychange"));
    }
  });
/**
 * Counts the logged requests since the log was last emptied. The path comes without a leading
 * slash and has to match whole: patient/login finds /api/patient/login, but not the same address
 * with a query.
 */
const requestsTo = async (server: TestServer, path: string) => {
  const { body } = await server.control("GET", "requests");
  return body.filter(({ url }: { url: string }) => url === `/api/${path}`).length;
};

// Runs while the tests are being collected, so the two tests inside are registered once per
// window, four in all.
for (const [name, viewport] of Object.entries(WINDOWS)) {
  test.describe(name, () => {
    test.use({ viewport });

    test("a new device leads from the language question to the dashboard, and stays signed in", async ({
      page,
    }) => {
      await signIn(page, CLARISSE);
      await expect(page).toHaveURL(/\/dashboard$/);
      await page.reload();
      await expect(page.getByRole("button", { name: "Notifications" })).toBeVisible();
      // The login page has to send a signed-in user on, which also shows that the session outlived
      // the reload.
      await page.goto("/auth/login");
      await expect(page).toHaveURL(/\/dashboard$/);
    });

    test("consent that is due is asked for before the session begins, and starts from the last choice", async ({
      page,
      server,
    }) => {
      const { get, put } = await server.signIn(...CONSENT_DUE);
      // Stored ahead of the browser's login, so that there is a last choice for the consent page
      // to start from; a switch that ignored it and started on would fail below.
      await put("patient/sharing", { active: false });
      await page.goto("/");
      await passFirstUse(page);
      await askForCode(page, CONSENT_DUE);
      await expect(page).toHaveURL(/\/auth\/consent$/);
      // Going back leads to the login, not to the code, and the session has not begun: phone and
      // birthdate are asked for again.
      await page.goBack();
      await expect(page).toHaveURL(/\/auth\/login$/);
      await askForCode(page, CONSENT_DUE);
      await expect(page).toHaveURL(/\/auth\/consent$/);
      // What the code had opened is forgotten, so the way begins again.
      await page.reload();
      await askForCode(page, CONSENT_DUE);
      await expect(page.getByRole("switch", { name: "Partage" })).not.toBeChecked();
      await page.getByRole("button", { name: "Accepter" }).click();
      await expect(page).toHaveURL(/\/dashboard$/);

      // Turned into text so that the entry is found wherever it stands in the list. The match
      // relies on url coming before valueBoolean.
      const agreed = async () => JSON.stringify((await get("patient/bootstrap")).body.profile.extension);
      // Polled, so the check does not depend on the consent being stored by the time the dashboard
      // shows.
      await expect.poll(agreed).toContain('{"url":"consent-authorization-2","valueBoolean":false}');
      expect((await get("patient/sharing")).body.active).toBe(false);
    });
  });
}

test.describe("with a code that comes by SMS", () => {
  test.use({ answerCodes: false });

  test("a wrong or late code is refused, and a new one can be asked for", async ({ page, server }) => {
    // Has to come before the first page is opened, so that the page's timers run on the controlled
    // clock. The server keeps a clock of its own, which is moved separately below.
    await page.clock.install();
    await page.goto("/");
    await page.clock.runFor(5000);
    await passFirstUse(page);
    await askForCode(page, CLARISSE);
    // A fixed wrong code might by chance be the one sent: if 000000 was sent, 111111 is typed,
    // otherwise 000000.
    const wrong = server.sentCodes[0] === "000000" ? "111111" : "000000";
    await codeField(page).fill(wrong);
    await continueButton(page).click();
    await expect(page.getByText("Code invalide ou expiré.")).toBeVisible();

    // 11 * 60,000 is 660,000 ms, or eleven minutes, after which even the right code has to be
    // refused.
    await server.control("POST", "clock", { ms: 11 * 60_000 });
    await codeField(page).fill("");
    await codeField(page).fill(server.sentCodes[0]);
    await continueButton(page).click();
    await expect(page.getByText("Code invalide ou expiré.").first()).toBeVisible();

    const resend = page.getByRole("button", { name: "Renvoyer le code" });
    await expect(resend).toBeDisabled();
    // The server's eleven minutes did not move the page's clock, so the button was still waiting.
    // Running the page's timers 31 seconds on frees it without a real wait.
    await page.clock.runFor(31_000);
    await resend.click();
    await expect(page.getByText("Un nouveau code a été envoyé").first()).toBeVisible();
    // The second code sent is at index 1. No press of the continue button follows, so a complete
    // code has to go off by itself.
    await codeField(page).fill(server.sentCodes[1]);
    await expect(page).toHaveURL(/\/dashboard$/);
  });

  test("the code still counts after the page was reloaded", async ({ page, server }) => {
    await page.goto("/");
    await passFirstUse(page);
    await askForCode(page, CLARISSE);
    await expect(codeField(page)).toBeVisible();
    // The browser's history is open to whoever borrows the phone.
    expect(page.url()).not.toContain(CLARISSE[0].split(" ")[1]);
    await page.reload();
    // No new code was asked for after the reload, so the first one sent must still open the
    // session.
    await codeField(page).fill(server.sentCodes[0]);
    await expect(page).toHaveURL(/\/dashboard$/);
  });

  test("a new account is opened with its first code, also when the form was reloaded", async ({
    page,
    context,
    server,
  }) => {
    await page.goto("/auth/register");
    await passFirstUse(page);
    await page.getByRole("radio", { name: "Féminin" }).click();
    await page.getByLabel("Prénom").fill("Awa");
    // Labels match on a part of the text and regardless of case, so without exact this would find
    // Prénom too.
    await page.getByLabel("Nom", { exact: true }).fill("Ngo Bassa");
    await pickDay(page, "Date de naissance", "1995-05-05");
    await page.getByLabel("Numéro de téléphone").fill("677000111");
    await expect(continueButton(page)).toBeDisabled();
    await page.getByRole("switch").click();
    // Kept in a pause of the typing.
    await page.waitForTimeout(2_000);
    await page.reload();
    await expect(page.getByLabel("Prénom")).toHaveValue("Awa");
    // A page in the same context shares cookies and local storage with the first, but not session
    // storage. The draft must not turn up here.
    const other = await context.newPage();
    await other.goto("/auth/register");
    // An empty field would pass at once, so a draft that is restored late gets time to appear
    // first.
    await other.waitForTimeout(2_000);
    await expect(other.getByLabel("Prénom")).toHaveValue("");
    // The switch is not turned again after the reload. The button was disabled without it, so this
    // click works only if the switch was restored with the names.
    await continueButton(page).click();
    await expect(codeField(page)).toBeVisible();
    await codeField(page).fill(server.sentCodes[0]);
    await page.getByRole("button", { name: "Accepter" }).click();
    await expect(page).toHaveURL(/\/dashboard$/);
  });
});

test("a turned phone keeps what is typed, and a refused sharing stays refused", async ({
  page,
  context,
  server,
}) => {
  // Swaps the sides: 390 by 800 becomes 800 by 390, and the second call turns it back. The
  // fallback serves a page without a fixed window size.
  const turn = async () => {
    const { width, height } = page.viewportSize() ?? WINDOWS.phone;
    await page.setViewportSize({ width: height, height: width });
  };
  await page.setViewportSize(WINDOWS.phone);
  await page.goto("/auth/register");
  await passFirstUse(page);
  await page.getByLabel("Prénom").fill("Awa");
  await turn();
  await expect(page.getByLabel("Prénom")).toHaveValue("Awa");

  await page.goto("/");
  await askForCode(page, CONSENT_DUE);
  await page.getByRole("switch", { name: "Partage" }).click();
  await turn();
  // Whoever leaves before the consent is answered has refused the sharing all the same.
  await server.control("POST", "faults", { pathPattern: "me/user$", delayMs: 5_000, times: 1 });
  // The wait is set up before the click, or a quick request could be missed. With the answer held
  // back five seconds, the page closes while the consent is still under way.
  const underWay = page.waitForRequest("**/me/user");
  await page.getByRole("button", { name: "Accepter" }).click();
  await underWay;
  await page.close();
  await (await context.newPage()).goto("/");
  const { get } = await server.signIn(...CONSENT_DUE);
  await expect.poll(async () => (await get("patient/sharing")).body.active).toBe(false);
});

test("a link with somebody's phone and code signs nobody in", async ({ page, server }) => {
  const [phoneNumber, birthDate] = CLARISSE;
  // Makes the server send a real code for this phone, so that the link below carries one that
  // would count.
  await server.anonymous.post("patient/login", { phoneNumber, birthDate });
  await page.goto(`/auth/otp?login=${encodeURIComponent(phoneNumber)}&devCode=${server.sentCodes[0]}`);
  await passFirstUse(page);
  await expect(codeField(page)).toHaveValue("");
  // An empty field alone would not show that the code was not sent off in the background.
  expect(await requestsTo(server, "patient/otp")).toBe(0);
});

test("without an answer the entries stay, and two presses ask for one code", async ({
  page,
  server,
  context,
}) => {
  await page.goto("/");
  await passFirstUse(page);
  await page.getByLabel("Numéro de téléphone").fill("612345678");
  await pickDay(page, "Date de naissance", CLARISSE[1]);
  // Cut off only once the form is filled in. The fields are not filled again, so the later presses
  // succeed only if the entries stay.
  await context.setOffline(true);
  await continueButton(page).click();
  await expect(noConnection(page)).toBeVisible();

  await context.setOffline(false);
  await server.control("POST", "faults", { pathPattern: "patient/login", failStatus: 429, times: 1 });
  await continueButton(page).click();
  await expect(page.getByText("Trop de tentatives. ").first()).toBeVisible();

  // Empties the log, so that the earlier attempts do not count towards the one request expected at
  // the end.
  await server.control("DELETE", "requests");
  // Holds the first request open for 1.5 seconds, long enough for the second press to land while
  // it is under way.
  await server.control("POST", "faults", { pathPattern: "patient/login", delayMs: 1500, times: 1 });
  await continueButton(page).dblclick();
  await expect(page).toHaveURL(/\/dashboard$/);
  expect(await requestsTo(server, "patient/login")).toBe(1);
});

test("signing in leads back to the page asked for, but nobody to a page that another user left", async ({
  page,
}) => {
  await signIn(page, WITH_PIN, "/records/patient-102?section=tests&item=t1");
  await expect(page).toHaveURL(/\/records\/patient-102\?section=tests&item=t1$/);
  await page.getByRole("button", { name: "Se déconnecter" }).last().click();
  await expect(page).toHaveURL(/\/auth\/login$/);
  // Another user signs in on the same page, so the record that the first one left must not be
  // opened.
  await askForCode(page, CLARISSE);
  await expect(page).toHaveURL(/\/dashboard$/);
});

test("signing in again leads to the page that was left, without the parameters of one before", async ({
  page,
}) => {
  await page.setViewportSize(WINDOWS.desktop);
  await signIn(page, CLARISSE, "/records/patient-002?section=tests&item=t1");
  const links = page.getByRole("navigation");
  await links.getByRole("link", { name: "Dossiers médicaux" }).click();
  // The end anchor matters: section and item left over from the first address would fail here and
  // after the next login.
  await expect(page).toHaveURL(/\/records$/);
  await links.getByRole("button", { name: "Se déconnecter" }).click();
  await askForCode(page, CLARISSE);
  await expect(page).toHaveURL(/\/records$/);
});

test("the PIN is asked for on each entry, and leads back to the same page", async ({ page, context }) => {
  const address = /\/records\/patient-102\?section=tests$/;
  await signIn(page, WITH_PIN, "/records/patient-102?section=tests");
  const pin = codeField(page);
  const wrongPin = page.getByText("Code PIN incorrect").first();
  await pin.fill("111111");
  await expect(wrongPin).toBeVisible();
  await expect(pin).toBeFocused();
  // Typed on the keyboard instead of filled, which goes wherever the focus is. It works only if
  // the refused PIN has left the field focused and ready for a new try.
  await page.keyboard.type(PIN);
  await expect(pin).toBeHidden();
  await expect(page).toHaveURL(address);

  await page.reload();
  await pin.fill(PIN);
  await expect(pin).toBeHidden();
  await expect(page).toHaveURL(address);

  await leaveAndReturn(page);
  await context.setOffline(true);
  await pin.fill(PIN);
  await expect(noConnection(page)).toBeVisible();
  // A PIN that could not be checked is cleared, and the same one has to work once the connection
  // is back.
  await expect(pin).toHaveValue("");
  await context.setOffline(false);
  await pin.fill(PIN);
  await expect(pin).toBeHidden();
  await expect(page).toHaveURL(address);
});

test("what was being filled in is still there after the PIN, and out of reach until then", async ({
  page,
}) => {
  await signIn(page, WITH_PIN, "/reimbursements");
  const pin = codeField(page);
  await pin.fill(PIN);
  await page.getByRole("button", { name: "Ajouter" }).first().click();
  const amount = page.getByLabel("Montant payé");
  await amount.fill("12500");

  const chooser = page.waitForEvent("filechooser");
  await page.getByRole("dialog").getByRole("button", { name: "Ajouter" }).click();
  // Leaving while a file is being chosen must not bring up the PIN: the file's name is expected
  // next with no PIN entered in between.
  await leaveAndReturn(page);
  await (await chooser).setFiles({
    name: "facture.pdf",
    mimeType: "application/pdf",
    buffer: Buffer.from("%PDF"),
  });
  await expect(page.getByText("facture.pdf")).toBeVisible();

  await leaveAndReturn(page);
  await expect(pin).toBeFocused();
  await expect(amount).toBeHidden();
  // Neither key may get past the PIN: Escape must not close the dialog underneath, and Shift+Tab
  // must not carry the entry off, as the amount and the file are expected unchanged afterwards.
  await page.keyboard.press("Escape");
  await page.keyboard.press("Shift+Tab");
  await pin.fill(PIN);
  await expect(pin).toBeHidden();
  await expect(amount).toHaveValue("12500");
  await expect(page.getByText("facture.pdf")).toBeVisible();
});
