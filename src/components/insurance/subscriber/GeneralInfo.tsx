/*
 * Edits the code, names and type of a party in a form. The record is read into plain entries,
 * which a draft then changes field by field. Saving doesn't hand over a finished record but a
 * function that applies the draft to whatever record it is given, so changes saved elsewhere in
 * the meantime survive. The same function then brings the local copy up to date, which ends the
 * edited state and hides the buttons.
 */
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import type { Party } from "#/components/cards/recordTexts";
import { AliasInput } from "#/components/foundation/AliasInput";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { Select } from "#/components/pickers/Select";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useResettingState } from "#/core/hooks/useResettingState";
import { displayCodeableConcept } from "#/fhir/display";
import { isPersonType, partyEntries, withPartyEntries } from "./subscriberRecord";

interface GeneralInfoProps {
  subscriber: Party;
  /** A member of the network through which policies are run and sold. */
  network?: boolean;
  /** Gets the change, to be made to the record as it then stands; tells whether it was saved. */
  onSave: (edit: (party: Party) => Party) => Promise<object | boolean>;
}

/**
 * Root of the ids of the section, its buttons and its inputs, and the last argument to the draft
 * hook.
 */
const ID = "ui-subscribergeneralinfo";

/** Who a subscriber or a network member is. */
export function GeneralInfo({ subscriber, network = false, onSave }: GeneralInfoProps) {
  const { t } = useTranslation();
  // One string serves twice: it names the code system that the options come from and the extension
  // in which the record holds its type.
  const system = network ? "network-member-type" : "subscriber-type";
  const { options } = useCodeSystem(system);
  // The record that the draft is measured against. It is kept apart from the prop because a save
  // must move it on even when the parent goes on passing the old record.
  const [shown, setShown] = useResettingState(subscriber);
  // Other parts of the record may be saved while something is typed here.
  const { draft, isEdited, change, reset } = useDraftOf(
    partyEntries(shown, system),
    (entries) => entries,
    ID,
  );
  // Shared by the buttons, which get it as a prop, and the inputs, which get it through the
  // context. It is empty until one side puts a function into it.
  const submission = useRef<() => void>(undefined);

  // The draft is captured when the save starts and applied twice: by `onSave` to the latest
  // record, then to `shown`. If `onSave` gives a falsy result, `shown` stays as it was, so the
  // draft still counts as edited and can be saved again.
  async function save() {
    // Looked up while the options are at hand, as the record stores the type's label beside its
    // code. It is written only if the type was changed.
    const typeLabel = displayCodeableConcept(draft.type, options);
    const edit = (party: Party) => withPartyEntries(party, draft, { system, typeLabel });
    if (await onSave(edit)) setShown(edit);
  }

  // The drafted type, not the stored one, decides which name fields are drawn, so they swap as
  // soon as another type is picked. For a subscriber "individual" gives first and last name; for a
  // network member each type containing "agent" does.
  return (
    <Section
      borderless
      size="sm"
      id={`${ID}-section`}
      titleText={t("ui.general_info.title")}
      addon={
        isEdited && (
          <CancelSaveDelete
            icons
            submission={submission}
            id={`${ID}-cancelsavedelete`}
            onCancel={reset}
            onSave={save}
          />
        )
      }
    >
      <Form id={`${ID}-form`}>
        <SubmissionContext value={submission}>
          <TextInput
            bordered
            id={`${ID}-code`}
            name="code"
            label={t("ui.general_info.code.label")}
            placeholder={t("ui.general_info.code.placeholder")}
            value={draft.code}
            onChange={(code) => change({ code })}
          />
          {isPersonType(draft.type, system) ? (
            <>
              <TextInput
                bordered
                id={`${ID}-firstname`}
                name="firstName"
                label={t("ui.general_info.first_name.label")}
                placeholder={t("ui.general_info.first_name.placeholder")}
                value={draft.firstName}
                onChange={(firstName) => change({ firstName })}
              />
              <TextInput
                bordered
                id={`${ID}-lastname`}
                name="lastName"
                label={t("ui.general_info.last_name.label")}
                placeholder={t("ui.general_info.last_name.placeholder")}
                value={draft.lastName}
                onChange={(lastName) => change({ lastName })}
              />
            </>
          ) : (
            <>
              <TextInput
                bordered
                id={`${ID}-name`}
                name="name"
                label={t("ui.general_info.name.label")}
                placeholder={t("ui.general_info.name.placeholder")}
                value={draft.name}
                onChange={(name) => change({ name })}
              />
              <AliasInput
                id={`${ID}-alias`}
                name="alias"
                value={draft.alias}
                onChange={(alias) => change({ alias })}
              />
            </>
          )}
          <Select
            bordered
            id={`${ID}-type`}
            name="type"
            label={t("ui.general_info.type.label")}
            placeholder={t("ui.general_info.type.placeholder")}
            options={options}
            value={draft.type}
            onChange={(type) => change({ type })}
          />
        </SubmissionContext>
      </Form>
    </Section>
  );
}
