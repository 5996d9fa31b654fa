/*
 * Defines cards by handing recordCard a function from a record to its texts. recordCard calls that
 * function to draw the card and again to collect the texts that a search looks through. Without an
 * item it passes an empty record, so the fields read here may be undefined; the organization card
 * waits behind an outline instead.
 */
import type * as Fhir from "fhir/r4";
import type { TenantSettings } from "#/core/tenant";
import { labelsOf } from "#/fhir/display";
import { recordCard } from "./recordCard";
import { addressesOf, momentText } from "./recordTexts";

export const Organization = recordCard<Fhir.Organization>(
  ({ name, address }) => ({ icon: "organization", title: name, subtitle: addressesOf(address) }),
  { waits: true },
);

export const Service = recordCard<Fhir.HealthcareService>(({ name, type }) => ({
  title: name,
  subtitle: labelsOf(type),
}));

export interface GeographicalAreaRecord {
  id: string;
  title: string;
  description?: string;
}

export const GeographicalArea = recordCard<GeographicalAreaRecord>(({ title, description }) => ({
  title,
  subtitle: description,
}));

/**
 * The title doubles as element id, and being spread last it replaces an id taken from the record.
 */
export const Tenant = recordCard<TenantSettings>(({ title, country }) => ({
  id: title,
  title,
  subtitle: country,
}));

/**
 * Each call makes a separate card for one type, so the cards below share this description but keep
 * their own record type.
 */
const definitionCard = <Definition extends { name?: string; description?: string; date?: string }>() =>
  recordCard<Definition>(({ name, description, date }) => ({
    title: name,
    subtitle: description,
    date: momentText(date),
  }));

export const HealthTemplate = definitionCard<Fhir.Questionnaire>();
export const CodeSystem = definitionCard<Fhir.CodeSystem>();
export const ConceptMap = definitionCard<Fhir.ConceptMap>();
export const NamingSystem = definitionCard<Fhir.NamingSystem>();
