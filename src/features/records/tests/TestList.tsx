/*
 * Plugs tests into the shared `OrderList`: `TESTS` supplies the card, the detail view and the text
 * of a test, and `TestList` passes its props on with that kind.
 */
import type { ServiceRequest } from "fhir/r4";
import { Test } from "#/components/orders/Test";
import { examinationName } from "#/fhir/orderNames";
import { type OrderKind, OrderList, type OrderListProps } from "../orders/OrderList";
import { RecordTestDetail } from "./RecordTestDetail";

const TESTS: OrderKind<ServiceRequest> = {
  id: "record-testlist",
  CardComponent: Test,
  // `RecordTestDetail` takes its save callback as `setItem`, so `onSave` is renamed here.
  DetailComponent: ({ onSave, ...detail }) => <RecordTestDetail {...detail} setItem={onSave} />,
  textOf: examinationName,
};

export const TestList = (list: OrderListProps<ServiceRequest>) => <OrderList {...list} kind={TESTS} />;
