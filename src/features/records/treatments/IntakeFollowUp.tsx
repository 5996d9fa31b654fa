import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { fetch } from "#/services/fetch";
import { type IntakeLog, treatmentsService } from "#/services/treatmentsService";
import { TreatmentIntake } from "./TreatmentIntake";

/** Reads and fills the log of a treatment that goes on. */
export function IntakeFollowUp({ treatmentId }: { treatmentId: string }) {
  const { t } = useTranslation();
  const client = useClient();
  const log = useQuery((service) => treatmentsService.getIntakes(service)(treatmentId), [treatmentId]);
  // The server can't tell yet of one that waits for a connection, and who doesn't see it might take another.
  const [waiting, setWaiting] = useState<IntakeLog["intakes"]>([]);
  const hasFailed = Boolean(log.error && client.fhirSync);

  useEffect(() => {
    if (hasFailed) showUnexpectedError();
  }, [hasFailed]);

  async function take() {
    const taken = new Date().toISOString();
    const reply = await fetch(() => treatmentsService.addIntake(client)(treatmentId));
    // A dose whose answer was lost is in the log all the same, and must not be taken for a missed one.
    if (!reply) return void (await log.refetch());
    Toast.show({ type: "success", text1: t("feature_record.treatment_intake.saved") });
    if (!isStored(reply)) return setWaiting([{ id: taken, effectiveDateTime: taken }, ...waiting]);
    await log.refetch();
    setWaiting([]);
  }

  return (
    <TreatmentIntake
      intakes={[...waiting, ...(log.data?.intakes ?? [])]}
      adherence={log.data?.adherence}
      onTake={take}
    />
  );
}

/** One that waits for a connection comes back without an id. */
const isStored = (reply: unknown) => typeof reply === "object" && reply !== null && "id" in reply;
