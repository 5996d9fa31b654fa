import type { Locator } from "@playwright/test";
import { askForCode } from "../../e2e/steps";
import { CLARISSE } from "../../server/testServer";
import { openBrowser } from "./browser";
import { printFigures } from "./table";

/** Until then each page's files, texts and answers arrive, which stay on purpose. */
const WARM_UP = 3;
const ROUNDS = 8;
/** The router's history keeps some 5 KB of each visited page, so that going back finds it. */
const AIMS = { JSHeapUsedSize: 100, Nodes: 5, JSEventListeners: 2 };

const PAGES = ["Tableau de bord", "Rendez-vous", "Prestataires de soins", "Facturation", "Remboursements"];
const TABS = ["Couverture", "Constantes vitales", "Consultations", "Traitements", "Examens"];

type Measure = keyof typeof AIMS;

/** Whether a long use makes the application grow: a patient's pages, over and over. */
async function main() {
  const { page, devtools, metrics, close } = await openBrowser(process.env.APP_DIR ?? "dist/web", {
    // What the browser compiles while it runs would count as memory, and grows for a long time.
    args: ["--js-flags=--jitless --no-flush-bytecode"],
  });
  const press = async (element: Locator) => {
    await element.first().click();
    await page.waitForTimeout(300);
  };
  const open = (name: string) => press(page.getByRole("navigation").getByRole("link", { name }));
  const button = (name: string) => page.getByRole("button", { name, exact: true });

  async function chooseLanguage(name: string) {
    await press(page.getByRole("banner").getByRole("combobox"));
    await press(page.getByRole("option", { name }));
  }

  async function visitAll() {
    for (const name of PAGES) await open(name);
    await open("Dossiers médicaux");
    await press(button("Ajouter"));
    await page.getByRole("dialog").waitFor();
    await page.keyboard.press("Escape");
    await page.getByRole("dialog").waitFor({ state: "hidden" });
    await press(page.getByRole("main").getByText("Clarisse ESSOMBA"));
    for (const name of TABS) await press(page.getByRole("tab", { name, exact: true }));
    await press(button("Compte"));
    await chooseLanguage("English");
    await chooseLanguage("Français");
  }

  async function measure() {
    await open("Tableau de bord");
    await page.waitForTimeout(1000);
    await devtools.send("HeapProfiler.collectGarbage");
    return metrics();
  }

  await page.goto("/dashboard");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await askForCode(page, CLARISSE);
  await page.waitForURL("**/dashboard");

  for (let round = 0; round < WARM_UP; round++) await visitAll();
  const before = await measure();
  for (let round = 0; round < ROUNDS; round++) await visitAll();
  const after = await measure();
  await close();

  const growth = (name: Measure) => (after[name] - before[name]) / ROUNDS;
  printFigures("What each round through a patient's pages leaves behind", "", 1, [
    {
      name: "memory of the scripts, in KB",
      value: growth("JSHeapUsedSize") / 1024,
      aim: AIMS.JSHeapUsedSize,
    },
    { name: "elements", value: growth("Nodes"), aim: AIMS.Nodes },
    { name: "listeners", value: growth("JSEventListeners"), aim: AIMS.JSEventListeners },
  ]);
}

void main();
