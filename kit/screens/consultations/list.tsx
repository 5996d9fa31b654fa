import type { Encounter } from "fhir/r4";
import { useState } from "react";
import { ConsultationForm } from "#/components/clinical/ConsultationForm";
import {
  ConsultationListItem,
  type ConsultationListItemProps,
} from "#/components/clinical/ConsultationListItem";
import { Container } from "#/components/foundation/Container";
import { List } from "#/components/lists/List";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

/** A card on its own, as lists draw them, with the page's callbacks. */
function Card(card: ConsultationListItemProps) {
  const { onUpdate } = useHost("Encounter");
  const patients = useHost("Patient");
  return <ConsultationListItem {...card} onUpdate={onUpdate} onSavePatient={patients.onUpdate} />;
}

function Consultations() {
  const { data, onAdd } = useHost("Encounter");
  const { data: patients, onAdd: createPatient } = useHost("Patient");
  const coverages = useHost("Coverage").data;
  const [isAdding, setIsAdding] = useState(false);

  const coveragesOf = (id = "") =>
    makeOptionsById(coverages.filter(({ beneficiary }) => beneficiary?.reference === `Patient/${id}`));
  const save = async (consultation: Encounter) => !!(await onAdd(consultation));

  return (
    <Container scrollEnabled>
      <List data={data} CardComponent={Card} onAdd={() => setIsAdding(true)} />
      <ConsultationForm
        show={isAdding}
        setShow={setIsAdding}
        onSave={save}
        patientList={patients}
        onCreatePatient={async (patient) => (await createPatient(patient)) ?? false}
        patientCoverageOptions={Object.fromEntries(patients.map(({ id = "" }) => [id, coveragesOf(id)]))}
      />
    </Container>
  );
}

export const screen: Screen = { title: "Consultations", tenants: ["ehr"], Component: Consultations };
