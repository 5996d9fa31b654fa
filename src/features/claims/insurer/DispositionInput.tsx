import { useTranslation } from "react-i18next";
import type { InputProps } from "#/components/foundation/inputProps";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";

/** What the insurer wants to tell the facility about a decision. */
export function DispositionInput(props: InputProps) {
  const { t } = useTranslation();
  return (
    <TextAreaInput
      bordered
      label={t("feature_claim.clearing.fields.disposition")}
      placeholder={t("feature_claim.clearing.form.disposition_placeholder")}
      {...props}
    />
  );
}
