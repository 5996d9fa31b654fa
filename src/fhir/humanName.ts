import type { HumanName } from "fhir/r4";
import { hasEnded } from "./dates";

type Names = readonly HumanName[] | undefined;

const FORMER = new Set<string | undefined>(["old", "maiden"]);

/**
 * The present entry of the asked use, else the first that the person goes by now. Without a use: the first entry that
 * has none.
 */
export function chosenName(names: Names = [], use?: string, strict = false): HumanName | undefined {
  const asked = names.filter((name) => name.use === use);
  const present = names.filter((name) => !FORMER.has(name.use) && !hasEnded(name.period));
  const earlier = FORMER.has(use) || strict ? asked[0] : undefined;
  return (
    asked.find(({ period }) => !hasEnded(period)) ??
    earlier ??
    (strict ? undefined : (present[0] ?? asked[0] ?? names[0]))
  );
}

const wordsOf = (text: string) => text.split(/\s+/).filter(Boolean);

/** Many systems write a name, or a part of it, in the full text alone. */
function unnamedWords({ text = "", prefix = [], given = [], family = "", suffix = [] }: HumanName) {
  const plain = (word: string) => word.toLowerCase().replace(/[.,]/g, "");
  const named = new Set(
    [...prefix, ...given, family, ...suffix].flatMap((part) => wordsOf(part ?? "")).map(plain),
  );
  return wordsOf(text).filter((word) => !named.has(plain(word)));
}

const givenOf = (name: HumanName) => (name.given?.some(Boolean) ? name.given : unnamedWords(name));

const familyOf = (name: HumanName) =>
  name.family || (name.given?.some(Boolean) ? unnamedWords(name).join(" ") : "");

const joined = (parts: readonly (string | undefined)[] | undefined) =>
  (parts ?? []).filter(Boolean).join(" ");

type Part = (names: Names, use?: string, strict?: boolean) => string;

const part =
  (read: (name: HumanName) => string): Part =>
  (...asked) => {
    const name = chosenName(...asked);
    return name ? read(name) : "";
  };

/**
 * The name with other parts, those that aren't changed as they are stored. Its full text would still tell the old one.
 */
export function renamed(
  name: HumanName = {},
  { firstName, lastName }: Record<"firstName" | "lastName", string>,
) {
  const { text: _text, ...others } = name;
  const keeps = (part: "firstName" | "lastName", entry: string) => entry === FhirHumanName[part]([name]);
  const given = keeps("firstName", firstName) && name.given ? name.given : wordsOf(firstName);
  const family = keeps("lastName", lastName) && name.family ? name.family : lastName.trim();
  return { ...others, given, family };
}

/** Every part takes the names, the wanted `use`, and `strict` to refuse an entry of another use. */
export const FhirHumanName = {
  prefix: part(({ prefix }) => joined(prefix)),

  firstName: part((name) => joined(givenOf(name))),

  lastName: part((name) => familyOf(name).toUpperCase()),

  suffix: part(({ suffix }) => joined(suffix)),

  /**
   * Prefix, given names, FAMILY NAME, suffix; of the official entry unless another use is asked for. Where a record may
   * name a facility or a group as well, that has a plain name.
   */
  fullName(names: Names | string, use?: string, strict?: boolean) {
    if (typeof names === "string") return names;
    const wantedUse = use ?? (strict ? undefined : "official");
    const { prefix, firstName, lastName, suffix } = FhirHumanName;
    return joined([prefix, firstName, lastName, suffix].map((each) => each(names, wantedUse, strict)));
  },
};
