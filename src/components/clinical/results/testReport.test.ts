/*
 * Checks how changes are written into a test and read back, starting from a report that is
 * embedded in the "results" extension and not contained. One test corrects a result, drops another
 * and changes the conclusion; the other changes the name, the interpreter and the images.
 */
import type { DiagnosticReport, ImagingStudy, Observation, ServiceRequest } from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { getExtension } from "#/fhir/extensions";
import { readReport, withReport } from "./testReport";

/**
 * The id matters most here, because results are matched by it and not by content.
 */
const finding = (id: string, valueString: string): Observation => ({
  resourceType: "Observation",
  id,
  status: "final",
  code: { text: "Malaria smear" },
  valueString,
});
/**
 * Neither a report nor an observation, so it has to survive each write.
 */
const study: ImagingStudy = { resourceType: "ImagingStudy", id: "s", status: "available", subject: {} };
const first = finding("o1", "positive");
const second = finding("o2", "12");
const report: DiagnosticReport = {
  resourceType: "DiagnosticReport",
  id: "r",
  status: "final",
  code: { coding: [{ code: "30164-1" }], text: "Blood smear" },
  issued: "2025-01-21",
  resultsInterpreter: [{ reference: "Practitioner/p", display: "Dr Ngo" }],
  result: [first, second].map((resource): Resolved<Observation> => ({ resource })),
  media: [{ link: { reference: "Media/elsewhere" } }],
  conclusion: "Malaria",
};
/** As the server gives it: the report is linked to. */
const examination: ServiceRequest = {
  resourceType: "ServiceRequest",
  status: "completed",
  intent: "order",
  subject: {},
  extension: [{ url: "results", valueReference: { resource: report } as object }],
  contained: [study],
};

test("a saved report holds what was changed, and reads back as it was typed", () => {
  const corrected = { ...first, valueString: "negative" };
  // The list of results is complete: "o2" isn't in it and so counts as removed, while "o1" stays
  // with another value.
  const saved = withReport(examination, { conclusion: "No malaria", results: [corrected] });
  // The report's own `result` loses "o2" but still embeds the earlier "o1". The corrected one
  // stands beside the report.
  expect(saved.contained).toEqual([
    { ...report, status: "registered", conclusion: "No malaria", result: [{ resource: first }] },
    corrected,
    study,
  ]);
  // The extension still holds the old report. Reading prefers the contained one, because both have
  // the id "r", and so gives "negative".
  expect(getExtension(saved, "results")).toEqual(getExtension(examination, "results"));
  expect(readReport(saved)).toMatchObject({ conclusion: "No malaria", results: [corrected] });
});

test("another name takes the place of the report's code, and added images stand beside those elsewhere", () => {
  const image = { title: "scan.png", contentType: "image/png", data: "AA==" };
  // Results aren't among the changes, so the stored ones are written again. The report comes first
  // in `contained`.
  const [saved] =
    withReport(examination, { name: "Smear", interpreter: "q", attachments: [image] }).contained ?? [];
  // The coding for the old name is gone, and the medium without embedded content precedes the
  // added image.
  expect(saved).toMatchObject({
    code: { text: "Smear" },
    resultsInterpreter: [{ reference: "Practitioner/q" }],
    media: [
      { link: { reference: "Media/elsewhere" } },
      { link: { resource: { resourceType: "Media", status: "completed", content: image } } },
    ],
  });
});
