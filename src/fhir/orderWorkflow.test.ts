/*
 * Checks how an order's state is read from its own status and its extensions, and how the writers
 * change it. Small builders make minimal records, which pass through the writers; the readers or
 * whole-object comparisons then judge the copies.
 */
import type { MedicationRequest, ServiceRequest } from "fhir/r4";
import { PRESCRIPTION_ID } from "./constants";
import {
  awaitsProvider,
  getTestStatus,
  getWorkflowStatus,
  isAssigned,
  withAssignedProvider,
  withWorkflowStatus,
} from "./orderWorkflow";

const order = (changes: Partial<ServiceRequest> = {}): ServiceRequest => ({
  resourceType: "ServiceRequest",
  id: "t1",
  intent: "order",
  status: "active",
  subject: { reference: "Patient/p1" },
  ...changes,
});
const withStatus = (valueCode: string) => ({ extension: [{ url: "status", valueCode }] });

// An empty code counts as none, so it falls back to "request". A final status of the order's own
// wins over the extension, so "completed" beats "in-progress".
test.each([
  ["request", order()],
  ["request", order(withStatus(""))],
  ["in-progress", order(withStatus("in-progress"))],
  ["completed", order({ status: "completed", ...withStatus("in-progress") })],
])("reads the status %s", (status, record) => expect(getTestStatus(record)).toBe(status));

test("a new status takes the place of the old one, and cancelling leaves the workflow's last word", () => {
  const shown = order({ extension: [{ url: "coverage" }, { url: "status", valueCode: "accepted" }] });
  expect(withWorkflowStatus(shown, "in-progress").extension).toEqual([
    { url: "coverage" },
    { url: "status", valueCode: "in-progress" },
  ]);
  // Cancelling writes the order's own status and leaves the extension at "accepted"; it still
  // reads as "cancelled", because final statuses are looked at first.
  expect(withWorkflowStatus(shown, "cancelled")).toEqual({ ...shown, status: "cancelled" });
  expect(withWorkflowStatus(order(), "accepted").extension).toEqual([
    { url: "status", valueCode: "accepted" },
  ]);
  // The writers return copies, so the order they were given keeps its status.
  expect(getTestStatus(shown)).toBe("accepted");
});

test("an order has one provider at a time, and none after a rejection", () => {
  const first = withAssignedProvider(order(), { resourceType: "Organization", id: "a" });
  const second = withAssignedProvider(first, { resourceType: "Organization", id: "b" });
  expect(second.extension).toEqual([
    {
      url: "assigned-provider",
      extension: [
        { url: "ref", valueReference: { reference: "Organization/b" } },
        { url: "accepted", valueBoolean: false },
      ],
    },
  ]);
  // Being assigned depends on the `accepted` entry being there, not on its value: false counts
  // too.
  expect(isAssigned(second)).toBe(true);
  const accepted = withWorkflowStatus(second, "accepted");
  // Only the accepted order has its status set back to "request"; without that it would stay
  // "accepted" and could be given to nobody else.
  for (const rejected of [second, accepted].map((each) => withAssignedProvider(each))) {
    expect(awaitsProvider(rejected)).toBe(true);
  }
});

// On hold reads as "request" only when the group identifier has the system PRESCRIPTION_ID. A
// forbidden medicine reads as "request" too but is not open, so the two columns can differ.
test.each<[Partial<MedicationRequest>, string, boolean]>([
  [{ status: "active" }, "request", true],
  [{ status: "stopped" }, "stopped", false],
  [{ status: "stopped", ...withStatus("in-progress") }, "stopped", false],
  [{ status: "on-hold" }, "on-hold", false],
  [{ status: "draft" }, "draft", false],
  [{ status: "active", doNotPerform: true }, "request", false],
  // As this application writes a new prescription.
  [{ status: "on-hold", groupIdentifier: { system: PRESCRIPTION_ID } }, "request", true],
])(
  'a prescription with %j is at "%s"; whether it can be handed to a pharmacy: %s',
  (changes, status, isOpen) => {
    const prescription: MedicationRequest = {
      resourceType: "MedicationRequest",
      status: "active",
      intent: "order",
      subject: {},
      ...changes,
    };
    expect(getWorkflowStatus(prescription)).toBe(status);
    expect(awaitsProvider(prescription)).toBe(isOpen);
  },
);

test("a revoked test waits for nobody", () => {
  expect(awaitsProvider(order({ status: "revoked" }))).toBe(false);
});
