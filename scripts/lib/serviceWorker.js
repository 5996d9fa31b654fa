/**
 * Keeps the built app files, so that an offline reload and pages not yet opened work.
 * Answers of the API never pass through here: whose data a device may show is the app's decision.
 */
const build = { version: "", first: [], later: [] };
const prefix = "app-";
const cacheName = prefix + build.version;
const known = new Set([...build.first, ...build.later]);

/** These carry their content's hash in their names: what the page or an earlier build has fetched still holds. */
const isLasting = (file) => /^\/(_expo|assets)\//.test(file);

/** Some hosts answer with a page for a file that is missing, which would be kept in its place for good. */
const isWhole = (file, { ok, headers }) =>
  ok && !(isLasting(file) && headers.get("content-type")?.startsWith("text/html"));

async function keep(file) {
  const cache = await caches.open(cacheName);
  if (await cache.match(file)) return;
  const kept = isLasting(file) ? await caches.match(file) : undefined;
  const response = kept ?? (await fetch(file, { cache: isLasting(file) ? "default" : "no-cache" }));
  if (!isWhole(file, response)) throw new Error(`${file}: ${response.status}`);
  await cache.put(file, response);
}

async function keepLater() {
  for (const file of build.later) await keep(file).catch(() => {});
}

/** The build before this one stays: a page that is still open may yet ask for its files. */
async function dropOldBuilds() {
  const names = (await caches.keys()).filter((name) => name.startsWith(prefix) && name !== cacheName);
  await Promise.all(names.slice(0, -1).map((name) => caches.delete(name)));
}

async function answer(file, request) {
  const cache = await caches.open(cacheName);
  const kept = (await cache.match(file)) ?? (await caches.match(file));
  if (kept) return kept;
  const response = await fetch(request);
  if (isWhole(file, response) && known.has(file)) await cache.put(file, response.clone());
  return response;
}

self.addEventListener("install", (event) => {
  event.waitUntil(Promise.all(build.first.map(keep)).then(() => self.skipWaiting()));
});

self.addEventListener("activate", (event) => {
  event.waitUntil(dropOldBuilds().then(() => self.clients.claim()));
});

self.addEventListener("message", (event) => {
  if (event.data === "keep-remaining-files") event.waitUntil(keepLater());
});

self.addEventListener("fetch", (event) => {
  const { request } = event;
  const url = new URL(request.url);
  if (request.method !== "GET" || url.origin !== self.location.origin) return;
  if (/^\/(api|socket\.io|__test)\//.test(url.pathname)) return;
  if (request.mode === "navigate") event.respondWith(answer("/index.html", request));
  else if (known.has(url.pathname) || isLasting(url.pathname))
    event.respondWith(answer(url.pathname, request));
});
