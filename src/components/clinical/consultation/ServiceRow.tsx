import type { ComponentType } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete, type CancelSaveDeleteProps } from "#/components/foundation/CancelSaveDelete";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { READ } from "#/components/foundation/typeScale";
import type { TableRowProps } from "#/components/lists/Table";
import { presentFields } from "#/components/lists/TableField";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import type { OptionsMap } from "#/fhir/display";
import { Icon } from "#/icons/Icon";

export interface ServiceRowItem extends Pick<CancelSaveDeleteProps, "onCancel" | "onSave" | "onDelete"> {
  id?: string;
  code: string;
  label: string;
  options: OptionsMap;
  editable: boolean;
  minimal: boolean;
  isInsured: boolean;
  onChoose: (code: string) => void;
}

/** One healthcare service of the table. */
export function ServiceRow({ item, fields, fieldStyle }: TableRowProps<ServiceRowItem>) {
  return presentFields(fields).map((field) => {
    const Cell = CELLS[field.key];
    return (
      <View key={field.key} role="cell" style={fieldStyle(field)}>
        <Cell {...item} />
      </View>
    );
  });
}

function CodeCell({ id, code, label, options, editable, onChoose }: ServiceRowItem) {
  const { t } = useTranslation();
  if (!editable) return <Typography style={READ.value}>{label}</Typography>;
  return (
    <Select
      normal
      borderless
      id={id && `${id}-code`}
      name="code"
      placeholder={t("ui.healthcare_service_block.code")}
      value={code}
      options={options}
      onChange={onChoose}
    />
  );
}

function CoverageCell({ isInsured }: ServiceRowItem) {
  const config = useConfig();
  return (
    <Icon name="shield-security" size={20} color={textColor(config, isInsured ? "secondary" : "grey5")} />
  );
}

function ActionCell({ id, editable, minimal, onCancel, onSave, onDelete }: ServiceRowItem) {
  if (!editable) return null;
  if (minimal) {
    return <Button id={id && `${id}-delete`} type="clear" color="warning" icon="delete" onPress={onDelete} />;
  }
  return <CancelSaveDelete icons id={id && `${id}-cancelsavedelete`} {...{ onCancel, onSave, onDelete }} />;
}

const CELLS: Record<string, ComponentType<ServiceRowItem>> = {
  code: CodeCell,
  coverage: CoverageCell,
  action: ActionCell,
};
