import type { Reference } from "fhir/r4";
import { reference } from "../coded";
import type { DemoDays } from "../days";

/** Whose history is written: the same one is told of two patients, under ids of their own. */
export interface Owner {
  days: DemoDays;
  subject: Reference;
  id: (name: string) => string;
  to: (type: string, name: string) => Reference;
}

export function ownerOf(patientId: string, days: DemoDays, suffix = ""): Owner {
  const id = (name: string) => `${name}${suffix}`;
  return {
    days,
    id,
    subject: reference(`Patient/${patientId}`),
    to: (type, name) => reference(`${type}/${id(name)}`),
  };
}

export const role = (number: string) => reference(`PractitionerRole/practitionerrole-${number}`);
export const organization = (number: string) => reference(`Organization/organization-${number}`);
