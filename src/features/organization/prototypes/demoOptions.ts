/** What the outlined dialogs offer until their choices come from a server. */
export const TENANT_TYPES = { patient: "patient", ehr: "ehr", insurer: "insurer", admin: "admin" };
export const FEATURES = { feature1: "Free", feature2: "100$", feature3: "300$" };
export const CHOSEN_FEATURES = ["free", "100$", "200$"];
export const FACILITY_NAMES = ["Clinique du Lac", "Centre de Santé des Palmiers"];
