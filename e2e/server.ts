import { test as base } from "@playwright/test";
import { startTestServer, type TestServer } from "../server/testServer";

/** Each journey talks to a backend of its own, which also serves the built app; see `control` for faults. */
export const test = base.extend<{ server: TestServer; appDirectory: string; answerCodes: boolean }>({
  appDirectory: [process.env.APP_DIR ?? "dist/web", { option: true }],
  /** Off: the code has to be typed, as after an SMS. */
  answerCodes: [true, { option: true }],
  server: async ({ appDirectory, answerCodes }, use) => {
    const server = await startTestServer({ appDirectory, answerCodes });
    await use(server);
    await server.stop();
  },
  baseURL: async ({ server }, use) => use(server.origin),
});

export { expect } from "@playwright/test";
