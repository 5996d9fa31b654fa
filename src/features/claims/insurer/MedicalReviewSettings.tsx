/*
 * Edits the insurer's policy on medical review: a mode and, for one of the modes, a threshold
 * amount. The form is filled from the given policy and follows it when a newer one arrives. On
 * saving, the entries are first built into a policy, and either the refusal is shown or the result
 * goes to the host.
 */
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import {
  buildReviewPolicy,
  REVIEW_MODES,
  type ReviewPolicyBody,
} from "#/components/billing/claims/medicalReview";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import { codedKey } from "#/i18n/keys";
import { RuleError } from "./RuleError";

interface MedicalReviewSettingsProps {
  /**
   * Without one the form starts with no mode and no threshold.
   */
  policy?: ReviewPolicyBody;
  onSave: (policy: ReviewPolicyBody) => unknown;
}

interface PolicyEntries {
  mode: string;
  threshold?: number;
}

const ID = "featureclaim-medicalreviewsettings";

/** When a medical adviser has to be heard before the insurer decides. */
export function MedicalReviewSettings({ policy, onSave }: MedicalReviewSettingsProps) {
  const { t } = useTranslation();
  const { defaultCurrency } = useConfig();
  // Unlike default values, these are taken up again when the policy changes, as when it loads
  // after the first render. Fields the user has already edited keep what was typed.
  const { control, handleSubmit } = useForm<PolicyEntries>({
    values: { mode: policy?.mode ?? "", threshold: policy?.threshold },
    // Typing goes on while a save is on its way.
    resetOptions: { keepDirtyValues: true },
  });
  const [error, setError] = useState<string>();
  const { isRunning, run } = useRunning();
  // Watched, so that the amount field comes and goes with the choice of mode. A change of mode
  // doesn't clear the threshold here, and buildReviewPolicy settles what goes into the policy.
  const hasThreshold = useFormValue(control, "mode") === "threshold";

  // The error is set on every attempt, also to undefined, so an earlier refusal vanishes once the
  // entries are accepted. Without a body the host isn't called. The save runs inside run, which
  // keeps the button in its loading state meanwhile.
  const save = handleSubmit(async (entries) => {
    const { body, error: refusal } = buildReviewPolicy(entries);
    setError(refusal);
    if (body) await run(() => succeeds(() => onSave(body)));
  });

  return (
    <Section
      id={ID}
      size="sm"
      titleText={t("feature_claim.review.settings.title")}
      bodyStyle={{ gap: space.md }}
    >
      <Typography size="sm">{t("feature_claim.review.settings.hint")}</Typography>
      <FormField
        control={control}
        name="mode"
        input={Select}
        bordered
        id={`${ID}-mode`}
        label={t("feature_claim.review.settings.mode_label")}
        placeholder={t("feature_claim.review.settings.mode_label")}
        options={Object.fromEntries(
          REVIEW_MODES.map((mode) => [mode, t(codedKey("feature_claim.review.settings.mode", mode))]),
        )}
      />
      {hasThreshold && (
        <FormField
          control={control}
          name="threshold"
          input={NumberInput}
          currency={defaultCurrency || "XAF"}
          controls={false}
          bordered
          id={`${ID}-threshold`}
          label={t("feature_claim.review.settings.threshold_label")}
          placeholder={t("feature_claim.review.settings.threshold_placeholder")}
        />
      )}
      <RuleError id={`${ID}-error`} error={error} />
      <Button id={`${ID}-save`} title={t("save")} loading={isRunning} onPress={save} />
    </Section>
  );
}
