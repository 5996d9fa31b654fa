/*
 * Creates reviews of consultations, lists those about one practitioner and asks whether an
 * encounter can still be reviewed. Each call goes straight to the context's `get` or `mutate`.
 */
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate } from "./requestContext";

/**
 * Names the encounter but no practitioner, although reviews are listed by practitioner.
 */
interface ReviewInput {
  encounterId: string;
  /** 1 to 5. */
  rating: number;
  comment: string;
}

export interface Review {
  id: string;
  date: string;
  comment: string;
  rating: number;
}

const { reviews } = patientEndpoints;

export const reviewsService = {
  create: (context: CanMutate) => (review: ReviewInput) =>
    context.mutate<Review>(reviews.base, "POST", review),

  getForPractitioner: (context: CanGet) => (practitionerId: string) =>
    context.get<Review[]>(reviews.byPractitioner(practitionerId)),

  /** Not possible means that the consultation was already reviewed. */
  canReview: (context: CanGet) => (encounterId: string) =>
    context.get<{ canReview: boolean }>(reviews.eligibility(encounterId)),
};
