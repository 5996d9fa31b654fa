import type { CodeableConcept, Patient } from "fhir/r4";
import type { Routes } from "../backend";
import { badRequest, HttpError } from "../httpError";
import { ownRecords, patientCaller } from "./ownRecords";
import { textPdf } from "./pdf";
import { recordDataOf } from "./recordData";

/** Lists of a record that repeat entries of another one. */
const PARTS = new Set(["symptoms", "diagnoses", "illnesses"]);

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
  },
};

interface Entry {
  code?: CodeableConcept;
  vaccineCode?: CodeableConcept;
  medicationCodeableConcept?: CodeableConcept;
  relationship?: CodeableConcept;
  reasonCode?: CodeableConcept[];
  valueQuantity?: { value?: number; unit?: string };
  effectiveDateTime?: string;
  authoredOn?: string;
  recordedDate?: string;
  created?: string;
  period?: { start?: string };
}

function lineOf(entry: Entry) {
  const { code, vaccineCode, medicationCodeableConcept, relationship, reasonCode, valueQuantity } = entry;
  const concept = code ?? vaccineCode ?? medicationCodeableConcept ?? relationship ?? reasonCode?.at(-1);
  const date = [
    entry.effectiveDateTime,
    entry.authoredOn,
    entry.recordedDate,
    entry.created,
    entry.period?.start,
  ].find((value) => typeof value === "string");
  const value = valueQuantity && `${valueQuantity.value} ${valueQuantity.unit ?? ""}`;
  return `- ${[date?.slice(0, 10), concept?.text ?? concept?.coding?.[0]?.display, value].filter(Boolean).join("  ")}`;
}

const nameOf = ({ name: [name] = [] }: Patient) => [...(name?.given ?? []), name?.family].join(" ");

/** Taking one's data along, and leaving. */
export const accountRoutes: Routes = (api, backend) => {
  const { storage, accounts, sessions, codes } = backend;

  api.get<{ Querystring: { format?: string; language?: string; patients?: string } }>(
    "/patient/export",
    (request, reply) => {
      const { patientIds, checkOpen } = ownRecords(backend, request);
      const { format, language = "en", patients } = request.query;
      const wanted = patients ? patients.split(",") : patientIds;
      wanted.forEach(checkOpen);
      const records = wanted.flatMap((id) => {
        const patient = storage.read("Patient", id);
        if (!patient) return [];
        const lists = Object.entries(recordDataOf(storage, id)).filter(([name]) => !PARTS.has(name));
        return { patient, lists: lists.filter(([, list]) => list.length) };
      });
      if (format === "json") {
        const resources = records.flatMap(({ patient, lists }) => [
          patient,
          ...lists.flatMap(([, list]) => list),
        ]);
        reply.header("content-disposition", 'attachment; filename="talvo-export.json"');
        return {
          resourceType: "Bundle",
          type: "collection",
          entry: resources.map((resource) => ({ resource })),
        };
      }
      if (format !== "pdf") throw badRequest("format must be json or pdf");
      const headings = HEADINGS[language === "fr" ? "fr" : "en"];
      const lines = records.flatMap(({ patient, lists }) => [
        `${nameOf(patient)}  ${patient.birthDate ?? ""}`,
        ...lists.flatMap(([name, list]) => ["", headings[name], ...(list as Entry[]).map(lineOf)]),
        "",
        "",
      ]);
      reply
        .type("application/pdf")
        .header("content-disposition", 'attachment; filename="talvo-export.pdf"')
        .send(textPdf(lines));
      return reply;
    },
  );

  api.post("/patient/account/deletion-code", (request) => {
    const { id, phone } = patientCaller(request);
    return { success: true, ...codes.send("account-deletion", id, phone, id) };
  });

  // Facilities keep the records, as the law asks of them.
  api.delete<{ Body: { code?: unknown } | null }>("/patient/account", (request) => {
    const { id } = patientCaller(request);
    const code = request.body?.code;
    if (typeof code !== "string" || !codes.redeem("account-deletion", id, code, id))
      throw new HttpError(422, "invalid_code");
    storage.transaction(() => {
      sessions.closeAll(id);
      accounts.delete(id);
    });
    return { success: true };
  });
};
