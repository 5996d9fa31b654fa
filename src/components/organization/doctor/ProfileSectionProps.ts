import type { Practitioner } from "fhir/r4";
import type { SaveRecord } from "#/components/foundation/useRecordSaves";

/** Patients read the sections of a doctor's profile; all other tenants edit them. */
export interface ProfileSectionProps {
  doctor: Practitioner;
  save: SaveRecord<Practitioner>;
}
