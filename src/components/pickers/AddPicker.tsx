import { useTranslation } from "react-i18next";
import { ADD_BUTTON } from "#/components/foundation/AddButton";
import { PickerButton, type PickerButtonProps } from "./PickerButton";

type AddPickerProps = Pick<
  PickerButtonProps,
  "id" | "options" | "groups" | "onAdd" | "disabled" | "loading"
> & {
  /** Says above the list what is being added. */
  placeholder: string;
  onChange: (code: string) => unknown;
};

/** Adds an entry to the list above it, of the kind that is picked. */
export function AddPicker(props: AddPickerProps) {
  const { t } = useTranslation();
  return <PickerButton {...ADD_BUTTON} title={t("add")} {...props} />;
}
