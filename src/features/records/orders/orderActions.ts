import type { Organization } from "fhir/r4";
import type { HostAnswer } from "#/components/foundation/succeeds";
import type { SaveRecord } from "#/components/foundation/useRecordSaves";
import type { ProviderActions, WorkflowActions } from "#/components/orders/workflowActions";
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
  save?: SaveRecord<T>;
  hasUnsaved?: boolean;
}

/** What the user may do with an order: patients choose who carries it out, who does so moves it on. */
export function orderActions<T extends Order>(
  order: T,
  { tenantType, providers, save, hasUnsaved }: Circumstances<T>,
): WorkflowActions | undefined {
  if (tenantType === "patient")
    return {
      providers,
      onAssignProvider: async (organization) =>
        save?.((current) => withAssignedProvider(current, organization)),
    };
  const isTreatment = order.resourceType !== "ServiceRequest";
  if (isTreatment && (tenantType !== "ehr" || !save)) return undefined;

  // What couldn't be saved of the order might not be editable after the step.
  const write = async (edit: (order: T) => T) => save?.(edit, { isFinal: true });
  const moveTo = (action: keyof typeof workflowActionStatus) => () =>
    write((current) => withWorkflowStatus(current, workflowActionStatus[action]));
  const actions: ProviderActions = {
    hasUnsaved,
    onAccept: moveTo("onAccept"),
    onStart: moveTo("onStart"),
    onSuspend: moveTo("onSuspend"),
    onResume: moveTo("onResume"),
    onEnd: moveTo("onEnd"),
    onCancel: moveTo("onCancel"),
    onReject: () => write((current) => withAssignedProvider(current)),
  };
  return actions;
}
