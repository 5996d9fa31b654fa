/*
 * Translates between the FHIR records of a department and the flat values that are edited.
 * departmentEntries reads a record into such values, and editedDepartment reads the stored record
 * the same way again to find out what differs. Services are separate records, so their changes are
 * worked out apart, in serviceChanges, by comparing type codes.
 */
import type { HealthcareService, Organization, PractitionerRole, Reference } from "fhir/r4";
import { codeableConceptCode } from "#/fhir/display";
import { getReferenceString } from "#/fhir/references";

export interface DepartmentEntries {
  name: string;
  /**
   * The first alias; any further ones aren't edited and are kept as they are.
   */
  code: string;
  /** Codes of the types of service that it offers. */
  services: string[];
  /**
   * True when the record doesn't say, so an untouched department isn't given a flag it never had.
   */
  active: boolean;
}

/**
 * Only the first type identifies a service; two services that share it count as the same offer.
 */
const serviceCode = ({ type }: HealthcareService) => codeableConceptCode(type?.[0]);

/** Each once, though several services may share one. */
export const offeredCodes = (services: readonly HealthcareService[] = []) => [
  ...new Set(services.map(serviceCode).filter(Boolean)),
];

export const departmentEntries = (
  department?: Organization,
  services?: readonly HealthcareService[],
): DepartmentEntries => ({
  name: department?.name ?? "",
  code: department?.alias?.[0] ?? "",
  services: offeredCodes(services),
  active: department?.active ?? true,
});

/** A new department, or the given one with what was changed. */
export function editedDepartment(
  department: Organization | undefined,
  { name, code, active }: DepartmentEntries,
  facility?: Reference,
): Organization {
  if (!department) return { resourceType: "Organization", name, alias: [code], active, partOf: facility };
  // Read without services, because those aren't part of this record. Comparing with this reading
  // keeps defaults out of the result: a department without a name reads as "", and an entry of ""
  // then adds no name. With the aliases ["CAR", "Heart"], the code "CARD" gives ["CARD", "Heart"].
  const stored = departmentEntries(department);
  return {
    ...department,
    ...(name !== stored.name && { name }),
    ...(code !== stored.code && { alias: [code, ...(department.alias ?? []).slice(1)] }),
    ...(active !== stored.active && { active }),
    partOf: department.partOf ?? facility,
  };
}

export const newService = (departmentId: string, code: string, display: string): HealthcareService => ({
  resourceType: "HealthcareService",
  providedBy: { reference: `Organization/${departmentId}` },
  type: [{ coding: [{ code, display }], text: display }],
  name: display,
});

/** What the choice of services adds to a department's, and which of them it takes away. */
export function serviceChanges(services: readonly HealthcareService[], chosen: readonly string[]) {
  // With services of the codes a, b, a and the choice c, b, added is ["c"] and removed holds the
  // first service with a; the other one stays.
  const offered = offeredCodes(services);
  return {
    added: chosen.filter((code) => !offered.includes(code)),
    removed: offered
      .filter((code) => !chosen.includes(code))
      .flatMap((code) => services.find((service) => serviceCode(service) === code) ?? []),
  };
}

export const newMember = (department: Organization, practitionerId: string): PractitionerRole => ({
  resourceType: "PractitionerRole",
  practitioner: { reference: `Practitioner/${practitionerId}` },
  organization: { reference: getReferenceString(department) },
});
