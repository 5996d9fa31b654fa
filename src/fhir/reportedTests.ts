import type { DiagnosticReport, ServiceRequest } from "fhir/r4";
import { requestCategory } from "./categories";
import { SERVICE_REQUEST } from "./constants";
import type { PatientRecordData } from "./patientRecord";

const STATUSES: Partial<Record<DiagnosticReport["status"], ServiceRequest["status"]>> = {
  cancelled: "revoked",
  "entered-in-error": "entered-in-error",
};

/** Images come with a report of an examination, not with one of the laboratory. */
const categoryOf = ({ category, media, imagingStudy }: DiagnosticReport) =>
  media || imagingStudy ? SERVICE_REQUEST.IMAGING_STUDY : requestCategory({ category });

/** A report that came without its request, as the test that it tells of: lists and details read tests. */
export function asTest(report: DiagnosticReport): ServiceRequest {
  const { id, status, code, subject = {}, encounter, effectiveDateTime, effectivePeriod, issued } = report;
  return {
    resourceType: "ServiceRequest",
    id,
    status: STATUSES[status] ?? "completed",
    intent: "order",
    category: [{ coding: [{ code: categoryOf(report) }] }],
    code,
    subject,
    encounter,
    authoredOn: effectiveDateTime ?? effectivePeriod?.start ?? issued,
    contained: [report],
  };
}

export const reportedTests = ({ reports = [] }: Partial<PatientRecordData>) => reports.map(asTest);
