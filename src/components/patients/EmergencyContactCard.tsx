/*
 * Edits one emergency contact in a card, on a draft that leaves the contact alone until it is
 * saved. The fields write to the draft through `change`; the buttons in the card's corner reset
 * it, save it or delete the contact. `save` exists only while the draft may be stored, and then
 * merges it into the contact, with `relationshipOf` turning the picked code back into a FHIR
 * concept.
 */
import type { CodeableConcept, PatientContact } from "fhir/r4";
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { TelecomInput } from "#/components/organization/TelecomInput";
import { hasNewFault } from "#/components/organization/telecomEntries";
import { Select } from "#/components/pickers/Select";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay, displayCodeableConcept } from "#/fhir/display";
import { conceptKey, withStoredOption } from "#/fhir/pickedCodings";
import { contactDraft, withContactDraft } from "./emergencyContact";

interface EmergencyContactCardProps {
  id: string;
  title: string;
  contact: PatientContact;
  onSave: (contact: PatientContact) => unknown;
  onDelete: () => void;
}

export function EmergencyContactCard({ id, title, contact, onSave, onDelete }: EmergencyContactCardProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const labelOf = useLocalized(codeableConceptDisplay);
  const relationships = useCodeSystem("v2-0063");
  const genders = useCodeSystem("administrative-gender");
  // `change` takes just the fields that differ. Last names are put in capitals on the way in:
  // typing "Smith" leaves "SMITH" in the draft.
  const { draft, isEdited, isUnsaved, change, reset } = useEntryDraft(contact, contactDraft);
  // Shared by the save button, which gets it as a prop, and the fields, which find it through
  // `SubmissionContext`. As a ref it stays the same object in every drawing, and setting it draws
  // nothing anew.
  const submission = useRef<() => void>(undefined);

  // FHIR allows several relationships, but the card looks at the first alone; without any,
  // `stored` is `undefined`. Its label is handed on with its key, so that a relationship which the
  // code system lacks can still be shown.
  const [stored] = contact.relationship ?? [];
  const options = withStoredOption(relationships.options, conceptKey(stored), labelOf(stored));

  // Builds the concept for a picked code: "C" becomes one coding with the code system's URL, "C"
  // and its display, and the same display is repeated as `text`. The display is looked up in the
  // code system's `values`, not in the select's options.
  function relationshipOf(code: string): CodeableConcept {
    const display = displayCodeableConcept(code, relationships.values);
    return { coding: [{ system: relationships.url, code, display }], text: display };
  }

  // An empty relationship may be saved only if none was stored: clearing a stored one makes
  // `draft.relationship || !stored` falsy, so `save` is `undefined` and the button disabled. The
  // stored telecom is passed beside the draft's for comparison, so that a fault which was there
  // before doesn't block a change elsewhere in the card.
  const save =
    isUnsaved && (draft.relationship || !stored) && !hasNewFault(draft.telecom, contact.telecom, t)
      ? () => onSave(withContactDraft(contact, draft, relationshipOf))
      : undefined;

  return (
    <Card
      id={id}
      size="sm"
      title={title}
      bodyStyle={styles.fields}
      addon={
        <CancelSaveDelete
          icons
          submission={submission}
          quiet
          id={`${id}-cancelsavedelete`}
          onCancel={isEdited ? reset : undefined}
          onSave={save}
          onDelete={onDelete}
        />
      }
    >
      <SubmissionContext value={submission}>
        <FieldRow>
          <Select
            bordered
            id={`${id}-relationship`}
            name="relationship"
            label={t("ui.emergency_contacts.relationship.label")}
            placeholder={t("ui.emergency_contacts.relationship.placeholder")}
            options={options}
            value={draft.relationship}
            onChange={(relationship) => change({ relationship })}
          />
          <Select
            bordered
            id={`${id}-gender`}
            name="gender"
            label={t("ui.emergency_contacts.gender.label")}
            placeholder={t("ui.emergency_contacts.gender.placeholder")}
            options={genders.options}
            value={draft.gender}
            onChange={(gender) => change({ gender })}
          />
        </FieldRow>
        <TextInput
          bordered
          id={`${id}-firstname`}
          name="firstName"
          label={t("ui.emergency_contacts.first_name.label")}
          placeholder={t("ui.emergency_contacts.first_name.placeholder")}
          value={draft.firstName}
          onChange={(firstName) => change({ firstName })}
        />
        <TextInput
          bordered
          id={`${id}-lastName`}
          name="lastName"
          label={t("ui.emergency_contacts.last_name.label")}
          placeholder={t("ui.emergency_contacts.last_name.placeholder")}
          value={draft.lastName}
          onChange={(lastName) => change({ lastName: lastName.toUpperCase() })}
        />
        <TelecomInput
          isPart
          borderless
          size="xs"
          icon={undefined}
          titleProps={{ textStyle: { color: theme.primary } }}
          id={`${id}-telecominput`}
          telecom={draft.telecom}
          setTelecom={(telecom) => change({ telecom })}
        />
      </SubmissionContext>
    </Card>
  );
}

const styles = StyleSheet.create({ fields: { gap: space.md } });
