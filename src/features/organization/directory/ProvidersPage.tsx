/*
 * Lets a patient look through facilities and doctors in two tabs and book an appointment from
 * either. One query loads both lists, so the tabs appear together. Both get the same actions, and
 * a single booking dialog stands above them, opened through book from wherever a doctor is shown.
 */
import { useRouter } from "expo-router";
import type { Practitioner } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { Tabs } from "#/components/tabs/Tabs";
import { useQuery } from "#/core/hooks/useQuery";
import { PatientAppointmentBooking } from "#/features/appointments/PatientAppointmentBooking";
import { useBooking } from "#/features/appointments/useBooking";
import { PageContent } from "#/features/PageContent";
import { directoryService } from "#/services/directoryService";
import { HealthcareProviderDoctorList } from "./HealthcareProviderDoctorList";
import { HealthcareProviderList } from "./HealthcareProviderList";

/** From looking for care to a booked appointment. */
export function ProvidersPage() {
  const { t } = useTranslation();
  const router = useRouter();
  useAppTitle(t("app_patient.providers.title"));
  const directory = useQuery(async (service) => {
    // Neither request needs the other's answer, so they run side by side; if one fails, the whole
    // query fails.
    const [organizations, doctors] = await Promise.all([
      directoryService.getFacilities(service)(),
      directoryService.getDoctors(service)(),
    ]);
    // A missing answer becomes an empty list, so the tabs can rely on arrays.
    return { organizations: organizations ?? [], doctors: doctors ?? [] };
  });
  // Takes the refetch of the directory, so the query has to come first.
  const { book, dialog } = useBooking(directory.refetch);
  // Shared by both tabs: a doctor pressed in the doctors' tab or within a facility leads to the
  // same route and the same dialog.
  const actions = {
    onDoctorProfile: ({ id }: Practitioner) => router.push(`/providers/doctors/${id}`),
    onBook: book,
  };

  return (
    <PageContent query={directory} skeleton={<SkeletonList />}>
      {({ organizations, doctors }) => (
        <Container id="providers-container">
          <PatientAppointmentBooking {...dialog} />
          <Tabs
            id="providers-tabs"
            items={{
              "app_patient.providers.facilities": (
                <HealthcareProviderList
                  {...actions}
                  data={organizations}
                  onDetail={({ id }) => router.push(`/providers/facilities/${id}`)}
                />
              ),
              "app_patient.providers.doctors": <HealthcareProviderDoctorList {...actions} data={doctors} />,
            }}
          />
        </Container>
      )}
    </PageContent>
  );
}
