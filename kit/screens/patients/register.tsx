/*
 * Shows the patients as a list and, once one is opened, that patient's demographics instead. In a
 * facility, the patient with the STRANGER identifier is left out of the list until a save from the
 * add form succeeds for them.
 */
import type { Patient } from "fhir/r4";
import { useState } from "react";
import { Container } from "#/components/foundation/Container";
import { Demographics } from "#/components/patients/Demographics";
import { PatientAdd } from "#/components/patients/PatientAdd";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { PatientManagementList } from "#/features/patients/PatientManagementList";
import { resourceIdentifier } from "#/fhir/identifiers";
import { onSearchPatient } from "#/services/facility/facilityData";
import { useHost } from "../../host/useHost";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";

/** A patient who has a record on the platform and was never in this facility. */
const STRANGER = "20250101-003";

/** A facility's patients; a patient's own and their dependents' records. */
function Register() {
  const isFacility = useConfig().type === "ehr";
  const { fhirSync } = useClient();
  const { data, onSave, onDelete } = useHost("Patient");
  // Only the id is kept, and the patient is looked up at each render. An edit therefore shows at
  // once, and a deleted patient leads back to the list.
  const [openedId, setOpenedId] = useState<string>();
  const [isAdding, setIsAdding] = useState(false);
  const [isStrangerHere, setIsStrangerHere] = useState(false);
  // The search is in data, not in the filtered patients, so the add form can open the stranger
  // too.
  const opened = data.find(({ id }) => id === openedId);
  // With three patients, one of them the stranger, a facility lists two and passes two ids to the
  // form as existing; after enrolment it is three.
  const patients =
    isFacility && !isStrangerHere ? data.filter((patient) => resourceIdentifier(patient) !== STRANGER) : data;

  async function enrol(patient: Patient) {
    const saved = await onSave(patient);
    // A failed save gives no record, so the stranger stays hidden.
    if (saved && resourceIdentifier(saved) === STRANGER) setIsStrangerHere(true);
    return saved;
  }

  // This return must stay below the hooks, which React needs to run in the same order at each
  // render.
  if (opened) {
    return (
      <Container scrollEnabled>
        <BackButton list="patients" onPress={() => setOpenedId(undefined)} />
        <Demographics patient={opened} onSave={onSave} />
      </Container>
    );
  }
  return (
    <>
      <PatientManagementList
        data={patients}
        onAdd={() => setIsAdding(true)}
        onDetail={({ id }) => setOpenedId(id)}
        onDelete={onDelete}
      />
      <PatientAdd
        show={isAdding}
        setShow={setIsAdding}
        existing={patients.flatMap(({ id }) => id ?? [])}
        onSearch={onSearchPatient(fhirSync)}
        onOpen={({ id }) => setOpenedId(id)}
        onSave={enrol}
      />
    </>
  );
}

export const screen: Screen = { title: "Patients", tenants: ["ehr", "patient"], Component: Register };
