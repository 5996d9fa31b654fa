import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Alert } from "#/components/foundation/Alert";
import { Button } from "#/components/foundation/Button";
import { succeeds } from "#/components/foundation/succeeds";

export type CreateOrders = () => Promise<void>;

/** Creates the orders of a set and remembers how to complete them after a failure. */
export function useOrderCreation() {
  const [unfinished, setUnfinished] = useState<{ create: CreateOrders }>();

  /** Answers whether all of them were created. */
  async function createOrders(create: CreateOrders) {
    const isDone = await succeeds(create);
    setUnfinished(isDone ? undefined : { create });
    return isDone;
  }

  return { unfinished, createOrders };
}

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
