import type { CodeableConcept, ServiceRequest } from "fhir/r4";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import type { NewRecord } from "../block/ClinicalKind";

export interface RequestOptions {
  /** Of the categories of orders. */
  categorySystem?: string;
}

/** An order as a consultation gives it; `category` names its text by key. */
export function newRequest<Options extends RequestOptions>(
  { subject, encounter, doctors, options, t }: NewRecord<ServiceRequest, Options>,
  category: { code: string; label: string },
  code: CodeableConcept,
): ServiceRequest {
  const display = t(category.label);
  const coding = withoutAbsent({ system: options?.categorySystem, code: category.code, display });
  return {
    resourceType: "ServiceRequest",
    intent: "order",
    status: "active",
    code,
    category: [{ coding: [coding], text: display }],
    subject,
    encounter,
    requester: doctors?.[0],
  };
}
