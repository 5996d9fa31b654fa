/** How the answers to a request for cover are offered. */
export const PREAUTH_DECISIONS = [
  { code: "grant", color: "success", titleKey: "feature_claim.review.actions.grant" },
  { code: "refuse", color: "error", titleKey: "feature_claim.review.actions.refuse" },
] as const;

export type PreauthDecision = (typeof PREAUTH_DECISIONS)[number]["code"];
