import { CLARISSE } from "../server/testServer";
import { expect, test } from "./server";
import { passFirstUse, signIn } from "./steps";

for (const [name, answer] of Object.entries({
  nothing: undefined,
  "a failure": { status: 500, body: "" },
  nonsense: { status: 200, contentType: "application/json", body: '{"theme":[5]}' },
})) {
  test(`the start ends when the server answers ${name}`, async ({ page }) => {
    await page.route("**/api/**", (route) => answer && route.fulfill(answer));
    await page.goto("/");
    await passFirstUse(page);
    await expect(page.getByLabel("Numéro de téléphone")).toBeVisible();
  });
}

test("the address first asked for survives the start, and going back leaves the application", async ({
  page,
}) => {
  await page.goto("/auth/register?from=poster");
  await passFirstUse(page);
  await expect(page).toHaveURL(/\/auth\/register\?from=poster$/);

  await page.goto("about:blank");
  await page.goto("/");
  await expect(page).toHaveURL(/\/auth\/login$/);
  await page.goBack();
  await expect(page).toHaveURL("about:blank");
});

test("pages never opened before work without a connection", async ({ page, context }) => {
  await signIn(page, CLARISSE);
  const keptFiles = () =>
    page.evaluate(async () => {
      const [name] = await caches.keys();
      return name ? (await (await caches.open(name)).keys()).length : 0;
    });
  await expect.poll(keptFiles, { timeout: 40_000 }).toBeGreaterThan(50);

  await context.setOffline(true);
  await page.goto("/account/security");
  await expect(page.getByText("Sécurité").first()).toBeVisible();
});

test("an unknown address says so and leads home", async ({ page }) => {
  await page.goto("/nothing/here");
  await passFirstUse(page);
  await expect(page.getByText("404")).toBeVisible();
  await page.getByRole("link").click();
  await expect(page).toHaveURL(/\/auth\/login$/);
});
