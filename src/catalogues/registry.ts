import { announcer } from "#/platform/announcer";
import { once } from "#/platform/once";
import type { CatalogueTable } from "./types";

type Catalogues = Record<
  "conditions" | "surgeries" | "procedures" | "labs" | "vitals" | "medicines" | "allergies" | "bodySites",
  CatalogueTable
>;

/** Where two entries share a code, the later table's entry answers for it. */
export const FR_CM_CATALOGUES: Catalogues = {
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
  setCatalogues({
    conditions: conditions.conditionsCatalogue,
    surgeries: surgeries.surgeriesCatalogue,
    procedures: procedures.proceduresCatalogue,
    labs: labs.labsCatalogue,
    vitals: vitals.vitalsCatalogue,
    medicines: medicines.medicinesCatalogue,
    allergies: allergies.allergiesCatalogue,
    bodySites: bodySites.bodySitesCatalogue,
  });
}

/** For whoever has the tables at hand and needn't wait for them. */
export function setCatalogues(catalogues: Catalogues) {
  Object.assign(FR_CM_CATALOGUES, catalogues);
  loaded = true;
  announce();
}
