import type { Coverage, Organization, Patient, Reference, RelatedPerson } from "fhir/r4";

/** A reference with the record that it leads to. */
export type Resolved<Resource> = Reference & { resource?: Resource };

/** The record that came with the reference, if any did. */
export const embedded = <Resource>(reference?: Reference): Resource | undefined =>
  (reference as Resolved<Resource> | undefined)?.resource;

/** A coverage as the server gives it to patients. */
export type ResolvedCoverage = Omit<Coverage, "beneficiary" | "subscriber" | "payor"> & {
  beneficiary?: Resolved<Patient>;
  subscriber?: Resolved<Patient | RelatedPerson>;
  /** A person may pay for themselves or for another. */
  payor?: Resolved<Organization | Patient | RelatedPerson>[];
};
