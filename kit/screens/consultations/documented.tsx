/*
 * Opens a consultation that already contains many records, gathered once when the module loads.
 * Each list is cut to three before coverages, questionnaires and plan definitions are dropped.
 */
import type { Encounter, FhirResource } from "fhir/r4";
import { useState } from "react";
import { ConsultationBody } from "#/components/clinical/consultation/ConsultationBody";
import { Container } from "#/components/foundation/Container";
import { recordOf } from "../../host/memory";
import { patientRecord, useConsultation } from "../../host/useConsultation";
import type { Screen } from "../../screen";

/** Three records of each kind, as a long consultation ends up with. */
const recorded = Object.values(patientRecord())
  .flatMap((list) => (Array.isArray(list) ? list.slice(0, 3) : []) as FhirResource[])
  .filter(({ resourceType }) => !["Coverage", "Questionnaire", "PlanDefinition"].includes(resourceType));

function Documented() {
  // The copy lives in this component's state, so edits made through setConsultation are gone once
  // the page is left. Dropping the period removes both start and end.
  const [consultation, setConsultation] = useState<Encounter>(() => ({
    ...recordOf("Encounter", "encounter-021"),
    period: undefined,
    contained: recorded,
  }));
  return (
    <Container>
      <ConsultationBody {...useConsultation(consultation, setConsultation)} />
    </Container>
  );
}

export const screen: Screen = { title: "Long consultation", tenants: ["ehr"], Component: Documented };
