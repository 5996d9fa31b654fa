import { chromium } from "@playwright/test";
import { startTestServer } from "../../server/testServer";
import { printFigures } from "./table";

/** Types into a long consultation, with the whole value sets behind its pickers. */
async function main() {
  const server = await startTestServer({ appDirectory: process.env.KIT_DIR ?? "dist/kit" });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const page = await browser.newPage({ baseURL: server.origin, viewport: { width: 1400, height: 1000 } });
  const session = await page.context().newCDPSession(page);
  // The thread's own time: what else the machine does meanwhile doesn't count.
  await session.send("Performance.enable", { timeDomain: "threadTicks" });

  async function scriptTime() {
    const { metrics } = await session.send("Performance.getMetrics");
    return (metrics.find(({ name }) => name === "ScriptDuration")?.value ?? 0) * 1000;
  }

  async function workOf(action: () => Promise<void>) {
    const before = await scriptTime();
    await action();
    await page.waitForTimeout(150);
    return (await scriptTime()) - before;
  }

  await page.goto("/screens/consultations/documented?tenant=ehr&language=fr");
  const notes = page.getByRole("tab", { name: "Notes" });
  await notes.click();
  await page.getByRole("textbox", { name: "Début" }).first().click();
  await page.waitForTimeout(1000);

  const keys: number[] = [];
  for (const key of "depuis trois jours, surtout la nuit") {
    keys.push(await workOf(() => page.keyboard.press(key)));
  }
  const tabs: number[] = [];
  for (let change = 0; change < 5; change++) {
    await page.getByRole("tab", { name: "Informations" }).click();
    await page.waitForTimeout(300);
    tabs.push(await workOf(() => notes.click()));
  }
  await browser.close();
  await server.stop();

  const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
  printFigures("Script in a consultation of fifteen filled blocks (median)", "ms", 1, [
    { name: "a key typed in one of its cards", value: median(keys), aim: 16 },
    { name: "a changed tab", value: median(tabs), aim: 100 },
  ]);
}

void main();
