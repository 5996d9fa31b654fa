/*
 * Shows the profile of the doctor whose id is in the route, with booking. The query loads the
 * doctor, and PageContent draws the profile from its data, with a skeleton to stand in. The
 * profile's booking button and the booking dialog are tied together by useBooking: one gets book,
 * the other the dialog's props.
 */
import { useLocalSearchParams } from "expo-router";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { DoctorProfile } from "#/components/organization/doctor/DoctorProfile";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PatientAppointmentBooking } from "#/features/appointments/PatientAppointmentBooking";
import { useBooking } from "#/features/appointments/useBooking";
import { PageContent } from "#/features/PageContent";
import { FhirHumanName } from "#/fhir/humanName";
import { appointmentsService } from "#/services/appointmentsService";

export function DoctorProfilePage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const doctor = useQuery((service) => appointmentsService.getDoctor(service)(id));
  // There is no name before the doctor is loaded, and an empty one is turned into undefined too.
  useAppTitle(FhirHumanName.fullName(doctor.data?.name) || undefined);
  const { book, dialog } = useBooking();

  return (
    <PageContent query={doctor} skeleton={<SkeletonDetail />}>
      {(data) => (
        <Container detail id="ui-doctorprofile-container">
          <PatientAppointmentBooking {...dialog} />
          <DoctorProfile doctor={data} onBook={book} />
        </Container>
      )}
    </PageContent>
  );
}
