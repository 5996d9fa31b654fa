/*
 * Answers one GET request with the records a patient may open, either as a FHIR Bundle or as a PDF
 * of text lines. Both formats share the first half: the wanted ids are checked, then each stored
 * patient is read together with the lists that hold something. For JSON the resources are
 * flattened, joined by the Medication records they refer to and freed of their addition names. For
 * PDF the lists become headed lines in the chosen language, which has to be set before the lines
 * are made. Loading the module fills the French labels and sets the global dayjs locale, ahead of
 * the first request.
 */
import dayjs from "dayjs";
import british from "dayjs/locale/en-gb";
import type { FhirResource, MedicationRequest, Patient } from "fhir/r4";
import { withoutAdditionName } from "#/fhir/additionName";
import { fhirContext } from "#/fhir/context";
import { fillFrenchLabels } from "#/fhir/localizedCodes";
import { parseReference } from "#/fhir/references";
import { FRENCH_LABELS } from "#/fhir/valueSets/frenchLabels";
import { VACCINE_NAMES } from "#/fhir/valueSets/vaccineNames";
import { VALUE_SETS } from "#/fhir/valueSets/valueSets";
import type { Routes } from "../backend";
import { badRequest } from "../httpError";
import { ownRecords } from "./ownRecords";
import { textPdf } from "./pdf";
import { recordDataOf, recordsAbout } from "./recordData";
import { recordLines } from "./recordLines";

fillFrenchLabels(FRENCH_LABELS, VALUE_SETS, VACCINE_NAMES);

// Day before month, in both languages.
dayjs.locale(british);

/** Lists of a record that repeat entries of another one. */
const PARTS = new Set(["symptoms", "diagnoses", "illnesses"]);

/**
 * Keyed by the names of the record's lists, with reports, which the route adds itself. The lookup
 * has no fallback, so a new list needs an entry in both languages; the names in PARTS need none,
 * as they are filtered out first.
 */
const HEADINGS: Record<string, Record<string, string>> = {
  en: {
    coverages: "Coverages",
    carePlans: "Care plans",
    visionPrescriptions: "Optical prescriptions",
    consultations: "Consultations",
    observations: "Observations",
    conditions: "Conditions",
    familyHistory: "Family history",
    vitalSigns: "Vital signs",
    allergies: "Allergies",
    immunizations: "Immunizations",
    medicationRequests: "Medicines",
    procedures: "Procedures",
    hospitalizationRequests: "Hospitalizations",
    specialistReferrals: "Referrals",
    labRequests: "Laboratory tests",
    imaging: "Imaging",
    medicationStatements: "Reported medicines",
    reports: "Test reports",
  },
  fr: {
    coverages: "Couvertures",
    carePlans: "Plans de soins",
    visionPrescriptions: "Prescriptions optiques",
    consultations: "Consultations",
    observations: "Observations",
    conditions: "Maladies et symptômes",
    familyHistory: "Antécédents familiaux",
    vitalSigns: "Signes vitaux",
    allergies: "Allergies",
    immunizations: "Vaccinations",
    medicationRequests: "Médicaments",
    procedures: "Actes",
    hospitalizationRequests: "Hospitalisations",
    specialistReferrals: "Orientations",
    labRequests: "Analyses",
    imaging: "Imagerie",
    medicationStatements: "Médicaments déclarés",
    reports: "Comptes rendus d'examens",
  },
};

/**
 * Takes the first name entry alone: given ["Léa"] and family "ESSOMBA" make "Léa ESSOMBA". A
 * patient without a name gives an empty text, since join writes nothing for undefined.
 */
const nameOf = ({ name: [name] = [] }: Patient) => [...(name?.given ?? []), name?.family].join(" ");

/** Taking one's data along. */
export const exportRoutes: Routes = (api, backend) => {
  const { storage } = backend;

  /** What the prescriptions name lies in records of its own, which belong to no patient. */
  function medicinesOf(records: readonly FhirResource[]) {
    // The cast lets every record be asked for this field. In FHIR a MedicationStatement can carry
    // it too, so reported medicines are followed like prescribed ones.
    const references = records.map((record) => (record as Partial<MedicationRequest>).medicationReference);
    const ids = references.flatMap((reference) => {
      const [type, id] = parseReference(reference);
      return type === "Medication" && id ? [id] : [];
    });
    // The Set keeps a medicine that several records name from being exported twice, and `?? []`
    // makes flatMap pass over an id that isn't stored.
    return [...new Set(ids)].flatMap((id) => storage.read("Medication", id) ?? []);
  }

  api.get<{ Querystring: { format?: string; language?: string; patients?: string } }>(
    "/patient/export",
    (request, reply) => {
      const { patientIds, checkOpen, answer } = ownRecords(backend, request);
      const { format, language = "en", patients } = request.query;
      // An empty parameter is falsy and counts like a missing one: all open records are meant.
      const wanted = patients ? patients.split(",") : patientIds;
      // Runs before any record is read. A single id that isn't open ends the whole export with
      // 404, rather than being left out silently.
      wanted.forEach(checkOpen);
      const records = wanted.flatMap((id) => {
        const patient = storage.read("Patient", id);
        if (!patient) return [];
        // No test is written out with its report, as the screens show it.
        const data = { ...recordDataOf(storage, id), reports: recordsAbout(storage, id)("DiagnosticReport") };
        const lists = Object.entries<FhirResource[]>(data).filter(([name]) => !PARTS.has(name));
        return { patient, lists: lists.filter(([, list]) => list.length) };
      });
      if (format === "json") {
        const listed = records.flatMap(({ patient, lists }) => [
          patient,
          ...lists.flatMap(([, list]) => list),
        ]);
        const resources = [...listed, ...medicinesOf(listed)];
        reply.header("content-disposition", 'attachment; filename="talvo-export.json"');
        return {
          resourceType: "Bundle",
          type: "collection",
          entry: resources.map((resource) => ({ resource: withoutAdditionName(resource) })),
        };
      }
      // A missing format ends here too. The ids were checked earlier, so a closed record gives its
      // 404 even when the format is wrong.
      if (format !== "pdf") throw badRequest("format must be json or pdf");
      // The language is state on an imported object, not an argument, so it must be set before the
      // headings are chosen and the lines made. No await follows, hence no other request comes in
      // between; adding one could mix languages.
      fhirContext.language = language === "fr" ? "fr" : "en";
      const headings = HEADINGS[fhirContext.language];
      const lines = records.flatMap(({ patient, lists }) => [
        `${nameOf(patient)}  ${patient.birthDate ?? ""}`,
        ...lists.flatMap(([name, list]) => ["", headings[name], ...recordLines(answer(list))]),
        "",
        "",
      ]);
      reply
        .type("application/pdf")
        .header("content-disposition", 'attachment; filename="talvo-export.pdf"')
        .send(textPdf(lines));
      // The body has already gone out through send, so the handler hands back the reply itself;
      // the JSON branch returns a plain value for Fastify to serialise.
      return reply;
    },
  );
};
