import type { OptionsMap } from "#/fhir/display";

export const ADDRESS_USES: OptionsMap = { postal: "Postal", physical: "Physical", both: "Both" };
