import type { Claim } from "fhir/r4";
import { InsurerPayment } from "#/components/billing/claims/InsurerPayment";
import { ownPayments } from "#/components/billing/invoicePayments";
import { PaymentList } from "#/components/billing/PaymentList";

/** What the insurer has paid for a claim. */
export const ClaimPaymentList = ({ claim }: { claim: Claim }) => (
  <PaymentList
    id="claim-claimpaymentlist-listwrapper"
    payments={ownPayments(claim)}
    CardComponent={InsurerPayment}
    date="paymentDate"
  />
);
