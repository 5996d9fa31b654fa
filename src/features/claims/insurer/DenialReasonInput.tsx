/*
 * Offers the denial reasons as a select, mapping each code to its translated label.
 */
import { useTranslation } from "react-i18next";
import { DENIAL_REASONS, denialReasonKey } from "#/components/billing/claims/adjudication";
import { Select, type SelectProps } from "#/components/pickers/Select";

/** Chooses why a claim or cover is refused. */
export function DenialReasonInput(props: Omit<SelectProps, "options">) {
  const { t } = useTranslation();
  // Props are spread after the defaults, so a caller can replace the label or placeholder;
  // `options` comes last and can't be overridden.
  return (
    <Select
      bordered
      label={t("feature_claim.clearing.fields.reason")}
      placeholder={t("feature_claim.clearing.form.reason_placeholder")}
      {...props}
      options={Object.fromEntries(DENIAL_REASONS.map((code) => [code, t(denialReasonKey(code))]))}
    />
  );
}
