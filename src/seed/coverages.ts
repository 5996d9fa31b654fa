/*
 * Lists four insurance coverages for three patients. Each entry spreads the family policy first
 * and then adds its own id, identifier, beneficiary and period.
 */
import type { Coverage } from "fhir/r4";
import { concept } from "./elements";
import { insurer, person } from "./names";

const EXTENDED_POLICY = concept("EHCPOL", "extended healthcare policy");

/**
 * Checked with satisfies instead of an annotation, because a Partial type would make status and
 * payor optional and the spreads below would no longer form a full Coverage.
 */
const FAMILY_POLICY = {
  resourceType: "Coverage",
  status: "active",
  subscriber: person("patient-001"),
  payor: [insurer("organization-027")],
  type: EXTENDED_POLICY,
  language: "English",
} satisfies Partial<Coverage>;

/**
 * Fields after the spread win: coverage-001 turns the status from active to cancelled and the
 * payor from organization-027 to organization-028.
 */
export const COVERAGES: Coverage[] = [
  {
    ...FAMILY_POLICY,
    id: "coverage-001",
    identifier: [{ value: "#COV001" }],
    status: "cancelled",
    beneficiary: person("patient-001"),
    payor: [insurer("organization-028")],
    period: { start: "2023-06-01T10:15:00Z", end: "2024-05-31T15:15:00Z" },
    subscriberId: "Patient/patient-001",
    extension: [{ url: "type", valueCodeableConcept: EXTENDED_POLICY }],
  },
  {
    ...FAMILY_POLICY,
    id: "coverage-002",
    identifier: [{ value: "#COV002" }],
    beneficiary: person("patient-001"),
    period: { start: "2024-01-01T10:15:00Z", end: "2025-12-31T15:15:00Z" },
  },
  {
    ...FAMILY_POLICY,
    id: "coverage-003",
    identifier: [{ value: "#COV003" }],
    beneficiary: person("patient-002"),
    period: { start: "2025-01-01T08:15:00Z", end: "2025-12-31T10:15:00Z" },
  },
  {
    ...FAMILY_POLICY,
    id: "coverage-004",
    identifier: [{ value: "#COV004" }],
    beneficiary: person("patient-003"),
    period: { start: "2025-01-01T10:15:00Z", end: "2025-12-31T12:15:00Z" },
  },
];
