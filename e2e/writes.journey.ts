/*
 * Makes a test of each pair of a write from WRITES and a situation from CASES, apart from the
 * pairs that make no sense together. A test brings the page to the last press of the write,
 * empties the server's log of requests and hands over to the case. The case sets faults on the
 * server, presses, and moves the page's clock on instead of waiting. The log then shows what
 * really arrived, and the page what the user was told. The last tests repeat a dose on phones
 * whose clock is wrong.
 */
import type { BrowserContext, Locator, Page } from "@playwright/test";
import { CLARISSE, type TestServer } from "../server/testServer";
import { expect, test } from "./server";
import { askForCode, signIn } from "./steps";
import { WRITES, type Write } from "./writes";

interface Situation {
  page: Page;
  context: BrowserContext;
  server: TestServer;
  write: Write;
  last: Locator;
}

/** So long the user waits before a message tells that the write does, too. */
const SILENCE = 9_000;
/** After that a write that can't wait is given up. */
const LONG_SILENCE = 61_000;
/** The first pause before a write is tried again. */
const RETRY = 31_000;

const WAITS = /^Enregistré sur cet appareil/;
const FAILED =
  /^Une erreur s'est produite|^Pas de connexion|^Le serveur n'a pas répondu|n'ont pas pu|n'a pas pu|a échoué|Échec|Impossible/;

/**
 * Counts what the server has accepted: an answer of 300 or more, as from a 500 or 401 fault, is no
 * arrival. The query is cut off and the rest must be equal, so a write to patient/records isn't
 * mixed up with patient/records/patient-003.
 */
const arrivals = async ({ server, write }: Situation) => {
  const { body } = await server.control("GET", "requests");
  const isArrival = ({ method, url, status }: { method: string; url: string; status: number }) =>
    method === write.method && url.split("?")[0] === `/api/${write.url}` && status < 300;
  return body.filter(isArrival).length;
};

const arrivesOnce = async (situation: Situation) => {
  await expect.poll(() => arrivals(situation)).toBe(1);
};

/**
 * The pattern allows a query at its end but no further path: a fault for patient/account leaves
 * patient/account/deletion-code alone.
 */
const spoil = ({ server, write }: Situation, fault: object) =>
  server.control("POST", "faults", {
    method: write.method,
    pathPattern: `/api/${write.url}(\\?|$)`,
    ...fault,
  });

const isSaid = async ({ page, write }: Situation, text: RegExp) => {
  if (!write.isSilent) await expect(page.getByText(text).last()).toBeVisible();
};

/**
 * Has to be called before the press, since it sees only requests that start after the call. Its
 * promise is awaited later.
 */
const isSent = ({ page, write }: Situation) =>
  page.waitForRequest(
    (request) => request.method() === write.method && request.url().includes(`/api/${write.url}`),
  );

/** Nothing was sent, and the user knows it. */
async function isToldAsFailed(situation: Situation) {
  await isSaid(situation, FAILED);
  expect(await arrivals(situation)).toBe(0);
  await situation.server.control("DELETE", "faults");
}

/** The server gets the request, and its answer is lost. */
async function loseAnswer({ page, write }: Situation) {
  let isLost = false;
  await page.route(`**/api/${write.url}`, async (route) => {
    if (isLost || route.request().method() !== write.method) return route.fallback();
    // Set before the first wait, so that a retry which comes during the fetch already passes
    // through.
    isLost = true;
    await route.fetch();
    await route.abort("connectionreset");
  });
}

