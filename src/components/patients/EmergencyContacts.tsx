/*
 * Draws a patient's contacts as a section of cards with a picker below them, and keeps the list
 * through `useEditedList`. A card reports by its place: saving it puts the new contact at that
 * index, deleting it takes that index out. A code chosen in the picker becomes a new contact,
 * which goes into the same list. The section itself holds no state.
 */
import type { PatientContact } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useEditedList } from "#/components/foundation/useEditedList";
import { AddPicker } from "#/components/pickers/AddPicker";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { displayCodeableConcept } from "#/fhir/display";
import { EmergencyContactCard } from "./EmergencyContactCard";
import { newContact } from "./emergencyContact";

type EmergencyContactsProps = SectionProps & {
  contacts?: PatientContact[];
  /** Without it the component edits a copy of its own. */
  setContacts?: (contacts: PatientContact[]) => unknown;
  /** Called after each change of the list. */
  handleSubmit?: () => unknown;
};

/** Edits whom to call when something happens to a patient. */
export function EmergencyContacts({
  contacts,
  setContacts,
  handleSubmit,
  id,
  bodyStyle,
  ...rest
}: EmergencyContactsProps) {
  const { t } = useTranslation();
  // The picker lists `options`, while `values` serves to find the text for the code that was
  // picked, so `newContact` gets both code and text.
  const { options, values } = useCodeSystem("v2-0063");
  // `keys[index]` belongs to `list[index]`. The title and id of a card count by place instead,
  // `#1` and `-card-0` for the first, and so change when an earlier contact goes; they can't stand
  // in for the key.
  const { list, keys, add, replace, remove } = useEditedList({
    list: contacts,
    setList: setContacts,
    handleSubmit,
  });

  return (
    <Section
      size="sm"
      icon="mobile"
      titleText={t("ui.emergency_contacts.title")}
      {...rest}
      id={id}
      bodyStyle={[styles.cards, bodyStyle]}
    >
      {list.map((contact, index) => (
        <EmergencyContactCard
          key={keys[index]}
          id={`${id}-card-${index}`}
          title={`#${index + 1}`}
          contact={contact}
          onSave={(saved) => replace(index, saved)}
          onDelete={() => remove(index)}
        />
      ))}
      <AddPicker
        id={`${id}-emergencycontacts-temp`}
        options={options}
        placeholder={t("ui.emergency_contacts.temp")}
        onChange={(code) => add(newContact(code, displayCodeableConcept(code, values)))}
      />
    </Section>
  );
}

const styles = StyleSheet.create({ cards: { gap: space.md } });
