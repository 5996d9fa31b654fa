import type { CatalogueTable } from "./types";

/** Where two entries share a code, the later table's entry answers for it. */
export const FR_CM_CATALOGUES: Record<
  "conditions" | "surgeries" | "procedures" | "labs" | "vitals" | "medicines" | "allergies" | "bodySites",
  CatalogueTable
> = {
  conditions: [],
  surgeries: [],
  procedures: [],
  labs: [],
  vitals: [],
  medicines: [],
  allergies: [],
  bodySites: [],
};

const listeners = new Set<() => void>();
let loading: Promise<void> | undefined;
let loaded = false;

/** Fills the tables once; after a failure the next call tries again. */
export function loadCatalogues(): Promise<void> {
  loading ??= fillTables().catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

export const areCataloguesLoaded = () => loaded;

/** Tells when the tables are filled. Gives the operation that ends the subscription. */
export function subscribeCatalogues(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

async function fillTables() {
  const [conditions, surgeries, procedures, labs, vitals, medicines, allergies, bodySites] =
    await Promise.all([
      import("./conditions"),
      import("./surgicalHistory"),
      import("./procedures"),
      import("./laboratoryTests"),
      import("./vitalSigns"),
      import("./medicines"),
      import("./allergies"),
      import("./bodySites"),
    ]);
  Object.assign(FR_CM_CATALOGUES, {
    conditions: conditions.conditionsCatalogue,
    surgeries: surgeries.surgeriesCatalogue,
    procedures: procedures.proceduresCatalogue,
    labs: labs.labsCatalogue,
    vitals: vitals.vitalsCatalogue,
    medicines: medicines.medicinesCatalogue,
    allergies: allergies.allergiesCatalogue,
    bodySites: bodySites.bodySitesCatalogue,
  } satisfies typeof FR_CM_CATALOGUES);
  loaded = true;
  for (const listener of [...listeners]) listener();
}
