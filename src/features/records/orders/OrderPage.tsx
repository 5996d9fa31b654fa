/*
 * Loads one order and the facilities, then lets the caller draw the page through a `children`
 * function. That function also receives `save`, which sends a changed order to the server and puts
 * the answer into the query's data. The page thus shows the stored version without reading it
 * again, and a busy layer lies over it while the request runs.
 */
import type { Organization } from "fhir/r4";
import type { ReactNode } from "react";
import { BusyLayer } from "#/components/foundation/BusyLayer";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useRunning } from "#/components/foundation/useRunning";
import { useClient } from "#/core/ClientProvider";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import type { Order } from "#/fhir/orderWorkflow";
import { directoryService } from "#/services/directoryService";
import { fetch } from "#/services/fetch";
import type { CanMutate } from "#/services/requestContext";
import type { SaveOrder } from "./orderActions";

interface OrderPageProps<T extends Order> {
  read: (service: FhirStateSync) => Promise<T>;
  update: (client: CanMutate) => (order: T) => Promise<T>;
  /**
   * Called only once the order is there, so `order` is never undefined. `save` settles with the
   * outcome of the request, which the caller may use.
   */
  children: (order: T, host: { providers: readonly Organization[]; save: SaveOrder<T> }) => ReactNode;
}

/** The page of one test or treatment. */
export function OrderPage<T extends Order>({ read, update, children }: OrderPageProps<T>) {
  const client = useClient();
  const order = useQuery(read, [], { readsOnFocus: true });
  // The page doesn't wait for the facilities: PageContent follows the order's query alone, and
  // `providers` is an empty list until they arrive or if they can't be read.
  const facilities = useQuery((service) => directoryService.getFacilities(service)());
  const { isRunning, run } = useRunning();

  // `run` must enclose the whole request, since `isRunning` drives the busy layer. `order.setData`
  // receives the order as the server returned it, not the one that was sent.
  const save: SaveOrder<T> = (changed) => run(() => fetch(() => update(client)(changed), order.setData));

  return (
    <PageContent query={order} skeleton={<SkeletonDetail />}>
      {(data) => (
        <BusyLayer isBusy={isRunning}>
          <Container detail>{children(data, { providers: facilities.data ?? [], save })}</Container>
        </BusyLayer>
      )}
    </PageContent>
  );
}
