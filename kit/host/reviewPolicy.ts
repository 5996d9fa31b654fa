import type { ReviewPolicyBody } from "#/components/billing/claims/medicalReview";
import { announcer } from "#/platform/announcer";

let policy: ReviewPolicyBody = { mode: "disabled" };
const { announce, subscribe } = announcer();

/** When the demo insurer hears its medical adviser, until the page is reloaded. */
export const reviewPolicy = {
  subscribe,
  get: () => policy,
  set(chosen: ReviewPolicyBody) {
    policy = chosen;
    announce();
    return policy;
  },
};
