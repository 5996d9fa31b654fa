/*
 * Reads the claims and gives them to the list through PageContent, which also gets a skeleton.
 * Adding leads to the reimbursements page, and choosing a claim to the page of its id.
 */
import { useRouter } from "expo-router";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { reimbursementsService } from "#/services/reimbursementsService";
import { PatientReimbursementClaimList } from "./PatientReimbursementClaimList";

export function ReimbursementClaimsPage() {
  const { push } = useRouter();
  // getClaims takes the service first and returns the function that reads, hence the second call.
  const claims = useQuery((service) => reimbursementsService.getClaims(service)());
  return (
    <PageContent query={claims} skeleton={<SkeletonList />}>
      {(data) => (
        <Container scrollEnabled={false}>
          <PatientReimbursementClaimList
            data={data}
            onAdd={() => push("/reimbursements")}
            onDetail={({ id }) => push(`/reimbursements/${id}`)}
          />
        </Container>
      )}
    </PageContent>
  );
}
