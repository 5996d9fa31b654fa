/*
 * Lets patients rate a finished consultation and lists the reviews of a practitioner. Reviews are
 * kept under the encounter's id, which is what limits each consultation to one. The eligibility
 * route and the sending route share isReviewable and the same lookup, so a device can ask
 * beforehand what sending would answer.
 */
import { randomUUID } from "node:crypto";
import type { Encounter } from "fhir/r4";
import type { Routes } from "../backend";
import { newestFirst } from "../clinic/newestFirst";
import { idOf } from "../fhir/references";
import { badRequest, HttpError } from "../httpError";
import type { Storage } from "../storage";
import { ownRecords } from "./ownRecords";

export interface Review {
  id: string;
  encounterId: string;
  practitionerId: string;
  date: string;
  rating: number;
  comment: string;
}

/** Every patient who looks at the doctor loads it. */
const LONGEST_COMMENT = 2_000;

/** By consultation: each can be reviewed once. */
export const reviewsIn = (storage: Storage) => storage.collection<Review>("review");

export const reviewRoutes: Routes = (api, backend) => {
  const { storage, now } = backend;
  const reviews = reviewsIn(storage);

  // A participant may be referenced through a role or directly, so roles are first turned into
  // their practitioner. The first id that belongs to a stored Practitioner wins, and other
  // participants are passed over.
  const practitionerOf = ({ participant = [] }: Encounter) =>
    participant
      .map(({ individual }) => individual?.reference ?? "")
      .map((text) => storage.read("PractitionerRole", idOf(text))?.practitioner?.reference ?? text)
      .map(idOf)
      .find((id) => storage.read("Practitioner", id));

  const isReviewable = (encounter: Encounter) =>
    encounter.status === "finished" && practitionerOf(encounter) !== undefined;

  // Without a practitioner in the query nothing matches and the list is empty. The answer leaves
  // out the encounter's id.
  api.get<{ Querystring: { practitioner?: string } }>("/patient/reviews", ({ query: { practitioner } }) =>
    reviews
      .all()
      .filter(({ practitionerId }) => practitionerId === practitioner)
      .sort(newestFirst(({ date }) => date))
      .map(({ id, date, rating, comment }) => ({ id, date, rating, comment })),
  );

  api.get<{ Querystring: { encounter?: string } }>("/patient/reviews/eligibility", (request) => {
    const encounter = ownRecords(backend, request).read("Encounter", request.query.encounter ?? "");
    return { canReview: isReviewable(encounter) && reviews.get(encounter.id) === undefined };
  });

  api.post<{ Body: Partial<Review> | null }>("/patient/reviews", (request) => {
    const { encounterId, rating, comment = "" } = request.body ?? {};
    if (typeof encounterId !== "string" || typeof comment !== "string") throw badRequest("review expected");
    // Number.isInteger refuses 4.5 and "4" but doesn't narrow the type, so !rating is what rules
    // out undefined for the compiler.
    if (!Number.isInteger(rating) || !rating || rating < 1 || rating > 5)
      throw new HttpError(422, "invalid_rating");
    if (comment.length > LONGEST_COMMENT) throw new HttpError(422, "comment_too_long");
    const encounter = ownRecords(backend, request).read("Encounter", encounterId);
    const practitionerId = practitionerOf(encounter);
    if (!isReviewable(encounter) || !practitionerId) throw new HttpError(422, "not_reviewable");
    // Setting a key again replaces its item, so without this check a second review would overwrite
    // the first.
    if (reviews.get(encounterId)) throw new HttpError(409, "already_reviewed");
    const date = new Date(now()).toISOString();
    const review = { id: randomUUID(), encounterId, practitionerId, date, rating, comment };
    reviews.set(encounterId, review);
    return review;
  });
};
