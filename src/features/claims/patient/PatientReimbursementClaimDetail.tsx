/*
 * Shows one reimbursement in full: where it stands with the insurer, the coverage it rests on, and
 * tabs for invoice, attachments and payments. The claim is handed in, while its coverage is read
 * separately by the id in the claim's first insurance entry. A skeleton covers the time until both
 * are there.
 */
import { useTranslation } from "react-i18next";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { Captioned } from "#/components/foundation/Captioned";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { AttachmentBlock } from "#/components/inputs/AttachmentBlock";
import { Coverage } from "#/components/insurance/Coverage";
import { Tabs } from "#/components/tabs/Tabs";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { parseReference } from "#/fhir/references";
import { recordsService } from "#/services/recordsService";
import { reimbursementsService } from "#/services/reimbursementsService";
import { ClaimExchangeSummary } from "../ClaimExchangeSummary";
import { ClaimPaymentList } from "../ClaimPaymentList";
import { claimDocuments } from "../claimDocuments";
import { PatientClaimInvoiceDetail } from "./PatientClaimInvoiceDetail";

/** One of the patient's reimbursements; without a claim it is on the way. */
export function PatientReimbursementClaimDetail({ reimbursement }: { reimbursement?: ListedClaim }) {
  const { t } = useTranslation();
  const client = useClient();
  // The claim may not have arrived yet, or may name no coverage; the id is then empty and the
  // query below reads nothing.
  const [, coverageId] = parseReference(reimbursement?.insurance?.[0]?.coverage);
  // Depends on the id, so the coverage is read once the claim arrives and again if another claim
  // takes its place.
  const coverage = useQuery(
    async (service) => (coverageId ? recordsService.readCoverage(service)(coverageId) : undefined),
    [coverageId],
  );
  // Must come after the hooks, which have to run on every drawing. Data already at hand stays on
  // screen during a reload, and if the reading ends without a coverage, the rest of the claim is
  // still shown.
  if (!reimbursement || (coverage.loading && !coverage.data)) return <SkeletonDetail />;

  const { id = "" } = reimbursement;
  // An attachment's content is read by the claim's id and the attachment's position. Without any,
  // the tab is left out.
  const attachments = claimDocuments(reimbursement);
  return (
    <Container detail id="claim-patientreimbursementclaimdetail-container" style={{ gap: space.xl }}>
      <ClaimExchangeSummary claim={reimbursement} id="claim-patientreimbursementclaimdetail-exchange" />
      {coverage.data && (
        <Captioned label={t("coverage")}>
          <Coverage index={0} id="claim-patientreimbursementdetail-coveragebanner" item={coverage.data} />
        </Captioned>
      )}
      <Tabs
        id="claim-patientreimbursementclaimdetail-tabs"
        items={{
          "feature_claim.patient_reimbursement_claim_detail.invoice_details": (
            <PatientClaimInvoiceDetail claim={reimbursement} />
          ),
          ...(attachments.length > 0 && {
            "feature_claim.patient_reimbursement_claim_detail.attachments": (
              <AttachmentBlock
                borderless
                attachments={attachments}
                onResolveAttachment={(position) => reimbursementsService.readAttachment(client)(id, position)}
              />
            ),
          }),
          "feature_claim.patient_reimbursement_claim_detail.payments": (
            <ClaimPaymentList claim={reimbursement} />
          ),
        }}
      />
    </Container>
  );
}
