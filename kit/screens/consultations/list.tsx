/*
 * Lists consultations, adds new ones and opens one for documentation. Records come from useHost,
 * and the opened consultation is found by id in the same list, so saved changes come back through
 * it. Cards on the list can also change a consultation, by way of keepRecord.
 */
import type { Encounter } from "fhir/r4";
import { useState } from "react";
import { Consultation } from "#/components/clinical/clinicalCards";
import { ConsultationBody } from "#/components/clinical/consultation/ConsultationBody";
import { ConsultationForm } from "#/components/clinical/consultation/ConsultationForm";
import {
  ConsultationListItem,
  type ConsultationListItemProps,
} from "#/components/clinical/consultation/ConsultationListItem";
import { Container } from "#/components/foundation/Container";
import { List } from "#/components/lists/List";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { isConsultationEnded } from "#/fhir/consultationStatus";
import { fetch } from "#/services/fetch";
import { keepRecord, recordOf } from "../../host/memory";
import { answerLater } from "../../host/pace";
import { finishConsultation, useConsultation } from "../../host/useConsultation";
import { useHost } from "../../host/useHost";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";

/** A card on its own, as lists draw them, with the page's callbacks. */
function Card(card: ConsultationListItemProps) {
  const patients = useHost("Patient");
  // A consultation set to finished passes through finishConsultation before it is kept; any other
  // status is kept as it came.
  const update = (changed: Encounter) =>
    fetch(() =>
      answerLater(() => keepRecord(changed.status === "finished" ? finishConsultation(changed) : changed)),
    );
  return <ConsultationListItem {...card} onUpdate={update} onSavePatient={patients.onUpdate} />;
}

/** The demo's consultations all have an end, even those that are still to come. */
const withoutEnd = (consultation: Encounter): Encounter =>
  isConsultationEnded(consultation)
    ? consultation
    : { ...consultation, period: { start: consultation.period?.start } };

function Opened({ consultation, onClose }: { consultation: Encounter; onClose: () => void }) {
  const { id = "" } = consultation;
  // The hook gets the consultation without its end, but a change is applied to the record read
  // back from memory by id. The end hidden for display is therefore still in the stored record,
  // unless the change itself removes it.
  const host = useConsultation(withoutEnd(consultation), (change) =>
    keepRecord(change(recordOf("Encounter", id))),
  );
  return (
    <Container>
      <BackButton list="consultations" onPress={onClose} />
      <ConsultationBody {...host} />
    </Container>
  );
}

function Consultations() {
  const { data, onAdd } = useHost("Encounter");
  const { data: patients, onAdd: createPatient } = useHost("Patient");
  const coverages = useHost("Coverage").data;
  const [isAdding, setIsAdding] = useState(false);

  // Matches by full reference: for id 7, the coverages whose beneficiary is Patient/7.
  const coveragesOf = (id = "") =>
    makeOptionsById(coverages.filter(({ beneficiary }) => beneficiary?.reference === `Patient/${id}`));
  const [openedId, setOpenedId] = useState<string>();
  const opened = data.find(({ id }) => id === openedId);

  // This return has to stay below the hooks above, since React needs the same hooks in the same
  // order on every render.
  if (opened) return <Opened consultation={opened} onClose={() => setOpenedId(undefined)} />;
  // The list takes Card as a component and not as an element, so Card can call hooks for itself.
  // The form gets an entry of coverage options for every patient, even one without coverages.
  return (
    <Container scrollEnabled>
      <List
        data={data}
        CardComponent={Card}
        searchedTexts={Consultation.texts}
        onAdd={() => setIsAdding(true)}
        onDetail={({ id }) => setOpenedId(id)}
      />
      <ConsultationForm
        show={isAdding}
        setShow={setIsAdding}
        onSave={onAdd}
        patientList={patients}
        onCreatePatient={createPatient}
        patientCoverageOptions={Object.fromEntries(patients.map(({ id = "" }) => [id, coveragesOf(id)]))}
      />
    </Container>
  );
}

export const screen: Screen = { title: "Consultations", tenants: ["ehr"], Component: Consultations };
