import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { CAMEROON_REGIONS } from "#/components/address/cameroonRegions";
import { MODEL_USER_ROLES } from "#/fhir/roles";
import type { Catalogue } from "./catalogues";
import firstInEnglish from "./en/first.json";
import { regionKey, userRoleKey } from "./keys";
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

/** Names a whole group of texts, one for each code. */
const CODED_GROUP = /\bcodedKey\(\s*"([^"]+)"/g;

function keysIn(code: string): string[] {
  return KEYS_IN_CODE.flatMap(({ within, key }) =>
    [...code.matchAll(within)].flatMap(([, part]) => [...part.matchAll(key)].map((match) => match[1])),
  );
}

const sources = readdirSync(SOURCE, { recursive: true, encoding: "utf8" }).filter(
  (path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path),
);

const contentOf = (path: string) => readFileSync(join(SOURCE, path), "utf8");

/** A text with a count has one form for each number that a language tells apart. */
const hasText = (texts: Map<string, string>, key: string) => texts.has(key) || texts.has(`${key}_other`);

it("has an English and a French text for every key in the code", () => {
  const missing = sources.flatMap((path) =>
    keysIn(contentOf(path).replace(CODED_GROUP, ""))
      .filter((key) => !hasText(french, key) || !(hasText(english, key) || FRENCH_ONLY.includes(key)))
      .map((key) => `${path}: ${key}`),
  );
  expect(missing).toEqual([]);
});

it("has texts in every group that codes are looked up in", () => {
  const empty = sources
    .flatMap((path) => [...contentOf(path).matchAll(CODED_GROUP)].map(([, group]) => group))
    .filter((group) => ![...english.keys()].some((key) => key.startsWith(`${group}.`)));
  expect(empty).toEqual([]);
});

/** The pages before the sign-in, the frame around them, and all that these import at once. */
function firstSources() {
  const found = new Set(
    sources.filter((path) => /^routes\/((.*\/)?_layout|index|\(template\)\/auth\/.*)\.tsx$/.test(path)),
  );
  for (const path of found) {
    const imports = contentOf(path).matchAll(
      /^(?:import|export) (?!type )[^;]*? from "(#\/|\.\.?\/)([^"]+)";/gm,
    );
    for (const [, from, name] of imports) {
      const file = from === "#/" ? name : join(path, "..", from, name);
      // On a phone all texts lie in the application.
      const end = [".web.tsx", ".web.ts", ".tsx", ".ts"].find((ending) => sources.includes(file + ending));
      if (end) found.add(file + end);
    }
  }
  return [...found];
}

it("brings the texts of the pages before the sign-in with the application", () => {
  const first = new Map(flatten(firstInEnglish));
  const late = firstSources().flatMap((path) =>
    keysIn(contentOf(path))
      .filter((key) => hasText(english, key) && !hasText(first, key))
      .map((key) => `${path}: ${key}`),
  );
  expect(late).toEqual([]);
});

/** A key that is put together is found neither by the test above nor by a search. */
const BUILT_KEY = new RegExp(`\`(?:${groups.join("|")})\\.[^\`]*\\$\\{`);

it("builds keys in one place only, from codes", () => {
  const builders = sources.filter((path) => BUILT_KEY.test(contentOf(path)));
  expect(builders).toEqual(["i18n/keys.ts"]);
});

it.each([
  ["role", MODEL_USER_ROLES.map(userRoleKey)],
  ["region", Object.keys(CAMEROON_REGIONS).map(regionKey)],
])("has a text for every %s", (_kind, keys) => {
  expect(keys.filter((key) => !english.has(key) || !french.has(key))).toEqual([]);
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

it("never leaves a French punctuation mark alone on the next line", () => {
  expect([...french].filter(([, text]) => /\p{L} [?!:;»]|« /u.test(text))).toEqual([]);
});
