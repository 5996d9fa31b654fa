import type { FhirResource } from "fhir/r4";
import { badRequest } from "../httpError";
import { withoutEmbedded } from "./references";
import type { ResourceType } from "./resourceTypes";

/** Elements that hold lists wherever they stand. */
const LISTS = ["coding", "extension", "contained", "given"];

/** Elements that are texts wherever they stand. */
const TEXTS = new Set(["id", "reference", "family", "start", "end", "authoredOn", "created", "sent"]);

/** Further lists of a resource itself. */
const LISTS_OF: Partial<Record<ResourceType, string[]>> = {
  Claim: ["insurance", "item", "supportingInfo"],
  Coverage: ["payor"],
  Patient: ["name", "identifier", "telecom", "generalPractitioner"],
};

/** Far more than any real resource has; what is read without a limit later must have one here. */
const MAX_DEPTH = 100;

function checkElement(element: unknown, lists: string[], depth = 0) {
  if (typeof element !== "object" || element === null) return;
  if (depth > MAX_DEPTH) throw badRequest("elements within elements without end");
  for (const [name, value] of Object.entries(element)) {
    if (lists.includes(name) && !Array.isArray(value)) throw badRequest(`${name} must be a list`);
    // A "toString" of the caller's making would break whatever joins or compares the element.
    if (name in Object.prototype) throw badRequest(`unknown element ${name}`);
    if (TEXTS.has(name) && typeof value !== "string") throw badRequest(`${name} must be a text`);
    const items = [value].flat();
    if (Array.isArray(value) && items.some((item) => typeof item !== typeof items[0] || item === null))
      throw badRequest(`${name} has an entry that does not belong there`);
    for (const item of items) checkElement(item, LISTS, depth + 1);
  }
}

type Sent<Type extends ResourceType> = Extract<FhirResource, { resourceType: Type }>;

/** What a caller sent, as far as the backend relies on its form: stored oddities would break every later read. */
export function readResource<Type extends ResourceType>(type: Type, body: unknown): Sent<Type> {
  const resource = body as Sent<Type> | null | undefined;
  if (typeof resource !== "object" || resource?.resourceType !== type) throw badRequest(`${type} expected`);
  checkElement(resource, [...LISTS, "participant", ...(LISTS_OF[type] ?? [])]);
  if (type === "Appointment" && !("participant" in resource)) throw badRequest("participant expected");
  return withoutEmbedded(resource);
}
