/*
 * Warns that some orders weren't created and offers to try again; the caller decides when this is
 * shown, does the retry in `onRetry`, and reports progress through `isRunning`.
 */
import { useTranslation } from "react-i18next";
import { Alert } from "#/components/foundation/Alert";
import { Button } from "#/components/foundation/Button";

interface UnfinishedOrdersProps {
  id: string;
  isRunning: boolean;
  onRetry: () => unknown;
}

export function UnfinishedOrders({ id, isRunning, onRetry }: UnfinishedOrdersProps) {
  const { t } = useTranslation();
  return (
    <>
      <Alert color="error" text={t("feature_questionnaire.order_set_form.unfinished")} />
      <Button id={id} color="secondary" title={t("retry")} loading={isRunning} onPress={onRetry} />
    </>
  );
}
