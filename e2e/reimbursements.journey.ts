/*
 * Sends reimbursement requests with a file attached under poor conditions: a large photograph, a
 * lost answer, a reload halfway, a connection that drops. prepareReimbursement fills in the form
 * and leaves the last press to the test, which first arranges its fault or its listener. What
 * arrived is then read from the page or, in the last test, from the server.
 */
import type { Page } from "@playwright/test";
import type { Claim } from "fhir/r4";
import { prepareReimbursement } from "./reimbursement";
import { expect, test } from "./server";
import { signIn } from "./steps";

const CLARISSE = ["237 612345678", "1988-12-12"] as const;
/**
 * The buffer has the size of a photograph but isn't a picture. The test that needs a real one puts
 * its own buffer in its place.
 */
const PHOTOGRAPH = { name: "facture.jpg", mimeType: "image/jpeg", buffer: Buffer.alloc(8_000_000, 7) };

/** As large as what a phone's camera writes, and as uneven. */
async function takePhotograph(page: Page) {
  // Runs in the browser, where there is a canvas. Only plain values come back from there, hence
  // the picture as a string.
  const address = await page.evaluate(() => {
    const canvas = document.createElement("canvas");
    [canvas.width, canvas.height] = [4000, 3000];
    const pen = canvas.getContext("2d");
    // 200,000 squares of 9 by 9 make 16.2 million pixels on a canvas of 12 million. They overlap
    // and leave few even areas, which JPEG would shrink to almost nothing.
    for (let spot = 0; spot < 200_000; spot++) {
      if (pen) pen.fillStyle = `hsl(${Math.random() * 360} 50% 80%)`;
      pen?.fillRect(Math.random() * 4000, Math.random() * 3000, 9, 9);
    }
    return canvas.toDataURL("image/jpeg");
  });
  // A data URL has its header before the comma and the Base64 text after it.
  return Buffer.from(address.split(",")[1], "base64");
}

test("a reimbursement is asked for on a phone, and opens with its photograph", async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await signIn(page, CLARISSE, "/reimbursements");
  const buffer = await takePhotograph(page);
  const save = await prepareReimbursement(page, "12500", { ...PHOTOGRAPH, buffer });
  const request = page.waitForRequest(
    (sent) => sent.method() === "POST" && /reimbursements$/.test(sent.url()),
  );
  await save.click();
  // A slow connection couldn't carry it as the camera wrote it.
  expect((await request).postDataBuffer()?.length).toBeLessThan(buffer.length / 2);
  await page.waitForURL(/\/reimbursements\/[\w-]+$/);
  await expect(page.getByText("Soumise", { exact: true })).toBeVisible();
  await page.getByText("Pièces jointes", { exact: true }).click();
  const download = page.waitForEvent("download");
  await page.getByRole("button", { name: "Télécharger" }).click();
  expect((await download).suggestedFilename()).toBe("facture.jpg");
});

test("a photograph whose sending breaks off waits, outlives the browser and arrives once", async ({
  page,
  context,
}) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await signIn(page, CLARISSE, "/reimbursements");
  const save = await prepareReimbursement(page, "4321", PHOTOGRAPH);
  // The server gets the whole request, and its answer is lost.
  await page.route("**/patient/reimbursements", async (route) => {
    // Other requests to this address, such as the one that reads the list, go on as usual.
    if (route.request().method() !== "POST") return route.fallback();
    await route.fetch();
    await route.abort("connectionreset");
  });
  await save.click();
  const notice = page.getByText("En attente d’envoi", { exact: false });
  await expect(notice).toBeVisible();

  // Offline before the route is lifted, or the old page could send the waiting request again
  // before it is closed.
  await context.setOffline(true);
  await page.unroute("**/patient/reimbursements");
  await page.close();
  // A new page in the same context shares its storage, so it finds what the closed one left
  // waiting.
  const reopened = await context.newPage();
  await reopened.setViewportSize({ width: 390, height: 800 });
  await context.setOffline(false);
  await reopened.goto("/reimbursements");
  // One entry alone: the server already has the request from the first attempt, and sending it
  // again must not add a second. \s also matches the no-break spaces that can group digits.
  await expect(reopened.getByText(/4\s321 XAF/)).toHaveCount(1);
  await expect(reopened.getByText("En attente d’envoi", { exact: false })).toBeHidden();
});

