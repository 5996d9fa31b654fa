import { doctorRolesIn } from "../clinic/doctors";
import { DAY, dateOf } from "../dates";
import type { Storage } from "../storage";

const DAYS_AHEAD = 30;
/** Hours of the day in Cameroon, which is one hour ahead of UTC. */
const OPEN_HOURS = [
  ["08:00", "12:00"],
  ["14:00", "17:00"],
];

const scheduleId = (roleId: string) => `opening-${roleId}`;

/** Gives every doctor free times on the working days of the coming month; those of past starts stay. */
export function openSchedules(storage: Storage, now: number) {
  const days = Array.from({ length: DAYS_AHEAD }, (_, index) => new Date(now + index * DAY)).filter(
    (day) => day.getUTCDay() % 6 !== 0,
  );
  for (const { role } of doctorRolesIn(storage)) {
    const id = scheduleId(role.id);
    const actor = [role.practitioner ?? {}, { reference: `PractitionerRole/${role.id}` }];
    storage.write({ resourceType: "Schedule", id, active: true, actor });
    for (const day of days.map((time) => dateOf(time.getTime()))) {
      for (const [index, [from, to]] of OPEN_HOURS.entries()) {
        const slotId = `${id}-${day}-${index}`;
        if (storage.read("Slot", slotId)) continue;
        storage.write({
          resourceType: "Slot",
          id: slotId,
          status: "free",
          schedule: { reference: `Schedule/${id}` },
          start: new Date(`${day}T${from}:00+01:00`).toISOString(),
          end: new Date(`${day}T${to}:00+01:00`).toISOString(),
        });
      }
    }
  }
}
