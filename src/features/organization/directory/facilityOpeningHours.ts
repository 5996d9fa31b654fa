import type { HealthcareService, HealthcareServiceAvailableTime, Location } from "fhir/r4";
import type { OperatingHoursEntry } from "#/components/organization/openingDays";

/** When a service or a doctor can be reached, an entry for each day. */
export const availableHours = (times: readonly HealthcareServiceAvailableTime[] = []) =>
  times.flatMap(({ daysOfWeek = [], allDay, availableStartTime, availableEndTime }) =>
    daysOfWeek.map(
      (day): OperatingHoursEntry => ({
        daysOfWeek: [day],
        ...(allDay && { allDay }),
        ...(availableStartTime && { openingTime: availableStartTime }),
        ...(availableEndTime && { closingTime: availableEndTime }),
      }),
    ),
  );

/** The hours of the place itself, else those of its services. */
export function facilityOpeningHours(
  location?: Location,
  services: readonly HealthcareService[] = [],
): OperatingHoursEntry[] {
  if (location?.hoursOfOperation?.length) return location.hoursOfOperation;
  return services.flatMap(({ availableTime }) => availableHours(availableTime));
}
