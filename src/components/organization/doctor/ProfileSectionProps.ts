import type { Practitioner } from "fhir/r4";

/** Patients read the sections of a doctor's profile; all other tenants edit them. */
export interface ProfileSectionProps {
  doctor: Practitioner;
  /** Gets the practitioner with the section's field changed. Answers nothing if it wasn't stored. */
  onSave: (doctor: Practitioner) => unknown;
}
