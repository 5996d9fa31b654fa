import type { ReviewPolicyBody } from "#/components/billing/claims/medicalReview";

let policy: ReviewPolicyBody = { mode: "disabled" };

/** When the demo insurer hears its medical adviser, until the page is reloaded. */
export const reviewPolicy = {
  get: () => policy,
  set(chosen: ReviewPolicyBody) {
    policy = chosen;
    return policy;
  },
};
