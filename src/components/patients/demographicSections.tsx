import type { Address, Patient } from "fhir/r4";
import { useState } from "react";
import type { z } from "zod";
import { AddressInput } from "#/components/address/AddressInput";
import { useSavedList } from "#/components/foundation/useSavedList";
import { TelecomInput } from "#/components/organization/TelecomInput";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { CommunicationInput } from "./CommunicationInput";
import { addressSchema, emergencyContactSchema, telecomSchema } from "./demographicSchemas";
import { EmergencyContacts } from "./EmergencyContacts";
import { OfficialDocuments } from "./OfficialDocuments";
import { isOfficialDocument } from "./officialDocument";
import type { Person } from "./personalInfoValues";

interface SectionProps<Item extends Person = Person> {
  patient: Item;
  /** Gets the change, to be made to the record as it then stands, and tells whether it was saved. */
  onSave: (edit: (person: Person) => Person) => Promise<object | boolean>;
}

const passes = (schema: z.ZodType, list: readonly unknown[]) =>
  list.every((entry) => schema.safeParse(entry).success);

export function CommunicationSection({ patient, onSave }: SectionProps<Patient>) {
  const languages = useSavedList(useState(patient.communication), (communication) =>
    onSave((person) => ({ ...person, communication }) as Patient),
  );
  return (
    <CommunicationInput
      borderless
      id="ui-demographics-communication"
      communication={languages.list}
      setCommunication={languages.change}
      handleSubmit={languages.submit}
    />
  );
}

export function DocumentsSection({ patient, onSave }: SectionProps) {
  const documents = useSavedList(useState(patient.extension?.filter(isOfficialDocument)), (list) =>
    onSave((person) => {
      const others = person.extension?.filter((extension) => !isOfficialDocument(extension)) ?? [];
      return { ...person, extension: [...others, ...list] };
    }),
  );
  return (
    <OfficialDocuments
      borderless
      id="ui-demographics-officialdocuments"
      extension={documents.list}
      setExtension={documents.change}
      handleSubmit={documents.submit}
    />
  );
}

export function ContactSection({ patient, onSave }: SectionProps) {
  const contactPoints = useSavedList(
    useState(patient.telecom),
    async (telecom) => passes(telecomSchema(), telecom) && onSave((person) => ({ ...person, telecom })),
  );
  return (
    <TelecomInput
      borderless
      id="ui-demographics-telecom"
      telecom={contactPoints.list}
      setTelecom={contactPoints.change}
      handleSubmit={contactPoints.submit}
    />
  );
}

export function EmergencySection({ patient, onSave }: SectionProps<Patient>) {
  const contacts = useSavedList(
    useState(patient.contact),
    async (contact) =>
      passes(emergencyContactSchema(), contact) && onSave((person) => ({ ...person, contact }) as Patient),
  );
  return (
    <EmergencyContacts
      borderless
      id="ui-demographics-emergencycontacts"
      contacts={contacts.list}
      setContacts={contacts.change}
      handleSubmit={contacts.submit}
    />
  );
}

export function AddressSection({ patient, onSave }: SectionProps) {
  const addresses = useSavedList(
    useState(patient.address),
    async (address) =>
      passes(addressSchema(), address) && onSave((person) => ({ ...person, address: address.map(trimmed) })),
  );
  return (
    <AddressInput
      borderless
      id="ui-demographics-address"
      address={addresses.list}
      setAddress={addresses.change}
      handleSubmit={addresses.submit}
    />
  );
}

const trimmed = (address: Address): Address =>
  withoutAbsent({
    ...address,
    text: address.text?.trim(),
    line: address.line?.map((line) => line.trim()),
    city: address.city?.trim(),
    district: address.district?.trim(),
    state: address.state?.trim(),
    postalCode: address.postalCode?.trim(),
  });
