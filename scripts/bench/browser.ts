import { type BrowserContextOptions, chromium, type LaunchOptions } from "@playwright/test";
import type { ServerOptions } from "../../server/app";
import { startTestServer } from "../../server/testServer";

/** A page of a built application, with its own backend, and how much work it does. */
export async function openBrowser(
  folder: string,
  {
    dataDirectory,
    ...options
  }: BrowserContextOptions & Pick<LaunchOptions, "args"> & Partial<Pick<ServerOptions, "dataDirectory">> = {},
) {
  const server = await startTestServer({ appDirectory: folder, ...(dataDirectory && { dataDirectory }) });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM, args: options.args });
  const context = await browser.newContext({
    baseURL: server.origin,
    serviceWorkers: "block",
    locale: "fr-FR",
    viewport: { width: 1400, height: 900 },
    ...options,
  });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  // The thread's own time: what else the machine does meanwhile doesn't count.
  await devtools.send("Performance.enable", { timeDomain: "threadTicks" });

  async function metrics() {
    const answer = await devtools.send("Performance.getMetrics");
    return Object.fromEntries(answer.metrics.map(({ name, value }) => [name, value]));
  }

  return {
    page,
    context,
    devtools,
    metrics,

    /** Milliseconds of script that an action set off, up to `pause` after it. */
    async workOf(action: () => Promise<unknown>, pause: number) {
      const before = (await metrics()).ScriptDuration;
      await action();
      await page.waitForTimeout(pause);
      return ((await metrics()).ScriptDuration - before) * 1000;
    },

    async close() {
      await browser.close();
      await server.stop();
    },
  };
}
