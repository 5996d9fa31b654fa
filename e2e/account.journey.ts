/*
 * Changes an account through its pages and then checks that the change holds, after a reload, in a
 * downloaded file or through the server's interface. The tests use the server fixture to slow down
 * or spoil answers and the browser context to cut the connection, so that saving is also tried
 * when it goes badly.
 */
import { readFile } from "node:fs/promises";
import { CLARISSE, WITH_NEWS } from "../server/testServer";
import { expect, test } from "./server";
import { signIn } from "./steps";

test.use({ viewport: { width: 390, height: 800 } });

test("changes made one right after the other are all kept", async ({ page, server }) => {
  await signIn(page, CLARISSE, "/account");
  // Holds back each matching PUT for 700 ms, so the later changes are made while an earlier one is
  // still under way. An answer or request that carried old values would then undo one of them.
  await server.control("POST", "faults", { pathPattern: "me/user", method: "PUT", delayMs: 700 });
  const choices = page.getByTestId("user-usernotification-section").getByRole("switch");
  await choices.nth(0).click();
  await choices.nth(1).click();
  await page.getByLabel("Prénom").fill("Clarisse Marie");
  await page.getByRole("button", { name: "Sauvegarder" }).first().click();
  await expect(page.getByRole("heading", { name: "Mme Clarisse Marie ESSOMBA" })).toBeVisible();

  // After a reload, what was held only in the open page is gone, so it can't satisfy the checks
  // below.
  await page.reload();
  await expect(page.getByLabel("Prénom")).toHaveValue("Clarisse Marie");
  for (const choice of await choices.all()) await expect(choice).toBeChecked();
});

test("a PIN is asked for once the server has it, and not after it was removed", async ({ page, context }) => {
  await signIn(page, CLARISSE, "/account/security");
  const pin = page.getByRole("switch");
  const dialog = page.getByRole("dialog", { name: "Définir votre code PIN" });
  await pin.click();
  // Four digits are turned down with a message, as a PIN has six.
  await dialog.getByRole("textbox").fill("1357");
  await dialog.getByRole("button", { name: "Sauvegarder" }).click();
  await expect(page.getByText("Code à 6 chiffres").last()).toBeVisible();
  await dialog.getByRole("textbox").fill("135790");
  await context.setOffline(true);
  await dialog.getByRole("button", { name: "Sauvegarder" }).click();
  await expect(page.getByText("Pas de connexion").last()).toBeVisible();
  // The dialog stays open after the failure, and saving again below sends the PIN without it being
  // typed anew.
  await expect(dialog).toBeVisible();

  await context.setOffline(false);
  await dialog.getByRole("button", { name: "Sauvegarder" }).click();
  await expect(dialog).toBeHidden();
  await expect(pin).toBeChecked();

  await page.reload();
  // The lock now stands before the page, and the switch can be reached only after the PIN.
  await page.getByRole("textbox", { name: /^Code/ }).fill("135790");
  await pin.click();
  await expect(pin).not.toBeChecked();
  await page.reload();
  await expect(pin).not.toBeChecked();
});

test("the export arrives as a file that holds the chosen records", async ({ page, server }) => {
  await signIn(page, CLARISSE, "/account/management");
  await page.getByRole("button", { name: "Exporter" }).click();
  const dialog = page.getByRole("dialog", { name: "Exporter vos données" });
  const json = dialog.getByRole("button", { name: "FHIR (JSON)" });

  let downloads = 0;
  page.on("download", () => downloads++);
  const webPage = { body: "<!doctype html>Pay for your data", contentType: "text/html" };
  // Tries a web page in place of the data, then a server error. Each fault is used up by one
  // request, so the third press gets a real export.
  for (const fault of [webPage, { failStatus: 500 }]) {
    await server.control("POST", "faults", { pathPattern: "patient/export", times: 1, ...fault });
    await json.click();
    await expect(page.getByText("Vos données n'ont pas pu être exportées").last()).toBeVisible();
  }

  await dialog.getByRole("switch").nth(1).click();
  // The wait starts before the press, as a quick download could otherwise be missed.
  const [file] = await Promise.all([page.waitForEvent("download"), json.click()]);
  expect(file.suggestedFilename()).toBe("talvo-export.json");
  const { entry } = JSON.parse(await readFile(await file.path(), "utf8"));
  const patients = entry.filter(
    ({ resource }: { resource: { resourceType: string } }) => resource.resourceType === "Patient",
  );
  expect(patients.map(({ resource }: { resource: { id: string } }) => resource.id)).toEqual([
    "patient-001",
    "patient-003",
    "patient-004",
  ]);
  await expect(dialog).toBeHidden();
  // Neither failed attempt may have saved a file, so the count is one after three presses.
  expect(downloads).toBe(1);
});

test("a deleted account is left, and can't be entered again", async ({ page, server }) => {
  // Signed in before the deletion, so that its 401 below shows that sessions on other devices end
  // too.
  const otherDevice = await server.signIn(...WITH_NEWS);
  await signIn(page, WITH_NEWS, "/account/management");
  await page.getByRole("button", { name: "Supprimer" }).click();
  const reasons = page.getByRole("dialog", { name: "Supprimer le compte" });
  const leave = reasons.getByRole("button", { name: "Supprimer le compte" });
  await expect(leave).toBeDisabled();
  await reasons.getByRole("switch").nth(2).click();
  await leave.click();

  const confirmation = page.getByRole("dialog", { name: "Confirmer la suppression" });
  await confirmation.getByRole("textbox").fill("12345");
  const confirm = confirmation.getByRole("button", { name: "Supprimer définitivement" });
  await expect(confirm).toBeDisabled();
  await confirmation.getByRole("button", { name: "Renvoyer le code" }).click();
  // The click waits until the button is enabled, for which five digits weren't enough.
  await confirm.click();
  await page.getByRole("dialog", { name: "Compte supprimé" }).press("Escape");
  await expect(page).toHaveURL(/\/auth\/login/);

  expect((await otherDevice.get("patient/notifications")).status).toBe(401);
  await expect(server.signIn(...WITH_NEWS)).rejects.toThrow();
  // Another person's account must be untouched by the deletion.
  const neighbour = await server.signIn(...CLARISSE);
  expect((await neighbour.get("patient/records/me")).status).toBe(200);
});
