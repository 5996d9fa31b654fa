/*
 * Carries out reads, searches and writes of FHIR resources for one caller, holding each against
 * the access rules worked out once from the caller's account and the sharing choices. Bodies pass
 * through readResource before they can reach the storage, and a refusal leaves as an HttpError.
 * Reads, updates and deletions look at the stored resource first, since the right to it depends on
 * its content. A search drops what the caller may not read, apart from the bare times of
 * appointments.
 */
import { randomUUID } from "node:crypto";
import type { Appointment, Bundle, Communication } from "fhir/r4";
import type { Account } from "../clinic/accounts";
import type { Sharing } from "../clinic/sharing";
import { badRequest, forbidden, HttpError, notFound } from "../httpError";
import type { Storage, StoredResource } from "../storage";
import { type Access, accessOf } from "./access";
import { readResource } from "./readResource";
import { isResourceType, type ResourceType } from "./resourceTypes";
import { parseSearch, type Search } from "./search";

/**
 * Between 1 and 64 letters, digits, hyphens or dots; update holds the id from the address against
 * it.
 */
const ID = /^[A-Za-z0-9\-.]{1,64}$/;

export function resourceType(name: unknown): ResourceType {
  if (!isResourceType(name)) throw new HttpError(404, "unknown resource type");
  return name;
}

/** Enough to see when a doctor is taken, nothing of who comes or why. */
const busyTime = ({ resourceType, id, status, start, end }: Appointment) =>
  ({ resourceType, id, status, start, end }) as StoredResource;

/**
 * Serves only for matching, never as an answer: a patient can ask when a PractitionerRole is
 * taken, while a search by another patient's reference finds no such appointment.
 */
const withDoctor = (appointment: Appointment) =>
  ({
    ...busyTime(appointment),
    participant: appointment.participant.filter(({ actor }) =>
      actor?.reference?.startsWith("PractitionerRole/"),
    ),
  }) as StoredResource;

/** The FHIR operations of one caller; each checks what the caller may reach. */
export class Resources {
  readonly access: Access;

  constructor(
    private readonly storage: Storage,
    private readonly caller: Account,
    sharing: Sharing,
    private readonly announce: (notification: Communication) => void,
  ) {
    this.access = accessOf(caller, sharing);
  }

  read(type: ResourceType, id: string): StoredResource {
    const resource = this.storage.read(type, id);
    if (!resource) throw notFound();
    if (!this.access.mayRead(resource)) throw forbidden();
    return resource;
  }

  search(type: ResourceType, query: Record<string, string | string[]>): Bundle {
    const { matches, count } = parseSearch(query);
    // Filtering by access comes before counting, so total tells how many resources this caller can
    // find, even when count cuts the entries short.
    const found = this.storage.list(type).flatMap((resource) => this.found(resource, matches));
    return {
      resourceType: "Bundle",
      type: "searchset",
      total: found.length,
      entry: found.slice(0, count).map((resource) => ({ resource, search: { mode: "match" } })),
    };
  }

  /** A search must not find anything by what the caller can't see. */
  private found(resource: StoredResource, matches: Search["matches"]): StoredResource[] {
    if (this.access.mayRead(resource)) return matches(resource) ? [resource] : [];
    const isBusyTime = this.caller.type === "patient" && resource.resourceType === "Appointment";
    return isBusyTime && matches(withDoctor(resource)) ? [busyTime(resource)] : [];
  }

  create(type: ResourceType, body: unknown, id: string = randomUUID()): StoredResource {
    // The id is spread last so that it replaces any id in the body.
    const resource = { ...readResource(type, body), id } as StoredResource;
    if (!this.access.mayWrite(resource)) throw forbidden();
    this.storage.write(resource);
    // Only a Communication that is new gets announced; update writes a stored one again without
    // passing through here.
    if (resource.resourceType === "Communication") this.announce(resource);
    return resource;
  }

  update(type: ResourceType, id: string, body: unknown): { resource: StoredResource; isNew: boolean } {
    if (!ID.test(id)) throw badRequest("invalid id");
    const resource = readResource(type, body) as StoredResource;
    if (resource.id !== id) throw badRequest("the id in the body differs from the address");
    const stored = this.storage.read(type, id);
    // An unknown id is created under the id asked for, and create makes its own check of the right
    // to write.
    if (!stored) return { resource: this.create(type, body, id), isNew: true };
    // Both versions count: with the stored one unchecked, a caller could overwrite a foreign
    // resource by naming themselves in the body, and with the new one unchecked, could put their
    // own under somebody else.
    if (!this.access.mayWrite(stored) || !this.access.mayWrite(resource)) throw forbidden();
    return { resource: this.storage.write(resource), isNew: false };
  }

  delete(type: ResourceType, id: string) {
    const stored = this.storage.read(type, id);
    if (!stored) throw notFound();
    // A Patient stays even for a caller who may write it.
    if (type === "Patient" || !this.access.mayWrite(stored)) throw forbidden();
    this.storage.remove(type, id);
  }
}
