/*
 * Describes the organizations of the demo network: places of care with their departments, and
 * insurers. A table of places is expanded into an Organization for the place, one more for each
 * department, and a Location with opening hours if the place has its own. Staff in doctors.ts and
 * services in services.ts refer to the departments by the ids made here.
 */
import type { Location } from "fhir/r4";
import type { ResourceOf, StoredResource } from "../../storage";
import { concept, reference } from "../coded";

type Organization = ResourceOf<"Organization">;

/**
 * The key is the code of the organization's type and the value its label; Place.kind accepts no
 * other codes.
 */
const KINDS = {
  hosp: "Hôpital",
  clin: "Clinique",
  labo: "Laboratoire d’analyses médicales",
  phar: "Pharmacie",
  opti: "Cabinet d’optique",
};

interface Place {
  /**
   * Becomes part of organization-… and location-…. Departments and two of the insurers use the
   * same organization- prefix, so a number must be unique across all of them, or one resource
   * would share its id with another.
   */
  number: string;
  name: string;
  kind: keyof typeof KINDS;
  city: "Yaoundé" | "Douala";
  district: string;
  line: string;
  phone: string;
  mail: string;
  /** Number → name. */
  departments?: Record<string, string>;
  /** Without hours of its own a place is open when its services are. */
  hours?: [opens: string, closes: string];
}

const PLACES: Place[] = [
  {
    number: "001",
    name: "Centre médical TALVO",
    kind: "hosp",
    city: "Yaoundé",
    district: "Bastos",
    line: "120, avenue des Jacarandas",
    phone: "+237222000100",
    mail: "accueil@talvo.example",
    departments: {
      "002": "Administration",
      "003": "Médecine générale",
      "004": "Psychiatrie",
      "005": "Gynécologie-obstétrique",
      "306": "Chirurgie",
      "406": "Pédiatrie",
      "407": "Odontologie",
      "700": "Laboratoire",
      "800": "Imagerie médicale",
      "900": "Ophtalmologie",
      "902": "Pharmacie",
    },
    hours: ["07:30", "18:00"],
  },
  {
    number: "200",
    name: "Clinique des Sept Collines",
    kind: "clin",
    city: "Yaoundé",
    district: "Nlongkak",
    line: "24, rue des Flamboyants",
    phone: "+237222000200",
    mail: "contact@septcollines.example",
    departments: { "201": "Médecine générale", "203": "Cardiologie", "204": "Maternité" },
  },
  {
    number: "006",
    name: "Laboratoire du Wouri",
    kind: "labo",
    city: "Douala",
    district: "Akwa",
    line: "18, rue des Palétuviers",
    phone: "+237233000600",
    mail: "accueil@labo-wouri.example",
    hours: ["07:00", "17:00"],
  },
  {
    number: "012",
    name: "Laboratoire Mont Fébé",
    kind: "labo",
    city: "Yaoundé",
    district: "Bastos",
    line: "7, montée des Eucalyptus",
    phone: "+237222001200",
    mail: "info@labo-montfebe.example",
    hours: ["07:00", "17:00"],
  },
  {
    number: "208",
    name: "Pharmacie du Rond-Point",
    kind: "phar",
    city: "Yaoundé",
    district: "Essos",
    line: "2, rond-point Express",
    phone: "+237222002080",
    mail: "ordonnances@rondpoint.example",
    hours: ["08:00", "21:00"],
  },
  {
    number: "110",
    name: "Pharmacie de la Corniche",
    kind: "phar",
    city: "Douala",
    district: "Bonapriso",
    line: "41, rue des Cocotiers",
    phone: "+237233001100",
    mail: "contact@corniche.example",
    hours: ["08:00", "20:00"],
  },
  {
    number: "160",
    name: "Optique du Canal",
    kind: "opti",
    city: "Yaoundé",
    district: "Mvog-Ada",
    line: "9, boulevard du Lac",
    phone: "+237222001600",
    mail: "bonjour@optiquecanal.example",
    hours: ["09:00", "18:00"],
  },
];

/**
 * A template without times. placeResources() copies it and adds the place's own, so all places
 * with hours get the same five weekdays.
 */
const WEEK: Location["hoursOfOperation"] = [{ daysOfWeek: ["mon", "tue", "wed", "thu", "fri"] }];

/**
 * One object that all the places have in common as their second type, after the specific kind.
 */
const PROVIDER = concept("prov", "Prestataire de soins");

/**
 * Expands one row of the table. The place comes first in the result, then its departments, then
 * the Location if there is one.
 */
function placeResources(place: Place): StoredResource[] {
  const { number, name, kind, city, district, line, phone, mail, departments = {}, hours } = place;
  const id = `organization-${number}`;
  // This object is used by both the Organization and the Location, so the two addresses can't
  // differ. The const assertions keep the literal types that FHIR's types ask for; in a separate
  // variable they would widen to string.
  const address = { type: "physical" as const, line: [line], district, city, country: "CM" };
  const telecom = [
    { system: "phone" as const, value: phone, use: "work" as const },
    { system: "email" as const, value: mail, use: "work" as const },
  ];
  const facility: Organization = {
    resourceType: "Organization",
    id,
    active: true,
    name,
    type: [concept(kind, KINDS[kind]), PROVIDER],
    address: [address],
    telecom,
  };
  // Object.entries() lists integer-like keys first: for place 001 the departments 306 to 902 come
  // before 002 to 005, whatever the order in the table. The links go by id, so they don't depend
  // on it.
  const units = Object.entries(departments).map(
    ([unit, unitName]): Organization => ({
      resourceType: "Organization",
      id: `organization-${unit}`,
      active: true,
      name: unitName,
      type: [concept("dept", "Service")],
      partOf: reference(`Organization/${id}`),
    }),
  );
  // Built even for a place without hours, with both times undefined, and then left out by the
  // return below. The optional chaining on WEEK is there for its declared type, which allows
  // undefined.
  const location: ResourceOf<"Location"> = {
    resourceType: "Location",
    id: `location-${number}`,
    status: "active",
    name,
    address,
    managingOrganization: reference(`Organization/${id}`),
    hoursOfOperation: WEEK?.map((days) => ({ ...days, openingTime: hours?.[0], closingTime: hours?.[1] })),
  };
  return [facility, ...units, ...(hours ? [location] : [])];
}

/**
 * Takes the complete id rather than a number, because one insurer's id doesn't follow the
 * organization- pattern.
 */
const insurer = (id: string, name: string, phone: string): Organization => ({
  resourceType: "Organization",
  id,
  active: true,
  name,
  type: [concept("ins", "Compagnie d’assurance")],
  telecom: [{ system: "phone", value: phone, use: "work" }],
});

export const facilities = (): StoredResource[] => [
  ...PLACES.flatMap(placeResources),
  insurer("organization-027", "Sahaba Assurances SA", "+237233002700"),
  insurer("organization-028", "Nkol Santé Assurances SARL", "+237222002800"),
  insurer("tenant-insurer", "Quenora Assurance", "+237222002900"),
];
