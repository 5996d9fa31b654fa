/*
 * Watches the number of waiting requests, warns while there are some and calls onSent when the
 * number falls.
 */
import { useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Alert } from "#/components/foundation/Alert";
import { useQueue } from "#/core/hooks/useWaitingWrites";
import { reimbursementsService } from "#/services/reimbursementsService";

/** Tells of requests that the device has yet to send. */
export function WaitingRequests({ onSent }: { onSent: () => void }) {
  const { t } = useTranslation();
  const count = useQueue(reimbursementsService.countWaiting, 0);
  // A ref, so that remembering the count does not draw the component again.
  const lastCount = useRef(count);

  useEffect(() => {
    // From 2 to 1 something has left the queue and onSent runs. A rise does not call it, nor does
    // the first run, where both numbers are equal.
    if (count < lastCount.current) onSent();
    lastCount.current = count;
  }, [count, onSent]);

  // Stands after the hooks, which must run in every render.
  if (count === 0) return null;
  return (
    <Alert
      id="claim-waitingrequests"
      color="warning"
      text={t("feature_claim.patient_reimbursement_request_list.waiting", { count })}
    />
  );
}
