/*
 * Shows a summary of the patient's medical history. The five lists come from one patient record,
 * and each is wrapped in an object with a data field, the shape in which the summary takes its
 * sections.
 */
import { Container } from "#/components/foundation/Container";
import { Summary } from "#/features/records/history/SectionSummary";
import { patientRecord } from "../../host/useConsultation";
import type { Screen } from "../../screen";

function History() {
  const { illnesses, procedures, observations, allergies, familyHistory } = patientRecord();
  return (
    <Container>
      <Summary
        conditions={{ data: illnesses }}
        procedures={{ data: procedures }}
        observations={{ data: observations }}
        allergies={{ data: allergies }}
        familyMemberHistory={{ data: familyHistory }}
      />
    </Container>
  );
}

export const screen: Screen = { title: "Medical history", tenants: ["patient", "ehr"], Component: History };
