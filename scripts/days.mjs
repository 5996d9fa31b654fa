/*
 * Runs the browser tests of the bad connection against the built app, once a Chromium is found and
 * packages and build are up to date.
 */
import { spawnSync } from "node:child_process";
import { APP, buildWeb } from "./lib/buildWeb.mjs";
import { chromiumAdvice, findChromium } from "./lib/chromium.mjs";
import { bin, root, setUp } from "./lib/setup.mjs";

const chromium = findChromium();
if (!chromium) {
  console.error(`The days need a browser. ${chromiumAdvice()}`);
  process.exit(1);
}
setUp();
buildWeb(APP);
const { status } = spawnSync(
  bin("playwright"),
  ["test", "--config=e2e/days/badConnection.config.ts", "--reporter=list"],
  {
    cwd: root,
    stdio: "inherit",
    env: { ...process.env, CHROMIUM: chromium },
    shell: process.platform === "win32",
  },
);
// The status is null when a signal ended the run, which counts as a failure.
process.exit(status ?? 1);
