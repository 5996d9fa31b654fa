import { useState } from "react";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { Demographics } from "#/components/patients/Demographics";
import { PatientManagementList } from "#/features/patients/PatientManagementList";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

/** A facility's patients; a patient's own and their dependents' records. */
function Register() {
  const { data, onSave, onDelete } = useHost("Patient");
  const [openedId, setOpenedId] = useState<string>();
  const opened = data.find(({ id }) => id === openedId);
  if (!opened) {
    return <PatientManagementList data={data} onDetail={({ id }) => setOpenedId(id)} onDelete={onDelete} />;
  }
  return (
    <Container scrollEnabled>
      <Button
        type="clear"
        title="← All patients"
        onPress={() => setOpenedId(undefined)}
        containerStyle={{ alignSelf: "flex-start" }}
      />
      <Demographics patient={opened} onSave={onSave} />
    </Container>
  );
}

export const screen: Screen = { title: "Patients", tenants: ["ehr", "patient"], Component: Register };
