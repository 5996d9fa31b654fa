import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { askForCode } from "../../e2e/steps";
import { CLARISSE } from "../../server/testServer";
import { openBrowser } from "./browser";
import { fillLifetime } from "./fillLifetime";
import { type Figure, printFigures } from "./table";

const ENTRIES = 4500;
/** Until a page has read, drawn and prepared all that it needs. */
const PAUSE = 5000;
const PAGES = [
  "/dashboard",
  "/records/summary",
  "/records/vital-signs",
  "/records/consultations",
  "/records/treatments",
  "/records/tests",
  "/records/patient-001",
];

/** How much the pages of somebody with a lifetime's record have to do. */
async function main() {
  const dataDirectory = mkdtempSync(path.join(tmpdir(), "lifetime-"));
  const { page, metrics, close } = await openBrowser(process.env.APP_DIR ?? "dist/web", { dataDirectory });
  fillLifetime(dataDirectory, "patient-001", ENTRIES);

  await page.goto("/account");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await askForCode(page, CLARISSE);
  await page.waitForURL("**/account");

  /** As the browser's own button does it, so that the application stays. */
  async function open(address: string) {
    await page.evaluate((target) => {
      history.pushState(null, "", target);
      history.pushState(null, "", "/");
      history.back();
    }, address);
    await page.waitForTimeout(PAUSE);
  }

  const work: Figure[] = [];
  const elements: Figure[] = [];
  for (const name of PAGES) {
    // The first time its files arrive as well.
    await open(name);
    await open("/account");
    const before = (await metrics()).TaskDuration;
    await open(name);
    work.push({ name, value: ((await metrics()).TaskDuration - before) * 1000, aim: 1000 });
    elements.push({ name, value: await page.locator("*").count(), aim: 1500 });
  }
  await close();
  rmSync(dataDirectory, { recursive: true });
  printFigures(`Work of each page over a record of ${ENTRIES} entries`, "ms", 0, work);
  printFigures("Elements that it draws", "", 0, elements);
}

void main();
