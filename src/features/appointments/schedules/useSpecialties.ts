/*
 * Builds a lookup from service reference to display name, leaving out services without an id, a
 * specialty or a name.
 */
import type { HealthcareService } from "fhir/r4";
import { useFacilityServices } from "#/services/facility/useFacilityServices";

/**
 * The service's own name wins over its first specialty's text, then its first coding's display.
 */
const nameOf = ({ name, specialty: [specialty] = [] }: HealthcareService) =>
  name || specialty?.text || specialty?.coding?.[0]?.display;

/** "HealthcareService/…" → the specialty's name. */
export function useSpecialties(): Record<string, string> {
  const { services } = useFacilityServices();
  return Object.fromEntries(
    services.flatMap((service) => {
      const name = nameOf(service);
      return service.id && service.specialty?.length && name
        ? [[`HealthcareService/${service.id}`, name]]
        : [];
    }),
  );
}
