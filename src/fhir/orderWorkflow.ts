import type { Extension, MedicationRequest, Organization, ServiceRequest, VisionPrescription } from "fhir/r4";
import { PRESCRIPTION_ID } from "./constants";
import { getExtension, withExtension } from "./extensions";
import { createReference } from "./references";

export type TreatmentOrder = MedicationRequest | VisionPrescription;
/** What a prescriber asks for and a provider carries out: a test or a treatment. */
export type Order = ServiceRequest | TreatmentOrder;

/** In which theme colour each status shows; its text key is the code itself. */
export const WORKFLOW_STATUS_COLORS = {
  request: "warning",
  accepted: "success",
  "in-progress": "primary",
  "on-hold": "warning",
  completed: "disabled",
  cancelled: "error",
  "entered-in-error": "error",
  stopped: "disabled",
  revoked: "error",
  draft: "disabled",
} as const;

export type WorkflowStatus = keyof typeof WORKFLOW_STATUS_COLORS;

const FINAL: readonly (string | undefined)[] = [
  "completed",
  "cancelled",
  "entered-in-error",
  "stopped",
  "revoked",
];

/** What was ordered once and no longer holds; a list says so, where it leaves out the status of all others. */
export const isWithdrawn = (order?: Order) => {
  const status = getWorkflowStatus(order);
  return FINAL.includes(status) && status !== "completed";
};

/** New prescriptions of the platform's own facilities are on hold until somebody takes them on. */
const waitsForProvider = (order: Order) =>
  order.resourceType === "MedicationRequest" && order.groupIdentifier?.system === PRESCRIPTION_ID;

/** What the order's own status says of an ending counts before the workflow's; a provider may use other codes. */
export function getWorkflowStatus(order?: Order): string {
  const { status } = order ?? {};
  if (status && FINAL.includes(status)) return status;
  const workflow = getExtension(order, "status")?.valueCode;
  if (workflow) return workflow;
  if (status === "draft" || isOnlyProposed(order)) return "draft";
  return status === "on-hold" && order && !waitsForProvider(order) ? status : "request";
}

/** Somebody has thought of it, and nobody ordered it. */
const isOnlyProposed = (order: { resourceType?: string; intent?: string } = {}) =>
  order.intent === "proposal" || order.intent === "plan";

/** Whether a list has to say that the order doesn't hold, or not yet. */
export const isOutOfForce = (order?: Order) => isWithdrawn(order) || getWorkflowStatus(order) === "draft";

/** What the prescriber forbids, in place of asking for it. */
export const isForbidden = (order: { resourceType?: string; doNotPerform?: boolean } = {}) =>
  order.doNotPerform === true;

/** Whether the patient has yet to choose who carries the order out. */
export const awaitsProvider = (order: Order) =>
  getWorkflowStatus(order) === "request" && !isAssigned(order) && !isForbidden(order);

export const getTestStatus = (test?: ServiceRequest) => getWorkflowStatus(test);
export const getTreatmentStatus = (treatment?: TreatmentOrder) => getWorkflowStatus(treatment);
export const isTreatmentEditable = (treatment?: TreatmentOrder) =>
  getWorkflowStatus(treatment) === "in-progress";

export const isFinalStatus = (status: string) => FINAL.includes(status);

/** A medicine that was stopped, only drafted or warned of is no current one. */
export const isTaken = (request: MedicationRequest) => {
  const status = getTreatmentStatus(request);
  return !isFinalStatus(status) && status !== "draft" && !isForbidden(request);
};

/** What each action writes. */
export const workflowActionStatus = {
  onAccept: "accepted",
  onStart: "in-progress",
  onSuspend: "on-hold",
  onResume: "in-progress",
  onEnd: "completed",
  onCancel: "cancelled",
} as const satisfies Record<string, WorkflowStatus>;

export function withWorkflowStatus<T extends Order>(order: T, status: WorkflowStatus): T {
  if (status === "cancelled" || status === "entered-in-error") return { ...order, status };
  return { ...order, extension: withExtension(order.extension, { url: "status", valueCode: status }) };
}

const assignment = (organization: Organization): Extension => ({
  url: "assigned-provider",
  extension: [
    { url: "ref", valueReference: createReference(organization) },
    { url: "accepted", valueBoolean: false },
  ],
});

/** Hands the order to a provider, who has yet to accept it, or without one back to the patient. */
export function withAssignedProvider<T extends Order>(order: T, organization?: Organization): T {
  if (organization) {
    return { ...order, extension: withExtension(order.extension, assignment(organization)) };
  }
  const extension = order.extension?.filter(({ url }) => url !== "assigned-provider");
  const returned = { ...order, extension };
  // Accepted a moment before, it could be given to nobody else.
  return getWorkflowStatus(returned) === "accepted" ? withWorkflowStatus(returned, "request") : returned;
}

export const isAssigned = (order?: Order) =>
  getExtension(order, "assigned-provider", "accepted") !== undefined;
