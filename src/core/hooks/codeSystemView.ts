import type { Coding, ValueSet } from "fhir/r4";
import {
  catalogueCoding,
  catalogueEntryFor,
  catalogueEntryGroup,
  catalogueEntryLabel,
  catalogueGroupLabel,
  pickerCatalogueEntries,
} from "#/fhir/catalogueLookup";
import { FHIR_SYSTEM } from "#/fhir/constants";
import type { OptionsMap } from "#/fhir/display";
import { localizedCodeDisplay } from "#/fhir/localizedCodes";

export interface CodeSystemSources {
  language: string | undefined;
  areCataloguesLoaded: boolean;
  seeded: ValueSet | undefined;
  /** The codes that were added on this device. */
  added: ValueSet | undefined;
  terms: readonly Coding[];
}

export interface CodeSystemView {
  url?: string;
  /** Every candidate coding, duplicates and erroneous ones included. */
  contains: Coding[];
  /** What a picker offers; codes outside the catalogue are there too, but not enumerable: they only label. */
  options: OptionsMap;
  /** The label of every code, offered or not. */
  values: Record<string, string>;
  /** The heading under which a picker shows a code. */
  groups: Record<string, string>;
}

const latestViews = new Map<string, { sources: CodeSystemSources; view: CodeSystemView }>();

/** Every field of a form asks at every draw, for up to a thousand codes: one view serves them until a source changes. */
export function codeSystemView(
  valueSetId: string,
  kind: string | undefined,
  sources: CodeSystemSources,
): CodeSystemView {
  const key = `${valueSetId}|${kind ?? ""}`;
  const latest = latestViews.get(key);
  if (latest && haveSameSources(latest.sources, sources)) return latest.view;
  const view = merge(valueSetId, kind, sources);
  latestViews.set(key, { sources, view });
  return view;
}

function haveSameSources(a: CodeSystemSources, b: CodeSystemSources) {
  return (Object.keys(a) as (keyof CodeSystemSources)[]).every((source) => a[source] === b[source]);
}

/** The first source to bring a code wins: the catalogue, the value set, the codes added here, the local terms. */
function merge(
  valueSetId: string,
  kind: string | undefined,
  { seeded, added, terms }: CodeSystemSources,
): CodeSystemView {
  const catalogue = pickerCatalogueEntries(valueSetId, kind);
  const valueSetCodings = seeded
    ? [...(seeded.expansion?.contains ?? []), ...(added?.expansion?.contains ?? [])]
    : [];
  const candidates: Coding[] = [...valueSetCodings, ...terms];

  const options: OptionsMap = {};
  const values: Record<string, string> = {};
  const groups: Record<string, string> = {};

  for (const entry of catalogue ?? []) {
    const { code } = catalogueCoding(entry);
    options[code] = values[code] = catalogueEntryLabel(entry);
    const group = catalogueGroupLabel(catalogueEntryGroup(entry));
    if (group) groups[code] = group;
  }

  const ownEntries = new Set(catalogue);
  const isOffered = ({ system, code }: Coding) => {
    if (!catalogue || system === FHIR_SYSTEM.TALVO_LOCAL) return true;
    const entry = catalogueEntryFor(system, code);
    return !!entry && (ownEntries.has(entry) || !!entry.panel);
  };
  const facilityGroup = catalogueGroupLabel("local");

  for (const coding of candidates) {
    const { system, code = "", display = "" } = coding;
    if (code === "entered-in-error" || Object.hasOwn(options, code)) continue;
    const label = localizedCodeDisplay(system, code) || display;
    values[code] = label;
    Object.defineProperty(options, code, {
      value: label,
      enumerable: isOffered(coding),
      configurable: true,
      writable: true,
    });
    if (system === FHIR_SYSTEM.TALVO_LOCAL && facilityGroup) groups[code] = facilityGroup;
  }

  return {
    url: seeded?.url,
    contains: [...(catalogue ?? []).map(catalogueCoding), ...candidates],
    options,
    values,
    groups,
  };
}
