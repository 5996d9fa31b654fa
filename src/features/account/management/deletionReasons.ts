/** In the order in which they are offered; the last one is told in the user's own words. */
export const DELETION_REASONS = [
  { code: "reason1", text: "feature_user.patient_management.delete.1" },
  { code: "reason2", text: "feature_user.patient_management.delete.2" },
  { code: "reason3", text: "feature_user.patient_management.delete.3" },
  { code: "reason4", text: "feature_user.patient_management.delete.4" },
  { code: "reason5", text: "feature_user.patient_management.delete.others" },
] as const;

export type DeletionReason = (typeof DELETION_REASONS)[number]["code"];

export const OWN_WORDS: DeletionReason = "reason5";
