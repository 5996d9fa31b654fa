const { createHash } = require("node:crypto");
const path = require("node:path");

/** All that the first choice of a new user takes. */
const start = /\/src\/routes\/_layout\.tsx$/;

/** The way to the sign-in page: what lies around every page, and every layout, which the router looks at when it starts. */
const signIn =
  /\/src\/(features\/startUp\/RoutedPage|routes\/((.*\/)?_layout|index|\(template\)\/auth\/login))\.tsx$/;

/** What this many parts of the app need, most pages are made of, and is fetched once for all. */
const commonFrom = 10;

/** So is what this many have in common; below, each part's file has a copy. */
const sharedFrom = 4;

/** Neither file is fetched for a few helpers: a part that needs no more of it than this has copies of them too. */
const worthFetching = 30_000;

/**
 * The bundler puts every module that two parts of the app have in common into one file, for which even the
 * choice of a language then waits. This deals those modules out anew: one file for that first view, one for the way to
 * the sign-in page, two for what later parts share, and one for each part. `parts-….js` tells the app which files a
 * part is made of, each after those that its modules need.
 * Should the bundler have changed, its own files stay: the app works with them as well and only starts later.
 */
exports.splitPages = (serialize) => async (entryPoint, preModules, graph, options) => {
  if (graph.transformOptions.platform !== "web") return serialize(entryPoint, preModules, graph, options);

  const ids = new Map();
  const createModuleId = (file, ...context) => {
    const id = options.createModuleId(file, ...context);
    ids.set(file, id);
    return id;
  };
  const built = await serialize(entryPoint, preModules, graph, { ...options, createModuleId });
  const routes = (pattern) =>
    [...graph.dependencies.keys()].filter((file) => pattern.test(file.replaceAll("\\", "/")));
  const roots = { start: routes(start), signIn: routes(signIn) };
  // The development server sends one file, and the developers' kit page has no way in that could be kept short.
  if (!built.artifacts || roots.start.length === 0) return built;
  try {
    return { ...built, artifacts: dealOut(built.artifacts, { entryPoint, graph, ids, roots }) };
  } catch (error) {
    console.warn("The app's files stay as the bundler made them, so its first page takes longer:", error);
    return built;
  }
};

function dealOut(artifacts, { entryPoint, graph, ids, roots }) {
  const scripts = artifacts.filter(({ type }) => type === "js");
  const entry = scripts.find(({ metadata }) => metadata.modulePaths.includes(entryPoint));
  const runtime = scripts.find(({ metadata }) => metadata.modulePaths.length === 0);
  const dealt = scripts
    .filter((script) => script !== entry && script !== runtime)
    .flatMap(({ metadata }) => metadata.modulePaths);
  const modules = new Map(dealt.map((file) => [file, graph.dependencies.get(file)]));

  const addresses = addressesIn(scripts);
  // What the bundler had put into the common file has none yet, but can be fetched on demand as well.
  const addressOf = (file) => addresses.get(ids.get(file)) ?? `part-${ids.get(file)}`;
  // The entry takes a module without an address for one that is there already.
  const expected = entry.metadata.modulePaths
    .flatMap((file) => fetchedBy(graph.dependencies.get(file)))
    .filter((file) => !addresses.has(ids.get(file)));
  const fetched = new Set([...graph.dependencies.values()].flatMap(fetchedBy));
  const startModules = reach(modules, [...roots.start, ...expected]);
  const { layers, parts } = group(modules, startModules, roots.signIn, fetched);

  const written = [];
  const write = (name, source, isAsync) => {
    const hash = createHash("sha256").update(source).digest("hex").slice(0, 32);
    const filename = `${path.posix.dirname(entry.filename)}/${name}-${hash}.js`;
    const metadata = { isAsync, requires: [], modulePaths: [], paths: {} };
    written.push({ type: "js", filename, originFilename: `${name}.js`, source, metadata });
    return filename;
  };
  const writeModules = (name, files, isAsync = true) => {
    const inOrder = [...files].sort((a, b) => ids.get(a) - ids.get(b));
    const code = inOrder.map((file) => define(modules.get(file), ids, addressOf));
    return code.length > 0 ? [write(name, code.join("\n"), isAsync)] : [];
  };

  const startFile = writeModules("start", startModules, false);
  const layerFiles = new Map(layers.map(({ name, files }) => [name, writeModules(name, files)]));
  const filesOf = new Map();
  for (const { file, below, inner, own } of parts) {
    const files = [
      ...below.flatMap((layer) => layerFiles.get(layer)),
      ...inner.flatMap((part) => filesOf.get(part)),
      ...writeModules(path.parse(file).name, own),
    ];
    filesOf.set(file, [...new Set(files)]);
  }
  const table = [...filesOf].map(([part, files]) => [addressOf(part), files.map((file) => `/${file}`)]);
  const tableFile = write(
    "parts",
    `globalThis.appParts=${JSON.stringify(Object.fromEntries(table))};`,
    false,
  );

  const requires = [runtime.filename, tableFile, ...startFile];
  return [
    ...artifacts.filter((artifact) => !scripts.includes(artifact)),
    runtime,
    ...written,
    { ...entry, metadata: { ...entry.metadata, requires } },
  ];
}

