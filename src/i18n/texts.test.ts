import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Catalogue } from "./catalogues";
import { en, fr } from "./resources";

const SOURCE = join(__dirname, "..");

/** The header shows nothing for these in English. */
const FRENCH_ONLY = ["dashboard"];

function flatten(catalogue: Catalogue, prefix = ""): [key: string, text: string][] {
  return Object.entries(catalogue).flatMap(([segment, value]) =>
    typeof value === "string" ? [[prefix + segment, value]] : flatten(value, `${prefix}${segment}.`),
  );
}

const english = new Map(flatten(en));
const french = new Map(flatten(fr));
const groups = Object.keys(en).filter((key) => typeof en[key] !== "string");

const KEYS_IN_CODE = [
  // t("key"), t(condition ? "key" : "other")
  { within: /\bt\(([^,()]*)/g, key: /(?:^|[?:])\s*"([^"]+)"/g },
  // props whose component translates them
  { within: /\s(?:title|subtitle|label|placeholder)=("[a-z][a-z0-9_]*")/g, key: /"(.+)"/g },
  // a full key anywhere: in tables of columns, tabs, menu entries
  { within: new RegExp(`("(?:${groups.join("|")})(?:\\.[\\w-]+)+")`, "g"), key: /"(.+)"/g },
];

function keysIn(code: string): string[] {
  return KEYS_IN_CODE.flatMap(({ within, key }) =>
    [...code.matchAll(within)].flatMap(([, part]) => [...part.matchAll(key)].map((match) => match[1])),
  );
}

const sources = readdirSync(SOURCE, { recursive: true, encoding: "utf8" }).filter(
  (path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path),
);

it("has an English and a French text for every key in the code", () => {
  const missing = sources.flatMap((path) =>
    keysIn(readFileSync(join(SOURCE, path), "utf8"))
      .filter((key) => !french.has(key) || !(english.has(key) || FRENCH_ONLY.includes(key)))
      .map((key) => `${path}: ${key}`),
  );
  expect(missing).toEqual([]);
});

it("has a French text for every English one", () => {
  expect([...english.keys()].filter((key) => !french.has(key))).toEqual([]);
});

it("fills the same placeholders in both languages", () => {
  const placeholders = (text = "") => (text.match(/{{\w+}}/g) ?? []).sort().join();
  const different = [...english].filter(
    ([key, text]) => placeholders(text) !== placeholders(french.get(key)),
  );
  expect(different).toEqual([]);
});
