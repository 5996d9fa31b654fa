/*
 * Builds a fixed list of FHIR tasks: steps of consultations and steps in the handling of claims.
 * Tasks that belong together spread a shared base object and add their own id, type and
 * description. The spread is shallow, so such tasks share the nested references and should not be
 * edited in place.
 */
import type { Extension, Task } from "fhir/r4";
import { reference } from "./elements";

/**
 * Wraps the code in an extension with the url "type", which is where a reader must look for a
 * task's kind. It fills in the code only; example3 writes its extension out because it also
 * carries a display and a text.
 */
const kind = (code: "consultation" | "laboratory" | "imaging" | "optic"): Extension[] => [
  { url: "type", valueCodeableConcept: { coding: [{ code }] } },
];

/**
 * Fixes the code system, so that callers give just the code and its label. task-002 writes its
 * `code` by hand because it uses a different system and adds a text.
 */
const claimStep = (code: string, display: string): Task["code"] => ({
  coding: [{ system: "http://hl7.org/fhir/task-code", code, display }],
});

/** Two steps of one consultation, under one number. */
const CONSULTATION_STEP = {
  resourceType: "Task",
  status: "in-progress",
  intent: "order",
  priority: "routine",
  identifier: [{ use: "official", system: "http:/example.com/identifiers", value: "20170201-001" }],
  for: reference("Patient/patient-001"),
  encounter: reference("Encounter/encounter-001"),
  executionPeriod: { start: "2024-10-31T08:25:05+10:00" },
  authoredOn: "2025-01-31T08:25:05+10:00",
  lastModified: "2024-10-31T09:45:05+10:00",
  requester: reference("PractitionerRole/practitionerrole-003"),
  owner: reference("PractitionerRole/practitionerrole-004"),
} satisfies Task;

/**
 * Checked against `Partial<Task>` because `status` is missing, and a Task requires it. Each claim
 * task must supply its own; forgetting it is a compile error at `TASKS`.
 */
const CLAIM_STEP = {
  resourceType: "Task",
  intent: "order",
  priority: "routine",
  focus: reference("Claim/claim-example"),
} satisfies Partial<Task>;

/**
 * The base object is spread first in each entry, so a field written after it would win over the
 * shared value.
 */
export const TASKS: Task[] = [
  {
    resourceType: "Task",
    id: "example3",
    status: "draft",
    intent: "order",
    priority: "asap",
    extension: [
      {
        url: "type",
        valueCodeableConcept: {
          coding: [{ code: "consultation", display: "consultation" }],
          text: "consultation",
        },
      },
    ],
    description: "Start consultation",
    focus: reference("MedicationRequest/medrx002"),
    for: reference("Patient/f001", "Josué Mbida"),
    authoredOn: "2024-12-10T22:39:32-04:00",
    lastModified: "2024-12-10T22:39:32-04:00",
    requester: reference("Patient/example"),
    owner: reference("Practitioner/example"),
  },
  {
    ...CONSULTATION_STEP,
    id: "task-001",
    extension: kind("consultation"),
    description: "Start consultation",
    focus: reference("Encounter/encounter-001"),
  },
  {
    ...CONSULTATION_STEP,
    id: "task-002",
    basedOn: [{ display: "General Wellness Careplan" }],
    businessStatus: { text: "waiting for specimen" },
    extension: kind("laboratory"),
    code: {
      coding: [{ system: "http://hl7.org/fhir/CodeSystem/task-code", code: "fulfill" }],
      text: "Lipid Panel",
    },
    description: "Dermatological examination",
    focus: reference("ServiceRequest/servicerequest-001"),
  },
  {
    ...CLAIM_STEP,
    id: "task-claim-submission",
    status: "completed",
    extension: kind("imaging"),
    code: claimStep("submit-claim", "Submit Claim"),
    description: "Facture d'examen d'imagerie",
    for: reference("Patient/patient-example"),
    authoredOn: "2024-08-01T12:00:00Z",
  },
  {
    ...CLAIM_STEP,
    id: "task-review",
    status: "accepted",
    extension: kind("optic"),
    code: claimStep("review-claim", "Review Claim"),
    description: "Facture de lunetterie",
    for: reference("Practitioner/practitioner-example"),
    authoredOn: "2024-08-02T09:00:00Z",
  },
  {
    ...CLAIM_STEP,
    id: "task-insurance-review",
    status: "completed",
    extension: kind("imaging"),
    code: claimStep("review-claim", "Review Claim"),
    description: "Facture d'examen d'imagerie",
    for: reference("Insurance/insurance-example"),
    authoredOn: "2024-08-02T09:00:00Z",
  },
];
