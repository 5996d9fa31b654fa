/*
 * Draws a list of orders with a detail view, leaving what differs between kinds of order to an
 * OrderKind. OrderList puts the kind, the providers and the save function into a context and hands
 * the wrapper two fixed components, Card and Detail. These read the context and render the kind's
 * own components, so they work only beneath an OrderList. Search texts join the kind's own text
 * with those that all orders share.
 */
import type { Organization } from "fhir/r4";
import type { TFunction } from "i18next";
import { type ComponentType, createContext, useContext } from "react";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import type { ItemCardProps } from "#/components/foundation/ItemCard";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useNamesPatients } from "#/core/hooks/useNamesPatients";
import { FhirHumanName } from "#/fhir/humanName";
import { getWorkflowStatus, isOutOfForce, type Order } from "#/fhir/orderWorkflow";
import { i18n } from "#/i18n/i18n";
import type { SaveOrder } from "./orderActions";
import { partiesOf } from "./partiesOf";

interface OrderHost<T extends Order> {
  /** Among whom the patient may choose. */
  providers?: readonly Organization[];
  onSave?: SaveOrder<T>;
}

/**
 * Card and detail may be typed for one sort of order, since T ties them to the orders of the list
 * that uses them.
 */
export interface OrderKind<T extends Order> {
  id: string;
  CardComponent: ComponentType<ItemCardProps & { item?: T }>;
  DetailComponent: ComponentType<OrderHost<T> & { item: T }>;
  /** What was ordered. */
  textOf: (order: T, t: TFunction) => string;
}

export interface OrderListProps<T extends Order> extends OrderHost<T> {
  data: readonly T[];
  /** Reads an order for the detail beside the list. */
  onRead?: (order: T) => unknown;
  onDetail?: (order: T) => void;
  scrollEnabled?: boolean;
}

/**
 * All fields are optional because the default context is an empty object; Card and Detail
 * therefore check for `kind` before they render.
 */
interface ListContext extends OrderHost<Order> {
  kind?: OrderKind<Order>;
  namesPatients?: boolean;
}

/** What cards and details need beside their order, which is all that a list hands them. */
const ListContext = createContext<ListContext>({});

/** A list of tests or treatments. */
export function OrderList<T extends Order>({
  kind,
  providers,
  onSave,
  ...list
}: OrderListProps<T> & { kind: OrderKind<T> }) {
  const { t } = useTranslation();
  const textsOf = useLocalized(shownTexts);
  // The kind's own text comes first, then patient, time and status. Entries may be undefined, as
  // for an order still in force, which has no status text here.
  const searchedTexts = useLocalized((order: T) => [kind.textOf(order, t), ...textsOf(order)]);
  // One id goes in for each order, undefined where no patient was sent along. The answer holds for
  // the list as a whole, so either all cards are given a patient's name to show or none is.
  const namesPatients = useNamesPatients(list.data.map((order) => partiesOf(order).patient?.id));
  // The context is typed for orders in general, while this kind's components accept only T, hence
  // the cast. It holds because `data` and `kind` share the same T, so a card never meets an order
  // of another sort.
  return (
    <ListContext value={{ kind, providers, onSave, namesPatients } as ListContext}>
      <MasterDetailWrapper
        {...list}
        id={kind.id}
        CardComponent={Card}
        DetailComponent={Detail}
        searchedTexts={searchedTexts}
      />
    </ListContext>
  );
}

/**
 * Accepts a missing order because a card's `item` may be undefined, and then yields undefined.
 */
const patientName = (order?: Order) => order && FhirHumanName.fullName(partiesOf(order).patient?.name);

/** What every order's card shows beside its content. */
const shownTexts = (order: Order) => [
  patientName(order),
  timeFromNow(order.resourceType === "VisionPrescription" ? order.created : order.authoredOn),
  isOutOfForce(order) ? i18n.t(getWorkflowStatus(order)) : undefined,
];

/**
 * Card and Detail stand at module level so that their identity survives each render of OrderList;
 * defined inside it, they would be remounted every time. `value` is taken out here so that it
 * isn't passed on to the kind's card.
 */
function Card({ value: _value, ...card }: ResourceCardProps<Order>) {
  const { kind, namesPatients } = useContext(ListContext);
  return kind && <kind.CardComponent {...card} subtitle={namesPatients && patientName(card.item)} />;
}

/**
 * The wrapper hands over the item alone; providers and the save function arrive through the
 * context.
 */
function Detail({ item }: { item: Order }) {
  const { kind, providers, onSave } = useContext(ListContext);
  return kind && <kind.DetailComponent item={item} providers={providers} onSave={onSave} />;
}
