import { CLARISSE, WITH_PIN } from "../server/testServer";
import { expect, test } from "./server";
import { askForCode, signIn } from "./steps";

test("another open tab follows to the sign-in page, and then to the next user's PIN", async ({
  page,
  context,
}) => {
  await signIn(page, CLARISSE);
  const other = await context.newPage();
  await other.goto("/appointments");
  const signOut = (tab: typeof page) => tab.getByRole("button", { name: "Se déconnecter" }).last();
  await expect(signOut(other)).toBeVisible();

  await signOut(page).click();
  await expect(other).toHaveURL(/\/auth\/login$/);
  await expect(signOut(other)).toBeHidden();

  await askForCode(page, WITH_PIN);
  await expect(other.getByRole("textbox", { name: /^Code/ })).toBeVisible();
  await expect(other).toHaveURL(/\/dashboard$/);
});
