export {
  type AdjudicationBody,
  availableActions,
  buildAdjudication,
  DENIAL_REASONS,
  denialReasonKey,
} from "#/components/billing/claims/adjudication";
export { claimedItems } from "#/components/billing/claims/claimAmounts";
export {
  type ClaimExchange,
  EXCHANGE_STATUS_COLORS,
  exchangeBadge,
  exchangeOf,
} from "#/components/billing/claims/claimExchange";
export { ExchangeBadge } from "#/components/billing/claims/ExchangeBadge";
export { eligibilityReasonKey, eligibilityStatusKey } from "#/components/billing/claims/eligibility";
export {
  type PaymentBody,
  paidTotal,
  remainingToPay,
  validatePayment,
} from "#/components/billing/claims/insurerPayments";
export {
  buildOpinion,
  buildReviewPolicy,
  OPINIONS,
  opinionKey,
  REVIEW_CLOSED_STATUSES,
  REVIEW_MODES,
  reviewActions,
  reviewStateKey,
} from "#/components/billing/claims/medicalReview";
export { buildPreauth, preauthRefValid } from "#/components/billing/claims/preauthorization";
export { ClaimActivityLogForm } from "./ClaimActivityLogForm";
export { ClaimAdd } from "./ClaimAdd";
export { ClaimDetail } from "./ClaimDetail";
export { ClaimExchangeSummary } from "./ClaimExchangeSummary";
export { ClaimInvoiceDetail } from "./ClaimInvoiceDetail";
export { ClaimList } from "./ClaimList";
export { ClaimPaymentList } from "./ClaimPaymentList";
export { claimSortOptions } from "./claimSortOptions";
export { ClaimAdjudication } from "./insurer/ClaimAdjudication";
export { ClaimReview } from "./insurer/ClaimReview";
export { EligibilityCheck } from "./insurer/EligibilityCheck";
export { InsurerClaimActivityLog } from "./insurer/InsurerClaimActivityLog";
export { InsurerClaimAdd } from "./insurer/InsurerClaimAdd";
export { InsurerClaimDetail, InsurerReimbursmentRequestDetail } from "./insurer/InsurerClaimDetail";
export { InsurerClaimList } from "./insurer/InsurerClaimList";
export { InsurerReimbursmentRequestList } from "./insurer/InsurerReimbursmentRequestList";
export { MedicalReviewSettings } from "./insurer/MedicalReviewSettings";
export { OpinionModal } from "./insurer/OpinionModal";
export { PreauthModal } from "./insurer/PreauthModal";
export { PaymentCard } from "./PaymentCard";
export { PatientReimbursementClaimDetail } from "./patient/PatientReimbursementClaimDetail";
export { PatientReimbursementClaimList } from "./patient/PatientReimbursementClaimList";
export { PatientReimbursementRequestAdd } from "./patient/PatientReimbursementRequestAdd";
export { PatientReimbursementRequestDetail } from "./patient/PatientReimbursementRequestDetail";
export { PatientReimbursementRequestList } from "./patient/PatientReimbursementRequestList";
export {
  PatientClaimList,
  PatientClaimRequestAdd,
  PatientClaimRequestList,
  PatientReimbursementAdd,
} from "./patient/placeholders";
