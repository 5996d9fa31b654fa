/*
 * Runs the project's checks and ends with an exit code that tells whether they all ran and held.
 * Types and lint share the start; after that each step waits for the one before. A step gives an
 * ok flag and its output, perform times it and adds it to the results, and two JSON reports in a
 * scratch folder supply the numbers of tests for the last line.
 */
import { spawn } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { availableParallelism, tmpdir } from "node:os";
import path from "node:path";
import { APP, buildWeb, KIT } from "./lib/buildWeb.mjs";
import { chromiumAdvice, findChromium } from "./lib/chromium.mjs";
import { freeProcessors } from "./lib/freeProcessors.mjs";
import { bin, root, setUp } from "./lib/setup.mjs";

const chromium = findChromium();
setUp();
const scratch = mkdtempSync(path.join(tmpdir(), "talvo-test-"));
const jestReport = path.join(scratch, "unit.json");
const journeyReport = path.join(scratch, "journeys.json");

/**
 * How many tests run side by side. A journey's browser keeps about one processor busy, and more at once than what others
 * leave of this machine would only run into their time limits.
 */
async function workers() {
  const all = availableParallelism();
  // Half the machine counts even when less of it is free: with 8 processors and 2 free, 4 × 0.75
  // gives 3 workers. Rounding up leaves at least one.
  return Math.ceil(Math.max(all / 2, await freeProcessors(all)) * 0.75);
}

/** Runs a program and keeps what it prints, so that steps side by side don't mix. Alone it may speak at once. */
function run(name, args, env = {}, { speaks = false } = {}) {
  return new Promise((resolve) => {
    const child = spawn(bin(name), args, {
      cwd: root,
      stdio: ["ignore", "pipe", "pipe"],
      env: { ...process.env, CI: "1", FORCE_COLOR: "0", EXPO_NO_TELEMETRY: "1", ...env },
      shell: process.platform === "win32",
    });
    let output = "";
    for (const stream of [child.stdout, child.stderr]) {
      stream.on("data", (text) => {
        if (speaks) process.stdout.write(text);
        else output += text;
      });
    }
    // Waits for "close", by which time both streams have ended and the output is whole. A program
    // ended by a signal has the code null and counts as failed.
    child.on("close", (code) => resolve({ ok: code === 0, output }));
  });
}

const steps = {
  types: () => run("tsc", ["--noEmit"]),
  lint: () => run("biome", ["check", "."]),
  "unit and component tests": async () =>
    run("jest", ["--ci", "--json", `--outputFile=${jestReport}`, `--maxWorkers=${await workers()}`]),
  "browser bundle": async () => {
    buildWeb(APP);
    return { ok: true, output: "" };
  },
  "kit page": async () => {
    buildWeb(KIT);
    return { ok: true, output: "" };
  },
  "Android bundle": () =>
    run("expo", ["export", "--platform", "android", "--output-dir", path.join(scratch, "android")]),
  "browser journeys": async () =>
    run(
      "playwright",
      ["test", "--reporter=list,json", `--workers=${await workers()}`],
      { CHROMIUM: chromium, PLAYWRIGHT_JSON_OUTPUT_NAME: journeyReport },
      { speaks: true },
    ),
};

const results = [];

async function perform(name) {
  const start = Date.now();
  // The builds in this process throw where a program would give an exit code; caught here, that is
  // one failed step, and the later ones still run.
  const { ok, output } = await steps[name]().catch((error) => ({ ok: false, output: String(error) }));
  const seconds = Math.round((Date.now() - start) / 1000);
  results.push({ name, ok, seconds });
  console.log(`${ok ? "ok    " : "FAILED"}  ${name} (${seconds} s)`);
  if (!ok) console.log(output.slice(-20_000));
}

function count(file, read) {
  try {
    return read(JSON.parse(readFileSync(file, "utf8")));
  } catch {
    // A step that was skipped or broke off early leaves no report and adds nothing to the count;
    // its failure shows in the results.
    return { passed: 0, failed: 0 };
  }
}

await Promise.all(["types", "lint"].map(perform));
await perform("unit and component tests");
await perform("browser bundle");
await perform("kit page");
await perform("Android bundle");
if (chromium) await perform("browser journeys");

const unit = count(jestReport, (report) => ({
  passed: report.numPassedTests,
  failed: report.numFailedTests,
}));
/**
 * A flaky journey failed at first and passed when tried again, so it counts as passed.
 */
const journeys = count(journeyReport, ({ stats }) => ({
  passed: stats.expected + stats.flaky,
  failed: stats.unexpected,
}));
rmSync(scratch, { recursive: true, force: true });

const broken = results.filter((result) => !result.ok);
const verdict = broken.length
  ? `Failed: ${broken.map(({ name }) => name).join(", ")}`
  : chromium
    ? "Everything holds."
    : "The rest holds.";
if (!chromium) console.log(`\nNot run, for want of a browser: browser journeys. ${chromiumAdvice()}`);
console.log(`\n${verdict}`);
console.log(`${unit.passed + journeys.passed} passed, ${unit.failed + journeys.failed} failed`);
// Without a browser the run counts as failed even if the rest holds, as the journeys weren't
// tried.
process.exit(broken.length || !chromium ? 1 : 0);
