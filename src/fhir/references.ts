import type { Reference } from "fhir/r4";

type Identified = { resourceType: string; id?: string };

/** "Patient/123", or the empty text for a resource without an id. */
export function getReferenceString(resource: Identified | undefined | null): string {
  return resource?.id ? `${resource.resourceType}/${resource.id}` : "";
}

export function createReference(resource: Identified): Reference {
  return { reference: getReferenceString(resource) };
}

/** Type and id of the resource that a reference "Patient/123" names. */
export function parseReference(reference: Reference | undefined): [type: string, id: string] {
  const [type = "", id = ""] = (reference?.reference ?? "").split("/");
  return [type, id];
}

export function getReferenceId(reference: Reference | undefined): string | undefined {
  return reference?.reference?.split("/").pop();
}
