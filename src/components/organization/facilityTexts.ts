import type { Organization } from "fhir/r4";
import { addressesOf } from "#/components/cards/recordTexts";
import { labelsOf } from "#/fhir/display";

/** By what a facility is found: its card, its other names and its kind. */
export const facilityTexts = ({ name, alias = [], type, address }: Organization) => [
  name,
  ...alias,
  labelsOf(type),
  addressesOf(address),
];
