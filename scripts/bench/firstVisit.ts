import { openBrowser } from "./browser";
import { median } from "./median";
import { printFigures } from "./table";

const VISITS = 3;
const SLOW = {
  offline: false,
  latency: 400,
  downloadThroughput: 400_000 / 8,
  uploadThroughput: 400_000 / 8,
};

/** Marks the moment at which the first choice can be made: it is there, with nothing over it. */
function markUsable() {
  const timer = setInterval(() => {
    const choice = document.querySelector("[role=radio]");
    if (!choice) return;
    const { x, y, width, height } = choice.getBoundingClientRect();
    if (!choice.contains(document.elementFromPoint(x + width / 2, y + height / 2))) return;
    performance.mark("usable");
    clearInterval(timer);
  }, 20);
}

/** Seconds until somebody who has never been here can use what they see. */
async function timeOf(folder: string) {
  const { page, devtools, close } = await openBrowser(folder, { viewport: { width: 390, height: 800 } });
  await page.addInitScript(markUsable);
  await devtools.send("Network.enable");
  await devtools.send("Network.emulateNetworkConditions", SLOW);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await page.goto("/", { waitUntil: "commit" });
  await page.waitForFunction(() => performance.getEntriesByName("usable").length > 0, undefined, {
    timeout: 120_000,
  });
  const time = await page.evaluate(() => performance.getEntriesByName("usable")[0].startTime);
  await close();
  return time / 1000;
}

/** Against a page with nothing in it: how long both take says most about the machine. */
async function main() {
  const times: { app: number; bare: number }[] = [];
  for (let visit = 0; visit < VISITS; visit++)
    times.push({
      app: await timeOf(process.env.APP_DIR ?? "dist/web"),
      bare: await timeOf(process.env.BARE_DIR ?? "dist/bare"),
    });
  const [app, bare] = [median(times.map((time) => time.app)), median(times.map((time) => time.bare))];
  printFigures("A first visit at 400 kbit/s, 400 ms away, on a processor four times slower (median)", "", 2, [
    { name: `times a bare page's ${bare.toFixed(1)} s`, value: app / bare, aim: 1.3 },
  ]);
}

void main();
