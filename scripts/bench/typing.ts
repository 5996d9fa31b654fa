/*
 * Measures the work that a typed key and a changed tab cause in the kit's pages, and prints each
 * median beside its aim. One browser page serves all of it: first the consultation with its cards
 * and tabs, then each list's search field in turn. Fixed waits after opening a card or list keep
 * that work apart from the measured keys.
 */
import { openBrowser } from "./browser";
import { median } from "./median";
import { printFigures } from "./table";

const LISTS = {
  "plain records": "/lists?tenant=ehr&language=fr",
  patients: "/screens/patients/manyPatients?tenant=ehr&language=fr",
  invoices: "/screens/billing/manyInvoices?tenant=ehr&language=fr",
};

async function main() {
  const { page, workOf, close } = await openBrowser(process.env.KIT_DIR ?? "dist/kit");

  /** The work of each key, with what follows it when there is time. */
  async function type(text: string) {
    const keys: number[] = [];
    // Each key is awaited before the next, so "aicha ngono" gives eleven figures, the space
    // included.
    for (const key of text) keys.push(await workOf(() => page.keyboard.press(key), 300));
    return median(keys);
  }

  await page.goto("/screens/consultations/documented?tenant=ehr&language=fr");
  const notes = page.getByRole("tab", { name: "Notes" });
  await notes.click();
  await page.getByRole("textbox", { name: "Début" }).first().click();
  await page.waitForTimeout(1000);
  const key = await type("depuis trois jours");
  const tabs: number[] = [];
  for (let change = 0; change < 5; change++) {
    // Leaving the notes and the pause after it stay outside `workOf`: only the way back is
    // counted.
    await page.getByRole("tab", { name: "Informations" }).click();
    await page.waitForTimeout(300);
    tabs.push(await workOf(() => notes.click(), 300));
  }
  printFigures("Work in a consultation of fifteen filled blocks", "ms", 1, [
    { name: "a key typed in one of its cards", value: key, aim: 16 },
    { name: "a changed tab", value: median(tabs), aim: 100 },
  ]);

  const lists: Record<string, number> = {};
  for (const [name, address] of Object.entries(LISTS)) {
    await page.goto(address);
    await page.getByPlaceholder("Rechercher").first().click();
    await page.waitForTimeout(3000);
    lists[name] = await type("aicha ngono");
  }
  printFigures(
    "Work of a key typed in the search of a list of 5,000",
    "ms",
    1,
    Object.entries(lists).map(([name, value]) => ({ name, value, aim: 16 })),
  );
  await close();
}

void main();
