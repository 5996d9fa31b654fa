import type { ContactPoint } from "fhir/r4";
import type { TFunction } from "i18next";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import type { InputProps } from "#/components/foundation/inputProps";
import { TextInput } from "#/components/foundation/TextInput";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { EmailInput, emailInputSchema } from "#/components/inputs/EmailInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import { EditedRow } from "#/components/lists/EditedRow";
import type { TableRowProps } from "#/components/lists/Table";
import { Select } from "#/components/pickers/Select";
import type { OptionsMap } from "#/fhir/display";

export const telecomSystemOptions = (t: TFunction): OptionsMap => ({
  phone: t("phone"),
  email: t("ui.telecom_input.e_mail"),
  fax: t("fax"),
});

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

export function TelecomRow({ item, fields }: TableRowProps<TelecomRowItem>) {
  const { id, list, position, onSave, onDelete } = item;
  const { t } = useTranslation();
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
    if (fault) return;
    const stored = list[position];
    // Another kind of contact point isn't the mobile phone that the old one was.
    return onSave(system === stored.system ? { ...stored, value } : { system, value });
  }

  // An entry of another kind comes from elsewhere: its label can be seen but not chosen.
  const options = telecomSystemOptions(t);
  if (system && !(system in options)) Object.defineProperty(options, system, { value: t(system) });
  const input = {
    normal: true,
    id: `${id}-value`,
    name: "value",
    value,
    onChange: (text: string) => change({ value: text }),
    error: shownFault,
  };
  return (
    <EditedRow
      fields={fields}
      cells={{
        system: (
          <Select
            normal
            id={`${id}-system`}
            name="system"
            options={options}
            placeholder={t("ui.telecom_input.system")}
            value={system}
            onChange={(code) =>
              code !== system && change({ system: code as ContactPoint["system"], value: "" })
            }
          />
        ),
        value: <ValueInput system={system} {...input} />,
        action: (
          <CancelSaveDelete
            icons
            id={`${id}-cancelsavedelete`}
            onCancel={isEdited ? reset : undefined}
            onSave={isEdited && !shownFault ? save : undefined}
            onDelete={onDelete}
          />
        ),
      }}
    />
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
