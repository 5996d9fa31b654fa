import { createHash } from "node:crypto";
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import path from "node:path";

const place = "/_expo/static/js/web/";

/** The way to the sign-in page, and every layout, which the router looks at when it starts. */
const isFirstRoute = (name) => /(^|\/)_layout$|^index$|^\(template\)\/auth\/login$/.test(name);

/** A module that this many parts of the app need is fetched once for all; below, each part's file has a copy. */
const sharedFrom = 4;

/**
 * The bundler puts every module that two parts of the app have in common into one file, for which even the
 * sign-in page then waits. This deals the modules out anew: one file for the way to the sign-in page, one for
 * what many later parts share, and one for each part. `parts-….js` tells the app which files a part is made of.
 */
export function splitPages(folder) {
  const files = readdirSync(path.join(folder, place)).map((name) => place + name);
  const find = (start) => files.find((file) => file.startsWith(place + start));
  const [common, entry, runtime] = ["__common-", "entry-", "__expo-metro-runtime-"].map(find);
  if (!common) return;

  const entryModules = modulesOf(folder, entry);
  const modules = new Map();
  for (const file of files.filter((file) => file !== entry && file !== runtime)) {
    for (const module of modulesOf(folder, file)) modules.set(module.id, nameOnDemand(module));
    rmSync(path.join(folder, file));
  }

  const first = reach(modules, [...firstModules(entryModules), ...entryModules.flatMap(neededAtOnce)]);
  const parts = partsOf([...entryModules, ...modules.values()]);
  for (const part of parts) part.ids = [...reach(modules, part.roots)].filter((id) => !first.has(id));

  const uses = new Map();
  for (const id of parts.flatMap(({ ids }) => ids)) uses.set(id, (uses.get(id) ?? 0) + 1);
  const shared = new Set([...uses.keys()].filter((id) => uses.get(id) >= sharedFrom));

  const write = (name, ids) => {
    const code = [...ids].sort((a, b) => a - b).map((id) => modules.get(id).code);
    return code.length > 0 ? [writeHashed(folder, name, code.join("\n"))] : [];
  };
  const firstFile = write("first", first);
  const sharedFile = write("shared", shared);
  for (const part of parts.sort((a, b) => a.ids.length - b.ids.length)) {
    // A part that stands whole in this one is fetched as its own file, which may be here already.
    const inner = parts.filter(
      ({ files, roots }) => files && [...roots].every((id) => part.ids.includes(id)),
    );
    const elsewhere = new Set([...shared, ...inner.flatMap(({ ids }) => ids)]);
    const name = path.basename(part.address).replace(/(-[0-9a-f]{32})?\.js$/, "");
    const own = write(
      name,
      part.ids.filter((id) => !elsewhere.has(id)),
    );
    const common = part.ids.some((id) => shared.has(id)) ? sharedFile : [];
    part.files = [...new Set([...common, ...inner.flatMap(({ files }) => files), ...own])];
  }
  const table = Object.fromEntries(parts.map(({ address, files }) => [address, files]));
  const tableFile = writeHashed(folder, "parts", `globalThis.appParts=${JSON.stringify(table)};`);

  const index = path.join(folder, "index.html");
  const html = readFileSync(index, "utf8");
  const tag = (file) => `<script src="${file}" defer></script>`;
  if (!html.includes(tag(common)))
    throw new Error("The page doesn't load the bundler's common file as expected.");
  writeFileSync(index, html.replace(tag(common), [tableFile, ...firstFile].map(tag).join("")));
}

/** A module stands as `__d(function…,id,dependencies);`, its dependencies as a list or a record of ids. */
function modulesOf(folder, file) {
  const texts = readFileSync(path.join(folder, file), "utf8").split(/^(?=__d\()/m);
  return texts
    .filter((text) => text.startsWith("__d("))
    .map((text) => {
      const [, code, body, id, list] = /^(([\s\S]*\}),(\d+),([[{][^\n]*[\]}])\);)/.exec(text);
      const { paths = {}, ...dependencies } = JSON.parse(list);
      const onDemand = new Set([...body.matchAll(/\((\w+)\[(\d+)\],\1\.paths\b/g)].map((match) => match[2]));
      return { id: Number(id), code, body, dependencies, onDemand, paths };
    });
}

/** What the bundler had put into the common file can be imported on demand as well, so it gets an address. */
function nameOnDemand(module) {
  const { id, body, dependencies, onDemand } = module;
  if (onDemand.size === 0) return module;
  const addresses = [...onDemand]
    .map((position) => dependencies[position])
    .map((part) => [part, `${place}part${part}.js`]);
  const paths = { ...Object.fromEntries(addresses), ...module.paths };
  return { ...module, paths, code: `${body},${id},${JSON.stringify({ ...dependencies, paths })});` };
}

const neededAtOnce = ({ dependencies, paths }) =>
  Object.values(dependencies).filter((id) => id !== null && !(id in paths));

function reach(modules, roots) {
  const found = new Set();
  const waiting = [...roots];
  while (waiting.length > 0) {
    const id = waiting.pop();
    if (found.has(id) || !modules.has(id)) continue;
    found.add(id);
    waiting.push(...neededAtOnce(modules.get(id)));
  }
  return found;
}

function partsOf(modules) {
  const roots = new Map();
  for (const [id, address] of modules.flatMap(({ paths }) => Object.entries(paths))) {
    roots.set(address, (roots.get(address) ?? new Set()).add(Number(id)));
  }
  return [...roots].map(([address, ids]) => ({ address, roots: ids }));
}

/** The router's table names each route file beside the position of its module among the dependencies. */
function firstModules(entryModules) {
  const table = entryModules.find(({ body }) => body.includes('"./(template)/auth/login.tsx":'));
  if (!table) throw new Error("The bundle has no table of routes as expected.");
  const routes = table.body.matchAll(/"\.\/([^"]+)\.tsx":.*?\(\w+\[(\d+)\],\w+\.paths\)/g);
  return [...routes]
    .filter(([, name]) => isFirstRoute(name))
    .map(([, , position]) => table.dependencies[position]);
}

function writeHashed(folder, name, code) {
  const hash = createHash("sha256").update(code).digest("hex").slice(0, 32);
  const file = `${place}${name}-${hash}.js`;
  writeFileSync(path.join(folder, file), code);
  return file;
}
