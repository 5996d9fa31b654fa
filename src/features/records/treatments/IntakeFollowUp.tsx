import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { showDone } from "#/core/showOutcome";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { fetch } from "#/services/fetch";
import { treatmentsService } from "#/services/treatmentsService";
import { TreatmentIntake } from "./TreatmentIntake";

interface IntakeFollowUpProps {
  treatmentId: string;
  medicine?: string;
}

/** Reads and fills the log of a treatment that goes on. */
export function IntakeFollowUp({ treatmentId, medicine }: IntakeFollowUpProps) {
  const { t } = useTranslation();
  const client = useClient();
  const log = useQuery((service) => treatmentsService.getIntakes(service)(treatmentId), [treatmentId], {
    readsOnFocus: true,
  });
  const hasFailed = Boolean(log.error && client.fhirSync);

  useEffect(() => {
    if (hasFailed) showUnexpectedError();
  }, [hasFailed]);

  async function take() {
    const isTaken = await fetch(() => treatmentsService.addIntake(client)(treatmentId));
    if (isTaken) showDone(isTaken, t("feature_record.treatment_intake.saved"));
    // A dose whose answer was lost is in the log all the same, and must not be taken for a missed one.
    await log.refetch();
  }

  return (
    <TreatmentIntake
      medicine={medicine}
      intakes={log.data?.intakes ?? []}
      adherence={log.data?.adherence}
      onTake={take}
    />
  );
}
