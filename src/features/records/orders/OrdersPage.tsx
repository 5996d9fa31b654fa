/*
 * Loads a list of orders and the facilities, and hands them to a `children` function together with
 * ways to read and to save one order. A saved order replaces its older version in the query's
 * data, so the list is up to date without being loaded again. Reading a single order only returns
 * it to the caller and leaves the list as it is.
 */
import type { Organization } from "fhir/r4";
import type { ReactNode } from "react";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import type { Order } from "#/fhir/orderWorkflow";
import { directoryService } from "#/services/directoryService";
import { fetch } from "#/services/fetch";
import type { CanGet, CanMutate } from "#/services/requestContext";
import type { SaveOrder } from "./orderActions";

interface OrdersPageProps<T extends Order> {
  list: (service: CanGet) => () => Promise<T[]>;
  /**
   * Listing and reading need a client that can get, `update` one that can mutate; the page's
   * single client serves as both.
   */
  read: (client: CanGet) => (id: string) => Promise<T>;
  update: (client: CanMutate) => (order: T) => Promise<T>;
  children: (host: {
    data: readonly T[];
    providers: readonly Organization[];
    onRead: (order: T) => Promise<T | undefined>;
    onSave: SaveOrder<T>;
  }) => ReactNode;
}

/** The page of all tests or all treatments of the user's records. */
export function OrdersPage<T extends Order>({ list, read, update, children }: OrdersPageProps<T>) {
  const client = useClient();
  const orders = useQuery((service) => list(service)());
  const facilities = useQuery((service) => directoryService.getFacilities(service)());

  // The callback swaps the server's version into the list, and the result of `fetch` goes back to
  // whoever saved.
  const save: SaveOrder<T> = (changed) =>
    fetch(
      () => update(client)(changed),
      (saved) => orders.setData(replaced(orders.data ?? [], saved)),
    );

  // The orders alone decide when the content appears. Facilities that are still loading, or that
  // failed to load, leave an empty choice of providers.
  return (
    <PageContent query={orders} skeleton={<SkeletonList />}>
      {(data) => (
        <Container>
          {children({
            data,
            providers: facilities.data ?? [],
            // If it fails, the order is shown as it was listed.
            onRead: ({ id = "" }) => read(client)(id),
            onSave: save,
          })}
        </Container>
      )}
    </PageContent>
  );
}

/**
 * Builds a new array of the same length and order, so the saved order keeps its place: with ids a,
 * b, c and a saved b, only the second entry changes. An order that isn't in the list is not added.
 */
const replaced = <T extends Order>(orders: readonly T[], saved: T) =>
  orders.map((order) => (order.id === saved.id ? saved : order));
