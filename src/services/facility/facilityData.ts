/*
 * Looks up patients and departments on the server through the sync, and coverages among the
 * records held on the device. Without a sync the server lookups resolve to undefined, not to an
 * empty list.
 */
import type { Coverage, Organization, Patient } from "fhir/r4";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { getResources } from "#/core/localRecords";
import { pathTo } from "#/core/pathTo";
import { general$ } from "#/core/stores";
import { resourceIdentifier } from "#/fhir/identifiers";
import { getReferenceString } from "#/fhir/references";

export async function getEhrPatients(fhirSync?: FhirStateSync): Promise<Patient[] | undefined> {
  return fhirSync?.get<Patient[]>("ehr/patients");
}

/** The organizations that are part of the tenant's own. */
export async function getEhrDepartments(fhirSync?: FhirStateSync): Promise<Organization[] | undefined> {
  const reference = general$.tenantSettings.organization.get();
  if (!fhirSync || !reference) return undefined;
  // Read first because the search below needs a reference string built from the resource itself.
  const organization = await fhirSync.readReference<Organization>(reference);
  if (!organization) return undefined;
  return fhirSync.searchResources<Organization>("Organization", {
    partof: getReferenceString(organization),
    _count: 1000,
  });
}

/** No number of a record, and no path segment either. */
const isStep = (code: string) => /^\.{1,2}$/.test(code.trim());

/**
 * A code of "." or ".." is answered without a request: as a path segment it would be resolved as a
 * step, turning `ehr/patients/../search` into `ehr/search`.
 */
export const onSearchPatient =
  (fhirSync?: FhirStateSync) =>
  async (code: string): Promise<Patient | null | undefined> =>
    isStep(code) ? undefined : fhirSync?.get<Patient | null>(pathTo`ehr/patients/${code}/search`);

/** A coverage that was noted on this device and that no insurer has numbered yet. */
export function onSearchCoverage(
  patientId: string,
  organizationId: string,
  subscriberId: string,
): Coverage | undefined {
  // The first match wins, and no match gives undefined. Patient and subscriber must both agree,
  // while one fitting payor among several is enough.
  return Object.values(getResources("Coverage")).find(
    (coverage) =>
      coverage &&
      !resourceIdentifier(coverage) &&
      coverage.beneficiary?.reference === `Patient/${patientId}` &&
      coverage.subscriberId === subscriberId &&
      coverage.payor?.some(({ reference }) => reference === `Organization/${organizationId}`),
  );
}
