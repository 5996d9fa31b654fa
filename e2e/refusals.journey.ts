/*
 * Makes changes offline that the server then refuses with 422, and checks that a notice tells of
 * it and that the page takes back what it had shown. The order matters in both kinds of test: act
 * offline, set the fault, and only then restore the connection, or the change could be accepted
 * before the fault is there.
 */
import { CLARISSE, WITH_NEWS } from "../server/testServer";
import { expect, test } from "./server";
import { signIn } from "./steps";
import { WRITES } from "./writes";

test("what was done offline and then refused is told, and stays until it is read", async ({
  page,
  context,
  server,
}) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await signIn(page, WITH_NEWS, "/notifications");
  const news = page.getByText("Une facture a été émise");
  await expect(news).toBeVisible();
  await context.setOffline(true);
  await news.click();
  await server.control("POST", "faults", {
    pathPattern: "patient/notifications",
    method: "PUT",
    failStatus: 422,
    body: JSON.stringify({ error: "Refused", code: "refused" }),
  });
  await context.setOffline(false);

  const notice = page.getByRole("dialog", { name: "Non effectué" });
  await expect(notice.getByText("Une modification n'a pas été enregistrée.")).toBeVisible();
  // Not yet acknowledged, so the notice has to survive this reload. After the button is pressed,
  // the next reload must not bring it back.
  await page.reload();
  await notice.getByRole("button", { name: "J'ai lu ce message" }).click();
  await expect(notice).toBeHidden();
  await page.reload();
  // Waits until the page is drawn again, as a notice is also missing from a page that is still
  // empty.
  await expect(page.getByRole("banner")).toBeVisible();
  await expect(notice).toBeHidden();
});

/** What the page of each write shows of it before the server has refused it. */
const SHOWN = {
  "a cancelled appointment": "Annulé",
  "a coverage": "NKS-77",
  "the own name": "Mme Clara ESSOMBA",
};

for (const [name, text] of Object.entries(SHOWN)) {
  test(`a page that is open shows no longer what was refused: ${name}`, async ({ page, context, server }) => {
    // The keys of SHOWN must exist in WRITES too. prepare leaves the last press to the test, which
    // makes it offline.
    const { path, prepare, method, url } = WRITES[name];
    await page.setViewportSize({ width: 390, height: 800 });
    await signIn(page, CLARISSE, path);
    const last = await prepare(page);
    await context.setOffline(true);
    await last.click();
    const shown = page.getByRole("main").getByText(text, { exact: true });
    await expect(shown).toBeVisible();
    const body = JSON.stringify({ error: "Refused", code: "refused" });
    await server.control("POST", "faults", { pathPattern: url, method, failStatus: 422, body });
    await context.setOffline(false);
    await page.getByRole("dialog", { name: "Non effectué" }).getByRole("button").last().click();
    await expect(shown).toBeHidden();
  });
}
