/*
 * Reads the claim whose id stands in the route and draws the request's detail inside a container
 * made for details. The same query feeds both the title and the content.
 */
import { useLocalSearchParams } from "expo-router";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { resourceIdentifier } from "#/fhir/identifiers";
import { reimbursementsService } from "#/services/reimbursementsService";
import { PatientReimbursementRequestDetail } from "./PatientReimbursementRequestDetail";

export function ReimbursementRequestDetailPage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const claim = useQuery((service) => reimbursementsService.readClaim(service)(id));
  // Called before the content is drawn, as a hook must be, so it also runs while there is no
  // claim; an empty identifier counts as no title.
  useAppTitle(resourceIdentifier(claim.data) || undefined);
  return (
    <PageContent query={claim} skeleton={<SkeletonDetail />}>
      {(data) => (
        <Container detail>
          <PatientReimbursementRequestDetail reimbursement={data} />
        </Container>
      )}
    </PageContent>
  );
}
