/*
 * Flattens the report and results of a test into entries for editing, and writes changed entries
 * back into a copy of the test. Reading first settles which report counts, the one embedded in the
 * "results" extension or a contained one, and then takes the results that belong to it. Writing
 * starts from the same reading, lays the changes over that report and puts report, results and all
 * other contained resources into the copy. The extension itself isn't touched.
 */
import type {
  Attachment,
  CodeableConcept,
  DiagnosticReport,
  DiagnosticReportMedia as Media,
  Observation,
  ServiceRequest,
} from "fhir/r4";
import { embedded, type Resolved } from "#/components/cards/resolved";
import { requestCategory } from "#/fhir/categories";
import { compareObjects } from "#/fhir/compare";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { withoutAbsent } from "#/fhir/withoutAbsent";

/** A test's report as it is edited. */
export interface ReportEntries {
  /** Id of the practitioner. */
  interpreter: string;
  name: string;
  /**
   * The complete list: when written back, a stored result whose id is missing here counts as
   * removed.
   */
  results: Observation[];
  attachments: Attachment[];
  /**
   * May be undefined, as may the two below. Given as a change, undefined clears the stored value,
   * whereas a missing key keeps it.
   */
  findings?: CodeableConcept[];
  conclusion?: string;
  issued?: Attachment[];
}

export const isImagingTest = (test: ServiceRequest) =>
  requestCategory(test) === SERVICE_REQUEST.IMAGING_STUDY;

/**
 * Takes the first report if there are several.
 */
const containedReport = ({ contained = [] }: ServiceRequest) =>
  contained.find((resource): resource is DiagnosticReport => resource.resourceType === "DiagnosticReport");

const containedResults = ({ contained = [] }: ServiceRequest) =>
  contained.filter((resource): resource is Observation => resource.resourceType === "Observation");

/** The report that the server links to, unless the test holds a later version of it. */
export function reportOf(test: ServiceRequest): DiagnosticReport | undefined {
  const linked = embedded<DiagnosticReport>(getExtension(test, "results")?.valueReference);
  const contained = containedReport(test);
  // The contained report wins only if its id equals that of the linked one: "r" and "r" give the
  // contained one, "r" and "x" the linked one. Without a link the contained one is all there is.
  return linked && (!linked.id || linked.id !== contained?.id) ? linked : contained;
}

function resultsOf(test: ServiceRequest, report = reportOf(test)): Observation[] {
  // Contained results come first only if the contained report was chosen, which is checked by
  // identity. Otherwise those embedded in the linked report do, and contained ones are the
  // fallback.
  const contained = containedResults(test);
  // They are written beside the report, which may still name the earlier ones.
  if (contained.length > 0 && report === containedReport(test)) return contained;
  // A result that is a mere reference, with nothing embedded, is passed over.
  const linked = (report?.result ?? []).flatMap((result) => embedded<Observation>(result) ?? []);
  return linked.length > 0 ? linked : contained;
}

/**
 * "Practitioner/p" gives "p". Without a slash lastIndexOf gives -1, so the slice starts at 0 and
 * the whole text is returned.
 */
const idOf = (reference = "") => reference.slice(reference.lastIndexOf("/") + 1);

const mediaContent = (media: Media) => embedded<{ content?: Attachment }>(media.link)?.content;

/**
 * Without a report the interpreter is "" and the attachments are empty, while findings, conclusion
 * and issued stay undefined.
 */
export function readReport(test: ServiceRequest): ReportEntries {
  const report = reportOf(test);
  return {
    interpreter: idOf(report?.resultsInterpreter?.[0]?.reference),
    name: codeableConceptDisplay(report?.code),
    results: resultsOf(test, report),
    attachments: (report?.media ?? []).flatMap((media) => mediaContent(media) ?? []),
    findings: report?.conclusionCode,
    conclusion: report?.conclusion,
    issued: report?.presentedForm,
  };
}

/** The test with what was changed of its report and results. Everything else that it holds stays. */
export function withReport(test: ServiceRequest, changes: Partial<ReportEntries>): ServiceRequest {
  const stored = reportOf(test);
  const before = readReport(test);
  // Name and results fall back to what is stored, so leaving them out clears nothing. The rest
  // holds findings, conclusion and issued only where they were given.
  const { interpreter, name = before.name, results = before.results, attachments, ...fields } = changes;
  // Compared by id, so a result with a corrected value isn't taken for a removed one.
  const removed = before.results.filter(({ id }) => !results.some((result) => result.id === id));

  // The stored report is spread first and the lines after it override it. The code keeps its
  // codings only while the name is the same; another name leaves just a text. An empty interpreter
  // keeps the stored one. The checks with `in` tell an entry cleared to undefined from one that
  // wasn't changed.
  const report: DiagnosticReport = withoutAbsent({
    ...stored,
    resourceType: "DiagnosticReport",
    status: "registered",
    code: stored?.code && name === before.name ? stored.code : { text: name },
    ...(interpreter && { resultsInterpreter: [{ reference: `Practitioner/${interpreter}` }] }),
    result: stored?.result?.filter((result) => !removed.some(({ id }) => isReferenceTo(result, id))),
    ...("conclusion" in fields && { conclusion: fields.conclusion }),
    ...("findings" in fields && { conclusionCode: fields.findings }),
    ...("issued" in fields && { presentedForm: fields.issued }),
    ...(attachments && { media: changedMedia(stored?.media, attachments) }),
  });
  // Report and results are written anew below, so the old ones are left out here to avoid having
  // them twice.
  const others = (test.contained ?? []).filter(
    ({ resourceType }) => resourceType !== "DiagnosticReport" && resourceType !== "Observation",
  );
  return { ...test, contained: [report, ...results, ...others] };
}

/**
 * An id may match the end of the reference or the embedded resource. An undefined id matches
 * nothing, so it can't remove entries that lack one too.
 */
const isReferenceTo = (result: { reference?: string }, id?: string) =>
  id !== undefined && (idOf(result.reference) === id || embedded<Observation>(result)?.id === id);

/** Images that are elsewhere have no content here to be edited, and stay. */
function changedMedia(stored: Media[] = [], attachments: Attachment[]): Media[] {
  const elsewhere = stored.filter((media) => !mediaContent(media));
  // An image whose content is unchanged keeps its stored entry with whatever else that holds; only
  // new content gets a new medium. A stored image missing from the attachments is dropped.
  const listed = attachments.map((content) => {
    const link: Resolved<object> = { resource: { resourceType: "Media", status: "completed", content } };
    return stored.find((media) => compareObjects(mediaContent(media), content)) ?? { link };
  });
  return [...elsewhere, ...listed];
}
