/** Categories of observations and conditions. */
export const CATEGORY_LABELS = {
  "social-history": "Mode de vie",
  "vital-signs": "Constantes vitales",
  imaging: "Imagerie",
  laboratory: "Laboratoire",
  procedure: "Acte",
  survey: "Questionnaire",
  exam: "Examen",
  therapy: "Thérapie",
  activity: "Activité",
  "problem-list-item": "Problème de santé",
  "encounter-diagnosis": "Diagnostic de consultation",
  symptom: "Symptôme",
};

/** What a request, an event or a history has come to. */
export const STATUS_LABELS = {
  draft: "Brouillon",
  preparation: "En préparation",
  "in-progress": "En cours",
  "on-hold": "En attente",
  completed: "Terminé",
  cancelled: "Annulé",
  stopped: "Arrêté",
  revoked: "Révoqué",
  "not-done": "Non réalisé",
  partial: "Partiel",
  "health-unknown": "État de santé inconnu",
};

/** Kinds of insurance network members and of subscribers. */
export const ORGANIZATION_LABELS = {
  hosp: "Hôpital",
  labo: "Laboratoire",
  imag: "Centre d'imagerie",
  opti: "Cabinet d'optique",
  disp: "Dispensaire",
  individual: "Particulier",
  family: "Famille",
  company: "Entreprise",
  association: "Association",
};

/**
 * The keys must equal the codes of the "vision-product" list, lens and contact, since a test
 * requires a French label for each of them. FRENCH_LABELS files this record only under
 * "ex-visionprescriptionproduct", the last segment of the code system that those codings carry.
 * Unlike the other records here, it is not spread into the table for codings stored without a
 * system, so a bare "contact" gets no label from it.
 */
export const VISION_PRODUCT_LABELS = { lens: "Verre", contact: "Lentille" };

/** SNOMED CT codes. */
export const REQUEST_CATEGORY_LABELS = {
  "108252007": "Analyse de laboratoire",
  "363679005": "Imagerie",
  "409063005": "Conseil",
  "409073007": "Éducation",
  "387713003": "Intervention chirurgicale",
  "388713003": "Ophtalmologie",
};
