/*
 * Edits one contact person in a card, on a draft. fieldsOf flattens the record into four plain
 * fields, the inputs change those, and save folds them back into a record for onSave. The buttons
 * sit in the card's header, outside the fields, so both sides are given the same submission ref:
 * the fields through a context, the buttons as a prop.
 */
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { Select } from "#/components/pickers/Select";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import type { ContactPersonRecord } from "./ContactPerson";
import { TelecomInput } from "./TelecomInput";
import { filledTelecom, hasNewFault } from "./telecomEntries";

interface ContactPersonCardProps {
  id: string;
  title: string;
  contact: ContactPersonRecord;
  organizations: OptionsMap;
  /**
   * Gets the whole record with its old id, because the list uses that id to find the entry to
   * replace.
   */
  onSave: (contact: ContactPersonRecord) => void;
  onDelete: () => void;
}

/**
 * Missing values become empty strings or an empty list, so the inputs have a value from the start.
 * A contact fresh from the picker gives its reference, name "", position "" and telecom [].
 */
const fieldsOf = (contact: ContactPersonRecord) => ({
  reference: getExtension(contact, "reference")?.valueReference?.reference ?? "",
  name: contact.name ?? "",
  position: getExtension(contact, "position")?.valueString ?? "",
  telecom: contact.telecom ?? [],
});

export function ContactPersonCard({
  id,
  title,
  contact,
  organizations,
  onSave,
  onDelete,
}: ContactPersonCardProps) {
  const { t } = useTranslation();
  const { draft, isEdited, change, reset } = useEntryDraft(contact, fieldsOf);
  // A ref and not state, so that filling it doesn't render the card again.
  const submission = useRef<() => void>(undefined);
  const { reference, name, position, telecom } = draft;

  // The inner withExtension sets the reference and the outer one works on its result; two separate
  // calls on contact.extension would each lack the other's change. Spreading contact first keeps
  // the id, while the fields after it take the place of the old ones.
  function save() {
    // Looked up again on each save, since the select may have changed the reference and the stored
    // text would then name the former organization.
    const display = displayCodeableConcept(reference, organizations);
    const extension = withExtension(
      withExtension(contact.extension, { url: "reference", valueReference: { reference, display } }),
      { url: "position", valueString: position },
    );
    onSave({ ...contact, name, telecom: filledTelecom(telecom), extension });
  }

  // Stays undefined while nothing has been edited, or while hasNewFault objects to the draft's
  // contact points compared with the stored ones. The buttons then get no save handler.
  const saveIfReady = isEdited && !hasNewFault(telecom, contact.telecom, t) ? save : undefined;

  return (
    <Card
      id={id}
      size="sm"
      title={title}
      addon={
        <CancelSaveDelete
          icons
          submission={submission}
          quiet
          id={`${id}-cancelsavedelete`}
          onCancel={isEdited ? reset : undefined}
          onSave={saveIfReady}
          onDelete={onDelete}
        />
      }
      bodyStyle={styles.fields}
    >
      <SubmissionContext value={submission}>
        <Select
          id={`${id}-reference`}
          name="reference"
          label={t("ui.contact_person.reference.label")}
          placeholder={t("ui.contact_person.reference.placeholder")}
          options={organizations}
          value={reference}
          onChange={(code) => change({ reference: code })}
        />
        <TextInput
          id={`${id}-name`}
          name="name"
          label={t("ui.contact_person.name.label")}
          placeholder={t("ui.contact_person.name.placeholder")}
          value={name}
          onChange={(text) => change({ name: text })}
        />
        <TextInput
          id={`${id}-position`}
          name="position"
          label={t("ui.contact_person.position.label")}
          placeholder={t("ui.contact_person.position.placeholder")}
          value={position}
          onChange={(text) => change({ position: text })}
        />
        <TelecomInput
          isPart
          borderless
          size="xs"
          id={`${id}-telecominput`}
          telecom={telecom}
          setTelecom={(list) => change({ telecom: list })}
        />
      </SubmissionContext>
    </Card>
  );
}

const styles = StyleSheet.create({ fields: { gap: space.md } });
