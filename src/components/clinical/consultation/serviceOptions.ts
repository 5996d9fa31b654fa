import type { Organization } from "fhir/r4";
import type { OptionsMap } from "#/fhir/display";
import { useFacilityDepartments } from "#/services/facility/useFacilityDepartments";
import { useFacilityServices } from "#/services/facility/useFacilityServices";

/** What a consultation can be held for: the facility's services, or its departments where it lists none. */
export function consultationServiceOptions(
  services: OptionsMap,
  departments: readonly Organization[] = [],
): OptionsMap {
  if (Object.keys(services).length > 0) return services;
  return Object.fromEntries(departments.flatMap(({ id, name }) => (id && name ? [[id, name]] : [])));
}

export function useConsultationServiceOptions(): OptionsMap {
  const { options } = useFacilityServices();
  const { departments } = useFacilityDepartments();
  return consultationServiceOptions(options, departments);
}
