import { useTranslation } from "react-i18next";
import { Button, type ButtonProps } from "#/components/foundation/Button";

interface OpenButtonProps extends Pick<ButtonProps, "id" | "onPress"> {
  /** What is opened, for those who can't see the row. */
  record?: string;
}

/** Ends a row of a table and opens its record. */
export function OpenButton({ record, ...button }: OpenButtonProps) {
  const { t } = useTranslation();
  return (
    <Button
      {...button}
      type="clear"
      color="secondary"
      icon="export-square"
      aria-label={[t("icons.export-square"), record].filter(Boolean).join(": ")}
    />
  );
}
