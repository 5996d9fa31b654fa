/*
 * Turns one official document into four editable cells and lays them out either as a table row or
 * as a card. `useDocumentCells` holds the draft and builds the cells, so both layouts edit, save
 * and cancel alike. Typing changes the draft alone; the document reaches the list through `onSave`
 * when the entry is saved. Deleting goes directly to `onDelete`.
 */
import { type ReactNode, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Badge } from "#/components/foundation/Badge";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { CountryInput } from "#/components/inputs/CountryInput";
import { EditedRow } from "#/components/lists/EditedRow";
import type { TableRowProps } from "#/components/lists/Table";
import { Select } from "#/components/pickers/Select";
import {
  documentDraft,
  type OfficialDocumentExtension,
  officialDocumentTypes,
  withDocumentDraft,
} from "./officialDocument";

export interface DocumentEntry {
  /**
   * Tells entries apart in React; `id` is merely the prefix for the ids of the inputs.
   */
  key: string;
  id: string;
  document: OfficialDocumentExtension;
  onSave: (document: OfficialDocumentExtension) => unknown;
  onDelete: () => void;
}

/**
 * The names must match the `key` of the table's fields, by which a row is given its columns.
 */
type DocumentCells = Record<"type" | "country" | "value" | "action", ReactNode>;

function useDocumentCells({ id, document, onSave, onDelete }: DocumentEntry): DocumentCells {
  const { t } = useTranslation();
  // Two flags with different uses: `isEdited` decides whether cancel is offered, `isUnsaved`
  // whether save is.
  const { draft, isEdited, isUnsaved, change, reset } = useEntryDraft(document, documentDraft);
  // The number field and the buttons sit in separate cells, with no form around them here. This
  // ref, given to both, is their link for submitting.
  const submission = useRef<() => void>(undefined);
  // Undefined while there is nothing to save, and then `onSave` below is undefined too. Otherwise
  // the draft is put into the existing document, not into an empty one.
  const edited = isUnsaved ? withDocumentDraft(document, draft) : undefined;

  return {
    type: (
      <Select
        normal
        id={`${id}-type`}
        name="type"
        placeholder={t("ui.official_documents.type")}
        options={officialDocumentTypes(t)}
        value={draft.type}
        onChange={(type) => change({ type })}
      />
    ),
    country: (
      <CountryInput
        normal
        id={`${id}-country`}
        placeholder={t("country")}
        value={draft.country}
        onChange={(country) => change({ country })}
      />
    ),
    value: (
      <SubmissionContext value={submission}>
        <TextInput
          normal
          id={`${id}-value`}
          name="value"
          placeholder={t("ui.official_documents.value")}
          value={draft.value ?? ""}
          onChange={(value) => change({ value })}
        />
      </SubmissionContext>
    ),
    action: (
      <CancelSaveDelete
        icons
        submission={submission}
        quiet
        id={`${id}-cancelsavedelete`}
        onCancel={isEdited ? reset : undefined}
        onSave={edited && (() => onSave(edited))}
        onDelete={onDelete}
      />
    ),
  };
}

/**
 * `useDocumentCells` is a hook: it has to run on each render of the row, and gives each row a
 * draft of its own.
 */
export function OfficialDocumentRow({ item, fields }: TableRowProps<DocumentEntry>) {
  return <EditedRow fields={fields} cells={useDocumentCells(item)} />;
}

export function OfficialDocumentCard({ entry, index }: { entry: DocumentEntry; index: number }) {
  const { action, type, country, value } = useDocumentCells(entry);
  return (
    <Card
      size="sm"
      id={entry.id}
      title={<Badge id={`${entry.id}-badge`} type="outline" value={`#${index + 1}`} containerStyle={START} />}
      addon={action}
      bodyStyle={BODY}
    >
      {type}
      {country}
      {value}
    </Card>
  );
}

/**
 * Without `as const` the value would widen to `string`, which the style type doesn't accept.
 */
const START = { alignSelf: "flex-start" } as const;
const BODY = { gap: space.md };
