/*
 * Lets the user choose an order set and creates its orders, or shows the set that was applied.
 * Choosing first notes the orders as missing and has the host note the set, then creates the
 * orders one after the other. If one fails, the form stays open, and once the host passes the set
 * as `item`, a retry for the rest appears above it. The missing orders are kept by
 * `useOrderCreation` outside this component's state.
 */
import type { PlanDefinition } from "fhir/r4";
import { createContext, useContext } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { useRunning } from "#/components/foundation/useRunning";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { Modal } from "#/components/overlays/Modal";
import { DefinitionCard } from "../questionnaire/DefinitionCard";
import { definitionTexts } from "../questionnaire/definitionTexts";
import { PlanDefinitionForm } from "./PlanDefinitionForm";
import { UnfinishedOrders } from "./UnfinishedOrders";
import { type OrderHost, useOrderCreation } from "./useOrderCreation";

export interface OrderSetFormProps extends OrderHost {
  /** The order set that is applied already. */
  item?: PlanDefinition;
  /** The order sets to choose from. */
  data?: PlanDefinition[];
  /** Notes which order set was chosen. */
  onSelect: (orderSet: PlanDefinition) => unknown;
  show: boolean;
  setShow: (show: boolean) => void;
}

interface Choosing {
  isRunning: boolean;
  select: (orderSet: PlanDefinition) => unknown;
}

/**
 * `Chosen` is drawn by the list, which hands it just the item, so the action and the running state
 * come through this context.
 */
const ChoosingContext = createContext<Choosing>({ isRunning: false, select: () => undefined });

/** Chooses an order set, whose orders are then all created, or shows the chosen one. */
export function OrderSetForm(props: OrderSetFormProps) {
  const { item, data = [], onSelect, show, setShow } = props;
  const { t } = useTranslation();
  const { isRunning: isWaiting, run } = useRunning();
  const orders = useOrderCreation(props);
  // The first part covers expanding the set and waiting between saves, the second a save that is
  // pending in the entry.
  const isRunning = isWaiting || orders.isRunning;

  // Shared by the first attempt and the retry. It doesn't call `run` itself, so each caller has to
  // wrap it.
  async function complete() {
    // Orders created before a failure are already off the list: if the second of three fails, a
    // retry starts with the second and doesn't create the first again.
    if (!(await succeeds(orders.complete))) return;
    Toast.show({ type: "success", text1: t("feature_questionnaire.order_set_form.success") });
    setShow(false);
  }

  // `begin` must succeed before `complete`. If `onSelect` fails, no order has been created yet and
  // the user can choose again.
  const select = (orderSet: PlanDefinition) =>
    run(async () => {
      // An order set that isn't noted would be offered, and its orders created, once more.
      if (await succeeds(() => orders.begin(orderSet, () => onSelect(orderSet)))) await complete();
    });

  function close() {
    // A set that was never applied leaves no orders behind, unless a save is pending. For an
    // applied one the missing orders survive closing, so that the retry can be offered later.
    if (!item) orders.giveUp();
    setShow(false);
  }

  return (
    <Modal
      fullScreen
      size="lg"
      show={show}
      setShow={close}
      isSaving={isRunning}
      title={t("feature_questionnaire.order_set_form.title")}
    >
      {item ? (
        <View style={styles.chosen}>
          {orders.isUnfinished && (
            <UnfinishedOrders
              id="featurequestion-ordersetform-retry"
              isRunning={isRunning}
              onRetry={() => run(complete)}
            />
          )}
          <PlanDefinitionForm item={item} />
        </View>
      ) : (
        <ChoosingContext value={{ isRunning, select }}>
          <MasterDetailWrapper<PlanDefinition>
            data={data}
            searchedTexts={definitionTexts}
            CardComponent={DefinitionCard}
            DetailComponent={Chosen}
          />
        </ChoosingContext>
      )}
    </Modal>
  );
}

/**
 * Shows the whole set before it is applied; the button passes on exactly the item being read. It
 * stands outside the form so that renders of the form don't remount it.
 */
function Chosen({ item }: { item: PlanDefinition }) {
  const { t } = useTranslation();
  const { isRunning, select } = useContext(ChoosingContext);
  return (
    <View style={styles.chosen}>
      <PlanDefinitionForm item={item} />
      <Button
        id="featurequestion-ordersetform-select"
        color="secondary"
        title={t("select")}
        loading={isRunning}
        onPress={() => select(item)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ chosen: { gap: space.lg } });
