/*
 * Shows a person's languages as a table, with a picker that adds another. `useEditedList` supplies
 * the entries, their keys and the operations on them; each row saves or deletes its entry by
 * index, and the changed list goes out through `setCommunication`. For a practitioner the columns
 * for preference and interpreter are left out.
 */
import { useTranslation } from "react-i18next";
import type { SectionProps } from "#/components/foundation/Section";
import { useEditedList } from "#/components/foundation/useEditedList";
import { EditedTable } from "#/components/lists/EditedTable";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { displayCodeableConcept } from "#/fhir/display";
import { CommunicationRow, type CommunicationRowItem } from "./CommunicationRow";
import { newLanguage, type SpokenLanguage } from "./spokenLanguage";

type CommunicationInputProps<Entry extends SpokenLanguage> = SectionProps & {
  communication?: Entry[];
  /** The result is awaited. */
  setCommunication: (communication: Entry[]) => unknown;
  /** Called after each change of the list. */
  handleSubmit?: () => unknown;
  /** A practitioner's languages have no preference and need no interpreter. */
  practitioner?: boolean;
};

/** Edits the languages that a person speaks. */
export function CommunicationInput<Entry extends SpokenLanguage>({
  communication,
  setCommunication,
  handleSubmit,
  practitioner = false,
  id,
  ...rest
}: CommunicationInputProps<Entry>) {
  const { t } = useTranslation();
  const { options, onAdd } = useCodeSystem("languages");
  const { list, keys, add, replace, remove } = useEditedList<SpokenLanguage>({
    list: communication,
    // The list is edited as `SpokenLanguage`, the shape that every `Entry` extends; the cast only
    // gives the caller its own type back.
    setList: (changed) => setCommunication(changed as Entry[]),
    handleSubmit,
  });

  // Rows are told apart by `keys`, not by index: once the first of three is removed, the last one
  // has index 1 instead of 2.
  const rows = list.map(
    (entry, index): CommunicationRowItem => ({
      key: keys[index],
      id: `${id}-item`,
      entry,
      options,
      onAdd,
      onSave: (saved) => replace(index, saved),
      onDelete: () => remove(index),
    }),
  );

  return (
    <EditedTable
      icon="mobile"
      titleText={t("ui.communication_input.title")}
      {...rest}
      id={id}
      rows={rows}
      keyOf={({ key }) => key}
      fields={[
        { key: "language", label: t("language") },
        !practitioner && { key: "preferred", label: t("preferred"), width: 100 },
        !practitioner && { key: "interpreter", label: t("ui.communication_input.interpreter"), width: 110 },
        { key: "action", label: "", width: 120, centered: true },
      ]}
      RowComponent={CommunicationRow}
      picker={{
        id: id && `${id}-temp`,
        options,
        onAdd,
        placeholder: t("ui.communication_input.temp"),
        // A picked language joins the list at once, without a draft. The picker gives just a code,
        // so its display is looked up in the options.
        onChange: (code) => add(newLanguage(code, displayCodeableConcept(code, options), practitioner)),
      }}
    />
  );
}
