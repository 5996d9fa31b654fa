/*
 * Reads the claim named by the route's id and shows its detail, with the claim's identifier as the
 * title.
 */
import { useLocalSearchParams } from "expo-router";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { resourceIdentifier } from "#/fhir/identifiers";
import { reimbursementsService } from "#/services/reimbursementsService";
import { PatientReimbursementClaimDetail } from "./PatientReimbursementClaimDetail";

export function ReimbursementDetailPage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // With readsOnFocus the claim is read again on return to the screen, so changes made meanwhile
  // can appear.
  const claim = useQuery((service) => reimbursementsService.readClaim(service)(id), [], {
    readsOnFocus: true,
  });
  // An empty identifier is turned into undefined, so no blank title is set.
  useAppTitle(resourceIdentifier(claim.data) || undefined);
  return (
    <PageContent query={claim} skeleton={<SkeletonDetail />}>
      {(data) => <PatientReimbursementClaimDetail reimbursement={data} />}
    </PageContent>
  );
}
