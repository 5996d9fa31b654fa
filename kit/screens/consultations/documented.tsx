import type { FhirResource } from "fhir/r4";
import { ConsultationBody } from "#/components/clinical/ConsultationBody";
import { Container } from "#/components/foundation/Container";
import type { Screen } from "../../screen";
import { patientRecord, useConsultation } from "./useConsultation";

/** Three records of each kind, as a long consultation ends up with. */
const recorded = Object.values(patientRecord())
  .flatMap((list) => (Array.isArray(list) ? list.slice(0, 3) : []) as FhirResource[])
  .filter(({ resourceType }) => !["Coverage", "Questionnaire", "PlanDefinition"].includes(resourceType));

const Documented = () => (
  <Container>
    <ConsultationBody {...useConsultation(recorded)} />
  </Container>
);

export const screen: Screen = { title: "Long consultation", tenants: ["ehr"], Component: Documented };
