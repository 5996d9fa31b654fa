import { APPS_MANIFEST_URL } from "#/config/settings";
import { firstFetch } from "#/platform/firstFetch";

export { APPS_MANIFEST_URL };

const DAY = 24 * 60 * 60 * 1_000;

/** A return to the application checks again only when the last check is older than this. */
export const CHECK_INTERVAL_MS = DAY;

/** How long an update that was put off stays away. */
export const SNOOZE_MS = DAY;

const CHECK_TIMEOUT = 15_000;
const BUILD_ID = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}(\.\d{1,3})?Z$/;

export interface AppUpdate {
  id: string;
  name: string;
  /** In bytes. */
  size: number;
  url: string;
  package?: string;
  /** The time of the build, as UTC text. */
  buildId?: string;
  /** The processor width that the build is made for. */
  bits?: number;
  mandatory: boolean;
}

/** The running build; a browser's has neither package nor build id. */
export interface InstalledBuild {
  package: string;
  buildId: string;
  is64Bit?: boolean;
}

/** The valid entries of the update server's list; the others are dropped. */
export function parseAppsManifest(
  body: unknown,
  manifestUrl: string = APPS_MANIFEST_URL,
  now: number = Date.now(),
): AppUpdate[] {
  if (!Array.isArray(body)) return [];
  return body.flatMap((entry) => parseEntry(entry, manifestUrl, now) ?? []);
}

function parseEntry(entry: unknown, manifestUrl: string, now: number): AppUpdate | undefined {
  if (typeof entry !== "object" || entry === null) return undefined;
  const {
    id,
    url,
    size,
    name,
    package: packageName,
    buildId,
    bits,
    mandatory,
  } = entry as Record<string, unknown>;
  if (!isText(id) || !isText(url) || typeof size !== "number") return undefined;
  if (!isPackageUrl(url, manifestUrl)) return undefined;
  if (buildId !== undefined && !isBuildId(buildId, now)) return undefined;

  const isComplete = isText(name) && isText(packageName) && isText(buildId);
  return {
    id,
    name: isText(name) ? name : id,
    size,
    url,
    ...(isText(packageName) && { package: packageName }),
    ...(isText(buildId) && { buildId }),
    ...(typeof bits === "number" && { bits }),
    mandatory: mandatory === true && isComplete && [undefined, 32, 64].includes(bits as number | undefined),
  };
}

const isText = (value: unknown): value is string => typeof value === "string" && value !== "";

function isPackageUrl(text: string, manifestUrl: string): boolean {
  try {
    const url = new URL(text);
    return (
      url.protocol === "https:" &&
      url.origin === new URL(manifestUrl).origin &&
      url.pathname.toLowerCase().endsWith(".apk")
    );
  } catch {
    return false;
  }
}

function isBuildId(value: unknown, now: number): boolean {
  return typeof value === "string" && BUILD_ID.test(value) && Date.parse(value) <= now + DAY;
}

/** The update made for the installed package and the device's processor, if it is newer. */
export function findUpdate(updates: AppUpdate[], installed: InstalledBuild): AppUpdate | null {
  if (!installed.package || !installed.buildId) return null;
  const candidates = updates.filter((update) => update.package === installed.package && update.buildId);
  const is32Bit = installed.is64Bit === false;
  const pick =
    candidates.find(({ bits }) => (bits === 32) === is32Bit) ?? candidates.find(({ bits }) => bits !== 32);
  return pick?.buildId && pick.buildId > installed.buildId ? pick : null;
}

/** The newer build to offer, if any; every failure counts as none. */
export async function checkForUpdate(
  installed: InstalledBuild,
  fetcher: typeof fetch = firstFetch,
  manifestUrl: string = APPS_MANIFEST_URL,
  timeout: number = CHECK_TIMEOUT,
): Promise<AppUpdate | null> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const response = await fetcher(manifestUrl, { method: "GET", cache: "no-store", signal: abort.signal });
    if (!response.ok) return null;
    return findUpdate(parseAppsManifest(await response.json(), manifestUrl), installed);
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}

export const isSnoozed = (until: number | null | undefined, now: number, mandatory: boolean): boolean =>
  !mandatory && Boolean(until) && now < Number(until);

export const formatApkSize = (bytes: number): string => `${Math.round(bytes / 1_048_576)} Mo`;
