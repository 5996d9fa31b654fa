/*
 * Builds a filter that sorts a patient's claims under translated stage labels. The labels are
 * keyed by stage, and `requestStage` gives the key for each claim. `satisfies` fails the type
 * check when a stage is added without a label here, or a label without a stage.
 */
import { useTranslation } from "react-i18next";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { useGroupFilter } from "#/components/lists/useGroupFilter";
import { type RequestStage, requestStage } from "./requestStage";

/** Narrows a patient's requests by how far they have come. */
export function useStageFilter() {
  const { t } = useTranslation();
  return useGroupFilter<ListedClaim>(
    {
      request: t("feature_claim.patient_reimbursement_request_list.request"),
      pending: t("feature_claim.patient_reimbursement_request_list.pending"),
      in_progress: t("feature_claim.patient_reimbursement_request_list.in_progress"),
      need_payment: t("feature_claim.patient_reimbursement_request_list.need_payment"),
      history: t("feature_claim.patient_reimbursement_request_list.history"),
    } satisfies Record<RequestStage, string>,
    requestStage,
  );
}
