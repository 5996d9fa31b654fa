import { useTranslation } from "react-i18next";
import { ActionRow } from "#/components/foundation/ActionRow";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import type { IntakeLog } from "#/services/treatmentsService";
import { intakeOfDay } from "./intakeOfDay";

interface TreatmentIntakeProps {
  id?: string;
  intakes: IntakeLog["intakes"];
  adherence?: IntakeLog["adherence"];
  onTake: () => Promise<unknown>;
}

const SHOWN_INTAKES = 5;

/** Whether the medicine was taken, and a button to say that it just was. */
export function TreatmentIntake({
  id = "featurerecord-treatmentintake",
  intakes,
  adherence,
  onTake,
}: TreatmentIntakeProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const { isRunning, run } = useRunning();
  const today = intakeOfDay(intakes, new Date());

  return (
    <Section
      borderless
      size="sm"
      id={id}
      titleText={t("feature_record.treatment_intake.title")}
      bodyStyle={BODY}
    >
      {adherence && (
        <Typography size="sm">
          {adherence.expected === null
            ? t("feature_record.treatment_intake.history", { count: adherence.taken, days: adherence.days })
            : t("feature_record.treatment_intake.adherence", { ...adherence })}
        </Typography>
      )}
      {today && (
        <Typography size="sm">
          {t("feature_record.treatment_intake.taken_today", {
            time: dateText(today.effectiveDateTime, "LT"),
          })}
        </Typography>
      )}
      <ActionRow>
        <Button
          id={`${id}-take`}
          color="secondary"
          title={t("feature_record.treatment_intake.take")}
          loading={isRunning}
          onPress={() => run(onTake)}
          containerStyle={BUTTON}
        />
      </ActionRow>
      {intakes.slice(0, SHOWN_INTAKES).map((intake) => (
        <Typography key={intake.id} size="sm">
          {dateText(intake.effectiveDateTime, "L LT")}
        </Typography>
      ))}
    </Section>
  );
}

const BUTTON = { flex: 1 };
const BODY = { gap: space.md };
