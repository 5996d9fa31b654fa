import type { HumanName, Identifier } from "fhir/r4";
import type { Party } from "#/components/cards/recordTexts";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { chosenName, FhirHumanName, renamed } from "#/fhir/humanName";
import { resourceIdentifier } from "#/fhir/identifiers";

/** The value set of a record's types, and the address of the extension that holds one. */
type TypeSystem = "subscriber-type" | "network-member-type";

interface PartyEntries {
  code: string;
  type: string;
  /** Of an organization. */
  name: string;
  alias: string[];
  /** Of a person. */
  firstName: string;
  lastName: string;
}

/** Whether the parties of a type are persons. */
export const isPersonType = (type: string, system: TypeSystem) =>
  system === "network-member-type" ? type.includes("agent") : type === "individual";

export function partyEntries(party: Party, system: TypeSystem): PartyEntries {
  const isOrganization = party.resourceType === "Organization";
  const names = isOrganization ? undefined : party.name;
  return {
    code: resourceIdentifier(party),
    type: codeableConceptCode(getExtension(party, system)?.valueCodeableConcept),
    name: (isOrganization && party.name) || "",
    alias: (isOrganization && party.alias) || [],
    firstName: FhirHumanName.firstName(names),
    lastName: FhirHumanName.lastName(names),
  };
}

/** The record with what was changed. A person can't become a party of a type that only organizations have. */
export function withPartyEntries(
  party: Party,
  entries: PartyEntries,
  { system, typeLabel }: { system: TypeSystem; typeLabel: string },
): Party {
  const stored = partyEntries(party, system);
  const isChanged = (...fields: (keyof PartyEntries)[]) =>
    fields.some((field) => entries[field] !== stored[field]);
  const { code, type, name, alias } = entries;
  const concept = { coding: [{ code: type, display: typeLabel }] };
  const common = {
    ...(isChanged("code") && { identifier: withCode(party.identifier, code.trim()) }),
    ...(isChanged("type") && {
      extension: withExtension(party.extension, { url: system, valueCodeableConcept: concept }),
    }),
  };

  if (party.resourceType === "Organization") {
    return {
      ...party,
      ...common,
      ...(isChanged("name") && { name }),
      ...(alias.join("\n") !== stored.alias.join("\n") && { alias }),
    };
  }
  if (!isPersonType(type, system) && type !== "individual") return party;
  return {
    ...party,
    ...common,
    ...(isChanged("firstName", "lastName") && { name: withNames(party.name, entries) }),
  };
}

const withCode = ([first, ...others]: Identifier[] = [], value: string) => [{ ...first, value }, ...others];

/** Changes the name that the entries were read from. */
function withNames(names: HumanName[] = [], entries: PartyEntries): HumanName[] {
  const read = chosenName(names);
  const name = renamed(read, entries);
  return read ? names.map((other) => (other === read ? name : other)) : [name];
}
