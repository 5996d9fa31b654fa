import type { InvoiceLineItem, Task } from "fhir/r4";
import { useState } from "react";
import { availableActions } from "#/components/billing/claims/adjudication";
import { exchangeOf } from "#/components/billing/claims/claimExchange";
import { claimLines, correctedItems, withCorrections } from "#/components/billing/claims/claimLines";
import { InsurerClaim } from "#/components/billing/claims/InsurerClaim";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Tabs } from "#/components/tabs/Tabs";
import { ClaimInvoiceDetail } from "../ClaimInvoiceDetail";
import { ClaimPaymentList } from "../ClaimPaymentList";
import { ClaimAdjudication, type ClaimAdjudicationProps } from "./ClaimAdjudication";
import { InsurerClaimActivityLog } from "./InsurerClaimActivityLog";

type InsurerClaimDetailProps = Pick<ClaimAdjudicationProps, "claim" | "onOpinion" | "onPreauth"> &
  Partial<Pick<ClaimAdjudicationProps, "onRespond" | "onPay">> & {
    /** The steps of processing the claim. */
    tasks?: readonly Task[];
  };

/** One claim for the insurer. Decisions are offered once the host takes both answers and payments. */
export const InsurerClaimDetail = (props: InsurerClaimDetailProps) => (
  <OpenedClaim key={props.claim.id} {...props} />
);

/** The same page where claims are called reimbursement requests. */
export const InsurerReimbursmentRequestDetail = InsurerClaimDetail;

function OpenedClaim({ claim: given, tasks, onRespond, onPay, ...review }: InsurerClaimDetailProps) {
  // What the user changes in the tabs would be lost with each newer state of the claim.
  const [claim] = useState(given);
  const exchange = exchangeOf(given);
  const decided = exchange?.response?.correctedItems;
  const [corrected, setCorrected] = useState<readonly InvoiceLineItem[]>();
  const lines = corrected ?? claimLines(withCorrections(given, decided));
  // Corrections go with the decision, so there are none without one to come.
  const canCorrect = !!onRespond && !!onPay && availableActions(exchange).respond.includes("complete");
  return (
    <Container detail id="featureclaim-insurerclaimdetail-container" style={{ gap: space.xl }}>
      <InsurerClaim id="featureclaim-insurerclaimdetail-banner" item={given} />
      {onRespond && onPay && (
        <ClaimAdjudication
          {...review}
          claim={given}
          correctedItems={corrected ? correctedItems(corrected) : decided}
          onRespond={onRespond}
          onPay={onPay}
        />
      )}
      <Tabs
        id="featureclaim-ReimbursmentRequestdetail.tabs"
        items={{
          "feature_claim.InsurerReimbursmentRequestDetail.tabs.activity_log": (
            <InsurerClaimActivityLog tasks={tasks} />
          ),
          "feature_claim.InsurerReimbursmentRequestDetail.tabs.invoice_details": (
            <ClaimInvoiceDetail
              claim={claim}
              corrections={{
                lines,
                ...(canCorrect && {
                  setLines: (update) => setCorrected((latest) => update(latest ?? lines)),
                }),
              }}
            />
          ),
          "feature_claim.InsurerReimbursmentRequestDetail.tabs.payment": <ClaimPaymentList claim={given} />,
        }}
      />
    </Container>
  );
}
