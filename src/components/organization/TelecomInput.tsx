import type { ContactPoint } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useEditedList } from "#/components/foundation/useEditedList";
import { Table } from "#/components/lists/Table";
import { AddPicker } from "#/components/pickers/AddPicker";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { TelecomRow, type TelecomRowItem, telecomSystemOptions } from "./TelecomRow";

type TelecomInputProps = SectionProps & {
  telecom?: ContactPoint[];
  /** Without it the component edits a copy of its own. */
  setTelecom?: (telecom: ContactPoint[]) => unknown;
  /** Called once an entry has been saved or deleted. */
  handleSubmit?: () => unknown;
};

/** Edits a list of contact points, each one for itself. */
export function TelecomInput({
  telecom,
  setTelecom,
  handleSubmit,
  id,
  bodyStyle,
  ...rest
}: TelecomInputProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const { list, change, replace, remove } = useEditedList({
    list: telecom,
    setList: setTelecom,
    handleSubmit,
  });

  const rows = list.map(
    (_, position): TelecomRowItem => ({
      id: `${id}-item`,
      list,
      position,
      onSave: (saved) => replace(position, saved),
      onDelete: () => remove(position),
    }),
  );

  return (
    <Section
      size="sm"
      icon="mobile"
      titleText={t("ui.telecom_input.title")}
      {...rest}
      id={id}
      bodyStyle={[styles.rows, bodyStyle]}
    >
      {rows.length > 0 && (
        <Table
          id={id && `${id}-table`}
          data={rows}
          fields={[
            { key: "system", label: t("system"), width: 150 },
            { key: "value", label: t("value") },
            { key: "action", label: "", width: 120, centered: true },
          ]}
          headerless={!isLarge}
          RowComponent={TelecomRow}
          scrollEnabled={false}
        />
      )}
      <AddPicker
        id={id && `${id}-temp`}
        options={telecomSystemOptions(t)}
        placeholder={t("ui.telecom_input.temp")}
        onChange={(system) => change([...list, { system: system as ContactPoint["system"] }])}
      />
    </Section>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.md } });
