/**
 * Puts one shared prefix and a hyphen before a section's name.
 */
const ROOT = "featureconsultation-ehrconsultationdetail";

export const sectionId = (name: string) => `${ROOT}-${name}`;
