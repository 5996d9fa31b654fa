/*
 * Combines the choices stored for a patient with the ties that follow from other records, namely
 * enrolled doctors and live appointments. stateOf joins both into one row per facility, and
 * mayFacilityRead answers from those rows, so the listing and the permission can't differ. Ties
 * are worked out anew on each call; only the choices are written.
 */
import { idOf } from "../fhir/references";
import type { Collection, Storage } from "../storage";
import { facilitiesIn, facilityOfRole, tenantIdOf } from "./facilities";
import { actorsOf, isLive } from "./freeSlots";

export interface SharingChoices {
  /** Whether the facilities that treat the patient may read each other's records. */
  active: boolean;
  exclusions: string[];
  authorized: string[];
}

/**
 * Stands for each patient without stored choices, so it must not be mutated; change copies it
 * before adding anything.
 */
const UNTOUCHED: SharingChoices = { active: true, exclusions: [], authorized: [] };

/** Which facilities may read a patient's record. */
export class Sharing {
  private readonly choices: Collection<SharingChoices>;

  constructor(private readonly storage: Storage) {
    this.choices = storage.collection("sharing");
  }

  choicesOf(patientId: string) {
    return this.choices.get(patientId) ?? UNTOUCHED;
  }

  /**
   * Merges at the top level only: a list that is passed replaces the stored one, so callers hand
   * over the complete list.
   */
  change(patientId: string, changes: Partial<SharingChoices>) {
    this.choices.set(patientId, { ...this.choicesOf(patientId), ...changes });
  }

  /** Whom the patient has shut out stays shut out. */
  authorize(patientId: string, tenantId: string) {
    const { authorized } = this.choicesOf(patientId);
    this.change(patientId, { authorized: [...new Set([...authorized, tenantId])] });
  }

  /** A facility whose request the patient has accepted may read from now on. */
  admit(patientId: string, tenantId: string) {
    const { exclusions } = this.choicesOf(patientId);
    this.authorize(patientId, tenantId);
    // Removing the exclusion is what opens the record, since authorize leaves exclusions as they
    // are and an exclusion outweighs an authorization.
    this.change(patientId, { exclusions: exclusions.filter((excluded) => excluded !== tenantId) });
  }

  stateOf(patientId: string) {
    const choices = this.choicesOf(patientId);
    const enrolled = this.tenantsOfRoles(this.storage.read("Patient", patientId)?.generalPractitioner ?? []);
    const visited = this.tenantsOfRoles(
      this.storage
        .list("Appointment")
        .filter(
          (appointment) => isLive(appointment) && actorsOf(appointment).includes(`Patient/${patientId}`),
        )
        .flatMap(({ participant }) => participant.flatMap(({ actor }) => actor ?? [])),
    );
    const facilities = facilitiesIn(this.storage)
      .map((facility) => ({ tenantId: tenantIdOf(facility), name: facility.name }))
      .map(({ tenantId, name }) => ({
        tenantId,
        name,
        enrolled: enrolled.has(tenantId),
        appointment: visited.has(tenantId),
        authorized: choices.authorized.includes(tenantId),
        excluded: choices.exclusions.includes(tenantId),
      }))
      .filter((row) => row.enrolled || row.appointment || row.authorized || row.excluded);
    return { patientId, ...choices, facilities };
  }

  mayFacilityRead(patientId: string, tenantId: string) {
    const { active, facilities } = this.stateOf(patientId);
    // A facility without any tie has no row and is refused, even while sharing is active.
    const facility = facilities.find((row) => row.tenantId === tenantId);
    return active && facility !== undefined && !facility.excluded;
  }

  private tenantsOfRoles(references: { reference?: string }[]) {
    // An appointment's participants include the patient, whose reference is skipped here along
    // with roles that can't be read.
    const roles = references.flatMap(({ reference }) =>
      reference?.startsWith("PractitionerRole/")
        ? (this.storage.read("PractitionerRole", idOf(reference)) ?? [])
        : [],
    );
    return new Set(
      roles.flatMap((role) => {
        const facility = facilityOfRole(this.storage, role);
        return facility ? tenantIdOf(facility) : [];
      }),
    );
  }
}
