import type { Reference } from "fhir/r4";
import type { Storage, StoredResource } from "../storage";
import { isResourceType } from "./resourceTypes";

type Json = unknown;

const isRecord = (value: Json): value is Record<string, Json> => typeof value === "object" && value !== null;

export type Test = (record: Record<string, Json>, field: string) => boolean;

/**
 * The same with every reference passed through `change`, but for those in fields that stay as they are. What holds no
 * reference isn't copied: a lifetime's record has a hundred thousand such parts. `holder` is the type of the resource
 * that a reference stands in.
 */
function mapReferences(
  value: Json,
  change: (reference: Record<string, Json>, holder: Json) => Json,
  stays: Test = () => false,
  holder?: Json,
): Json {
  if (!isRecord(value)) return value;
  if (!Array.isArray(value) && typeof value.reference === "string") return change(value, holder);
  let changed: Record<string, Json> | undefined;
  for (const key of Object.keys(value)) {
    const item = value[key];
    if (!isRecord(item) || stays(value, key)) continue;
    const mapped = mapReferences(item, change, stays, (value as Record<string, Json>).resourceType ?? holder);
    if (mapped === item) continue;
    changed ??= (Array.isArray(value) ? [...value] : { ...value }) as Record<string, Json>;
    changed[key] = mapped;
  }
  return changed ?? value;
}

/** Answers carry referenced resources inside their references; what comes back is stored without them. */
export const withoutEmbedded = <Resource>(resource: Resource) =>
  mapReferences(resource, ({ resource: _embedded, ...reference }) => reference) as Resource;

/** Far enough from an order over its prescriber's role and department to the facility. */
const DEPTH = 3;

/**
 * Characters, far more than the largest record needs. Entries that name each other many times over would
 * otherwise multiply into an answer that no memory holds.
 */
const MOST_EMBEDDED = 50_000_000;

/** Embedded without their own references: nearly every entry names its patient and its consultation. */
const ENDS: ReadonlySet<string> = new Set(["Encounter", "Patient", "Schedule"]);

/**
 * Shown by themselves. A record has thousands, and each would bring along its whole consultation once more: ten
 * times the record's own size.
 */
const FINDINGS: ReadonlySet<Json> = new Set([
  "AllergyIntolerance",
  "Condition",
  "FamilyMemberHistory",
  "Immunization",
  "Observation",
  "Procedure",
]);

/** Where a finding leaves to other records what a reader has to know. */
const TOLD_ELSEWHERE: ReadonlySet<string> = new Set([
  "complicationDetail",
  "derivedFrom",
  "evidence",
  "focalDevice",
  "hasMember",
  "reaction",
  "reasonReference",
  "specimen",
]);

/** A dispense is read below its prescription, which would stand there a second time. */
const staysOut: Test = ({ resourceType }, field) =>
  FINDINGS.has(resourceType) ? !TOLD_ELSEWHERE.has(field) : field === "authorizingPrescription";

const ORDERS: ReadonlySet<Json> = new Set(["MedicationRequest", "ServiceRequest", "VisionPrescription"]);

/** Of an order's coverage only the insurer is read: its patient stands beside it already. */
const staysOutOfOrder: Test = (record, field) =>
  record.resourceType === "Coverage" ? field !== "payor" : staysOut(record, field);

/** Puts the referenced resources, as far as the reader may see them, into the references; not in fields that `isUnread`. */
export function embed<Resource>(
  resource: Resource,
  storage: Storage,
  mayRead: (resource: StoredResource) => boolean,
  isUnread?: Test,
): Resource {
  const found = new Map<string, { target: StoredResource; size: number } | undefined>();
  let room = MOST_EMBEDDED;

  const read = (text: string) => {
    if (!found.has(text)) {
      const [type, id] = text.split("/");
      const target = isResourceType(type) && id ? storage.read(type, id) : undefined;
      const isShown = target && mayRead(target);
      found.set(text, isShown ? { target, size: JSON.stringify(target).length } : undefined);
    }
    return found.get(text);
  };

  const embedAt = (value: Json, depth: number, above: string[], stays: Test): Json => {
    const filled = (reference: Record<string, Json>, holder: Json) => {
      const text = reference.reference as string;
      const { target, size = 0 } = (above.includes(text) ? undefined : read(text)) ?? {};
      if (!target || size > room) return reference;
      room -= size;
      const goesOn = depth < DEPTH && !ENDS.has(target.resourceType);
      const staysBelow = ORDERS.has(holder) ? staysOutOfOrder : staysOut;
      const embedded = goesOn ? embedAt(target, depth + 1, [...above, text], staysBelow) : target;
      return { ...reference, resource: embedded };
    };
    return mapReferences(value, filled, stays);
  };

  const stays: Test = (record, field) => isUnread?.(record, field) || staysOut(record, field);
  return embedAt(resource, 1, [], stays) as Resource;
}

export const referenceTexts = (references: Reference | (Reference | undefined)[] | undefined): string[] =>
  [references]
    .flat()
    .flatMap((reference) => (typeof reference?.reference === "string" ? reference.reference : []));

export const idOf = (reference: string | undefined) => reference?.split("/")[1] ?? "";