/**
 * Decides which modules stand together. `fetched` are those that the app fetches on demand, one a part. A layer holds
 * what many parts need, and is built on the layers before it: a part takes all of them up to the last that it needs.
 */
function group(modules, startModules, signInPages, fetched) {
  const later = (roots) => [...reach(modules, roots)].filter((file) => !startModules.has(file));
  const signIn = new Set(later(signInPages));
  const wholes = [...fetched]
    .map((file) => ({ file, needs: later([file]) }))
    .sort((a, b) => a.needs.length - b.needs.length);

  const uses = new Map();
  for (const file of wholes.flatMap(({ needs }) => needs)) uses.set(file, (uses.get(file) ?? 0) + 1);
  const lost = [...modules.keys()].filter((file) => !startModules.has(file) && !uses.has(file));
  if (lost.length > 0) throw new Error(`No part needs ${lost.join(", ")}`);

  const usedBy = (least, most) =>
    new Set(
      [...uses.keys()].filter(
        (file) => !signIn.has(file) && uses.get(file) >= least && uses.get(file) < most,
      ),
    );
  const layers = [
    { name: "sign-in", files: signIn, worthFetching: 0 },
    { name: "common", files: usedBy(commonFrom, Number.POSITIVE_INFINITY), worthFetching },
    { name: "shared", files: usedBy(sharedFrom, commonFrom), worthFetching },
  ];

  const sizeOf = (files) => files.reduce((sum, file) => sum + codeOf(modules.get(file)).length, 0);
  const parts = wholes.map(({ file, needs }, place) => {
    const isWorthFetching = (layer) =>
      sizeOf(needs.filter((needed) => layer.files.has(needed))) > layer.worthFetching;
    const below = layers.slice(0, layers.findLastIndex(isWorthFetching) + 1);
    const rest = needs.filter((needed) => !below.some(({ files }) => files.has(needed)));
    // A part that stands whole in this one is fetched as its own file, which may be here already.
    const inner = wholes.slice(0, place).filter((smaller) => rest.includes(smaller.file));
    const elsewhere = new Set(inner.flatMap((smaller) => smaller.needs));
    return {
      file,
      below: below.map(({ name }) => name),
      inner: inner.map((smaller) => smaller.file),
      own: rest.filter((needed) => !elsewhere.has(needed)),
    };
  });
  return { layers, parts };
}

/** These modules and all that they need at once, as far as they are to be dealt out. */
function reach(modules, roots) {
  const found = new Set();
  const waiting = [...roots];
  while (waiting.length > 0) {
    const file = waiting.pop();
    if (found.has(file) || !modules.has(file)) continue;
    found.add(file);
    const needed = dependenciesOf(modules.get(file)).filter((dependency) => !isOnDemand(dependency));
    waiting.push(...needed.map(({ absolutePath }) => absolutePath));
  }
  return found;
}

const dependenciesOf = (module) => [...module.dependencies.values()];
const isOnDemand = ({ data }) => Boolean(data.data.asyncType);

const codeOf = ({ output }) => output.find(({ type }) => type.startsWith("js/")).data.code;

/** The modules that this one fetches on demand. */
const fetchedBy = (module) =>
  dependenciesOf(module)
    .filter(isOnDemand)
    .map(({ absolutePath }) => absolutePath);

/** Where the bundler's own code asks for the modules that it fetches on demand, by their ids. */
function addressesIn(scripts) {
  const entries = scripts.flatMap(({ metadata }) => Object.values(metadata.paths).flatMap(Object.entries));
  return new Map(entries.filter(([, address]) => address).map(([id, address]) => [Number(id), address]));
}

/** The module as the bundler's runtime takes it: `__d(function…,id,dependencies);`. */
function define(module, ids, addressOf) {
  const { addParamsToDefineCall } = require("@expo/metro/metro-transform-plugins");
  const needed = dependenciesOf(module).map(({ absolutePath }) => ids.get(absolutePath) ?? null);
  const fetched = fetchedBy(module).map((file) => [ids.get(file), addressOf(file)]);
  const dependencies = fetched.length > 0 ? { ...needed, paths: Object.fromEntries(fetched) } : needed;
  return addParamsToDefineCall(codeOf(module), ids.get(module.path), dependencies);
}
