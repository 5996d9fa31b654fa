import type { Identifier } from "fhir/r4";

/** Types without an `identifier` element: their id is their business identifier. */
export const ID_ONLY_RESOURCE_TYPES: readonly string[] = [
  "AsyncJob",
  "AuditEvent",
  "Binary",
  "BulkDataExport",
  "CapabilityStatement",
  "ClientApplication",
  "CompartmentDefinition",
  "DomainConfiguration",
  "GraphDefinition",
  "ImplementationGuide",
  "JsonWebKey",
  "Linkage",
  "Login",
  "MedicationKnowledge",
  "MedicinalProductContraindication",
  "MedicinalProductIndication",
  "MedicinalProductInteraction",
  "MedicinalProductManufactured",
  "MedicinalProductUndesirableEffect",
  "MessageHeader",
  "NamingSystem",
  "OperationDefinition",
  "OperationOutcome",
  "Parameters",
  "PasswordChangeRequest",
  "Provenance",
  "SearchParameter",
  "SmartAppLaunch",
  "Subscription",
  "SubscriptionStatus",
  "SubstanceNucleicAcid",
  "SubstancePolymer",
  "SubstanceProtein",
  "SubstanceReferenceInformation",
  "SubstanceSourceMaterial",
  "TerminologyCapabilities",
  "UserConfiguration",
  "UserSecurityRequest",
  "VerificationResult",
];

interface Identifiable {
  resourceType: string;
  id?: string;
  identifier?: Identifier | Identifier[];
}

/** The number a record is known by among people; the empty text when it has none. */
export function resourceIdentifier(resource: object | undefined | null): string {
  if (!resource) return "";
  const { resourceType, id, identifier } = resource as Identifiable;
  if (ID_ONLY_RESOURCE_TYPES.includes(resourceType)) return id ?? "";
  const first = Array.isArray(identifier) ? identifier[0] : identifier;
  return first?.value ?? "";
}

/** Unique without any coordination: 122 random bits in the usual hyphenated form. */
export function generateId(): string {
  return crypto.randomUUID();
}
