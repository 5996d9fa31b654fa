/*
 * Supplies ratings by other patients, so that practitioners have reviews from the start. The keys
 * are practitioner numbers from doctors.ts, and the dates are counted from the demo's days.
 */
import type { Review } from "../patient/reviews";
import type { DemoDays } from "./days";

/** Practitioner → what other patients wrote. */
const REVIEWS: Record<string, [rating: number, comment: string][]> = {
  "004": [
    [5, "Très à l’écoute. Elle m’a expliqué chaque médicament."],
    [4, "Bonne consultation, un peu d’attente."],
    [5, "Suivi sérieux de mon diabète depuis deux ans."],
  ],
  "007": [[4, "Examen complet et conseils utiles pour les yeux de mon fils."]],
  "017": [
    [5, "Ma fille n’a plus peur du médecin !"],
    [5, ""],
  ],
  "018": [[5, "Je n’ai rien senti. Merci docteur."]],
  "019": [[4, "Explications claires sur ma tension."]],
};

/**
 * Each review gets an encounter id of its own, because seedStorage() stores reviews under it. A
 * practitioner's first review is dated day -9 and later ones 17 days further back: -26, then -43.
 */
export const reviews = (days: DemoDays): Review[] =>
  Object.entries(REVIEWS).flatMap(([doctor, written]) =>
    written.map(([rating, comment], index) => ({
      id: `review-${doctor}-${index + 1}`,
      encounterId: `elsewhere-${doctor}-${index + 1}`,
      practitionerId: `practitioner-${doctor}`,
      date: days.at(-9 - 17 * index, "19:00"),
      rating,
      comment,
    })),
  );
