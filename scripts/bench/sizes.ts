/*
 * Adds up the compressed files that the sign-in page needs before somebody can type, then the
 * script that each further page brings along. Sizes come from the browser's own timing entries,
 * and a mark set inside the page separates what came before the first field from what came after.
 * Scripts that the first page can do without are held back, so that they end after the mark. From
 * then on, a list of files already seen grows with each page.
 */
import { chromium, type Page } from "@playwright/test";
import { askForCode } from "../../e2e/steps";
import { CLARISSE, startTestServer } from "../../server/testServer";
import { type Figure, printFigures } from "./table";

/**
 * The order matters: a script that several pages share counts for the first of them only.
 */
const PAGES = [
  "dashboard",
  "notifications",
  "records",
  "records/patient-001",
  "appointments",
  "providers",
  "invoices",
  "reimbursements",
  "account",
];

/**
 * Milliseconds. A held script that the field does need delays the mark too, and so still counts.
 */
const HOLD = 10_000;

/** Marks the moment at which there is something to type into. */
function markFirstField() {
  // Stops at the first field, so that the mark is set once in each document.
  const observer = new MutationObserver(() => {
    if (!document.querySelector("input")) return;
    performance.mark("usable");
    observer.disconnect();
  });
  // Watches the document itself, since its body doesn't exist yet when this runs.
  observer.observe(document, { childList: true, subtree: true });
}

type Sizes = Record<string, number>;

/** The compressed size of all that the page has fetched, or had by the time it could be used. */
const filesOf = (page: Page, until?: "usable"): Promise<Sizes> =>
  page.evaluate((mark) => {
    // Without a mark there is no limit, and whatever has been fetched counts.
    const end = mark ? performance.getEntriesByName(mark)[0].startTime : Number.POSITIVE_INFINITY;
    // The HTML page has an entry of its own type and isn't among the resources.
    const files = ["navigation", "resource"].flatMap(
      (type) => performance.getEntriesByType(type) as PerformanceResourceTiming[],
    );
    const fetched = files.filter(({ responseEnd }) => responseEnd <= end);
    // Keyed by address, so a file fetched twice counts once.
    return Object.fromEntries(fetched.map(({ name, encodedBodySize }) => [name, encodedBodySize / 1024]));
  }, until);

const scriptsIn = (sizes: Sizes): Sizes =>
  Object.fromEntries(Object.entries(sizes).filter(([name]) => name.endsWith(".js")));

const sum = (sizes: Sizes) => Object.values(sizes).reduce((total, size) => total + size, 0);

async function main() {
  const server = await startTestServer({ appDirectory: process.env.APP_DIR ?? "dist/web" });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const context = await browser.newContext({
    baseURL: server.origin,
    serviceWorkers: "block",
    locale: "fr-FR",
  });
  const page = await context.newPage();
  await page.addInitScript(markFirstField);
  // Without a delay, what the field asks for once it is there seems to have come before it.
  const network = await context.newCDPSession(page);
  // A throughput of -1 sets no limit; only the delay is wanted.
  const conditions = { offline: false, latency: 300, downloadThroughput: -1, uploadThroughput: -1 };
  await network.send("Network.emulateNetworkConditions", conditions);
  const figures: Figure[] = [];

  // Asked for outside the page, so it leaves no timing entry there. Scripts that this HTML names
  // are never held.
  const index = await (await context.request.get("/")).text();
  const isAskedForLater = ({ pathname }: URL) =>
    pathname.endsWith(".js") && !index.includes(pathname) && !pathname.includes("/sign-in-");
  // What the page can do without is still on its way when it can be used; what it needs counts all the same.
  await page.route(isAskedForLater, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, HOLD));
    await route.continue();
  });
  await page.goto("/auth/login");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await page.getByLabel("Numéro de téléphone").waitFor();
  const needed = await filesOf(page, "usable");
  // Lets the held scripts go through first; later pages load without the hold.
  await page.unrouteAll({ behavior: "wait" });
  figures.push({ name: "before sign-in can be used", value: sum(scriptsIn(needed)), aim: 370 });
  figures.push({ name: "the same with fonts, images and answers", value: sum(needed), aim: 430 });

  await askForCode(page, CLARISSE);
  await page.waitForURL("**/dashboard");
  const seen = scriptsIn(await filesOf(page));
  for (const name of PAGES) {
    await page.goto(`/${name}`);
    // Text that hasn't appeared yet counts as hidden, so its appearance is awaited first.
    await page.getByText("Propulsé par").waitFor();
    await page.getByText("Propulsé par").waitFor({ state: "hidden" });
    await page.waitForLoadState("networkidle");
    // Each page load lists the shared scripts again. With 300 KB seen before and 30 KB new, the
    // figure is 30.
    const added = Object.entries(scriptsIn(await filesOf(page))).filter(([file]) => !(file in seen));
    figures.push({
      name: `/${name}, on top of the pages above`,
      value: sum(Object.fromEntries(added)),
      aim: 150,
    });
    Object.assign(seen, Object.fromEntries(added));
  }
  printFigures("Compressed script, unless it says otherwise", "KB", 0, figures);
  await browser.close();
  await server.stop();
}

void main();
