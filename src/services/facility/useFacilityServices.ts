/*
 * Loads healthcare services, keeps those in use and maps a code to a label for pickers; without a
 * tenant organization the search is skipped.
 */
import type { HealthcareService } from "fhir/r4";
import { useMemo } from "react";
import { useQuery } from "#/core/hooks/useQuery";
import { general$ } from "#/core/stores";
import type { OptionsMap } from "#/fhir/display";

/** The services that the tenant's organization offers, also as picker options by service code. */
export function useFacilityServices() {
  const { data } = useQuery(async (fhirSync) =>
    general$.tenantSettings.organization.reference.get()
      ? fhirSync.searchResources<HealthcareService>("HealthcareService", { _count: "1000" })
      : [],
  );
  return useMemo(() => servicesOf(data), [data]);
}

function servicesOf(found: readonly HealthcareService[] = []) {
  // Only an explicit `false` counts as inactive; a service without the field stays.
  const services = found.filter(
    ({ active, type, specialty }) => active !== false && (type?.length || specialty?.length),
  );
  const options: OptionsMap = {};
  for (const { id, name, type: [type] = [], specialty: [specialty] = [] } of services) {
    // The first type's first coding goes before the first specialty's. A service with no coding at
    // all is filed under its id.
    const coding = type?.coding?.[0] ?? specialty?.coding?.[0];
    const code = coding?.code || id;
    const label = name || coding?.display || type?.text || specialty?.text;
    // Services with the same code share one option, labelled by the last.
    if (code && label) options[code] = label;
  }
  return { services, options };
}
