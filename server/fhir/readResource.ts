import type { FhirResource } from "fhir/r4";
import { badRequest } from "../httpError";
import { withoutEmbedded } from "./references";
import type { ResourceType } from "./resourceTypes";

/** Elements that hold lists wherever they stand. */
const LISTS = ["coding", "extension", "contained"];

/** Further ones of the resource itself. */
const LISTS_OF: Partial<Record<ResourceType, string[]>> = {
  Claim: ["insurance", "item", "supportingInfo"],
  Coverage: ["payor"],
  Patient: ["name", "identifier", "telecom", "generalPractitioner"],
};

function checkElement(element: unknown, lists: string[]) {
  if (typeof element !== "object" || element === null) return;
  for (const [name, value] of Object.entries(element)) {
    if (lists.includes(name) && !Array.isArray(value)) throw badRequest(`${name} must be a list`);
    if (name === "reference" && typeof value !== "string") throw badRequest("reference must be a text");
    const items = [value].flat();
    if (Array.isArray(value) && items.some((item) => typeof item !== typeof items[0] || item === null))
      throw badRequest(`${name} has an entry that does not belong there`);
    for (const item of items) checkElement(item, LISTS);
  }
}

type Sent<Type extends ResourceType> = Extract<FhirResource, { resourceType: Type }>;

/** What a caller sent, as far as the backend relies on its form: stored oddities would break every later read. */
export function readResource<Type extends ResourceType>(type: Type, body: unknown): Sent<Type> {
  const resource = body as Sent<Type> | null | undefined;
  if (typeof resource !== "object" || resource?.resourceType !== type) throw badRequest(`${type} expected`);
  checkElement(resource, [...LISTS, "participant", ...(LISTS_OF[type] ?? [])]);
  return withoutEmbedded(resource);
}
