/*
 * Lists the patient's appointments and leads on from there. The list gets its data through
 * `PageContent` and doesn't navigate itself: it calls back, and the page opens the providers for a
 * new booking or the chosen appointment's own page. `push` leaves this page in the history, so
 * going back returns to it, where `readsOnFocus` asks for a fresh reading.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { appointmentsService } from "#/services/appointmentsService";
import { PatientAppointmentList } from "./PatientAppointmentList";

export function AppointmentsPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.appointments.title"));
  const router = useRouter();
  const appointments = useQuery((fhirSync) => appointmentsService.getAppointments(fhirSync)(), [], {
    readsOnFocus: true,
  });

  return (
    <PageContent query={appointments} skeleton={<SkeletonList />}>
      {(data) => (
        <Container id="apppatient-appointments">
          <PatientAppointmentList
            data={data}
            onBook={() => router.push("/providers")}
            onDetail={({ id }) => router.push(`/appointments/${id}`)}
          />
        </Container>
      )}
    </PageContent>
  );
}
