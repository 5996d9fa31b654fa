import type { Organization } from "fhir/r4";
import type { HostAnswer } from "#/components/foundation/succeeds";
import type { StatusActions, WorkflowActions } from "#/components/orders/workflowActions";
import type { TenantType } from "#/core/tenant";
import {
  type Order,
  withAssignedProvider,
  withWorkflowStatus,
  workflowActionStatus,
} from "#/fhir/orderWorkflow";

/** Stores a changed order. */
export type SaveOrder<T extends Order> = (order: T) => HostAnswer<T>;

interface Circumstances<T extends Order> {
  tenantType?: TenantType;
  providers: readonly Organization[];
  save?: SaveOrder<T>;
}

/** What the user may do with an order: patients choose who carries it out, who does so moves it on. */
export function orderActions<T extends Order>(
  order: T,
  { tenantType, providers, save }: Circumstances<T>,
): WorkflowActions | undefined {
  const write = async (changed: T) => save?.(changed);
  if (tenantType === "patient")
    return {
      providers,
      onAssignProvider: (organization) => write(withAssignedProvider(order, organization)),
    };
  const isTreatment = order.resourceType !== "ServiceRequest";
  if (isTreatment && (tenantType !== "ehr" || !save)) return undefined;

  const moveTo = (action: keyof typeof workflowActionStatus) => () =>
    write(withWorkflowStatus(order, workflowActionStatus[action]));
  const actions: StatusActions = {
    onAccept: moveTo("onAccept"),
    onStart: moveTo("onStart"),
    onSuspend: moveTo("onSuspend"),
    onResume: moveTo("onResume"),
    onEnd: moveTo("onEnd"),
    onCancel: moveTo("onCancel"),
    onReject: () => write(withAssignedProvider(order)),
  };
  return actions;
}
