/*
 * Prepares a patient's claims with useListPage, which takes the data, one stage filter and the
 * texts to search, and spreads the result into a wrapper that draws a card for a claim and its
 * detail. Adding is left to the caller through onAdd.
 */
import { useTranslation } from "react-i18next";
import { Claim } from "#/components/billing/claims/Claim";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { claimTexts } from "#/components/billing/claims/claimTexts";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { useListPage } from "#/components/shell/useListPage";
import { useLocalized } from "#/core/hooks/useLocalized";
import { PatientReimbursementRequestDetail } from "./PatientReimbursementRequestDetail";
import { useStageFilter } from "./useStageFilter";

interface PatientReimbursementRequestListProps {
  data: readonly ListedClaim[];
  onAdd: () => void;
}

/**
 * Defined outside the list so that it stays the same component between renders; one created inside
 * would be mounted anew each time. It only renames item to the prop that the detail takes.
 */
const Detail = ({ item }: { item: ListedClaim }) => (
  <PatientReimbursementRequestDetail reimbursement={item} />
);

/** A patient's requests, each with its detail beside the list. */
export function PatientReimbursementRequestList({ data, onAdd }: PatientReimbursementRequestListProps) {
  const { t } = useTranslation();
  const list = useListPage({
    label: t("reimbursements"),
    data,
    filters: [useStageFilter()],
    searchedTexts: useLocalized(claimTexts),
  });
  return (
    <MasterDetailWrapper
      {...list}
      id="claim-patientreimbursementrequestlist-listwrapper"
      onAdd={onAdd}
      CardComponent={Claim}
      DetailComponent={Detail}
    />
  );
}
