/*
 * Renders the cells of one healthcare service in a table: its code, whether it is insured, and its
 * actions. An editable row changes a draft, and the service itself changes only when onSave is
 * called. All cells are prepared by key, and the table's fields decide which of them are shown and
 * in what order.
 */
import type { CodeableConcept } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { READ } from "#/components/foundation/typeScale";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import type { TableRowProps } from "#/components/lists/Table";
import { presentFields } from "#/components/lists/TableField";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import {
  codeableConceptCode,
  codeableConceptDisplay,
  displayCodeableConcept,
  type OptionsMap,
} from "#/fhir/display";
import { listedConcept } from "#/fhir/pickedCodings";
import { Icon } from "#/icons/Icon";
import { serviceEntries } from "./consultationFields";

export interface ServiceRowItem {
  key: string;
  id?: string;
  service: CodeableConcept;
  options: OptionsMap;
  editable: boolean;
  /**
   * Replaces cancel, save and delete with a single delete button.
   */
  minimal: boolean;
  isInsured: boolean;
  onSave: (service: CodeableConcept) => unknown;
  onDelete: () => unknown;
}

/**
 * Builds a concept from a bare code, with its label taken from the options; it starts from an
 * empty list, so no earlier codings are carried over.
 */
export const serviceOf = (code: string, options: OptionsMap): CodeableConcept =>
  listedConcept([], code, displayCodeableConcept(code, options));

/** One healthcare service of the table. */
export function ServiceRow({ item, fields, fieldStyle }: TableRowProps<ServiceRowItem>) {
  const { id, service, options, editable, minimal, isInsured, onSave, onDelete } = item;
  const { t } = useTranslation();
  const config = useConfig();
  const labelOf = useLocalized(codeableConceptDisplay);
  // Cancel depends on isEdited and save on isUnsaved, so the two can be offered independently.
  // Saving spreads the new concept over the stored service, which keeps fields that the new one
  // doesn't set, such as an id.
  const { draft, isEdited, isUnsaved, change, reset } = useEntryDraft(service, serviceEntries);

  // Keys must match those of the table's fields. A read-only code shows its label from the options
  // and falls back to the service's own localized label when the options have none. The shield is
  // coloured "secondary" when insured and "grey5" when not.
  const cells: Record<string, ReactNode> = {
    code: editable ? (
      <Select
        normal
        borderless
        id={id && `${id}-code`}
        name="code"
        placeholder={t("ui.healthcare_service_block.code")}
        value={draft.code}
        options={options}
        onChange={(code) => change({ code })}
      />
    ) : (
      <Typography style={READ.value}>
        {displayCodeableConcept(codeableConceptCode(service) ?? "", options) || labelOf(service)}
      </Typography>
    ),
    coverage: (
      <Icon name="shield-security" size={20} color={textColor(config, isInsured ? "secondary" : "grey5")} />
    ),
    action:
      editable &&
      (minimal ? (
        <Button id={id && `${id}-delete`} type="clear" color="warning" icon="delete" onPress={onDelete} />
      ) : (
        <CancelSaveDelete
          icons
          id={id && `${id}-cancelsavedelete`}
          onCancel={isEdited ? reset : undefined}
          onSave={isUnsaved ? () => onSave({ ...service, ...serviceOf(draft.code, options) }) : undefined}
          onDelete={onDelete}
        />
      )),
  };
  // A field without a cell of its key still gets its empty View, so the columns stay aligned.
  return presentFields(fields).map((field) => (
    <View key={field.key} role="cell" style={fieldStyle(field)}>
      {cells[field.key]}
    </View>
  ));
}
