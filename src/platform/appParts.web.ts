import { announcer } from "./announcer";
import { recallInTab, rememberInTab } from "./tabMemory.web";

type LoadBundle = (address: string) => Promise<void>;

declare global {
  /** The bundler's loader. */
  var __loadBundleAsync: LoadBundle | undefined;
  /** The files of each part, written by the build; under development a part is one file. */
  var appParts: Record<string, string[]> | undefined;
}

const PAUSES = [1_000, 3_000, 6_000, 12_000];
const RELOADED_FOR = "reloaded-for";

/** A file that the server no longer has, since it has a newer build. */
let goneFile: string | undefined;

/** Goes on trying for a while, for a page until it comes: the router remembers one that failed as failed for good. */
export function fetchPartsPatiently(): void {
  const load = globalThis.__loadBundleAsync;
  if (!load) return;
  window.addEventListener("error", noteReplaced);
  globalThis.__loadBundleAsync = async (address) => {
    const files = (globalThis.appParts?.[address] ?? [address]).filter((file) => !loaded.has(file));
    files.slice(1).forEach(fetchAhead);
    // Run in the order of the table: a module that is asked for before those that it needs has failed for good.
    for (const file of files) {
      await loadPatiently(load, file);
      loaded.add(file);
    }
    // Not before the router has taken the page from its file.
    if (awaitedPages > 0) setTimeout(arrivals.announce);
  };
}

const loaded = new Set<string>();

/** Only fetches the file: it runs once those before it have. */
function fetchAhead(file: string) {
  const link = document.createElement("link");
  link.rel = "preload";
  link.as = "script";
  link.href = file;
  link.onload = link.onerror = () => link.remove();
  document.head.append(link);
}

/**
 * Files in whose place a page came, as some hosts answer for one that is missing. The loader takes them for loaded, and
 * never fetches them again.
 */
const replaced = new Set<string>();

function noteReplaced({ filename, error }: ErrorEvent) {
  if (error instanceof SyntaxError) replaced.add(filename.slice(location.origin.length));
}

async function loadPatiently(load: LoadBundle, file: string): Promise<void> {
  let isForPage = false;
  for (let attempt = 0; ; attempt++) {
    try {
      await load(file);
      if (replaced.has(file)) throw new Error(`A page in place of ${file}`);
      return;
    } catch (error) {
      const isReplaced = replaced.has(file);
      if ((isReplaced || (await isGone(file))) && ((await isNewBuildKept()) || isReplaced)) {
        goneFile = file;
        throw error;
      }
      isForPage ||= awaitedPages > 0;
      if (attempt >= PAUSES.length && !isForPage) throw error;
      await pause(PAUSES[Math.min(attempt, PAUSES.length - 1)]);
    }
  }
}

let awaitedPages = 0;

/** Says that the user is waiting for a page, until the answer is called. */
export function awaitPage(): () => void {
  awaitedPages++;
  return () => {
    awaitedPages--;
  };
}

const arrivals = announcer();

/** Tells when something has arrived while the user waits for a page, until the answer is called. */
export const onPageArrival = arrivals.subscribe;

const pauses = new Set<() => void>();

function pause(length: number): Promise<void> {
  return new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      window.removeEventListener("online", end);
      pauses.delete(end);
      resolve();
    };
    const timer = setTimeout(end, length);
    window.addEventListener("online", end);
    pauses.add(end);
  });
}

/** Asks again now for what has failed to arrive. */
export function retryParts(): void {
  for (const end of pauses) end();
}

const isGone = (file: string) =>
  fetch(file, { method: "HEAD" }).then(
    ({ status }) => status === 404,
    () => false,
  );

/** Until it is, a reload would bring the old build again. */
async function isNewBuildKept(): Promise<boolean> {
  const registration = await navigator.serviceWorker?.getRegistration();
  if (!registration) return true;
  const hasAsked = await registration.update().then(
    () => true,
    () => false,
  );
  const worker = registration.installing ?? registration.waiting;
  if (!worker) return hasAsked;
  return new Promise((resolve) => {
    worker.addEventListener("statechange", () => {
      if (worker.state === "activated" || worker.state === "redundant") resolve(worker.state === "activated");
    });
  });
}

/**
 * Begins anew with the newer build if a file that only the older one had is missing: by itself once for each file, so
 * that it ends, and whenever the user asks for it.
 */
export function reloadNewBuild(isAsked = false): void {
  if (!goneFile || (!isAsked && recallInTab(RELOADED_FOR) === goneFile)) return;
  if (rememberInTab(RELOADED_FOR, goneFile) || isAsked) location.reload();
}
