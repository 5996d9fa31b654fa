import type { Extension } from "fhir/r4";

/** A user as the server returns it; everything beyond the name stands in the extensions. */
export interface UserProfile {
  id?: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  extension?: Extension[];
}
