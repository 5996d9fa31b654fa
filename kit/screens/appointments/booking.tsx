import type { Patient, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { AppointmentBooking } from "#/components/appointments/AppointmentBooking";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { Colleague } from "../../host/Colleague";
import { recordsOf } from "../../host/memory";
import { answerLater } from "../../host/pace";
import { resolvedRole } from "../../host/resolved";
import { useAgenda } from "../../host/useAgenda";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

const roles: PractitionerRole[] = recordsOf("PractitionerRole").map(resolvedRole);

function Booking() {
  const { saveAppointment } = useAgenda();
  const patients = useHost("Patient");
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Container scrollEnabled>
      <Colleague>
        <Button title="Book" onPress={() => setIsOpen(true)} />
        <AppointmentBooking
          show={isOpen}
          setShow={setIsOpen}
          roles={roles}
          patients={patients.data.slice(0, 5)}
          onSearchPatient={(number) => answerLater(() => find(patients.data, number))}
          onAddPatient={patients.onSave}
          onSave={saveAppointment}
        />
      </Colleague>
    </Container>
  );
}

const find = (patients: Patient[], number: string) =>
  patients.find(({ id, identifier }) => id === number || identifier?.some(({ value }) => value === number));

export const screen: Screen = { title: "Booking", tenants: ["ehr"], Component: Booking };
