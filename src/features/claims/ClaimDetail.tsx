/*
 * Lays out a single claim: the patient on top, then its standing with the insurer, then tabs for
 * activities, invoice and reimbursements. No request is made here, as each part is derived from
 * the claim passed in. While that is undefined, the summary and the invoice are left out and the
 * rest is drawn without data.
 */
import type { Patient } from "fhir/r4";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { ownPayments } from "#/components/billing/invoicePayments";
import { PaymentList } from "#/components/billing/PaymentList";
import { embedded } from "#/components/cards/resolved";
import { Captioned } from "#/components/foundation/Captioned";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { Tabs } from "#/components/tabs/Tabs";
import { useLocalized } from "#/core/hooks/useLocalized";
import { ActivityTimeline } from "./ActivityTimeline";
import { ClaimExchangeSummary } from "./ClaimExchangeSummary";
import { ClaimedInvoice } from "./ClaimedInvoice";
import { recordedActivities } from "./recordedActivities";

const ID = "featureclaim-claimdetail";

/** A facility's page of one claim, all of which comes with the claim. */
export function ClaimDetail({ item }: { item?: ListedClaim }) {
  const activitiesOf = useLocalized(recordedActivities);
  // Runs even before there is a claim, as does `activitiesOf` below, so both must accept
  // undefined.
  const payments = ownPayments(item);
  // `missing` turns true only with the claim, so a patient is not taken for missing while the
  // claim itself has yet to come.
  return (
    <Container detail id={`${ID}-container`} style={{ gap: space.xl }}>
      <Captioned>
        <PatientIdentity id={`${ID}-patient`} item={embedded<Patient>(item?.patient)} missing={!!item} />
      </Captioned>
      {item && <ClaimExchangeSummary id={`${ID}-exchange`} claim={item} />}
      <Tabs
        id="feature-claim-tabs"
        items={{
          "feature_claim.claim_detail.activity_log": (
            <ActivityTimeline width={700} activities={activitiesOf(item)} />
          ),
          "feature_claim.claim_detail.claim_detail": item && <ClaimedInvoice claim={item} />,
          "feature_claim.claim_detail.reimbursements.title": (
            <PaymentList id={`${ID}-reimbursements`} payments={payments} date="paymentDate" />
          ),
        }}
      />
    </Container>
  );
}
