/*
 * Searches the source folder for browser halves and requires each to be named in platformPairs.ts,
 * since one missing from that list would escape the comparison of types.
 */
import { readdirSync, readFileSync } from "node:fs";
import path from "node:path";

test("every browser half is held to the type of the device's", () => {
  // The path is kept without its extension, as an import names it: platform/svg.web.tsx gives
  // platform/svg.web. Other files give an empty array, which flatMap drops.
  const halves = readdirSync(__dirname, { recursive: true, encoding: "utf8" }).flatMap(
    (file) => /^(.*\.web)\.tsx?$/.exec(file)?.[1] ?? [],
  );
  // Read as text because types leave nothing to inspect at run time; an entry therefore counts
  // only when its import is written exactly in the form searched for below.
  const listed = readFileSync(path.join(__dirname, "platformPairs.ts"), "utf8");
  expect(halves.filter((half) => !listed.includes(`import("./${half}")`))).toEqual([]);
  // Were the search to find no files, the list of missing ones would be empty too and the test
  // would pass without having checked anything.
  expect(halves.length).toBeGreaterThan(0);
});
