/*
 * Checks the way from a downloaded manifest to an offered update: parsing drops or tones down
 * entries, `findUpdate` picks one for the installed build, and `checkForUpdate` does both behind a
 * request with a time limit. Nearly all cases vary one valid entry and one description of the
 * installed app. The clock is passed in as a fixed time, so the results don't depend on the day of
 * the run.
 */
import { checkForUpdate, findUpdate, formatApkSize, isSnoozed, parseAppsManifest } from "./updateCheck";

const MANIFEST = "https://updates.example/apps.json";
const NOW = Date.parse("2026-03-10T12:00:00Z");
const entry = {
  id: "app-64",
  name: "App",
  url: "https://updates.example/app.apk",
  size: 50 * 1_048_576,
  package: "app",
  buildId: "2026-03-01T10:00:00Z",
  bits: 64,
  mandatory: true,
};
/**
 * An override of `undefined` counts too: it takes the field's value away instead of leaving the
 * valid one.
 */
const parse = (changes: object) => parseAppsManifest([{ ...entry, ...changes }], MANIFEST, NOW);
const installed = { package: "app", buildId: "2026-02-01T10:00:00Z", is64Bit: true };

it.each([
  ["another host", { url: "https://elsewhere.example/app.apk" }],
  ["an open connection", { url: "http://updates.example/app.apk" }],
  ["another kind of file", { url: "https://updates.example/app.zip" }],
  ["an address that can't be read", { url: "app.apk" }],
  ["no id", { id: "" }],
  ["no size", { size: "50" }],
  ["a build from the future", { buildId: "2026-03-11T12:00:01Z" }],
  ["a build id of another form", { buildId: "2026-03-01 10:00" }],
])("drops an entry with %s", (_name, changes) => expect(parse(changes)).toEqual([]));

it("keeps what it can use of an entry", () => {
  // A build may lie slightly ahead of the clock: 23 hours pass here, while a day and one second is
  // dropped above. The ending of the file name counts in either case, and fractions of a second
  // are allowed.
  expect(parse({ url: "https://updates.example/APP.APK", buildId: "2026-03-11T11:00:00.5Z" })).toHaveLength(
    1,
  );
  // A flaw that doesn't prevent installing leaves the entry usable, but it can no longer force
  // itself on the user. The id stands in for the missing name.
  expect(parse({ name: "" })[0]).toMatchObject({ name: "app-64", mandatory: false });
  expect(parse({ bits: 16 })[0]).toMatchObject({ bits: 16, mandatory: false });
  expect(parse({})[0]).toEqual(entry);
  expect(parseAppsManifest({ entry })).toEqual([]);
});

it.each([
  ["the build for a 64-bit device", [32, 64], true, 64],
  ["the build for a 32-bit device", [64, 32], false, 32],
  ["a 64-bit build where no other exists", [64], false, 64],
  ["nothing to a 64-bit device from a 32-bit build", [32], true, undefined],
  ["a build without width to a device that tells none", [32, undefined], undefined, "any"],
])("offers %s", (_name, widths, is64Bit, expected) => {
  // Each width becomes an entry of its own whose id repeats the width, so the id found tells which
  // build was chosen. The lists put the wanted build first in one case and last in another, so
  // order alone can't pass.
  const updates = widths.flatMap((bits) => parse({ id: String(bits ?? "any"), bits }));
  const found = findUpdate(updates, { ...installed, is64Bit });
  expect(found?.id).toBe(expected === undefined ? undefined : String(expected));
});

it("offers only newer builds of the installed package", () => {
  const updates = parse({});
  expect(findUpdate(updates, { ...installed, buildId: entry.buildId })).toBeNull();
  expect(findUpdate(updates, { ...installed, package: "" })).toBeNull();
  expect(findUpdate(parse({ buildId: undefined }), installed)).toBeNull();
  expect(findUpdate(parse({ package: "other" }), installed)).toBeNull();
});

it("finds nothing when the server fails or stays silent", async () => {
  const answer =
    (body: unknown, ok = true) =>
    async () =>
      ({ ok, json: async () => body }) as Response;
  // This promise settles only when the caller aborts. The check therefore ends only if it hands on
  // a signal and aborts it by its limit, given below as 10.
  const silent: typeof fetch = (_url, options) =>
    new Promise((_resolve, reject) => options?.signal?.addEventListener("abort", () => reject(new Error())));
  const check = (fetcher: typeof fetch) => checkForUpdate(installed, fetcher, MANIFEST, 10);

  await expect(check(answer([entry]))).resolves.toMatchObject({ id: "app-64" });
  await expect(check(answer([entry], false))).resolves.toBeNull();
  await expect(check(answer("nonsense"))).resolves.toBeNull();
  await expect(check(silent)).resolves.toBeNull();
});

it("puts off what isn't mandatory", () => {
  expect(isSnoozed(NOW + 1, NOW, false)).toBe(true);
  expect(isSnoozed(NOW + 1, NOW, true)).toBe(false);
  // The end of the delay is exclusive: at that very moment the update is offered again.
  expect(isSnoozed(NOW, NOW, false)).toBe(false);
  expect(isSnoozed(null, NOW, false)).toBe(false);
  // Sizes are rounded to whole units of 1,048,576 bytes, so 1.5 becomes 2.
  expect(formatApkSize(1.5 * 1_048_576)).toBe("2 Mo");
});
