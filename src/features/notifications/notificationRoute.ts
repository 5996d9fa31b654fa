/*
 * Translates the subject of a notification into a path within the application. The type in the
 * first `about` reference picks a builder from the table, which receives the subject's id and the
 * recipient's id.
 */
import type { Communication } from "fhir/r4";
import { pathTo } from "#/core/pathTo";
import { parseReference } from "#/fhir/references";

type Route = (id: string, patientId: string) => string | undefined;

/**
 * "Encounter/e1" for "Patient/p1" becomes "/records/p1?section=consultations&item=e1". Both ids
 * are needed.
 */
const inRecord =
  (section: string): Route =>
  (id, patientId) =>
    id && patientId && pathTo`/records/${patientId}?section=${section}&item=${id}`;

const ROUTES = new Map<string, Route>([
  ["Encounter", inRecord("consultations")],
  ["ServiceRequest", inRecord("tests")],
  ["MedicationRequest", inRecord("treatments")],
  ["VisionPrescription", inRecord("treatments")],
  ["Appointment", (id) => id && pathTo`/appointments/${id}`],
  ["Consent", (_id, patientId) => patientId && pathTo`/account/sharing?patientId=${patientId}`],
  ["Invoice", () => "/invoices"],
  ["Claim", (id) => id && pathTo`/reimbursements/${id}`],
]);

/** The page of what a notification is about; nothing where there is none. */
export function notificationRoute({ about, recipient }: Communication): string | undefined {
  const [type, id] = parseReference(about?.[0]);
  const [, patientId] = parseReference(recipient?.[0]);
  // A builder that lacks an id can return an empty text, which becomes undefined here like an
  // unknown type.
  return ROUTES.get(type)?.(id, patientId) || undefined;
}
