/*
 * Shows a finished visit the way a medical record does, read from one stored encounter and a
 * patient's records. The records are linked to the encounter here, and ConsultationBody gets them
 * as plain data, without callbacks.
 */
import type { FhirResource } from "fhir/r4";
import { useState } from "react";
import { ConsultationBody } from "#/components/clinical/consultation/ConsultationBody";
import { Container } from "#/components/foundation/Container";
import { createReference } from "#/fhir/references";
import { recordOf } from "../../host/memory";
import { resolvedConsultation } from "../../host/resolved";
import { patientRecord } from "../../host/useConsultation";
import type { Screen } from "../../screen";

/**
 * Resolved once at module load, and shared by the page and the references in madeHere.
 */
const consultation = resolvedConsultation(recordOf("Encounter", "encounter-002"));

/** The demo's records don't say in which consultation they were made. */
const madeHere = <Item extends FhirResource>(list: Item[] = []) =>
  list.map((item) => ({ ...item, status: "registered", encounter: createReference(consultation) }) as Item);

function PastConsultation() {
  // The initializer runs once, so the page keeps the same data object across renders.
  const [data] = useState(() => {
    const record = patientRecord();
    // The later keys replace those spread from the record. A missing list becomes an empty one,
    // and lists not named here stay unlinked.
    return {
      ...record,
      consultation,
      vitalSigns: madeHere(record.vitalSigns?.slice(0, 4)),
      symptoms: madeHere(record.symptoms?.slice(0, 2)),
      diagnoses: madeHere(record.diagnoses),
      medicationRequests: madeHere(record.medicationRequests),
      labRequests: madeHere(record.labRequests),
    };
  });
  return (
    <Container detail>
      <ConsultationBody medicalRecord data={data} />
    </Container>
  );
}

export const screen: Screen = {
  title: "Past consultation",
  tenants: ["patient", "ehr"],
  Component: PastConsultation,
};
