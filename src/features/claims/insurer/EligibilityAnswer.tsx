/*
 * Turns one eligibility result into a column of short, translated texts. The component first
 * builds a list of line records, in which a part that doesn't apply leaves false, and the render
 * then passes over those places. Figures and dates go through localized formatters before they are
 * joined with their labels. It keeps no state of its own, so what appears follows from the result
 * it is given.
 */
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import {
  type EligibilityResult,
  eligibilityReasonKey,
  eligibilityStatusKey,
} from "#/components/billing/claims/eligibility";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { ThemeColorKey } from "#/core/tenant";
import { formatDate } from "#/fhir/dates";
import { formatNumber } from "#/fhir/numbers";

interface Line {
  id: string;
  text: string;
  color?: ThemeColorKey;
}

const ID = "featureclaim-eligibility";

/** What an insurer says of a patient's cover. */
export function EligibilityAnswer({ result }: { result: EligibilityResult }) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const numberText = useLocalized(formatNumber);
  // The no-break space holds the sign on the same line as its number, so 80 can't wrap away from
  // its %.
  const percentText = (value?: number) => `${numberText(value)}\u00a0%`;
  const { reasons, coverage, onNetwork, agreement, tiersPayant, checkedAt } = result;
  // Without a coverage all three are undefined, and the plan and percentage lines drop out below.
  const { plan, coveragePercent, patientPercent } = coverage ?? {};
  const verdict = eligibilityStatusKey(result);

  // The order here is the order on screen. The percentages are tested against undefined, so a
  // cover of 0 still gets its line, while an empty plan gets none. Each id becomes a React key, so
  // the reasons must not repeat. The line about the agreement comes only for an insurer on the
  // network.
  const lines: (Line | false)[] = [
    { id: "verdict", text: t(verdict.key), color: verdict.color },
    ...reasons.map((reason) => ({ id: `reason-${reason}`, text: t(eligibilityReasonKey(reason)) })),
    !!plan && { id: "plan", text: `${t("feature_claim.eligibility.plan")} : ${plan}` },
    coveragePercent !== undefined && {
      id: "percent",
      text: [
        `${t("feature_claim.eligibility.coverage_percent")} : ${percentText(coveragePercent)}`,
        `${t("feature_claim.eligibility.patient_percent")} : ${percentText(patientPercent)}`,
      ].join(" · "),
    },
    {
      id: "network",
      text: t(onNetwork ? "feature_claim.eligibility.on_network" : "feature_claim.eligibility.off_network"),
    },
    onNetwork && {
      id: "agreement",
      text: t(agreement ? "feature_claim.eligibility.agreement" : "feature_claim.eligibility.no_agreement"),
    },
    {
      id: "tiers-payant",
      text: t(
        tiersPayant
          ? "feature_claim.eligibility.tiers_payant_yes"
          : "feature_claim.eligibility.tiers_payant_no",
      ),
      color: tiersPayant ? "success" : "warning",
    },
    {
      id: "checked-at",
      text: t("feature_claim.eligibility.checked_at", { date: dateText(checkedAt, "LLL") }),
    },
  ];

  return (
    <View {...elementId(`${ID}-result`)} aria-live="polite" style={{ gap: space.sm }}>
      {lines.map(
        (line) =>
          line && (
            <Typography key={line.id} id={`${ID}-${line.id}`} size="sm" color={line.color}>
              {line.text}
            </Typography>
          ),
      )}
    </View>
  );
}
