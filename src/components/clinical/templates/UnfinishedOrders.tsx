import { useTranslation } from "react-i18next";
import { Alert } from "#/components/foundation/Alert";
import { Button } from "#/components/foundation/Button";
import { settledAnswer, succeeds } from "#/components/foundation/succeeds";
import { useValue } from "#/core/hooks/useValue";
import { type CreateOrders, useUnsavedWork } from "../block/unsavedWork";

/** Creates the orders of a set and remembers how to complete them after a failure, also where the page was left. */
export function useOrderCreation(
  /** Tells the place from the others in which orders are created. */
  name = "orders",
) {
  const orders$ = useUnsavedWork().orders[name];
  const orders = useValue(orders$);

  /** Answers whether all of them were created. */
  async function createOrders(create: CreateOrders) {
    orders$.set({ create });
    const creation = settledAnswer(create).then((answer) => {
      if (answer === false) orders$.set({ create, hasFailed: true });
      else orders$.delete();
      return answer;
    });
    return succeeds(() => creation);
  }

  return { unfinished: orders?.hasFailed ? orders : undefined, createOrders };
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
