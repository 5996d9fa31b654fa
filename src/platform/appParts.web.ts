type LoadBundle = (address: string) => Promise<void>;

declare global {
  /** The bundler's loader. */
  var __loadBundleAsync: LoadBundle | undefined;
  /** The files of each part, written by the build; under development a part is one file. */
  var appParts: Record<string, string[]> | undefined;
}

const PAUSES = [1_000, 3_000, 6_000, 12_000];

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
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return load(file);
}