/** What the device still has to send, and what it has to tell of as not done. */
const countLeft = (page: Page) =>
  page.evaluate(async () => {
    // This function runs in the browser and can't see the constants of this module, so it names
    // the store and the keys itself.
    const open = indexedDB.open("talvo");
    await new Promise((resolve) => open.addEventListener("success", resolve));
    const keys = open.result.transaction("values").objectStore("values").getAllKeys();
    await new Promise((resolve) => keys.addEventListener("success", resolve));
    open.result.close();
    return keys.result.filter((key) => /^(queue-ticket|refused-writes)\//.test(String(key))).length;
  });

/** Not of those who are still signing in. */
const ENDED = "after the session has ended";

/** Those that can't wait are pressed again. */
const LOST = "though the answer was lost";

const CASES: Record<string, (situation: Situation) => Promise<void>> = {
  async "while the server fails, and then without a connection"(situation) {
    const { page, context, write, last } = situation;
    await spoil(situation, { failStatus: 500 });
    await last.click();
    // No message is expected here: the write goes out by itself once the fault is lifted and the
    // pause is over.
    if (write.keepsTrying) {
      await situation.server.control("DELETE", "faults");
      await page.clock.fastForward(RETRY);
      return arrivesOnce(situation);
    }
    await isToldAsFailed(situation);
    await context.setOffline(true);
    await last.click();
    await isSaid(situation, write.needsConnection ? FAILED : WAITS);
    expect(await arrivals(situation)).toBe(0);
    // With the network back, a kept write leaves by itself, while one that needs the connection
    // must be pressed again. Either way there is one arrival in total, as the failed attempts
    // counted as none.
    await context.setOffline(false);
    if (write.needsConnection) await last.click();
    await arrivesOnce(situation);
  },

  async "with a late answer"(situation) {
    const { page, write, last } = situation;
    await spoil(situation, { delayMs: 5_000, times: 1 });
    const underWay = isSent(situation);
    await last.click();
    // The server's delay of 5 s runs in real time, while the jump of 9 s moves only the page's
    // clock. So the message is due before the answer, provided that the request is out before the
    // jump.
    await underWay;
    await page.clock.fastForward(SILENCE);
    if (!write.needsConnection) await isSaid(situation, WAITS);
    await arrivesOnce(situation);
  },

  async "without any answer"(situation) {
    const { page, server, write, last } = situation;
    await spoil(situation, { delayMs: 120_000 });
    await last.click();
    await page.clock.fastForward(write.needsConnection ? LONG_SILENCE : SILENCE);
    if (write.needsConnection) {
      await isToldAsFailed(situation);
      await last.click();
      return arrivesOnce(situation);
    }
    await isSaid(situation, WAITS);
    await server.control("DELETE", "faults");
    // The reload drops what the page holds in memory, so the write can only come from what the
    // device has stored.
    await page.reload();
    await arrivesOnce(situation);
  },

  async [LOST](situation) {
    const { page, last } = situation;
    await loseAnswer(situation);
    await last.click();
    // More than one arrival is allowed, since the retry may repeat a request that the server has
    // already carried out. What counts is that nothing stays queued or is kept as refused.
    await expect.poll(() => arrivals(situation)).toBeGreaterThan(0);
    await page.clock.fastForward(RETRY);
    await expect.poll(() => countLeft(page)).toBe(0);
  },

  async [ENDED](situation) {
    const { page, server, write, last } = situation;
    // Not for what the page reads meanwhile: its failure would come first, and cover what is to be pressed.
    await spoil(situation, { failStatus: 401 });
    await server.control("POST", "faults", { pathPattern: "^/api/auth/me$", failStatus: 401 });
    await last.click();
    await expect(page.getByText("Votre session a expiré").last()).toBeVisible();
    // The page below can have such a field too.
    const cover = page.getByRole("dialog", { name: "Connexion" });
    await expect(cover.getByLabel("Numéro de téléphone")).toBeVisible();
    const address = page.url();
    await server.control("DELETE", "faults");
    await askForCode(page, write.person ?? CLARISSE);
    if (write.needsConnection) await last.click();
    await arrivesOnce(situation);
    expect(page.url()).toBe(address);
  },

  async "pressed twice, and left at once"(situation) {
    const { page, last, write } = situation;
    await spoil(situation, { delayMs: 500 });
    const underWay = isSent(situation);
    await last.dblclick();
    await underWay;
    await page.goto("/notifications");
    // Nobody has told the user that it was done, which nothing but the answer could.
    if (write.needsConnection) return void expect(await arrivals(situation)).toBeLessThan(2);
    await arrivesOnce(situation);
    await expect(page).toHaveURL(/\/notifications$/);
  },
};

test.use({ viewport: { width: 390, height: 800 } });

for (const [name, write] of Object.entries(WRITES)) {
  for (const [when, happens] of Object.entries(CASES)) {
    if ((write.isSignedOut && when === ENDED) || (write.needsConnection && when === LOST)) continue;
    test(`${name}, ${when}`, async ({ page, context, server }) => {
      // Comes before the first page is loaded, so that its timers run on the clock that the cases
      // move.
      await page.clock.install();
      if (!write.isSignedOut) await signIn(page, write.person ?? CLARISSE, write.path);
      const last = await write.prepare(page);
      await expect(last).toBeVisible();
      await server.control("DELETE", "requests");
      await happens({ page, context, server, write, last });
    });
  }
}

// Minus 3 makes the clock three hours slow, and 0.1 makes it six minutes fast.
for (const hours of [-3, 0.1, 50]) {
  test(`one press is one dose, on a phone whose clock is ${hours} hours fast`, async ({
    page,
    context,
    server,
  }) => {
    const write = WRITES["a dose"];
    await page.clock.install({ time: Date.now() + hours * 3_600_000 });
    await signIn(page, CLARISSE, write.path);
    // A second client reads the doses from the server itself, whatever the page shows.
    const clarisse = await server.signIn(...CLARISSE);
    const doses = async () => (await clarisse.get(write.url)).body.intakes.length;
    const before = await doses();
    const last = await write.prepare(page);
    await loseAnswer({ page, context, server, write, last });
    await last.click();
    await expect(page.getByText(WAITS).last()).toBeVisible();
    await page.clock.fastForward(RETRY);
    await page.reload();
    await expect(last).toBeVisible();
    expect(await doses()).toBe(before + 1);
    // Up to here the press and its retry must count as one dose. Now both clocks move on by 62 s,
    // and another press has to count as a second one.
    await server.control("POST", "clock", { ms: 2 * RETRY });
    await page.clock.fastForward(2 * RETRY);
    await last.click();
    await expect.poll(doses).toBe(before + 2);
  });
}
