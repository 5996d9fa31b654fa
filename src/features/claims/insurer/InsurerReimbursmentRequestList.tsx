import { Claim } from "#/components/billing/claims/Claim";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { claimTexts } from "#/components/billing/claims/claimTexts";
import { Container } from "#/components/foundation/Container";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { InsurerReimbursmentRequestDetail } from "./InsurerClaimDetail";

interface InsurerReimbursmentRequestListProps {
  data: readonly ListedClaim[];
  /** Takes a pressed claim where there is no room for its detail. */
  onDetail?: (claim: ListedClaim) => void;
}

const ID = "claim-insurerreimbursmentrequestlist-container";

const Detail = ({ item }: { item: ListedClaim }) => <InsurerReimbursmentRequestDetail claim={item} />;

/** Claims to look through, each with its detail beside the list. */
export const InsurerReimbursmentRequestList = ({ data, onDetail }: InsurerReimbursmentRequestListProps) => (
  <Container id={ID}>
    <MasterDetailWrapper
      id={ID}
      data={data}
      searchedTexts={useLocalized(claimTexts)}
      onDetail={onDetail}
      CardComponent={Claim}
      DetailComponent={Detail}
    />
  </Container>
);
