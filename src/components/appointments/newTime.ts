import dayjs from "dayjs";
import type { Appointment } from "fhir/r4";
import type { TFunction } from "i18next";
import type { Control } from "react-hook-form";
import { z } from "zod";
import type { Resolved } from "#/components/cards/resolved";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";
import { fhirContext } from "#/fhir/context";
import { dayKey } from "#/fhir/dates";
import type { NewTime } from "./appointmentChanges";
import { type FreeSlot, hasActor, type ResolvedRole, type SlotSelection } from "./slotSelection";
import { endsAfterStart, timeRangeSchema, timeSlotOf } from "./timeSlot";

export type NewTimeEntries = NewTime & {
  /** A free time was pressed, which counts as a change even where it is the same, and may end after midnight. */
  isPicked: boolean;
};

type NewTimeControl = Control<NewTimeEntries, unknown, NewTimeEntries>;

export interface NewTimeChoice {
  control: NewTimeControl;
  slots: readonly FreeSlot[];
  roles: readonly ResolvedRole[];
  setDate: (day: string) => void;
  setSlot: (slot: NewTimeEntries["slot"]) => void;
  /** A free time was pressed, be it the one that the appointment has. */
  pick: (selection: SlotSelection) => void;
}

export const newTimeSchema = (t: TFunction) =>
  z
    .object({ date: dateInputSchema(t), slot: timeRangeSchema, isPicked: z.boolean() })
    .refine(({ slot, isPicked }) => isPicked || endsAfterStart(slot));

/** The appointment's own time; where it has no end, that of one slot. */
export function openingTime({ start, end }: Partial<Appointment> = {}): NewTimeEntries {
  const usualEnd = start && dayjs(start).add(fhirContext.slotDuration, "minute").toISOString();
  return {
    date: start ? dayKey(start) : "",
    slot: timeSlotOf({ start, end: end ?? usualEnd }),
    isPicked: false,
  };
}

/** The roles that came along with an appointment. */
export const rolesOf = (appointment?: Appointment): ResolvedRole[] =>
  (appointment?.participant ?? []).flatMap(({ actor }) => {
    const role = (actor as Resolved<ResolvedRole> | undefined)?.resource;
    return role?.resourceType === "PractitionerRole" ? [role] : [];
  });

/** The free times of these roles, or all of them where none can be told apart. */
export function slotsOfRoles(slots: readonly FreeSlot[], roles: readonly ResolvedRole[]) {
  const own = slots.filter((slot) => roles.some(({ id }) => hasActor(slot, `PractitionerRole/${id}`)));
  return own.length > 0 ? own : slots;
}
