import type {
  HealthcareService,
  Organization,
  Practitioner,
  PractitionerRole,
  Schedule,
  Slot,
} from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { dayKey } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";

/** A piece of a free time that can be booked; its schedule tells whose time it is. */
export type FreeSlot = Slot & { schedule: Resolved<Schedule> };

/** A free slot of a doctor's role or of a facility's service. */
export type SlotSelection = { slot: FreeSlot; organizationName: string } & (
  | { role: string; service?: undefined }
  /** "HealthcareService/…" */
  | { service: string; role?: undefined }
);

/** A doctor's free time that was picked. */
export interface BookingChoice {
  /** "YYYY-MM-DD" */
  date: string;
  slot: FreeSlot;
  /** Id of the doctor's role. */
  role: string;
  /** The facility and the department, as the time's title. */
  organizationName: string;
}

export type ResolvedRole = Omit<PractitionerRole, "organization" | "practitioner"> & {
  organization?: Resolved<Organization & { partOf?: Resolved<Organization> }>;
  practitioner?: Resolved<Practitioner>;
};

/** Whether the day is known to have no free time. */
export const isFull = (day: string, slots?: readonly FreeSlot[]) =>
  slots !== undefined && !slots.some(({ start }) => dayKey(start) === day);

export const hasActor = ({ schedule }: FreeSlot, reference: string) =>
  schedule.resource?.actor.some((actor) => actor.reference === reference) ?? false;

const serviceReference = ({ id }: HealthcareService) => `HealthcareService/${id}`;
const identified = <T extends { id?: string }>(items: readonly T[]) =>
  items.filter((item): item is T & { id: string } => Boolean(item.id));

interface Offer {
  slots?: readonly FreeSlot[];
  /** Id of the chosen role. */
  practitionerRole?: string;
  services: readonly HealthcareService[];
  requireRole: boolean;
}

/** The slots on offer: without a choice all, or with `requireRole` only those of services. */
export function offeredSlots({ slots = [], practitionerRole, services, requireRole }: Offer) {
  if (!practitionerRole && !requireRole) return [...slots];
  const actors = identified(services).map(serviceReference);
  if (practitionerRole) actors.push(`PractitionerRole/${practitionerRole}`);
  return slots.filter((slot) => actors.some((actor) => hasActor(slot, actor)));
}

interface SlotGroup {
  key: string;
  title: string;
  selections: SlotSelection[];
}

const byStart = (one: FreeSlot, other: FreeSlot) => Date.parse(one.start) - Date.parse(other.start);

/** The facility and, in brackets, its department. */
function roleOrganizationName({ organization }: ResolvedRole) {
  const department = organization?.resource;
  const suffix = department?.name ? ` (${department.name})` : "";
  return `${department?.partOf?.resource?.name ?? ""}${suffix}`;
}

function serviceName({ name, specialty }: HealthcareService) {
  return name || codeableConceptDisplay(specialty?.[0]);
}

/** A day's slots by role, then by service. A single role gets them all. */
export function groupSlots(
  slots: readonly FreeSlot[],
  roles: readonly ResolvedRole[],
  services: readonly HealthcareService[],
): SlotGroup[] {
  const slotsOf = (actor: string) => slots.filter((slot) => hasActor(slot, actor));
  const roleGroups = identified(roles).map((role) => {
    const key = `PractitionerRole/${role.id}`;
    const title = roleOrganizationName(role);
    const own = roles.length === 1 ? [...slots] : slotsOf(key);
    const selections = own.sort(byStart).map((slot) => ({ slot, role: role.id, organizationName: title }));
    return { key, title, selections };
  });
  const serviceGroups = identified(services).map((service) => {
    const key = serviceReference(service);
    const title = serviceName(service);
    const selections = slotsOf(key)
      .sort(byStart)
      .map((slot) => ({ slot, service: key, organizationName: title }));
    return { key, title, selections };
  });
  return [...roleGroups, ...serviceGroups].filter(({ selections }) => selections.length > 0);
}
