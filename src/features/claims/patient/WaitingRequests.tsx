import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { AppState } from "react-native";
import { Alert } from "#/components/foundation/Alert";
import { useLatest } from "#/components/foundation/useLatest";
import { onQueueChange } from "#/core/offlineQueue";
import { reimbursementsService } from "#/services/reimbursementsService";

/** Tells of requests that the device has yet to send. */
export function WaitingRequests({ onSent }: { onSent: () => void }) {
  const { t } = useTranslation();
  const [count, setCount] = useState(0);
  const latestCount = useLatest(count);
  const latestOnSent = useLatest(onSent);

  useEffect(() => {
    async function read() {
      const waiting = await reimbursementsService.countWaiting();
      if (waiting < latestCount.current) latestOnSent.current();
      setCount(waiting);
    }
    const refresh = () => void read().catch((error) => console.warn("Waiting requests not read:", error));
    refresh();
    const unsubscribe = onQueueChange(refresh);
    // Another tab may have sent them.
    const watch = AppState.addEventListener("change", refresh);
    return () => {
      unsubscribe();
      watch.remove();
    };
  }, [latestCount, latestOnSent]);

  if (count === 0) return null;
  return (
    <Alert
      id="claim-waitingrequests"
      color="warning"
      text={t("feature_claim.patient_reimbursement_request_list.waiting", { count })}
    />
  );
}
