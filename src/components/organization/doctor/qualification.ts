import type { PractitionerQualification } from "fhir/r4";
import { readDate } from "#/fhir/dates";

export const NEW_QUALIFICATION: PractitionerQualification = {
  code: { text: "", coding: [{ display: "" }] },
  issuer: { display: "" },
  period: { start: "", end: "" },
};

/** Records of other systems hold whole dates; what was typed here is the year itself. */
export const yearOf = (date = "") => (readDate(date) ? date.slice(0, 4) : date);

export const qualificationEntries = ({ code, issuer, period }: PractitionerQualification) => ({
  diploma: code.coding?.[0]?.display ?? code.text ?? "",
  university: issuer?.display ?? "",
  startYear: yearOf(period?.start),
  endYear: yearOf(period?.end),
});

type QualificationEntries = ReturnType<typeof qualificationEntries>;

/** Another diploma or school isn't the one that the old code or reference names. */
export function withEntries(
  qualification: PractitionerQualification,
  entries: QualificationEntries,
): PractitionerQualification {
  const stored = qualificationEntries(qualification);
  const { diploma, university, startYear, endYear } = entries;
  const years = {
    ...(startYear !== stored.startYear && { start: startYear }),
    ...(endYear !== stored.endYear && { end: endYear }),
  };
  return {
    ...qualification,
    ...(diploma !== stored.diploma && { code: { text: diploma, coding: [{ display: diploma }] } }),
    ...(university !== stored.university && { issuer: { display: university } }),
    ...(Object.keys(years).length > 0 && { period: { ...qualification.period, ...years } }),
  };
}
