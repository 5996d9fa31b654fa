import { allergiesCatalogue } from "#/catalogues/allergies";
import { bodySitesCatalogue } from "#/catalogues/bodySites";
import { conditionsCatalogue } from "#/catalogues/conditions";
import { labsCatalogue } from "#/catalogues/laboratoryTests";
import { medicinesCatalogue } from "#/catalogues/medicines";
import { proceduresCatalogue } from "#/catalogues/procedures";
import { setCatalogues } from "#/catalogues/registry";
import { surgeriesCatalogue } from "#/catalogues/surgicalHistory";
import { vitalsCatalogue } from "#/catalogues/vitalSigns";

/** The test runner of the browser journeys can't load TypeScript on demand, as the application does. */
export const fillCatalogues = () =>
  setCatalogues({
    conditions: conditionsCatalogue,
    surgeries: surgeriesCatalogue,
    procedures: proceduresCatalogue,
    labs: labsCatalogue,
    vitals: vitalsCatalogue,
    medicines: medicinesCatalogue,
    allergies: allergiesCatalogue,
    bodySites: bodySitesCatalogue,
  });
