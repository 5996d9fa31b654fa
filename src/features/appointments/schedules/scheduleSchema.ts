import type { TFunction } from "i18next";
import { z } from "zod";
import { orderedTimeRangeSchema } from "#/components/appointments/timeSlot";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";
import { scheduleWeekdays } from "./scheduleGeneration";

/** Somebody who isn't a doctor says whose times these are. */
export const scheduleSchema = (t: TFunction, isDoctor: boolean, doctors: object) =>
  z
    .object({
      date: dateInputSchema(t),
      doctor: z.string().refine((id) => !id || Object.hasOwn(doctors, id)),
      specialty: z.string(),
      frequency: z.boolean(),
      slots: z.array(orderedTimeRangeSchema),
      weekDays: z.array(z.enum(scheduleWeekdays)),
      numberOfRepeat: z
        .int()
        .min(1, t("feature_appointment.appointment_schedule_form.number_of_repeat.to_small.error"))
        .max(20, t("feature_appointment.appointment_schedule_form.number_of_repeat.to_big.error"))
        .optional(),
      endDate: z.literal("").or(dateInputSchema(t)),
    })
    .refine(({ doctor, specialty }) => isDoctor || doctor || specialty, {
      path: ["doctor"],
      error: t("feature_appointment.appointment_schedule_form.actor.error"),
      // Told from the first entry on, not only once everything else is right.
      when: () => true,
    });
