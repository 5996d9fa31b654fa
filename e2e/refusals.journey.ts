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
  await page.reload();
  await notice.getByRole("button", { name: "J'ai lu ce message" }).click();
  await expect(notice).toBeHidden();
  await page.reload();
  await expect(page.getByRole("banner")).toBeVisible();
  await expect(notice).toBeHidden();
});

test("a page that is open shows no longer what was refused", async ({ page, context, server }) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await signIn(page, CLARISSE, "/appointments");
  const cancel = await WRITES["a cancelled appointment"].prepare(page);
  await context.setOffline(true);
  await cancel.click();
  const cancelled = page.getByRole("main").getByText("Annulé", { exact: true });
  await expect(cancelled).toBeVisible();
  await server.control("POST", "faults", {
    pathPattern: "patient/appointments",
    method: "PUT",
    failStatus: 409,
    body: JSON.stringify({ error: "Refused", code: "refused" }),
  });
  await context.setOffline(false);
  await page.getByRole("dialog", { name: "Non effectué" }).getByRole("button").last().click();
  await expect(cancelled).toBeHidden();
  await expect(page.getByRole("main").getByText("En attente")).toBeVisible();
});
