import { announcer } from "#/platform/announcer";
import { once } from "#/platform/once";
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

const { announce, subscribe } = announcer();
let loaded = false;

/** Fills the tables once; after a failure the next call tries again. */
export const loadCatalogues = once(fillTables);

export const areCataloguesLoaded = () => loaded;

/** Tells when the tables are filled. */
export const subscribeCatalogues = subscribe;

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
  announce();
}
