/*
 * Measures what a very long record costs the browser: the time it is busy when the record is
 * opened again, and the time from a press to the painted page for each tab. The record's answer is
 * multiplied between backend and page, so the backend keeps its small data. Sign-in and a first
 * pass through the tabs come before the rounds, so that loading files isn't measured. The two
 * kinds of time share one table, though they come from different clocks.
 */
import { chromium } from "@playwright/test";
import { askForCode } from "../../e2e/steps";
import { CLARISSE, startTestServer } from "../../server/testServer";
import type { PatientRecord, PatientRecordData } from "../../src/fhir/patientRecord";
import { type Figure, printFigures } from "./table";

const ENTRIES = 3000;
/** The median counts: a single slow one says more about the machine than about the code. */
const ROUNDS = 5;
const OPENING = "opening it";
const TABS = [
  "Couverture",
  "Antécédents médicaux",
  "Constantes vitales",
  "Consultations",
  "Traitements",
  "Examens",
];

/** Ten years of a chronic illness: each entry over and over, a week apart. */
function grown({ patient, data }: PatientRecord): PatientRecord {
  const lists = Object.entries(data) as [keyof PatientRecordData, { id?: string }[]][];
  // Rounded up, so that ENTRIES is reached: 45 entries are repeated 67 times, which makes 3015.
  const times = Math.ceil(ENTRIES / lists.reduce((sum, [, list]) => sum + list.length, 0));
  // The suffix keeps ids distinct: "a" stays "a" in copy 0 and is "a-2" in copy 2, dated 14 days
  // earlier.
  const copies = (list: { id?: string }[]) =>
    Array.from({ length: times }, (_, copy) =>
      list.map((entry) => ({ ...datedBefore(entry, copy * 7), id: copy ? `${entry.id}-${copy}` : entry.id })),
    ).flat();
  return {
    patient,
    data: Object.fromEntries(
      lists.map(([name, list]) => [name, copies(list)]),
    ) as unknown as PatientRecordData,
  };
}

/**
 * Goes through text and back, which gives each copy objects of its own. Only values with a time
 * are moved, and they come out in UTC; a plain day stays as it is.
 */
const datedBefore = (entry: object, days: number): object =>
  JSON.parse(JSON.stringify(entry), (_name, value) => {
    if (typeof value !== "string" || !/^\d{4}-\d\d-\d\dT/.test(value)) return value;
    return new Date(Date.parse(value) - days * 86_400_000).toISOString();
  });

async function main() {
  const server = await startTestServer({ appDirectory: process.env.APP_DIR ?? "dist/web" });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const context = await browser.newContext({
    baseURL: server.origin,
    serviceWorkers: "block",
    locale: "fr-FR",
    viewport: { width: 1400, height: 900 },
  });
  const page = await context.newPage();
  // Must be in place before the page is first opened, or that visit would get the short record.
  await page.route("**/patient/records/patient-001", async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: grown(await response.json()) });
  });
  const devtools = await context.newCDPSession(page);
  await devtools.send("Performance.enable");

  /** Milliseconds that the page was busy with what an action set off. */
  async function workOf(action: () => Promise<unknown>) {
    // The browser gives a running total in seconds since the measuring began, so only the
    // difference between two readings means anything.
    const busy = async () => {
      const { metrics } = await devtools.send("Performance.getMetrics");
      return (metrics.find(({ name }) => name === "TaskDuration")?.value ?? 0) * 1000;
    };
    const before = await busy();
    await action();
    // Work that goes on after the action is counted as well; idle time in this pause adds nothing
    // to the total.
    await page.waitForTimeout(1500);
    return (await busy()) - before;
  }

  await page.goto("/records/patient-001");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await askForCode(page, CLARISSE);
  await page.getByRole("tab", { name: "Examens" }).waitFor();
  await page.waitForTimeout(3000);
  /** Milliseconds from the press until the tab's page is painted. */
  const show = (tab: string) =>
    page.getByRole("tab", { name: tab, exact: true }).evaluate(async (element: HTMLElement) => {
      // Both readings are taken inside the page, so the way between this script and the browser
      // isn't counted.
      const start = performance.now();
      element.click();
      await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
      return performance.now() - start;
    });
  // Each page's files are read at its first opening.
  for (const tab of TABS) {
    await show(tab);
    await page.waitForTimeout(500);
  }

  const times: Record<string, number[]> = {};
  const note = (name: string, time: number) => {
    times[name] = [...(times[name] ?? []), time];
  };
  for (let round = 0; round < ROUNDS; round++) {
    // Leaves the record so that going back opens it anew. The wait keeps this other page's own
    // work out of the figure.
    await page.getByRole("navigation").getByRole("link", { name: "Facturation" }).click();
    await page.waitForTimeout(1000);
    note(OPENING, await workOf(() => page.goBack()));
    for (const tab of TABS) {
      note(`its tab ${tab}`, await show(tab));
      // What a list prepares for its search, a few milliseconds at a time.
      await page.waitForTimeout(500);
    }
  }
  // With five rounds this takes the third smallest: 80, 90, 95, 120 and 400 give 95.
  const figures: Figure[] = Object.entries(times).map(([name, each]) => ({
    name,
    value: each.sort((x, y) => x - y)[Math.floor(ROUNDS / 2)],
    aim: name === OPENING ? 300 : 100,
  }));
  printFigures(`Work in the browser for a record of ${ENTRIES} entries`, "ms", 0, figures);

  await browser.close();
  await server.stop();
}

void main();
