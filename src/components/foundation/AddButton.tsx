import { useTranslation } from "react-i18next";
import { Button, type ButtonProps } from "./Button";

/** The look of whatever adds an entry to the list above it. */
export const ADD_BUTTON = {
  type: "outline",
  color: "secondary",
  icon: "add-circle",
  containerStyle: { alignSelf: "flex-start" },
} as const satisfies ButtonProps;

/** Adds an empty entry to the list above it. */
export function AddButton(props: Pick<ButtonProps, "id" | "onPress" | "disabled" | "title">) {
  const { t } = useTranslation();
  return <Button {...ADD_BUTTON} title={t("add")} {...props} />;
}
