/*
 * Builds three web folders once, then runs the benchmark scripts one after another with the
 * folders and the browser's path in their environment. The first script that fails ends the whole
 * run.
 */
import { spawnSync } from "node:child_process";
import { APP, BARE, buildWeb, KIT } from "./lib/buildWeb.mjs";
import { chromiumAdvice, findChromium } from "./lib/chromium.mjs";
import { bin, root, setUp } from "./lib/setup.mjs";

const chromium = findChromium();
if (!chromium) {
  console.error(chromiumAdvice());
  process.exit(1);
}
setUp();
const env = {
  ...process.env,
  APP_DIR: buildWeb(APP).folder,
  KIT_DIR: buildWeb(KIT).folder,
  BARE_DIR: buildWeb(BARE).folder,
  CHROMIUM: chromium,
};
for (const part of ["sizes", "firstVisit", "start", "times", "typing", "pages", "lifetime", "memory"]) {
  const { status } = spawnSync(bin("tsx"), [`scripts/bench/${part}.ts`], {
    cwd: root,
    stdio: "inherit",
    env,
    shell: process.platform === "win32",
  });
  // A script ended by a signal has no status, so it counts as 1.
  if (status !== 0) process.exit(status ?? 1);
}
