import type { ReviewPolicyBody } from "#/components/billing/claims/medicalReview";
import { kept } from "./kept";

/** When the demo insurer hears its medical adviser. */
export const reviewPolicy = kept<ReviewPolicyBody>({ mode: "disabled" });
