/*
 * Shows the appointment named in the route and passes on what the patient decides about it.
 * `decideOn` gets the appointment as shown, the decided one and the query's `setData`, through
 * which the page can show the outcome.
 */
import { useLocalSearchParams } from "expo-router";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { formatTitleDate } from "#/fhir/dates";
import { appointmentsService } from "#/services/appointmentsService";
import { fetch } from "#/services/fetch";
import { decideOn } from "./decideOn";
import { PatientAppointmentDetail } from "./PatientAppointmentDetail";

export function AppointmentPage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const client = useClient();
  const dateText = useLocalized(formatTitleDate);
  const appointment = useQuery((fhirSync) => appointmentsService.readAppointment(fhirSync)(id), [], {
    readsOnFocus: true,
  });
  // An empty date text becomes undefined, so that the page never sets an empty title.
  useAppTitle(dateText(appointment.data?.start, "LLL") || undefined);

  // `loadOptions` is a function, so the free times are asked for only when the detail calls it.
  // `fetch` is the one from the services, not the global one.
  return (
    <PageContent query={appointment} skeleton={<SkeletonDetail />}>
      {(data) => (
        <Container detail>
          <PatientAppointmentDetail
            appointment={data}
            onUpdate={(decided) => decideOn(client, data, decided, appointment.setData)}
            loadOptions={() => fetch(() => appointmentsService.getAppointmentSlots(client)(id))}
          />
        </Container>
      )}
    </PageContent>
  );
}
