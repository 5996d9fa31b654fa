import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import path from "node:path";

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

function onPath() {
  const folders = (process.env.PATH ?? "").split(path.delimiter);
  return names.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(existsSync);
}

const installers = [
  {
    program: "apt-get",
    commands: [
      ["apt-get", "update"],
      ["apt-get", "install", "-y", "chromium"],
    ],
  },
  { program: "dnf", commands: [["dnf", "install", "-y", "chromium"]] },
  { program: "apk", commands: [["apk", "add", "chromium"]] },
  { program: "brew", commands: [["brew", "install", "--cask", "chromium"]] },
];

/** The browser for the journeys: named by CHROMIUM, found on the PATH, or installed the machine's way. */
export function findChromium() {
  const found = process.env.CHROMIUM ?? onPath();
  if (found) return found;
  const installer = installers.find(({ program }) => spawnSync(program, ["--version"]).status === 0);
  console.log("Installing Chromium for the browser journeys…");
  for (const [program, ...args] of installer?.commands ?? []) spawnSync(program, args, { stdio: "inherit" });
  const installed = onPath();
  if (installed) return installed;
  console.error("No Chromium found. Install one, or name it: CHROMIUM=/path/to/chromium npm test");
  process.exit(1);
}
