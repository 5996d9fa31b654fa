/*
 * Draws one language as a table row whose inputs change a draft and leave the entry alone. The
 * select and the switches write to the draft through `change`, and cancelling resets it. Saving
 * merges the draft into the entry and hands the result to the item's `onSave`, while deleting goes
 * straight to its `onDelete`.
 */
import { useContext } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { Switch } from "#/components/inputs/Switch";
import { EditedRow } from "#/components/lists/EditedRow";
import { StackedContext } from "#/components/lists/StackedContext";
import type { TableRowProps } from "#/components/lists/Table";
import type { LabelOptions } from "#/components/pickers/LabelPicker";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay, displayCodeableConcept } from "#/fhir/display";
import { withStoredOption } from "#/fhir/pickedCodings";
import {
  isPatientLanguage,
  languageDraft,
  languageOf,
  type SpokenLanguage,
  withLanguageDraft,
} from "./spokenLanguage";

export interface CommunicationRowItem extends LabelOptions {
  key: string;
  id: string;
  entry: SpokenLanguage;
  onSave: (entry: SpokenLanguage) => unknown;
  onDelete: () => void;
}

export function CommunicationRow({ item, fields }: TableRowProps<CommunicationRowItem>) {
  const { id, entry, onAdd, onSave, onDelete } = item;
  const { t } = useTranslation();
  const isStacked = useContext(StackedContext);
  const labelOf = useLocalized(codeableConceptDisplay);
  // `isEdited` decides whether there is something to cancel and `isUnsaved` whether there is
  // something to save; without its handler, `CancelSaveDelete` disables the button.
  const { draft, isEdited, isUnsaved, change, reset } = useEntryDraft(entry, languageDraft);
  // Taken from the entry and not from the draft, so the stored language, with its own label, can
  // still be chosen after another has been picked.
  const options = withStoredOption(item.options, languageDraft(entry).code, labelOf(languageOf(entry)));

  // Gives `false` for an entry that isn't a patient's, which leaves the cell empty. Stacked rows
  // get a visible label; otherwise the name is left to the column's heading, and `aria-label`
  // carries it in both cases.
  const toggle = (name: "preferred" | "interpreter", label: string) =>
    isPatientLanguage(entry) && (
      <Switch
        id={`${id}-${name}`}
        aria-label={label}
        label={isStacked ? label : undefined}
        checked={draft[name]}
        onChange={(checked) => change({ [name]: checked })}
      />
    );

  return (
    <EditedRow
      fields={fields}
      cells={{
        language: (
          <Select
            normal
            id={`${id}-language`}
            name="language"
            options={options}
            onAdd={onAdd}
            placeholder={t("ui.communication_input.language")}
            value={draft.code}
            onChange={(code) => change({ code })}
          />
        ),
        preferred: toggle("preferred", t("preferred")),
        interpreter: toggle("interpreter", t("ui.communication_input.interpreter")),
        action: (
          <CancelSaveDelete
            icons
            quiet
            id={`${id}-cancelsavedelete`}
            onCancel={isEdited ? reset : undefined}
            onSave={
              isUnsaved
                ? () => onSave(withLanguageDraft(entry, draft, displayCodeableConcept(draft.code, options)))
                : undefined
            }
            onDelete={onDelete}
          />
        ),
      }}
    />
  );
}
