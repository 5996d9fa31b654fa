/*
 * Checks how the application starts and renews itself when answers, scripts, storage or the
 * connection are missing. Simple cases intercept requests in the browser; those about a new build
 * serve a temporary copy of the build from a server of their own and change its files while the
 * browser still holds the old ones. In these the service worker must control the page before the
 * files change, and the server and folder are removed at the end. Texts are looked up in French,
 * the language that the first-use steps choose.
 */
import { cp, mkdtemp, readdir, readFile, rename, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import path from "node:path";
import { CLARISSE, startTestServer } from "../server/testServer";
import { expect, test } from "./server";
import { passFirstUse, signIn } from "./steps";

// Undefined stands for a server that never answers, the other two for answers that the application
// can't use.
for (const [name, answer] of Object.entries({
  nothing: undefined,
  "a failure": { status: 500, body: "" },
  nonsense: { status: 200, contentType: "application/json", body: '{"theme":[5]}' },
})) {
  test(`the start ends when the server answers ${name}`, async ({ page }) => {
    // A route that is neither fulfilled nor continued stays pending, which is how "nothing" is
    // played.
    await page.route("**/api/**", (route) => answer && route.fulfill(answer));
    await page.goto("/");
    await passFirstUse(page);
    await expect(page.getByLabel("Numéro de téléphone")).toBeVisible();
  });
}

test("the introduction comes also when what it is built on comes last", async ({ page }) => {
  // The promise's executor runs at once and replaces this empty function, so arrive() below
  // releases the held script.
  let arrive = () => {};
  const isDue = new Promise<void>((resolve) => (arrive = resolve));
  await page.route("**/sign-in-*.js", async (route) => {
    await isDue;
    await route.continue();
  });
  // Waited for from before the page is opened, or the response could pass unnoticed.
  const introduction = page.waitForResponse("**/Onboarding-*.js");
  await page.goto("/");
  await introduction;
  // The steps of passFirstUse are taken singly here, to look at the progress bar between them
  // while the sign-in script is held back.
  await page.getByText("Français").click();
  await expect(page.getByRole("progressbar")).toBeVisible();
  arrive();
  await page.getByText("Passer").click();
  await expect(page.getByLabel("Numéro de téléphone")).toBeVisible();
});

test("the address first asked for survives the start, and going back leaves the application", async ({
  page,
}) => {
  await page.goto("/auth/register?from=poster");
  await passFirstUse(page);
  await expect(page.getByLabel("Prénom")).toBeVisible();
  await expect(page).toHaveURL(/\/auth\/register\?from=poster$/);

  // Puts a known entry into the history. One step back must reach it, so the way from "/" to the
  // sign-in page may not leave an entry of its own.
  await page.goto("about:blank");
  await page.goto("/");
  await expect(page).toHaveURL(/\/auth\/login$/);
  await page.goBack();
  await expect(page).toHaveURL("about:blank");
});

test("each file is fetched once, and pages never opened before work without a connection", async ({
  page,
  context,
  server,
}) => {
  await signIn(page, CLARISSE);
  const keptFiles = () =>
    page.evaluate(async () => {
      // Counts the files in the first cache, or 0 while the browser has none yet.
      const [name] = await caches.keys();
      return name ? (await (await caches.open(name)).keys()).length : 0;
    });
  // The cache fills in the background, so the test waits for it before it reads the server's list
  // of requests.
  await expect.poll(keptFiles, { timeout: 40_000 }).toBeGreaterThan(50);
  const { body } = await server.control("GET", "requests");
  const files = body
    .map(({ url }: { url: string }) => url)
    .filter((url: string) => /^\/(_expo|assets)\//.test(url));
  expect(files.length).toBeGreaterThan(50);
  // The set drops repeats, so a file fetched twice makes the left list longer and the comparison
  // names it.
  expect(files).toEqual([...new Set(files)]);

  await context.setOffline(true);
  await page.goto("/account/security");
  await expect(page.getByText("Sécurité").first()).toBeVisible();
});

test("a new build takes the place of the one that the browser kept", async ({
  page,
  context,
  appDirectory,
}) => {
  const folder = await mkdtemp(path.join(tmpdir(), "build-"));
  // Without the packed copies, which would still hold the old content.
  await cp(appDirectory, folder, { recursive: true, filter: (file) => !/\.(br|gz)$/.test(file) });
  // A string as the pattern replaces the first match alone, which is enough for the opening html
  // tag.
  const change = async (name: string, from: string | RegExp, to: string) => {
    const file = path.join(folder, name);
    await writeFile(file, (await readFile(file, "utf8")).replace(from, to));
  };
  const server = await startTestServer({ appDirectory: folder });
  const build = () => page.locator("html").getAttribute("data-build");

  await page.goto(server.origin);
  await passFirstUse(page);
  // Until a worker controls the page, the browser has no kept build that the new one could
  // replace.
  await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
  await change("index.html", "<html", '<html data-build="new"');
  // A browser installs a new worker when the script's content differs, so the changed version is
  // what sets the renewal going. The mark in index.html only shows which build is on the screen.
  await change("sw.js", /"version":"\w+"/, '"version":"new"');
  // The browser looks for a newer worker only once the page has been left alone for a moment.
  await expect
    .poll(
      async () => {
        // Reloads at each look, as an open page would keep its old mark. The pauses are 3, 6 and
        // 12 seconds, and 12 from then on.
        await page.reload();
        return build();
      },
      // A busy machine needs longer moments.
      { intervals: [3_000, 6_000, 12_000], timeout: 75_000 },
    )
    .toBe("new");

  // Without a connection the page can come only from what the browser keeps, so the new build must
  // be stored and not merely fetched.
  await context.setOffline(true);
  await page.reload();
  expect(await build()).toBe("new");
  await expect(page.getByLabel("Numéro de téléphone")).toBeVisible();
  await server.stop();
  await rm(folder, { recursive: true });
});

/** What a new version leaves of the one before: none of its scripts. */
async function release(folder: string) {
  const scripts = path.join(folder, "_expo/static/js");
  // Renaming the folder makes the old script addresses lead nowhere, and the files are rewritten
  // below to name the new one. Must run while the server is serving this folder and after the
  // browser has loaded the old build.
  await rename(path.join(scripts, "web"), path.join(scripts, "new"));
  const files = (await readdir(path.join(scripts, "new"))).map((name) => path.join(scripts, "new", name));
  for (const file of [...files, path.join(folder, "index.html"), path.join(folder, "sw.js")])
    await writeFile(
      file,
      (await readFile(file, "utf8"))
        .replaceAll("static/js/web", "static/js/new")
        .replace(/"version":"\w+"/, '"version":"new"'),
    );
}

test("what only the browser's old build has comes from the new one", async ({ page, appDirectory }) => {
  const folder = await mkdtemp(path.join(tmpdir(), "build-"));
  await cp(appDirectory, folder, { recursive: true, filter: (file) => !/\.(br|gz)$/.test(file) });
  const server = await startTestServer({ appDirectory: folder });
  // Who saves data keeps no page before it is opened.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, "connection", { value: { saveData: true } }),
  );
  await signIn(page, CLARISSE, server.origin);
  const add = page.getByRole("button", { name: "Ajouter un dépendant" });
  const openMenu = () => page.getByRole("button", { name: "Dépendants" }).click();
  await openMenu();
  await expect(add).toBeVisible();
  await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
  await release(folder);

  // The load event is awaited from before the press, because the press itself must bring the page
  // anew when its script is gone.
  const renewed = page.waitForEvent("load");
  await add.click();
  await renewed;
  // The reload has closed the menu, so it is opened again before the second press, which now finds
  // its script.
  await openMenu();
  await add.click();
  await expect(page.getByRole("dialog", { name: "Créer un dépendant" })).toBeVisible();
  await server.stop();
  await rm(folder, { recursive: true });
});

test("a page that only the browser's old build has opens from the new one", async ({
  page,
  appDirectory,
}) => {
  const folder = await mkdtemp(path.join(tmpdir(), "build-"));
  await cp(appDirectory, folder, { recursive: true, filter: (file) => !/\.(br|gz)$/.test(file) });
  const server = await startTestServer({ appDirectory: folder });
  // Who saves data keeps no page before it is opened.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, "connection", { value: { saveData: true } }),
  );
  await page.goto(server.origin);
  await passFirstUse(page);
  await page.waitForFunction(() => navigator.serviceWorker.controller !== null);

  await release(folder);
  // The connection is lost before the browser has the new build.
  await server.control("POST", "faults", { pathPattern: "^/sw\\.js", dropConnection: "before" });
  const isMissed = () => page.waitForRequest((request) => request.method() === "HEAD");

  await page.goto(`${server.origin}/auth/register`);
  // Each call waits for a request made after it, so two in a row prove that the page asks again
  // and doesn't stop at one attempt.
  await isMissed();
  await isMissed();
  await server.control("DELETE", "faults");
  await expect(page.getByLabel("Prénom")).toBeVisible({ timeout: 60_000 });
  await server.stop();
  await rm(folder, { recursive: true });
});

