/*
 * Shows the host's first practitioner in an editable profile. A save goes back to the same host
 * collection that the profile is read from.
 */
import { Container } from "#/components/foundation/Container";
import { DoctorProfile } from "#/components/organization/doctor/DoctorProfile";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

function EditedDoctor() {
  const { data, onSave } = useHost("Practitioner");
  return (
    <Container detail>
      <DoctorProfile doctor={data[0]} onSave={onSave} />
    </Container>
  );
}

export const screen: Screen = {
  title: "Doctor's profile",
  tenants: ["ehr", "insurer", "admin"],
  Component: EditedDoctor,
};
