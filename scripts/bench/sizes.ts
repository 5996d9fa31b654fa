import { chromium, type Page } from "@playwright/test";
import { askForCode } from "../../e2e/steps";
import { CLARISSE, startTestServer } from "../../server/testServer";
import { type Figure, printFigures } from "./table";

const PAGES = [
  "dashboard",
  "notifications",
  "records",
  "appointments",
  "providers",
  "invoices",
  "reimbursements",
  "account",
];

/** Adds up the compressed size of every script that the page fetches, each file once. */
function countScripts(page: Page) {
  const files = new Map<string, Promise<number>>();
  page.on("response", (response) => {
    const address = response.url();
    if (!address.endsWith(".js") || files.has(address)) return;
    files.set(
      address,
      response
        .request()
        .sizes()
        .then(({ responseBodySize }) => responseBodySize),
    );
  });
  return async () => {
    const sizes = await Promise.all(files.values());
    return sizes.reduce((sum, size) => sum + size, 0) / 1024;
  };
}

async function main() {
  const server = await startTestServer({ appDirectory: process.env.APP_DIR ?? "dist/web" });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const context = await browser.newContext({
    baseURL: server.origin,
    serviceWorkers: "block",
    locale: "fr-FR",
  });
  const page = await context.newPage();
  const loaded = countScripts(page);
  const figures: Figure[] = [];

  await page.goto("/auth/login");
  await page.getByText("Français").click();
  await page.getByText("Passer").click();
  await page.getByLabel("Numéro de téléphone").fill("612");
  figures.push({ name: "before sign-in can be used", value: await loaded(), aim: 450 });

  await askForCode(page, CLARISSE);
  await page.waitForURL("**/dashboard");
  for (const name of PAGES) {
    const before = await loaded();
    await page.goto(`/${name}`);
    await page.waitForLoadState("networkidle");
    figures.push({ name: `/${name}, on top of the pages above`, value: (await loaded()) - before, aim: 150 });
  }
  printFigures("Compressed script", "KB", 0, figures);
  await browser.close();
  await server.stop();
}

void main();