test("a page first opened without a connection says what it waits for, and comes with the connection", async ({
  page,
  context,
}) => {
  await page.addInitScript(() =>
    Object.defineProperty(navigator, "connection", { value: { saveData: true } }),
  );
  await signIn(page, CLARISSE);
  // The link must be there before the connection goes, since the page behind it is to be opened
  // for the first time offline.
  await page.locator('a[href="/invoices"]').first().waitFor();
  await context.setOffline(true);
  await page.locator('a[href="/invoices"]').first().click();
  const notice = page.getByText("Cette page n'est pas encore sur votre appareil");
  await expect(notice).toBeVisible();
  // Reloading by hand doesn't help while offline and must lead to the same notice, not to a blank
  // page.
  await page.getByRole("button", { name: "Recharger" }).click();
  await expect(notice).toBeVisible();
  // No press follows: the page has to notice the connection and load by itself.
  await context.setOffline(false);
  await expect(page.getByText("Total facturé")).toBeVisible();
});

test("a language chosen without a connection waits for it, and the pages stay readable until then", async ({
  page,
  context,
}) => {
  await page.addInitScript(() =>
    Object.defineProperty(navigator, "connection", { value: { saveData: true } }),
  );
  await page.setViewportSize({ width: 1400, height: 800 });
  await signIn(page, CLARISSE);
  const link = (name: string) => page.getByRole("navigation").getByRole("link", { name });
  await link("Rendez-vous").waitFor();
  await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
  await context.setOffline(true);
  await page.getByRole("combobox", { name: /langue/ }).click();
  await page.getByRole("option", { name: "English" }).click();

  // English isn't on the device yet, so the reload must still show French. Once connected the page
  // changes without a reload, and the last reload shows that the choice was kept.
  await page.reload();
  await expect(link("Rendez-vous")).toBeVisible({ timeout: 10_000 });
  await context.setOffline(false);
  await expect(link("Appointments")).toBeVisible();
  await page.reload();
  await expect(link("Appointments")).toBeVisible();
});

