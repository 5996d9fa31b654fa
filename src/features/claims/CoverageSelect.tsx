/*
 * Presets the card select for coverages with its texts and card; the FHIR type is imported as
 * `CoverageRecord` because the card component is also called `Coverage`.
 */
import type { Coverage as CoverageRecord } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { CardSelect, type CardSelectProps } from "#/components/inputs/CardSelect";
import { Coverage } from "#/components/insurance/Coverage";

/**
 * Label, placeholder and card are left out, so callers can't set them.
 */
type CoverageSelectProps = Pick<
  CardSelectProps<CoverageRecord>,
  "id" | "options" | "value" | "onChange" | "error" | "inputContainerStyle"
>;

/** Chooses by which of a patient's coverages the care is paid. */
export function CoverageSelect(props: CoverageSelectProps) {
  const { t } = useTranslation();
  return (
    <CardSelect
      {...props}
      borderless
      label={t("feature_claim.claim_add.coverage.label")}
      placeholder={t("feature_claim.claim_add.coverage.placeholder")}
      CardComponent={Coverage}
    />
  );
}
