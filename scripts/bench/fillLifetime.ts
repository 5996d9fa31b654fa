/*
 * Multiplies one patient's stored resources, straight in the backend's SQLite file, until the
 * record is long enough. Resources are picked by type and patient, and each copy goes through JSON
 * text, where its dates and references change. One transaction writes all copies.
 */
import path from "node:path";
import { patientIdsOf } from "../../server/fhir/access";
import type { ResourceType } from "../../server/fhir/resourceTypes";
import { Storage, type StoredResource } from "../../server/storage";

const TYPES: readonly ResourceType[] = [
  "AllergyIntolerance",
  "Condition",
  "Encounter",
  "FamilyMemberHistory",
  "Immunization",
  "MedicationRequest",
  "Observation",
  "Procedure",
  "ServiceRequest",
  "VisionPrescription",
];

/**
 * The quotes in the pattern leave dates inside longer texts alone. A plain day stays one:
 * "2024-03-31" moved by 30 days gives "2024-03-01".
 */
const datedBefore = (text: string, days: number) =>
  text.replace(/"\d{4}-\d\d-\d\d(T[^"]*)?"/g, (quoted) => {
    const date = quoted.slice(1, -1);
    const moved = new Date(Date.parse(date) - days * 86_400_000).toISOString();
    return `"${date.length === 10 ? moved.slice(0, 10) : moved}"`;
  });

/** Gives a patient a lifetime of visits: what the demo record holds, over and over, a month apart. */
export function fillLifetime(dataDirectory: string, patientId: string, entries: number) {
  const storage = new Storage(path.join(dataDirectory, "backend.sqlite"));
  const own: StoredResource[] = TYPES.flatMap((type) => storage.list(type)).filter((resource) =>
    patientIdsOf(resource).includes(patientId),
  );
  // Only references within the copied set get the copy's suffix; others, such as those to the
  // patient, keep their target.
  const names = new Set(own.map(({ resourceType, id }) => `${resourceType}/${id}`));
  const copyOf = (resource: StoredResource, copy: number): StoredResource => {
    const text = datedBefore(JSON.stringify(resource), copy * 30).replace(
      /"reference":"([^"]+)"/g,
      (whole, name) => (names.has(name) ? `"reference":"${name}-${copy}"` : whole),
    );
    return { ...JSON.parse(text), id: `${resource.id}-${copy}` };
  };
  storage.transaction(() => {
    // The originals count too: 40 of them and 100 entries give copies 1 and 2, so 120 in all.
    for (let copy = 1; copy * own.length < entries; copy++)
      for (const resource of own) storage.write(copyOf(resource, copy));
  });
  storage.close();
}
