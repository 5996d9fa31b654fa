/*
 * Draws the consultation page from what useConsultation returns without arguments; the screen
 * holds no state of its own.
 */
import { ConsultationBody } from "#/components/clinical/ConsultationBody";
import { Container } from "#/components/foundation/Container";
import type { Screen } from "../../screen";
import { useConsultation } from "./useConsultation";

const Documenting = () => (
  <Container>
    <ConsultationBody {...useConsultation()} />
  </Container>
);

export const screen: Screen = { title: "Consultation", tenants: ["ehr"], Component: Documenting };
