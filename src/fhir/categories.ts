import type { CodeableConcept, ServiceRequest } from "fhir/r4";
import { SERVICE_REQUEST } from "./constants";

/** All codes that a record is filed under, whichever system's stands first. */
export const categoriesOf = ({ category }: { category?: CodeableConcept | CodeableConcept[] }): string[] =>
  [category ?? []].flat().flatMap(({ coding = [] }) => coding.flatMap(({ code }) => code ?? []));

/** What else requests are filed under → the category that we have for it. */
const REQUEST_CATEGORIES: Record<string, string> = {
  ...Object.fromEntries(Object.values(SERVICE_REQUEST).map((code) => [code, code])),
  "394914008": SERVICE_REQUEST.IMAGING_STUDY,
  ...Object.fromEntries(
    ["RAD", "RUS", "CT", "NMR", "imaging", "LP29684-5"].map((code) => [code, SERVICE_REQUEST.IMAGING_STUDY]),
  ),
  "3457005": SERVICE_REQUEST.SPECIALIST_REFERRAL,
};

/** Each request has one of our four categories, or no list would show it: what says nothing else is a test. */
export function requestCategory(request: Pick<ServiceRequest, "category">): string {
  const known = categoriesOf(request).find((code) => Object.hasOwn(REQUEST_CATEGORIES, code));
  return known ? REQUEST_CATEGORIES[known] : SERVICE_REQUEST.LAB_ANALYSIS;
}

const TESTS: readonly string[] = [SERVICE_REQUEST.LAB_ANALYSIS, SERVICE_REQUEST.IMAGING_STUDY];

export const isTest = (request: ServiceRequest) => TESTS.includes(requestCategory(request));
