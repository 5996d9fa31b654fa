import type { Page } from "@playwright/test";
import { test as base } from "../server";
import { bundleDataLayer } from "./bundle";

/** A browser whose tabs hold the data layer alone, with and without a connection. */
interface Device {
  open: () => Promise<Page>;
  restart: (page: Page) => Promise<void>;
  connect: (isOnline: boolean) => Promise<void>;
}

const html = (isOnline: boolean) => `<!doctype html><title>Data layer</title><div id="root"></div>
<script>Object.defineProperty(navigator, "onLine", { value: ${isOnline}, configurable: true })</script>
<script src="/entry.js"></script>`;

const hasStarted = (page: Page) => page.waitForFunction(() => "app" in window);

export const test = base.extend<{ device: Device }, { script: string }>({
  script: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the fixtures in use from the pattern
    async ({}, use) => use(await bundleDataLayer()),
    { scope: "worker" },
  ],

  device: async ({ context, baseURL, script }, use) => {
    let isConnected = true;
    // The page stands below the backend's address, and opens without a connection too.
    await context.route(
      (url) => url.origin === baseURL && !url.pathname.startsWith("/api/"),
      (route) =>
        route.request().url().endsWith("/entry.js")
          ? route.fulfill({ contentType: "text/javascript", body: script })
          : route.fulfill({ contentType: "text/html", body: html(isConnected) }),
    );

    await use({
      async open() {
        const page = await context.newPage();
        await page.goto("/");
        await hasStarted(page);
        return page;
      },

      async restart(page) {
        await page.evaluate(() => window.app.saveStores());
        await page.reload();
        await hasStarted(page);
      },

      async connect(isOnline) {
        isConnected = isOnline;
        await context.setOffline(!isOnline);
        // The browser's own emulation is forgotten by `navigator.onLine` when a page reloads.
        const tell = (value: boolean) => {
          Object.defineProperty(navigator, "onLine", { value, configurable: true });
          window.dispatchEvent(new Event(value ? "online" : "offline"));
        };
        await Promise.all(context.pages().map((page) => page.evaluate(tell, isOnline)));
      },
    });
  },
});

export { expect } from "../server";
