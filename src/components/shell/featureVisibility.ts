/** Open to every user, whatever their role. */
const ALWAYS_VISIBLE = new Set(["training"]);
/** Where what a user may see depends on their role. */
const TYPES_WITH_ROLES = new Set(["ehr", "insurer"]);

export const isFeatureVisibleForUser = (
  feature: string,
  tenantType: string | undefined,
  userFeatures: readonly string[],
): boolean =>
  ALWAYS_VISIBLE.has(feature) || !TYPES_WITH_ROLES.has(tenantType ?? "") || userFeatures.includes(feature);
