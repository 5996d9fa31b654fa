/*
 * Turns practitioner roles into the doctors a list offers, and narrows calendar entries to those
 * of chosen doctors. The two work in sequence: the `id` of an item from `doctorEntries` is a role
 * id, and `entriesOfDoctors` filters by exactly these. Both read the actors of the schedules, the
 * first by whole reference, the second by the id within it.
 */
import type { Practitioner, PractitionerRole, Schedule } from "fhir/r4";
import { type CalendarEntry, isSlot } from "#/components/appointments/calendarEntry";
import { embedded } from "#/components/cards/resolved";
import type { SelectableItem } from "#/components/lists/SelectableListMultiple";
import { extensionAbout } from "#/fhir/extensions";
import { FhirHumanName } from "#/fhir/humanName";
import { isDoctorRole } from "#/fhir/roles";
import { involves } from "./staffRow";

const actorsOf = ({ actor }: Schedule) => actor.flatMap(({ reference }) => reference ?? []);

/** The doctors who open times of their own; all of them where no schedule names any. */
export function doctorEntries(
  roles: readonly PractitionerRole[],
  schedules: readonly Schedule[],
): SelectableItem[] {
  const scheduled = new Set(
    schedules.flatMap(actorsOf).filter((reference) => reference.startsWith("PractitionerRole/")),
  );
  return roles.flatMap((role) => {
    // An empty set means that no schedule names a role, and then it restricts nobody.
    const isOffered = scheduled.size === 0 || scheduled.has(`PractitionerRole/${role.id}`);
    if (!role.id || !isOffered || !isDoctorRole(role)) return [];
    const practitioner = embedded<Practitioner>(role.practitioner);
    return {
      id: role.id,
      title: FhirHumanName.fullName(practitioner?.name),
      subtitle: extensionAbout(practitioner, "specialty")?.valueString,
      icon: "user-circle",
    };
  });
}

/** The appointments with these doctors and their free times. */
export function entriesOfDoctors(
  entries: readonly CalendarEntry[],
  doctors: readonly SelectableItem[],
  schedules: readonly Schedule[],
) {
  const ids = new Set(doctors.map(({ id }) => id));
  const scheduleOf = ({ reference }: { reference?: string }) =>
    schedules.find(({ id }) => reference === `Schedule/${id}`);
  return entries.filter((entry) => {
    // An appointment names its participants itself, whereas a slot only points to a schedule,
    // whose actors tell whose time it is.
    if (!isSlot(entry)) return involves(entry, ids);
    // A schedule embedded in the slot comes before one looked up by reference. If neither is
    // found, the slot is left out.
    const schedule = entry.schedule.resource ?? scheduleOf(entry.schedule);
    return (
      schedule &&
      actorsOf(schedule).some((reference) => {
        const [type, id] = reference.split("/");
        return type === "PractitionerRole" && ids.has(id);
      })
    );
  });
}
