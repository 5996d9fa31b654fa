import type { ContactPoint } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import type { InputProps } from "#/components/foundation/inputProps";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { EmailInput, emailInputSchema } from "#/components/inputs/EmailInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import type { TableRowProps } from "#/components/lists/Table";
import { Select } from "#/components/pickers/Select";
import { useWindowSize } from "#/core/hooks/useWindowSize";

export const TELECOM_SYSTEMS = { phone: "Phone", email: "E-mail", fax: "Fax" };

/** What may be wrong with a value; all others are taken as they are. */
const SCHEMAS = new Map([
  ["email", emailInputSchema],
  ["phone", phoneNumberInputSchema],
]);

export interface TelecomRowItem {
  id: string;
  /** An unsaved edit is dropped when any entry of the list changes. */
  list: ContactPoint[];
  position: number;
  onSave: (saved: ContactPoint) => unknown;
  onDelete: () => void;
}

export function TelecomRow({ item, fields, fieldStyle }: TableRowProps<TelecomRowItem>) {
  const { id, list, position, onSave, onDelete } = item;
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const { draft, change, reset } = useDraftOf(list, () => ({
    system: list[position].system,
    value: list[position].value ?? "",
  }));
  const [isChecked, setIsChecked] = useState(false);

  const { system, value } = draft;
  const fault = SCHEMAS.get(system ?? "")?.(t).safeParse(value).error?.issues[0].message;
  const shownFault = isChecked ? fault : undefined;
  const isEdited = system !== list[position].system || value !== list[position].value;

  function save() {
    setIsChecked(true);
    if (!fault) return onSave({ system, value });
  }

  // An entry of another kind comes from elsewhere: its label can be seen but not chosen.
  const options =
    system && !(system in TELECOM_SYSTEMS)
      ? Object.defineProperty({ ...TELECOM_SYSTEMS }, system, { value: t(system) })
      : TELECOM_SYSTEMS;
  const input = {
    normal: true,
    id: `${id}-value`,
    name: "value",
    value,
    onChange: (text: string) => change({ value: text }),
    error: shownFault,
  };
  const cells = [
    <Select
      key="system"
      normal
      id={`${id}-system`}
      name="system"
      options={options}
      placeholder={t("ui.telecom_input.system")}
      value={system}
      onChange={(code) => code !== system && change({ system: code as ContactPoint["system"], value: "" })}
    />,
    <ValueInput key="value" system={system} {...input} />,
    <CancelSaveDelete
      key="action"
      icons
      id={`${id}-cancelsavedelete`}
      onCancel={isEdited ? reset : undefined}
      onSave={isEdited && !shownFault ? save : undefined}
      onDelete={onDelete}
    />,
  ];

  if (isLarge) {
    return fields.map(
      (field, column) =>
        field && (
          <View key={field.key} role="cell" style={styleOf(fieldStyle(field))}>
            {cells[column]}
          </View>
        ),
    );
  }
  const [systemCell, valueCell, actionCell] = cells;
  return (
    <View role="cell" style={styles.stack}>
      <View style={styles.line}>
        <View style={styles.grow}>{systemCell}</View>
        {actionCell}
      </View>
      {valueCell}
    </View>
  );
}

function ValueInput({ system, ...input }: InputProps & Pick<ContactPoint, "system">) {
  const { t } = useTranslation();
  // A phone field would tear an address to pieces.
  if (system === "url" || system === "other") {
    return <TextInput {...input} inputProps={{ "aria-label": t("value") }} />;
  }
  if (system === "email") return <EmailInput {...input} placeholder={t("ui.telecom_input.value.email")} />;
  return <PhoneNumberInput {...input} placeholder={t("ui.telecom_input.value.phone")} />;
}

const styleOf = ({ textAlign: _, ...place }: ReturnType<TableRowProps<TelecomRowItem>["fieldStyle"]>) =>
  place;

const styles = StyleSheet.create({
  stack: { flex: 1, gap: space.sm },
  line: { flexDirection: "row", alignItems: "center", gap: space.md },
  grow: { flex: 1 },
});
