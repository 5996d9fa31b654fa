/*
 * Measures how much script runs when the dashboard, a very long record and the record's tabs are
 * opened. The backend's answer is multiplied on its way to the browser, so the stored data stays
 * as it is. After sign-in and one pass through the tabs, each round goes to the dashboard, back to
 * the record and through its tabs. That order matters: going back finds the record only because
 * the dashboard was opened from it.
 */
import { askForCode } from "../../e2e/steps";
import { CLARISSE } from "../../server/testServer";
import type { PatientRecord, PatientRecordData } from "../../src/fhir/patientRecord";
import { openBrowser } from "./browser";
import { median } from "./median";
import { type Figure, printFigures } from "./table";

const ENTRIES = 3000;
const ROUNDS = 5;
const DASHBOARD = "the dashboard";
const RECORD = `a record of ${ENTRIES} entries`;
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
  // Rounded up, so that the record has at least ENTRIES: 70 entries need 43 copies, which makes
  // 3010.
  const times = Math.ceil(ENTRIES / lists.reduce((sum, [, list]) => sum + list.length, 0));
  // Copy 0 keeps its ids, and later ones get a suffix, so that ids stay distinct. References
  // inside a copy aren't changed and still name the originals.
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
 * The reviver reaches nested values too, but moves only texts that start with a day and a time;
 * plain days stay. Moved by 14 days, "2024-05-10T08:00:00Z" becomes "2024-04-26T08:00:00.000Z".
 */
const datedBefore = (entry: object, days: number): object =>
  JSON.parse(JSON.stringify(entry), (_name, value) => {
    if (typeof value !== "string" || !/^\d{4}-\d\d-\d\dT/.test(value)) return value;
    return new Date(Date.parse(value) - days * 86_400_000).toISOString();
  });

async function main() {
  const { page, workOf, close } = await openBrowser(process.env.APP_DIR ?? "dist/web");
  // Set before the first visit, so that the record is already long when the page first reads it.
  await page.route("**/patient/records/patient-001", async (route) => {
    const response = await route.fetch();
    // A record that the application already has isn't sent again.
    const json = response.status() === 304 ? undefined : grown(await response.json());
    await route.fulfill({ response, json });
  });

  await page.goto("/records/patient-001");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await askForCode(page, CLARISSE);
  await page.getByRole("tab", { name: "Examens" }).waitFor();
  await page.waitForTimeout(3000);
  /** Changes the tab and waits until its page is painted. */
  const show = (tab: string) =>
    page.getByRole("tab", { name: tab, exact: true }).evaluate((element: HTMLElement) => {
      element.click();
      // A frame's callback runs before the painting, and a timer set in it runs after.
      return new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
    });
  const openDashboard = () =>
    page.getByRole("navigation").getByRole("link", { name: "Tableau de bord" }).click();

  // Listens before it goes back, or a quick answer could be missed.
  const openRecord = () =>
    Promise.all([page.waitForResponse("**/patient/records/patient-001"), page.goBack()]);

  // Each page's files are read at its first opening.
  for (const tab of TABS) {
    await show(tab);
    await page.waitForTimeout(500);
  }

  const works: Record<string, number[]> = {};
  const note = (name: string, work: number) => {
    works[name] = [...(works[name] ?? []), work];
  };
  for (let round = 0; round < ROUNDS; round++) {
    note(DASHBOARD, await workOf(openDashboard, 1500));
    note(RECORD, await workOf(openRecord, 1500));
    for (const tab of TABS) {
      // No further pause is needed, as the action itself lasts until the tab is painted.
      note(`its tab ${tab}`, await workOf(() => show(tab), 0));
      // What a list prepares for its search, a few milliseconds at a time.
      await page.waitForTimeout(500);
    }
  }
  const figures: Figure[] = Object.entries(works).map(([name, each]) => ({
    name,
    value: median(each),
    aim: name === DASHBOARD || name === RECORD ? 300 : 100,
  }));
  printFigures("Script that a press sets off in the patient's pages", "ms", 0, figures);
  await close();
}

void main();
