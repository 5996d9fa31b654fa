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

/** Goes on trying for a while: the router remembers a page that failed to arrive as failed for good. */
export function fetchPartsPatiently(): void {
  const load = globalThis.__loadBundleAsync;
  if (!load) return;
  globalThis.__loadBundleAsync = async (address) => {
    const files = globalThis.appParts?.[address] ?? [address];
    await Promise.all(files.map((file) => loadPatiently(load, file)));
  };
}

async function loadPatiently(load: LoadBundle, file: string): Promise<void> {
  for (const pause of PAUSES) {
    try {
      return await load(file);
    } catch (error) {
      if (await isGone(file)) {
        await newBuildKept();
        goneFile = file;
        throw error;
      }
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return load(file);
}

const isGone = (file: string) =>
  fetch(file, { method: "HEAD" }).then(
    ({ status }) => status === 404,
    () => false,
  );

/** Until then a reload would bring the old build again. */
async function newBuildKept(): Promise<void> {
  const registration = await navigator.serviceWorker?.getRegistration();
  await registration?.update().catch(() => {});
  const worker = registration?.installing ?? registration?.waiting;
  if (!worker) return;
  await new Promise<void>((resolve) => {
    worker.addEventListener("statechange", () => {
      if (worker.state === "activated" || worker.state === "redundant") resolve();
    });
  });
}

/** For a page that can't be drawn: begins anew with the newer build if that is why, once for each missing file. */
export function reloadNewBuild(): void {
  if (!goneFile || sessionStorage.getItem(RELOADED_FOR) === goneFile) return;
  sessionStorage.setItem(RELOADED_FOR, goneFile);
  location.reload();
}
