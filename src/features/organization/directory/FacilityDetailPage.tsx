/*
 * Shows the facility whose id is in the route, with a skeleton to stand in for it. A doctor
 * pressed in it opens on a page of their own, through the router. No onBook is handed down, so
 * booking isn't offered from here but left to that page.
 */
import { useLocalSearchParams, useRouter } from "expo-router";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { directoryService } from "#/services/directoryService";
import { HealthcareProviderDetail } from "./HealthcareProviderDetail";

export function FacilityDetailPage() {
  const router = useRouter();
  const { id } = useLocalSearchParams<{ id: string }>();
  const facility = useQuery((service) => directoryService.getFacility(service)(id));
  // Called outside PageContent, so it runs on every render, with an undefined name as long as
  // there is no facility.
  useAppTitle(facility.data?.name);

  return (
    <PageContent query={facility} skeleton={<SkeletonDetail />}>
      {(organization) => (
        <Container detail id="apppatient-facilities-detail-container">
          <HealthcareProviderDetail
            organization={organization}
            onDoctorProfile={(doctor) => router.push(`/providers/doctors/${doctor.id}`)}
          />
        </Container>
      )}
    </PageContent>
  );
}
