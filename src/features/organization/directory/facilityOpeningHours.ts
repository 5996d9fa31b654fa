import type { HealthcareService, Location } from "fhir/r4";
import type { OperatingHoursEntry } from "#/components/organization/openingDays";

/** The hours of the place itself, else those of its services. */
export function facilityOpeningHours(
  location?: Location,
  services: readonly HealthcareService[] = [],
): OperatingHoursEntry[] {
  if (location?.hoursOfOperation?.length) return location.hoursOfOperation;
  return services.flatMap(({ availableTime = [] }) =>
    availableTime.flatMap(({ daysOfWeek = [], allDay, availableStartTime, availableEndTime }) =>
      daysOfWeek.map((day) => ({
        daysOfWeek: [day],
        ...(allDay && { allDay }),
        ...(availableStartTime && { openingTime: availableStartTime }),
        ...(availableEndTime && { closingTime: availableEndTime }),
      })),
    ),
  );
}
