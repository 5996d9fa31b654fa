import { spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import path from "node:path";
import { brotliCompressSync, constants, gzipSync } from "node:zlib";
import { bin, root } from "./setup.mjs";
import { showMovement } from "./showMovement.mjs";

const compressible = /\.(js|css|html|json|svg|webmanifest|ttf|otf)$/;

/** What a browser build is made of: its hash tells whether the last build still holds. */
const sources = [
  "src",
  "public",
  "assets",
  "kit",
  "scripts/bench/barePage",
  "scripts/lib/buildWeb.mjs",
  "scripts/lib/firstRequest.ts",
  "scripts/lib/reactNativeForLibraries.js",
  "scripts/lib/serviceWorker.js",
  "scripts/lib/splitPages.js",
  "scripts/lib/unusedRouterParts.js",
  "package-lock.json",
  "app.config.js",
  "babel.config.js",
  "metro.config.js",
  "tsconfig.json",
];

function filesBelow(place) {
  if (!existsSync(place)) return [];
  if (statSync(place).isFile()) return [place];
  return readdirSync(place, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath, entry.name))
    .sort();
}

function publicSettings() {
  return Object.entries(process.env)
    .filter(([name]) => name.startsWith("EXPO_PUBLIC_"))
    .sort();
}

function sourceHash(routes) {
  const hash = createHash("sha256").update(JSON.stringify([routes, publicSettings()]));
  for (const file of sources.flatMap((source) => filesBelow(path.join(root, source)))) {
    if (/\.test\.tsx?$/.test(file)) continue;
    hash.update(path.relative(root, file)).update(readFileSync(file));
  }
  return hash.digest("hex");
}

/** Puts the request that every start waits for into the page, ahead of the scripts. */
function writeFirstRequest(folder) {
  // Not at the top: a new clone has no packages yet.
  const { buildSync } = createRequire(import.meta.url)("esbuild");
  const settings = publicSettings().map(([name, value]) => [`process.env.${name}`, JSON.stringify(value)]);
  const { outputFiles } = buildSync({
    entryPoints: [path.join(root, "scripts/lib/firstRequest.ts")],
    bundle: true,
    minify: true,
    write: false,
    format: "iife",
    resolveExtensions: [".web.ts", ".ts"],
    define: { "process.env": "{}", ...Object.fromEntries(settings) },
  });
  const index = path.join(folder, "index.html");
  const script = `<script>${outputFiles[0].text.trim()}</script>`;
  writeFileSync(
    index,
    readFileSync(index, "utf8").replace("</title>", () => `</title>${script}`),
  );
}

/**
 * The service worker gets the list of built files: those that every start needs at once,
 * and the remaining pages, languages and tables, which it fetches when the page is idle.
 */
function writeServiceWorker(folder) {
  const files = filesBelow(folder)
    .map((file) => `/${path.relative(folder, file).split(path.sep).join("/")}`)
    .filter((file) => !/^\/(metadata\.json|sw\.js|index\.html)$|\.map$/.test(file));
  const index = readFileSync(path.join(folder, "index.html"), "utf8");
  // Whoever comes back begins with the sign-in page, which isn't among the page's own scripts.
  const first = files.filter((file) => index.includes(file) || /\/sign-in-\w+\.js$/.test(file));
  const isCommon = (file) => /\/common-\w+\.js$/.test(file);
  const later = files
    .filter((file) => !first.includes(file))
    // The first page after the sign-in needs it.
    .sort((one, other) => Number(isCommon(other)) - Number(isCommon(one)));
  const version = createHash("sha256").update(index).update(JSON.stringify(files)).digest("hex").slice(0, 12);
  const worker = readFileSync(path.join(root, "scripts/lib/serviceWorker.js"), "utf8").replace(
    '{ version: "", first: [], later: [] }',
    JSON.stringify({ version, first: ["/index.html", ...first], later }),
  );
  writeFileSync(path.join(folder, "sw.js"), worker);
}

function compress(folder) {
  for (const file of filesBelow(folder).filter((name) => compressible.test(name))) {
    const content = readFileSync(file);
    if (content.length < 1024) continue;
    const quality = { params: { [constants.BROTLI_PARAM_QUALITY]: 11 } };
    writeFileSync(`${file}.br`, brotliCompressSync(content, quality));
    writeFileSync(`${file}.gz`, gzipSync(content, { level: 9 }));
  }
}

export const APP = { folder: "dist/web", routes: "src/routes" };
/** The developers' page of all components. */
export const KIT = { folder: "dist/kit", routes: "kit/routes" };

/** One page without an application, which `npm run bench` compares the first visit with. */
export const BARE = { folder: "dist/bare", routes: "scripts/bench/barePage" };

/** Builds the pages below `routes` into `folder` unless the sources are those of the last build. */
export function buildWeb({ folder: place, routes }) {
  const folder = path.join(root, place);
  const stamp = path.join(folder, ".sources");
  const hash = sourceHash(routes);
  if (existsSync(stamp) && readFileSync(stamp, "utf8") === hash) return { folder, built: false };

  rmSync(folder, { recursive: true, force: true });
  const { status } = showMovement("Building the browser app", () =>
    spawnSync(bin("expo"), ["export", "--platform", "web", "--output-dir", folder], {
      cwd: root,
      stdio: ["ignore", process.env.VERBOSE ? "inherit" : "ignore", "inherit"],
      env: { ...process.env, APP_ROUTES: routes, EXPO_NO_TELEMETRY: "1", CI: "1" },
      shell: process.platform === "win32",
    }),
  );
  if (status !== 0) throw new Error("The browser app could not be built.");
  if (routes === APP.routes) writeFirstRequest(folder);
  writeServiceWorker(folder);
  compress(folder);
  writeFileSync(stamp, hash);
  return { folder, built: true };
}
