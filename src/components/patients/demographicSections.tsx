/*
 * Connects the lists of a person's record with their editors. Each section describes its list to
 * `useRecordList`, together with the record and the save function, and passes the resulting list
 * and its save on to an input component. A description tells how the list is read from the record
 * and written back, and some add a schema that entries are checked against. Documents and
 * addresses bring their own `write`, because a plain replacement of the field wouldn't do for
 * them.
 */
import type { Address, Patient } from "fhir/r4";
import type { z } from "zod";
import { AddressInput } from "#/components/address/AddressInput";
import { useAddressDraft } from "#/components/address/useAddressDraft";
import { fieldList, useRecordList } from "#/components/foundation/useRecordList";
import type { SaveRecord } from "#/components/foundation/useRecordSaves";
import { TelecomInput } from "#/components/organization/TelecomInput";
import { telecomDraft } from "#/components/organization/telecomEntries";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { CommunicationInput } from "./CommunicationInput";
import { addressSchema, emergencyContactSchema, telecomSchema } from "./demographicSchemas";
import { EmergencyContacts } from "./EmergencyContacts";
import { contactDraft } from "./emergencyContact";
import { OfficialDocuments } from "./OfficialDocuments";
import { documentDraft, isOfficialDocument } from "./officialDocument";
import type { Person } from "./personalInfoValues";
import { languageDraft } from "./spokenLanguage";

/**
 * `communication` and `contact` need a Patient; the other sections take any Person.
 */
interface SectionProps<Item extends Person = Person> {
  patient: Item;
  save: SaveRecord<Item>;
}

/**
 * Uses a schema as a yes-or-no check. The parsed copy is dropped, so trimming by a schema doesn't
 * reach the record this way.
 */
const passes = (schema: z.ZodType) => (entry: unknown) => schema.safeParse(entry).success;

export function CommunicationSection({ patient, save }: SectionProps<Patient>) {
  const languages = useRecordList(patient, save, fieldList("communication", languageDraft));
  return (
    <CommunicationInput
      borderless
      id="ui-demographics-communication"
      communication={languages.list}
      setCommunication={languages.save}
    />
  );
}

export function DocumentsSection({ patient, save }: SectionProps) {
  const documents = useRecordList(patient, save, {
    name: "documents",
    fields: documentDraft,
    // Must use the same test as `write`: an extension that was read here but counted among the
    // others there would be stored twice.
    read: ({ extension }) => extension?.filter(isOfficialDocument),
    // The edited list replaces the official documents alone. Extensions [race, passport] and the
    // list [passport, nid] give [race, passport, nid].
    write: (person, list) => {
      const others = person.extension?.filter((extension) => !isOfficialDocument(extension)) ?? [];
      return { ...person, extension: [...others, ...list] };
    },
  });
  return (
    <OfficialDocuments
      borderless
      id="ui-demographics-officialdocuments"
      extension={documents.list}
      setExtension={documents.save}
    />
  );
}

export function ContactSection({ patient, save }: SectionProps) {
  const contactPoints = useRecordList(patient, save, {
    ...fieldList("telecom", telecomDraft, passes(telecomSchema())),
    // True while the value is missing or empty, as in a contact point of which only the system was
    // chosen.
    isBegun: ({ value }) => !value,
  });
  return (
    <TelecomInput
      borderless
      id="ui-demographics-telecom"
      telecom={contactPoints.list}
      setTelecom={contactPoints.save}
    />
  );
}

export function EmergencySection({ patient, save }: SectionProps<Patient>) {
  const contacts = useRecordList(
    patient,
    save,
    fieldList("contact", contactDraft, passes(emergencyContactSchema())),
  );
  return (
    <EmergencyContacts
      borderless
      id="ui-demographics-emergencycontacts"
      contacts={contacts.list}
      setContacts={contacts.save}
    />
  );
}

export function AddressSection({ patient, save }: SectionProps) {
  // Built in the component's body, since `useAddressDraft` is a hook and has to run at each
  // render.
  const field = fieldList<Person, "address">("address", useAddressDraft(), passes(addressSchema()));
  const addresses = useRecordList(patient, save, {
    ...field,
    // Trims new and edited addresses only. `includes` compares by identity, so an entry that is
    // still the record's own object goes back as it is, with any blanks it was stored with.
    write: (person, list) =>
      field.write(
        person,
        list.map((entry) => (person.address?.includes(entry) ? entry : trimmed(entry))),
      ),
  });
  return (
    <AddressInput
      borderless
      id="ui-demographics-address"
      address={addresses.list}
      setAddress={addresses.save}
    />
  );
}

/**
 * Covers the same fields as the trimmed ones of `addressSchema`. Absent texts become undefined
 * keys here, hence the pass through `withoutAbsent`.
 */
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
