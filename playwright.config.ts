import { defineConfig } from "@playwright/test";

export const DAYS = /e2e\/days\/.*\.journey\.ts$/;
export const PHONE = { viewport: { width: 390, height: 800 }, hasTouch: true };

export default defineConfig({
  testDir: "e2e",
  testMatch: "**/*.journey.ts",
  fullyParallel: true,
  workers: "50%",
  // A busy machine may cut a journey short; one that passes only the second time is reported as flaky.
  retries: process.env.CI ? 1 : 0,
  // Long enough for the longest journey on a machine that does other things too.
  timeout: 150_000,
  expect: { timeout: 20_000 },
  use: {
    browserName: "chromium",
    launchOptions: { executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium" },
    locale: "fr-FR",
    timezoneId: "Africa/Douala",
    // Recording costs about as much as the journeys themselves.
    trace: process.env.CI ? "on-first-retry" : "retain-on-failure",
  },
  projects: [
    { name: "journeys", testIgnore: DAYS },
    { name: "days on a phone", testMatch: DAYS, use: PHONE },
    { name: "days on a desktop", testMatch: DAYS, use: { viewport: { width: 1400, height: 900 } } },
  ],
});
