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
/** Each with a text that it has once the record is there. */
const PAGES = {
  "/dashboard": "Amlodipine",
  "/records/summary": "Amlodipine",
  "/records/vital-signs": "Valeur",
  // Before the consultations, which read the whole record too.
  "/records/patient-001": "Documents officiels",
  "/records/consultations": "Consultation urgente",
  "/records/treatments": "Paracétamol",
  "/records/tests": "Glycémie à jeun",
};

/** How long the pages of somebody with a lifetime's record take, and how much they have to do. */
async function main() {
  const dataDirectory = mkdtempSync(path.join(tmpdir(), "lifetime-"));
  const { page, metrics, close } = await openBrowser(process.env.APP_DIR ?? "dist/web", { dataDirectory });
  fillLifetime(dataDirectory, "patient-001", ENTRIES);

  await page.goto("/account");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await askForCode(page, CLARISSE);
  await page.waitForURL("**/account");

  /** As the browser's own button does it, so that the application stays. Answers when its text was there. */
  async function open(address: string, text: string) {
    const waited = await page.evaluate(
      async ([target, wanted]) => {
        const start = performance.now();
        history.pushState(null, "", target);
        history.pushState(null, "", "/");
        history.back();
        while (!document.querySelector("[role=main]")?.textContent?.includes(wanted))
          await new Promise(requestAnimationFrame);
        return performance.now() - start;
      },
      [address, text],
    );
    await page.waitForTimeout(PAUSE);
    return waited;
  }

  const waits: Figure[] = [];
  const work: Figure[] = [];
  const elements: Figure[] = [];
  for (const [name, text] of Object.entries(PAGES)) {
    await page.goto("/account");
    await page.waitForTimeout(PAUSE);
    waits.push({ name, value: await open(name, text), aim: 1000 });
    await open("/account", "Gestion du compte");
    const before = (await metrics()).TaskDuration;
    await open(name, text);
    work.push({ name, value: ((await metrics()).TaskDuration - before) * 1000, aim: 1000 });
    elements.push({ name, value: await page.locator("*").count(), aim: 1500 });
  }
  await close();
  rmSync(dataDirectory, { recursive: true });
  printFigures(
    `From the press to a record of ${ENTRIES} entries, as the first page after a start`,
    "ms",
    0,
    waits,
  );
  printFigures("Work of each page when it is opened again", "ms", 0, work);
  printFigures("Elements that it draws", "", 0, elements);
}

void main();
