/*
 * Checks the route for each kind of subject, with and without a recipient, including the cases
 * that lead nowhere.
 */
import { notificationRoute } from "./notificationRoute";

// A test without a recipient has no route, since its page lies in a patient's record. "Invoice"
// needs no id, "Claim" does, and "Task" is not in the table.
test.each([
  ["Encounter/e1", "Patient/p1", "/records/p1?section=consultations&item=e1"],
  ["ServiceRequest/t1", "Patient/p1", "/records/p1?section=tests&item=t1"],
  ["ServiceRequest/t1", undefined, undefined],
  ["VisionPrescription/v1", "Patient/p1", "/records/p1?section=treatments&item=v1"],
  ["Appointment/a1", undefined, "/appointments/a1"],
  ["Consent/c1", "Patient/p1", "/account/sharing?patientId=p1"],
  ["Invoice", undefined, "/invoices"],
  ["Claim", undefined, undefined],
  ["Task/t1", "Patient/p1", undefined],
  [undefined, "Patient/p1", undefined],
])("a notification about %s for %s opens %s", (about, recipient, route) => {
  expect(
    notificationRoute({
      resourceType: "Communication",
      status: "completed",
      about: about ? [{ reference: about }] : undefined,
      recipient: recipient ? [{ reference: recipient }] : undefined,
    }),
  ).toBe(route);
});
