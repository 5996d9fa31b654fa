import type { HumanName } from "fhir/r4";

type Names = readonly HumanName[] | undefined;

/** The entry of the asked use, else the first one. Without a use: the first entry that has none. */
function chosenName(names: Names, use?: string, strict = false): HumanName | undefined {
  return names?.find((name) => name.use === use) ?? (strict ? undefined : names?.[0]);
}

const joined = (parts: readonly (string | undefined)[] | undefined) =>
  (parts ?? []).filter(Boolean).join(" ");

/** Every part takes the names, the wanted `use`, and `strict` to refuse an entry of another use. */
export const FhirHumanName = {
  prefix: (names: Names, use?: string, strict?: boolean) => joined(chosenName(names, use, strict)?.prefix),

  firstName: (names: Names, use?: string, strict?: boolean) => joined(chosenName(names, use, strict)?.given),

  lastName: (names: Names, use?: string, strict?: boolean) =>
    chosenName(names, use, strict)?.family?.toUpperCase() ?? "",

  suffix: (names: Names, use?: string, strict?: boolean) => joined(chosenName(names, use, strict)?.suffix),

  /** Prefix, given names, FAMILY NAME, suffix; of the official entry unless another use is asked for. */
  fullName(names: Names, use?: string, strict?: boolean) {
    const wantedUse = use ?? (strict ? undefined : "official");
    const { prefix, firstName, lastName, suffix } = FhirHumanName;
    return joined([prefix, firstName, lastName, suffix].map((part) => part(names, wantedUse, strict)));
  },
};
