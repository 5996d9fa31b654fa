import { useTranslation } from "react-i18next";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Switch } from "#/components/inputs/Switch";

interface MultipleBirthInputProps {
  id: string;
  isMultiple: boolean;
  /** The place in the order of birth, where it is known. */
  order?: number;
  onChange: (isMultiple: boolean, order?: number) => void;
  error?: string;
}

/** Whether somebody was born as a twin or the like, and as which one. */
export function MultipleBirthInput({ id, isMultiple, order, onChange, error }: MultipleBirthInputProps) {
  const { t } = useTranslation();
  const label = t("ui.demographics.personal_info.multiple_birth.label");
  return (
    <NumberInput
      bordered
      controls={false}
      whole
      id={`${id}-multiplebirth`}
      label={label}
      placeholder={isMultiple ? t("ui.demographics.personal_info.multiple_birth.placeholder") : undefined}
      value={order}
      onChange={(number) => isMultiple && onChange(true, number)}
      error={error}
      inputProps={{ editable: isMultiple }}
      prepend={
        <Switch
          id={`${id}-switch`}
          aria-label={label}
          checked={isMultiple}
          onChange={(checked) => onChange(checked)}
        />
      }
    />
  );
}
