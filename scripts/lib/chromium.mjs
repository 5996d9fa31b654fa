/*
 * Finds a Chromium or Chrome for the browser tests, or tells how to get one. A browser named by
 * the environment comes first, then the PATH, then the usual places. Root alone gets an
 * installation, after which the search runs again.
 */
import { spawnSync } from "node:child_process";
import { accessSync, constants, statSync } from "node:fs";
import path from "node:path";
import { showMovement } from "./showMovement.mjs";

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

/** Where browsers stand that put nothing on the PATH. */
const places = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
];

function isProgram(file) {
  try {
    // Folders can pass the check for execution too, so the file type is asked as well.
    accessSync(file, constants.X_OK);
    return statSync(file).isFile();
  } catch {
    return false;
  }
}

function search() {
  const folders = (process.env.PATH ?? "").split(path.delimiter);
  // Names go before folders: `chromium` in the last folder wins over `google-chrome` in the first.
  const onPath = names.flatMap((name) => folders.map((folder) => path.join(folder, name)));
  return [...onPath, ...places].find(isProgram);
}

const installers = [
  ["apt-get", "install", "-y", "chromium"],
  ["dnf", "install", "-y", "chromium"],
  ["apk", "add", "chromium"],
  ["brew", "install", "--cask", "chromium"],
];

/**
 * A program that is missing gives a null status, so the next one is tried.
 */
const installer = () => installers.find(([program]) => spawnSync(program, ["--version"]).status === 0);

function install([program, ...args]) {
  showMovement("Installing Chromium for the browser journeys", () => {
    if (program === "apt-get") spawnSync(program, ["update"], { stdio: "ignore" });
    spawnSync(program, args, { stdio: ["ignore", "ignore", "inherit"] });
  });
}

/** The browser for the journeys: named by CHROMIUM, found on the machine, or installed where we may. */
export function findChromium() {
  const named = process.env.CHROMIUM;
  // A wrong name ends the command instead of falling back to another browser.
  if (named) {
    if (isProgram(named)) return named;
    console.error(`CHROMIUM names no program: ${named}`);
    process.exit(1);
  }
  const found = search();
  // Windows has no `getuid`, so nothing is installed there.
  if (found || process.getuid?.() !== 0) return found;
  const command = installer();
  if (command) install(command);
  return search();
}

/** How to get the browser that `findChromium` didn't find. */
export function chromiumAdvice() {
  const command = installer();
  const prefix = command && command[0] !== "brew" ? "sudo " : "";
  const way = command ? `Install Chromium (${prefix}${command.join(" ")})` : "Install Chromium or Chrome";
  return `${way}, or name one: CHROMIUM=/path/to/chromium`;
}
