import { spawnSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import path from "node:path";
import { fileURLToPath } from "node:url";
import { showMovement } from "./showMovement.mjs";

// A Node that is too old has to get as far as being told so, and lacks `import.meta.dirname`.
export const root = path.resolve(fileURLToPath(import.meta.url), "../../..");

const oldestNode = [20, 19];

function readPackages(file) {
  return JSON.parse(readFileSync(path.join(root, file), "utf8")).packages;
}

/** True when every package of the lock file stands in node_modules in its locked version. */
function isInstalled() {
  if (!existsSync(path.join(root, "node_modules/.package-lock.json"))) return false;
  const installed = readPackages("node_modules/.package-lock.json");
  return Object.entries(readPackages("package-lock.json")).every(
    ([place, wanted]) => place === "" || wanted.optional || installed[place]?.version === wanted.version,
  );
}

/** Installs what is missing or out of date, so that each command works on a fresh clone. */
export function setUp() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < oldestNode[0] || (major === oldestNode[0] && minor < oldestNode[1])) {
    console.error(`Node ${oldestNode.join(".")} or newer is needed; this is ${process.versions.node}.`);
    process.exit(1);
  }
  if (isInstalled()) return;
  const command = existsSync(path.join(root, "node_modules")) ? "install" : "ci";
  const options = ["--no-audit", "--no-fund", "--no-progress", "--loglevel=error"];
  const { status } = showMovement("Installing packages, which takes a minute or two", () =>
    spawnSync("npm", [command, ...options], {
      cwd: root,
      stdio: "inherit",
      shell: process.platform === "win32",
    }),
  );
  if (status !== 0) {
    console.error("The packages could not be installed (see above).");
    process.exit(1);
  }
}

/** The path of a program that a package installed. */
export function bin(name) {
  return path.join(root, "node_modules/.bin", name);
}
