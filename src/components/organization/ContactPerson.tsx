/*
 * Shows contact persons as cards inside a section, with a picker below them that adds another. The
 * list belongs to the caller: adding, saving and deleting each hand setContacts a function that
 * makes the next list from the current one, so no copy is kept here. What is typed into a card
 * stays in that card until its onSave brings the finished record back.
 */
import type { ContactPoint, Extension } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { AddPicker } from "#/components/pickers/AddPicker";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { ContactPersonCard } from "./ContactPersonCard";

/** Somebody to turn to in an organization, which the "reference" extension names. */
export interface ContactPersonRecord {
  /**
   * Saving and deleting find an entry by this id and the cards are keyed by it, so it has to
   * differ within one list.
   */
  id: string;
  name?: string;
  telecom?: ContactPoint[];
  extension?: Extension[];
}

type ContactPersonProps = Pick<SectionProps, "borderless" | "style" | "bodyStyle"> & {
  id: string;
  contacts: ContactPersonRecord[];
  /**
   * Takes a function rather than a list, so that a change starts from the newest contacts and not
   * from those of the render in which the handler was made.
   */
  setContacts: (update: (contacts: ContactPersonRecord[]) => ContactPersonRecord[]) => void;
  /** From an organization's reference to its name. */
  organizations: OptionsMap;
};

/** Edits a list of contact persons. */
export function ContactPerson({
  id,
  contacts,
  setContacts,
  organizations,
  bodyStyle,
  ...rest
}: ContactPersonProps) {
  const { t } = useTranslation();

  // Appends an entry with just an id and the chosen organization; name, telecom and position stay
  // absent until its card is saved. Picking the same organization twice gives two entries.
  const add = (reference: string) =>
    setContacts((current) => [
      ...current,
      {
        id: String(Math.random()),
        extension: [
          {
            url: "reference",
            valueReference: { reference, display: displayCodeableConcept(reference, organizations) },
          },
        ],
      },
    ]);

  return (
    <Section
      {...rest}
      id={id}
      size="sm"
      icon="mobile"
      titleText={t("ui.contact_person.title")}
      bodyStyle={[styles.rows, bodyStyle]}
    >
      {contacts.map((contact, index) => (
        <ContactPersonCard
          key={contact.id}
          id={`${id}-card-${index}`}
          title={`#${index + 1}`}
          contact={contact}
          organizations={organizations}
          onSave={(saved) =>
            setContacts((current) => current.map((other) => (other.id === contact.id ? saved : other)))
          }
          onDelete={() => setContacts((current) => current.filter((other) => other.id !== contact.id))}
        />
      ))}
      <AddPicker
        id={`${id}-contactperson-temp`}
        options={organizations}
        placeholder={t("ui.contact_person.temp")}
        onChange={add}
      />
    </Section>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.md } });
