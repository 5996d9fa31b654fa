import type { PractitionerQualification } from "fhir/r4";

export const NEW_QUALIFICATION: PractitionerQualification = {
  code: { text: "", coding: [{ display: "" }] },
  issuer: { display: "" },
  period: { start: "", end: "" },
};

/** The years stand as they were typed. */
export const qualificationEntries = ({ code, issuer, period }: PractitionerQualification) => ({
  diploma: code.coding?.[0]?.display ?? code.text ?? "",
  university: issuer?.display ?? "",
  startYear: period?.start ?? "",
  endYear: period?.end ?? "",
});

export type QualificationEntries = ReturnType<typeof qualificationEntries>;

/** Another diploma or school isn't the one that the old code or reference names. */
export function withEntries(
  qualification: PractitionerQualification,
  entries: QualificationEntries,
): PractitionerQualification {
  const stored = qualificationEntries(qualification);
  const { diploma, university, startYear, endYear } = entries;
  return {
    ...qualification,
    ...(diploma !== stored.diploma && { code: { text: diploma, coding: [{ display: diploma }] } }),
    ...(university !== stored.university && { issuer: { display: university } }),
    ...((startYear !== stored.startYear || endYear !== stored.endYear) && {
      period: { ...qualification.period, start: startYear, end: endYear },
    }),
  };
}
