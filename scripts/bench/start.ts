import { openBrowser } from "./browser";
import { median } from "./median";
import { printFigures } from "./table";

const VISITS = 9;
const SPLASH = 2000;

/** Marks the moment at which the sign-in page can be used: its first field is there, with nothing over it. */
function markUsable() {
  const observer = new MutationObserver(() => {
    const field = document.querySelector("input");
    if (!field) return;
    const { x, y, width, height } = field.getBoundingClientRect();
    if (document.elementFromPoint(x + width / 2, y + height / 2) !== field) return;
    performance.mark("usable");
    observer.disconnect();
  });
  observer.observe(document, { childList: true, subtree: true });
}

/** How long after its splash the application can be used by somebody who comes back, on a cheap phone. */
async function main() {
  const { page, devtools, close } = await openBrowser(process.env.APP_DIR ?? "dist/web", {
    serviceWorkers: "allow",
    viewport: { width: 390, height: 800 },
  });
  await page.goto("/");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await page.evaluate(() => navigator.serviceWorker.ready);

  await page.addInitScript(markUsable);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  const waits: number[] = [];
  for (let visit = 0; visit < VISITS; visit++) {
    await page.goto("/", { waitUntil: "commit" });
    await page.waitForFunction(() => performance.getEntriesByName("usable").length > 0);
    waits.push(await page.evaluate(() => performance.getEntriesByName("usable")[0].startTime));
  }
  await close();
  printFigures("A second visit on a processor four times slower (median)", "ms", 0, [
    { name: "from the end of the splash to a usable sign-in page", value: median(waits) - SPLASH, aim: 300 },
  ]);
}

void main();
