import type { ServiceRequest } from "fhir/r4";
import { Test } from "#/components/orders/Test";
import { codeableConceptDisplay } from "#/fhir/display";
import { type OrderKind, OrderList, type OrderListProps } from "../orders/OrderList";
import { RecordTestDetail } from "./RecordTestDetail";

const TESTS: OrderKind<ServiceRequest> = {
  id: "record-testlist",
  CardComponent: Test,
  DetailComponent: ({ onSave, ...detail }) => <RecordTestDetail {...detail} setItem={onSave} />,
  textOf: ({ code }) => codeableConceptDisplay(code),
};

export const TestList = (list: OrderListProps<ServiceRequest>) => <OrderList {...list} kind={TESTS} />;
