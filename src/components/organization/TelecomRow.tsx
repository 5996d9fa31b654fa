/*
 * Edits one contact point as a table row, in one of two ways. With isPart each change goes
 * straight to onSave, and the form around the row does the saving; otherwise changes gather in a
 * draft until they are saved or cancelled. Both ways use edited to turn the draft back into a
 * contact point, and ValueInput picks the field that suits its kind.
 */
import type { ContactPoint } from "fhir/r4";
import type { TFunction } from "i18next";
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import type { InputProps } from "#/components/foundation/inputProps";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextInput } from "#/components/foundation/TextInput";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { EmailInput } from "#/components/inputs/EmailInput";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { EditedRow } from "#/components/lists/EditedRow";
import type { TableRowProps } from "#/components/lists/Table";
import { Select } from "#/components/pickers/Select";
import type { OptionsMap } from "#/fhir/display";
import { faultAsTyped, telecomDraft, telecomFault } from "./telecomEntries";

/**
 * The kinds that can be chosen. Each call builds a new object, which matters because TelecomRow
 * adds a property to the one it gets.
 */
export const telecomSystemOptions = (t: TFunction): OptionsMap => ({
  phone: t("phone"),
  email: t("ui.telecom_input.e_mail"),
  fax: t("fax"),
});

/**
 * Only what the row can edit; the other fields, such as use, stay with the entry and are joined in
 * again by edited.
 */
type TelecomDraft = Pick<ContactPoint, "system" | "value">;

export interface TelecomRowItem {
  key: string;
  id: string;
  entry: ContactPoint;
  /** Each change counts at once; there is nothing to save or to cancel here. */
  isPart: boolean;
  onSave: (saved: ContactPoint) => unknown;
  onDelete: () => void;
}

export function TelecomRow({ item, fields }: TableRowProps<TelecomRowItem>) {
  const { id, entry, isPart, onSave, onDelete } = item;
  const { t } = useTranslation();
  const { draft, isEdited, isUnsaved, change: changeDraft, reset } = useEntryDraft(entry, telecomDraft);
  const submission = useRef<() => void>(undefined);
  // Holds back the fault until the first attempt to save, so that a value just begun isn't marked
  // wrong.
  const [isChecked, setIsChecked] = useState(false);

  const { system, value } = draft;
  const fault = telecomFault(draft, t);
  // Inside a part faultAsTyped alone decides what is shown. Elsewhere the fault appears after the
  // first attempt to save and from then on follows the typing, so it goes away as soon as the
  // value is in order.
  const shownFault = isPart ? faultAsTyped(draft, t) : isChecked ? fault : undefined;

  // The check is marked even when saving fails, since that brings up the message. A faulty value
  // isn't passed on, and the save button then has no handler until the fault is gone.
  function save() {
    setIsChecked(true);
    return fault ? undefined : onSave(edited(draft));
  }

  // With the same kind, a mobile phone whose number changes keeps its use and all other fields.
  // Turned into an email, it keeps nothing but the new system and value. The comparison is with
  // the stored entry, so changing the kind of a draft and changing it back before saving loses no
  // field.
  function edited({ system, value }: TelecomDraft): ContactPoint {
    // Another kind of contact point isn't the mobile phone that the old one was.
    return system === entry.system ? { ...entry, value } : { system, value };
  }

  // Inside a part the draft isn't touched: the change is laid over it and sent up, and comes back
  // as a new entry.
  const change = (changes: Partial<TelecomDraft>) =>
    isPart ? onSave(edited({ ...draft, ...changes })) : changeDraft(changes);

  // An entry of another kind comes from elsewhere: its label can be seen but not chosen.
  const options = telecomSystemOptions(t);
  // A property defined this way isn't enumerable: looking up "url" finds its label, but
  // Object.keys and Object.entries pass over it. A plain assignment would list it among the
  // choices.
  if (system && !(system in options)) Object.defineProperty(options, system, { value: t(system) });
  const input = {
    normal: true,
    id: `${id}-value`,
    name: "value",
    value,
    onChange: (text: string) => change({ value: text }),
    error: shownFault,
  };
  // Choosing another kind empties the value, as a phone number is no use as an email; choosing the
  // same kind again is ignored so that it doesn't wipe the value. Inside a part the value field
  // gets no SubmissionContext of its own and so sees the one around it, such as that of
  // ContactPersonCard.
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
        value: isPart ? (
          <ValueInput system={system} {...input} />
        ) : (
          <SubmissionContext value={submission}>
            <ValueInput system={system} {...input} />
          </SubmissionContext>
        ),
        action: isPart ? (
          <Button id={`${id}-delete`} type="clear" color="warning" icon="delete" onPress={onDelete} />
        ) : (
          <CancelSaveDelete
            icons
            submission={submission}
            quiet
            id={`${id}-cancelsavedelete`}
            onCancel={isEdited ? reset : undefined}
            onSave={isUnsaved && !shownFault ? save : undefined}
            onDelete={onDelete}
          />
        ),
      }}
    />
  );
}

/**
 * Chooses the field by kind: plain text for "url" and "other", an email field for "email", and the
 * phone field for the rest, which includes fax and an entry that has no kind yet.
 */
function ValueInput({ system, ...input }: InputProps & Pick<ContactPoint, "system">) {
  const { t } = useTranslation();
  // A phone field would tear an address to pieces.
  if (system === "url" || system === "other") {
    return <TextInput {...input} inputProps={{ "aria-label": t("value") }} />;
  }
  // The placeholder follows the spread input, so it holds whatever the caller passes.
  if (system === "email") return <EmailInput {...input} placeholder={t("ui.telecom_input.value.email")} />;
  return <PhoneNumberInput {...input} placeholder={t("ui.telecom_input.value.phone")} />;
}
