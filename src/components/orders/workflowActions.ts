import type { Organization } from "fhir/r4";
import {
  awaitsProvider,
  getWorkflowStatus,
  isFinalStatus,
  isForbidden,
  type Order,
} from "#/fhir/orderWorkflow";

type Action = () => Promise<unknown>;

/** What a provider may do with an order. */
export interface StatusActions {
  onAccept: Action;
  onStart: Action;
  onSuspend: Action;
  onResume: Action;
  onEnd: Action;
  onCancel: Action;
  onReject: Action;
}

export interface ProviderActions extends StatusActions {
  /** Something typed on the page isn't saved, and couldn't be any more after the end. */
  hasUnsaved?: boolean;
}

/** What a patient may do: choose who carries the order out. */
export interface Assignment {
  onAssignProvider?: (organization: Organization) => Promise<unknown>;
  providers?: readonly Organization[];
}

export type WorkflowActions = ProviderActions | Assignment;

export const isAssignment = (actions: WorkflowActions): actions is Assignment =>
  "onAssignProvider" in actions;

/** Whether the order waits for one of these actions, or shows its status alone. */
export const hasNextAction = (order: Order, actions: WorkflowActions) =>
  isAssignment(actions)
    ? awaitsProvider(order)
    : !isFinalStatus(getWorkflowStatus(order)) && !isForbidden(order);

/** A button of an order's card; with `confirm` it asks first, with the texts of that name. */
export interface Step {
  label: string;
  action: keyof StatusActions;
  confirm?: "cancel" | "reject" | "end";
}

const CANCEL: Step = { label: "cancel", action: "onCancel", confirm: "cancel" };

const STEPS: Record<string, { left: Step; right: Step }> = {
  request: {
    left: { label: "reject", action: "onReject", confirm: "reject" },
    right: { label: "accept", action: "onAccept" },
  },
  accepted: { left: CANCEL, right: { label: "start", action: "onStart" } },
  "in-progress": {
    left: { label: "suspend", action: "onSuspend" },
    right: { label: "ui.treatment.end", action: "onEnd", confirm: "end" },
  },
  "on-hold": { left: CANCEL, right: { label: "resume", action: "onResume" } },
};

/** A status that only a provider's own system knows is treated as one on hold. */
export const stepsOf = (status: string) => (Object.hasOwn(STEPS, status) ? STEPS[status] : STEPS["on-hold"]);