test("a first visit goes on after a long time without a connection", async ({ page }) => {
  const introduction = "**/Onboarding-*.js";
  // Aborting this one script plays the lost connection, while the rest of the page still loads.
  await page.route(introduction, (route) => route.abort());
  await page.goto("/");
  await page.getByText("Français").click();
  const reload = page.getByRole("button", { name: "Recharger" });
  await expect(reload).toBeVisible({ timeout: 15_000 });
  // Until the page has given up trying by itself.
  await page.waitForTimeout(15_000);
  await page.unroute(introduction);
  await reload.click();
  await page.getByText("Passer").click();
  await expect(page.getByLabel("Numéro de téléphone")).toBeVisible();
});

for (const [name, answer] of Object.entries({
  nothing: { status: 404 },
  "a page": { status: 200, contentType: "text/html", body: "<!DOCTYPE html><p>Not here</p>" },
}))
  test(`a new version takes over during the first visit where the host has ${name} for the old files`, async ({
    page,
  }) => {
    // Counts page loads. During the first one the sign-in script gets the host's substitute
    // answer; from the second on it is let through, as if the new version had arrived.
    let starts = 0;
    page.on("request", (request) => {
      if (request.isNavigationRequest()) starts++;
    });
    await page.route("**/sign-in-*.js", (route) => (starts > 1 ? route.continue() : route.fulfill(answer)));
    await page.goto("/");
    // goto has already waited for the first load event, so this one catches the reload that
    // follows the missing script.
    const renewed = page.waitForEvent("load");
    await page.getByText("Français").click();
    await renewed;
    // The reload starts the first visit over, so the language is asked for again.
    await passFirstUse(page);
    await expect(page.getByLabel("Numéro de téléphone")).toBeVisible();
  });

test("a browser that keeps nothing lets in and out", async ({ page }) => {
  await page.addInitScript(() => {
    // Merely reading one of these properties throws, as in a browser that denies storage, so code
    // that only tests for their presence meets the error too.
    for (const name of ["sessionStorage", "localStorage", "indexedDB", "caches"])
      Object.defineProperty(window, name, {
        get() {
          throw new DOMException("Denied", "SecurityError");
        },
      });
  });
  await signIn(page, CLARISSE);
  await page.getByRole("button", { name: "Se déconnecter" }).last().click();
  await expect(page).toHaveURL(/\/auth\/login$/);
});

test("an unknown address says so and leads home", async ({ page }) => {
  await page.goto("/nothing/here");
  await passFirstUse(page);
  await expect(page.getByText("404")).toBeVisible();
  // Without a name the locator must match a single link, or Playwright refuses the click.
  await page.getByRole("link").click();
  await expect(page).toHaveURL(/\/auth\/login$/);
});
