/*
 * Reads a facility's doctors and their roles and keeps the result for a minute, so that many cards
 * can ask without a request each. Callers share the promise of the latest load, even while it is
 * still running. A load reads both lists at once, then fills in the practitioner of each role,
 * from the list where possible and by a request of its own otherwise. A failed load is forgotten,
 * and the next call reads again.
 */
import type { Practitioner, Reference } from "fhir/r4";
import type { ClientContext } from "#/core/ClientProvider";
import type { ResolvedRole } from "./slotSelection";

/** A facility's doctors and their roles by reference. */
export interface PractitionerDirectory {
  practitioners: ReadonlyMap<string, Practitioner>;
  /** With the practitioner of each, where there is one. */
  roles: ReadonlyMap<string, ResolvedRole>;
}

interface Load {
  /**
   * In milliseconds, taken when the reading starts, so a slow answer uses up part of the minute.
   */
  startedAt: number;
  directory: Promise<PractitionerDirectory>;
}

const LIFETIME = 60_000;
const ALL = { _count: 1000 };

let latest: Load | undefined;

/** One reading serves all cards that are shown within a minute. */
export function loadPractitionerDirectory(
  searchResources: ClientContext["searchResources"],
  resolveReference: ClientContext["resolveReference"],
): Promise<PractitionerDirectory> {
  const now = Date.now();
  if (latest && now - latest.startedAt < LIFETIME) return latest.directory;
  const load: Load = { startedAt: now, directory: readDirectory(searchResources, resolveReference) };
  // Set before anything is awaited, so that cards drawn together find this load and don't start
  // their own.
  latest = load;
  // Callers still get the failure, as they hold the original promise. The comparison protects a
  // newer load: one that fails after 70 seconds may have been replaced by then.
  load.directory.catch(() => {
    if (latest === load) latest = undefined;
  });
  return load.directory;
}

async function readDirectory(
  searchResources: ClientContext["searchResources"],
  resolveReference: ClientContext["resolveReference"],
): Promise<PractitionerDirectory> {
  const [people, roles] = await Promise.all([
    searchResources<Practitioner>("Practitioner", ALL),
    searchResources("PractitionerRole", ALL) as Promise<ResolvedRole[]>,
  ]);
  const practitioners = new Map(people.map((person) => [`Practitioner/${person.id}`, person]));

  async function complete(role: ResolvedRole): Promise<ResolvedRole> {
    const { practitioner } = role;
    // A role that names nobody, or already carries the record, stays as it is.
    if (!practitioner?.reference || practitioner.resource) return role;
    const known = practitioners.get(practitioner.reference);
    const resolved: Reference = known
      ? { ...practitioner, resource: known }
      : await resolveReference({ ...practitioner });
    return { ...role, practitioner: resolved };
  }
  // One reference that fails to resolve fails the whole load.
  const completed = await Promise.all(roles.map(complete));
  return { practitioners, roles: new Map(completed.map((role) => [`PractitionerRole/${role.id}`, role])) };
}
