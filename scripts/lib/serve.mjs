import { spawn } from "node:child_process";
import { buildWeb } from "./buildWeb.mjs";
import { bin, root, setUp } from "./setup.mjs";

/** Builds the pages if needed and serves them with the local backend from one address. */
export function serve(pages) {
  setUp();
  let folder;
  try {
    folder = buildWeb(pages).folder;
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
  const server = spawn(bin("tsx"), ["server/main.ts"], {
    cwd: root,
    stdio: "inherit",
    env: { ...process.env, APP_DIR: folder },
    shell: process.platform === "win32",
  });
  for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, () => server.kill(signal));
  server.on("exit", (code) => process.exit(code ?? 0));
}
