import type { Coding, ValueSet } from "fhir/r4";
import { useEffect, useSyncExternalStore } from "react";
import { useTranslation } from "react-i18next";
import { areCataloguesLoaded, loadCatalogues, subscribeCatalogues } from "#/catalogues/registry";
import { FHIR_SYSTEM } from "#/fhir/constants";
import { addLocalTerm, hasLocalTermsSource, localTermListFor } from "#/fhir/localTerms";
import { fillValueSets } from "../fillStores";
import { addResource, getResource, updateResource } from "../localRecords";
import { resource$, valueSet$ } from "../stores";
import { type CodeSystemView, codeSystemView } from "./codeSystemView";
import { useLocalTerms } from "./useLocalTerms";
import { useValue } from "./useValue";

type CodeSystem = CodeSystemView & {
  /** Adds a code. Gives the stored term where a local term source takes it, else nothing. */
  onAdd: (coding: Coding) => Promise<Coding> | undefined;
};

/**
 * Options, labels and codings of a coded field, by value-set id; `kind` narrows "procedure-code".
 * The tables behind it are downloads of their own: until they arrive the field has fewer options.
 */
export function useCodeSystem(valueSetId: string, kind?: string): CodeSystem {
  const { i18n } = useTranslation();
  const termList = localTermListFor(valueSetId, kind);
  const terms = useLocalTerms(termList);
  const seeded = useValue(valueSet$.ValueSet[valueSetId]);
  const added = useValue(resource$.ValueSet.resource[valueSetId]);
  const hasCatalogues = useSyncExternalStore(subscribeCatalogues, areCataloguesLoaded, areCataloguesLoaded);

  useEffect(loadTables, []);

  const view = codeSystemView(valueSetId, kind, {
    language: i18n.language,
    areCataloguesLoaded: hasCatalogues,
    seeded,
    added,
    terms,
  });

  const onAdd = (coding: Coding) => {
    if (termList && hasLocalTermsSource()) {
      return addLocalTerm(termList, coding.display || coding.code || "");
    }
    if (seeded) addToDevice(seeded, { ...coding, system: coding.system || FHIR_SYSTEM.TALVO_LOCAL });
    return undefined;
  };

  return { ...view, onAdd };
}

function loadTables() {
  const tables = [loadCatalogues(), fillValueSets()];
  // Without a connection the field works with what is here; the next field that opens asks again.
  for (const table of tables) table.catch(() => undefined);
}

/** Added codes stand in a value set of their own, beside the built-in one that they extend. */
function addToDevice(seeded: ValueSet & { id?: string }, coding: Coding) {
  const stored = getResource("ValueSet", seeded.id ?? "");
  const expansion = (stored ?? seeded).expansion ?? { timestamp: new Date().toISOString() };
  if (!stored) {
    addResource({ ...seeded, expansion: { ...expansion, contains: [coding] } });
    return;
  }
  updateResource({
    resourceType: "ValueSet",
    id: stored.id,
    expansion: { ...expansion, contains: [...(expansion.contains ?? []), coding] },
  });
}
