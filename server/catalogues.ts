import { allergiesCatalogue } from "#/catalogues/allergies";
import { bodySitesCatalogue } from "#/catalogues/bodySites";
import { conditionsCatalogue } from "#/catalogues/conditions";
import { labsCatalogue } from "#/catalogues/laboratoryTests";
import { medicinesCatalogue } from "#/catalogues/medicines";
import { proceduresCatalogue } from "#/catalogues/procedures";
import { FR_CM_CATALOGUES } from "#/catalogues/registry";
import { surgeriesCatalogue } from "#/catalogues/surgicalHistory";
import { vitalsCatalogue } from "#/catalogues/vitalSigns";

/** Here they needn't arrive late: the application's own road leads over imports that not every runner knows. */
export const fillCatalogues = () =>
  Object.assign(FR_CM_CATALOGUES, {
    conditions: conditionsCatalogue,
    surgeries: surgeriesCatalogue,
    procedures: proceduresCatalogue,
    labs: labsCatalogue,
    vitals: vitalsCatalogue,
    medicines: medicinesCatalogue,
    allergies: allergiesCatalogue,
    bodySites: bodySitesCatalogue,
  } satisfies typeof FR_CM_CATALOGUES);