test("a form is still filled in after a reload, but not once it is being sent or its page was left", async ({
  page,
  server,
}) => {
  await signIn(page, CLARISSE, "/reimbursements");
  const save = await prepareReimbursement(page, "4321", PHOTOGRAPH);
  const open = page.getByRole("button", { name: "Ajouter" }).first();
  const amount = page.getByLabel("Montant payé");
  // Kept in a pause of the typing.
  const isKept = () => page.waitForTimeout(3_000);
  await isKept();
  await page.reload();
  await open.click();
  await expect(page.getByText(PHOTOGRAPH.name)).toBeVisible();
  // Holds the answer back for 4 seconds, which gives the reload below a moment when the request
  // has left and nothing has come back.
  await server.control("POST", "faults", { pathPattern: "reimbursements$", method: "POST", delayMs: 4_000 });
  const sent = page.waitForRequest(
    (request) => request.method() === "POST" && /reimbursements$/.test(request.url()),
  );
  await save.click();
  await sent;
  // One second into the delay of four, so the reload falls while the request is on its way.
  await page.waitForTimeout(1_000);
  await page.reload();
  // Exactly one row shows that the reload neither lost the request nor doubled it.
  await expect(page.getByRole("cell", { name: /^RB-\w{8}$/ })).toHaveCount(1);
  await open.click();
  await expect(amount).toHaveValue("");
  await amount.fill("77");
  await isKept();
  await page.keyboard.press("Escape");
  // Goes to another page and back inside the app. The kept 77 must be gone then, whereas a mere
  // reload would have preserved it.
  await page.getByRole("link", { name: "Facturation" }).click();
  await page.getByRole("link", { name: "Remboursements" }).click();
  await open.click();
  await expect(amount).toHaveValue("");
});

test("two requests that differ in their files alone both wait, and both arrive", async ({ page, server }) => {
  await page.setViewportSize({ width: 390, height: 800 });
  // Installed before the page is opened, so that the timers it sets run on the clock that is moved
  // forward later.
  await page.clock.install();
  await signIn(page, CLARISSE, "/reimbursements");
  const clarisse = await server.signIn(...CLARISSE);
  // Picks this test's requests by their amount and returns the sizes of their files. sort()
  // compares as text here, which still puts 1000 before 2000.
  const sizes = async () => {
    const { body } = await clarisse.get("patient/reimbursements");
    return body
      .filter(({ item }: Claim) => item?.[0].net?.value === 4321)
      .map(({ supportingInfo }: Claim) => supportingInfo?.[0].valueAttachment?.size)
      .sort();
  };
  await server.control("POST", "faults", {
    pathPattern: "patient/reimbursements$",
    method: "POST",
    dropConnection: "before",
  });
  for (const size of [1000, 2000]) {
    // Name, type and amount are the same both times and only the length differs, so requests told
    // apart without their files would be taken for one.
    const buffer = Buffer.alloc(size, 7);
    const save = await prepareReimbursement(page, "4321", { ...PHOTOGRAPH, name: "facture.pdf", buffer });
    await save.click();
    await expect(save).toBeHidden();
  }
  await expect(page.getByText("(2)")).toBeVisible();
  await server.control("DELETE", "faults");
  // Moves the page's clock on by five minutes, so a retry that is due within that time happens
  // now.
  await page.clock.fastForward(300_000);
  await expect.poll(sizes).toEqual([1000, 2000]);
  await expect(page.getByText("En attente d’envoi", { exact: false })).toBeHidden();
});
