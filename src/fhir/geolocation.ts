/*
 * Reads the coordinates of an address from its nested extensions, and gives them only as a pair.
 */
import type { Address } from "fhir/r4";
import { getExtension } from "./extensions";

export const GEOLOCATION_URL = "http://hl7.org/fhir/StructureDefinition/geolocation";

export function addressGeolocation(address?: Address) {
  const latitude = getExtension(address, GEOLOCATION_URL, "latitude")?.valueDecimal;
  const longitude = getExtension(address, GEOLOCATION_URL, "longitude")?.valueDecimal;
  // Compared with undefined because 0 is a valid coordinate.
  return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
}
