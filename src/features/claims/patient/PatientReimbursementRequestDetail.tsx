/*
 * Draws one reimbursement claim as a banner for its coverage above tabs for its activity, invoice
 * and payments. The claim comes in whole and goes unchanged to the three tabs; only the coverage
 * and the attached documents may need a further read.
 */
import type { Coverage } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { embedded } from "#/components/cards/resolved";
import { space } from "#/components/foundation/spacing";
import { CoverageBanner } from "#/components/insurance/CoverageBanner";
import { Tabs } from "#/components/tabs/Tabs";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { parseReference } from "#/fhir/references";
import { reimbursementsService } from "#/services/reimbursementsService";
import { ClaimInvoiceDetail } from "../ClaimInvoiceDetail";
import { ClaimPaymentList } from "../ClaimPaymentList";
import { ClaimActivityLog } from "./ClaimActivityLog";

/** A patient's request with all that is known of it. */
export function PatientReimbursementRequestDetail({ reimbursement }: { reimbursement: ListedClaim }) {
  const client = useClient();
  // Only the first insurance entry is followed, even if the claim names more.
  const reference = reimbursement.insurance?.[0]?.coverage;
  const [type, id] = parseReference(reference);
  // A coverage embedded in the reference is used as it is and costs no request. Otherwise it is
  // read by id, but only if the reference points to a Coverage. The query depends on the
  // reference's text, so a claim with another coverage has its own looked up.
  const coverage = useQuery(
    async (service) =>
      embedded<Coverage>(reference) ??
      (type === "Coverage" && id ? service.readResource<Coverage>("Coverage", id) : undefined),
    [reference?.reference],
  );
  // Binds the reader to this claim, so the invoice tab need only give the attachment's position.
  const readDocument = (position: number) =>
    reimbursementsService.readAttachment(client)(reimbursement.id ?? "", position);

  // The banner is drawn during loading too, still without data. The key on the invoice detail
  // makes React mount it afresh for another claim, so no state is carried over.
  return (
    <View style={styles.detail}>
      {(coverage.data || coverage.loading) && (
        <CoverageBanner id="claim-patientreimbursementdetail-coveragebanner" coverage={coverage.data} />
      )}
      <Tabs
        id="claim-patientreimbursementclaimdetail-tabs"
        items={{
          "feature_claim.patient_reimbursement_claim_detail.activity_log": (
            <ClaimActivityLog claim={reimbursement} />
          ),
          "feature_claim.patient_reimbursement_claim_detail.invoice_details": (
            <ClaimInvoiceDetail
              key={reimbursement.id}
              claim={reimbursement}
              editable={false}
              onResolveDocument={readDocument}
            />
          ),
          "feature_claim.patient_reimbursement_claim_detail.payments": (
            <ClaimPaymentList claim={reimbursement} />
          ),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ detail: { gap: space.xl } });
