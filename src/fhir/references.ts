import type { Reference, Resource } from "fhir/r4";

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

/** Resource type → id → resource, as the local store keeps them. */
export type ResourceMap = Readonly<Record<string, Readonly<Record<string, Resource>> | undefined>>;

/** The caller names the resource type that the reference leads to. */
export const getResourceFromReference =
  <T extends Resource = Resource>(resources?: ResourceMap) =>
  (reference?: string): T | undefined => {
    const [type, id] = parseReference({ reference });
    return type && id ? (resources?.[type]?.[id] as T | undefined) : undefined;
  };
