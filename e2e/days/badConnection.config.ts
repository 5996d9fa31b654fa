import { defineConfig } from "@playwright/test";
import quick, { PHONE } from "../../playwright.config";
import type { DayOptions } from "./day";

/** The days once more on a cheap phone's connection: slow, and cut off now and then. */
export default defineConfig<DayOptions>({
  ...quick,
  testDir: ".",
  outputDir: "../../test-results",
  projects: [{ name: "a bad connection", use: { ...PHONE, connection: "bad" } }],
  timeout: 900_000,
  expect: { timeout: 90_000 },
});
