/*
 * Turns the description of one test into a ServiceRequest and, if there are results, the
 * Observations and DiagnosticReport that answer it. testOrder is the entry point and calls
 * reportOf for the results. The order, the report and the observations are linked by names built
 * from the test's number, so that number must be unique among the tests of one owner. assignedTo
 * is also used by treatments.ts, for pharmacies.
 */
import type { Extension, ServiceRequest } from "fhir/r4";
import { FHIR_SYSTEM, SERVICE_REQUEST } from "#/fhir/constants";
import {
  interpretationConcept,
  interpretationFromRange,
  qualitativeConcept,
  referenceRange,
} from "#/fhir/observationValues";
import { ucumQuantity } from "#/fhir/units";
import type { ResourceOf, StoredResource } from "../../storage";
import { coded, concept, snomed } from "../coded";
import { type Owner, organization, role } from "./owner";

/**
 * An extension that nests two others: the organization, and whether it has accepted. The number is
 * the organization's, not the order's.
 */
export const assignedTo = (number: string, isAccepted: boolean): Extension => ({
  url: "assigned-provider",
  extension: [
    { url: "ref", valueReference: organization(number) },
    { url: "accepted", valueBoolean: isAccepted },
  ],
});

interface Measured {
  code: string;
  value: number;
  unit: string;
  /**
   * Either bound may be left out; both are handed on as they are to the range and to the
   * interpretation.
   */
  low?: number;
  high?: number;
}
/** A finding that is a word: present or absent, as SNOMED CT codes it. */
interface Seen {
  code: string;
  seen: string;
  note: string;
}

interface Report {
  results: (Measured | Seen)[];
  conclusion: string;
  /** Id of the catalogue's condition. */
  finding?: string;
}

export interface Test {
  number: string;
  code: string;
  day: number;
  isImaging?: boolean;
  /**
   * Status of the order itself, "active" when left out. The workflow below is a separate value
   * that goes into an extension.
   */
  status?: ServiceRequest["status"];
  workflow?: string;
  laboratory?: string;
  instruction: string;
  visit?: string;
  report?: Report;
}

/**
 * Builds the answer to a test, or nothing if there is no report yet. Results are dated one day
 * after the order: for day -6 the observations are taken on day -5 at 08:30 and issued with the
 * report at 16:00.
 */
function reportOf(owner: Owner, { number, code, day, isImaging, report }: Test): StoredResource[] {
  if (!report) return [];
  const { id, subject, days, to } = owner;
  const issued = days.at(day + 1, "16:00");
  const category = isImaging
    ? concept("imaging", "Imaging", FHIR_SYSTEM.OBSERVATION_CATEGORY)
    : concept("laboratory", "Laboratory", FHIR_SYSTEM.OBSERVATION_CATEGORY);
  // Counts from one, so the third result of test 002 is "result-002-3". The observations and the
  // report's references both use this function, which keeps them in step.
  const nameOf = (index: number) => `result-${number}-${index + 1}`;
  const observations = report.results.map((result, index): ResourceOf<"Observation"> => {
    const common = {
      resourceType: "Observation" as const,
      id: id(nameOf(index)),
      status: "final" as const,
      category: [category],
      code: coded(result.code),
      subject,
      effectiveDateTime: days.at(day + 1, "08:30"),
      issued,
    };
    // The presence of the key "seen" tells a finding in words from a measured value, and narrows
    // the type for both branches.
    if ("seen" in result)
      return {
        ...common,
        valueCodeableConcept: qualitativeConcept(result.seen),
        note: [{ text: result.note }],
      };
    const { value, unit, low, high } = result;
    // Haemoglobin of 11.2 with a range of 12 to 16 is judged here against those bounds. If no
    // interpretation comes back, the field is left out.
    const interpretation = interpretationConcept(interpretationFromRange(value, low, high));
    return {
      ...common,
      valueQuantity: ucumQuantity(value, unit),
      referenceRange: referenceRange(low, high, unit),
      ...(interpretation && { interpretation: [interpretation] }),
    };
  });
  return [
    ...observations,
    {
      resourceType: "DiagnosticReport",
      id: id(`diagnosticreport-${number}`),
      status: "final",
      category: [category],
      code: coded(code),
      subject,
      issued,
      resultsInterpreter: [{ reference: "Practitioner/practitioner-008" }],
      result: observations.map((_observation, index) => to("Observation", nameOf(index))),
      conclusion: report.conclusion,
      ...(report.finding && { conclusionCode: [coded(report.finding)] }),
    },
  ];
}

/**
 * Builds the order and puts any results before it. The same details.report decides whether the
 * report exists and whether the order links to it, so an unanswered order never points at a
 * missing report.
 */
export function testOrder(owner: Owner, details: Test): StoredResource[] {
  const {
    number,
    code,
    day,
    isImaging,
    status = "active",
    workflow,
    laboratory,
    instruction,
    visit,
  } = details;
  const { id, subject, days, to } = owner;
  // The order's category comes from SERVICE_REQUEST, unlike the observation category that reportOf
  // picks from the same flag.
  const category = isImaging
    ? snomed(SERVICE_REQUEST.IMAGING_STUDY, "Imaging")
    : snomed(SERVICE_REQUEST.LAB_ANALYSIS, "Analyse de laboratoire");
  return [
    ...reportOf(owner, details),
    {
      resourceType: "ServiceRequest",
      id: id(`servicerequest-${number}`),
      status,
      intent: "order",
      priority: "routine",
      category: [category],
      code: coded(code),
      subject,
      ...(visit && { encounter: to("Encounter", visit) }),
      requester: role("004"),
      authoredOn: days.at(day, "09:25"),
      patientInstruction: instruction,
      extension: [
        ...(workflow ? [{ url: "status", valueCode: workflow }] : []),
        ...(laboratory ? [assignedTo(laboratory, true)] : []),
        { url: "coverage", valueReference: to("Coverage", "coverage-001") },
        ...(details.report
          ? [{ url: "results", valueReference: to("DiagnosticReport", `diagnosticreport-${number}`) }]
          : []),
      ],
    },
  ];
}
