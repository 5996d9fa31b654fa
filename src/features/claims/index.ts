export {
  type AdjudicationBody,
  availableActions,
  buildAdjudication,
  DENIAL_REASONS,
  denialReasonKey,
} from "#/components/billing/adjudication";
export { claimedItems } from "#/components/billing/claimAmounts";
export {
  type ClaimExchange,
  EXCHANGE_STATUS_COLORS,
  exchangeBadge,
  exchangeOf,
} from "#/components/billing/claimExchange";
export { eligibilityReasonKey, eligibilityStatusKey } from "#/components/billing/eligibility";
export { paidTotal, remainingToPay, validatePayment } from "#/components/billing/insurerPayments";
export {
  buildOpinion,
  buildReviewPolicy,
  OPINIONS,
  opinionKey,
  REVIEW_CLOSED_STATUSES,
  REVIEW_MODES,
  reviewActions,
  reviewStateKey,
} from "#/components/billing/medicalReview";
export { buildPreauth, preauthRefValid } from "#/components/billing/preauthorization";
export { ClaimActivityLogForm } from "./ClaimActivityLogForm";
export { ClaimAdd } from "./ClaimAdd";
export { ClaimDetail } from "./ClaimDetail";
export { ClaimExchangeSummary } from "./ClaimExchangeSummary";
export { ClaimInvoiceDetail } from "./ClaimInvoiceDetail";
export { ClaimList } from "./ClaimList";
export { ClaimPaymentList } from "./ClaimPaymentList";
export { claimSortOptions } from "./claimSortOptions";
export { ExchangeBadge } from "./ExchangeBadge";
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
