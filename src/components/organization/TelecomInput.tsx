import type { ContactPoint } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { SectionProps } from "#/components/foundation/Section";
import { useEditedList } from "#/components/foundation/useEditedList";
import { EditedTable } from "#/components/lists/EditedTable";
import { TelecomRow, type TelecomRowItem, telecomSystemOptions } from "./TelecomRow";

type TelecomInputProps = SectionProps & {
  telecom?: ContactPoint[];
  /** Without it the component edits a copy of its own. */
  setTelecom?: (telecom: ContactPoint[]) => unknown;
  /** Called once an entry has been saved or deleted. */
  handleSubmit?: () => unknown;
  /** The list belongs to something that is saved as a whole: it gets what is typed at once. */
  isPart?: boolean;
};

/** Edits a list of contact points, each one for itself. */
export function TelecomInput({
  telecom,
  setTelecom,
  handleSubmit,
  isPart = false,
  id,
  ...rest
}: TelecomInputProps) {
  const { t } = useTranslation();
  const { list, keys, change, replace, remove } = useEditedList({
    list: telecom,
    setList: setTelecom,
    handleSubmit,
  });

  const rows = list.map(
    (entry, position): TelecomRowItem => ({
      key: keys[position],
      id: `${id}-item`,
      entry,
      isPart,
      onSave: (saved) => replace(position, saved),
      onDelete: () => remove(position),
    }),
  );

  return (
    <EditedTable
      icon="mobile"
      titleText={t("ui.telecom_input.title")}
      {...rest}
      id={id}
      rows={rows}
      keyOf={({ key }) => key}
      fields={[
        { key: "system", label: t("system"), width: 150 },
        { key: "value", label: t("value") },
        { key: "action", label: "", width: isPart ? 40 : 120, centered: true },
      ]}
      RowComponent={TelecomRow}
      picker={{
        id: id && `${id}-temp`,
        options: telecomSystemOptions(t),
        placeholder: t("ui.telecom_input.temp"),
        onChange: (system) => change([...list, { system: system as ContactPoint["system"] }]),
      }}
    />
  );
}
