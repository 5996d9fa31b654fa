import type { Attachment, Claim, Coverage, InvoiceLineItem } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import { claimLines } from "#/components/billing/claims/claimLines";
import { embedded } from "#/components/cards/resolved";
import { space } from "#/components/foundation/spacing";
import { useClient } from "#/core/ClientProvider";
import { getExtension } from "#/fhir/extensions";
import { parseReference } from "#/fhir/references";
import { BillingEntity } from "./BillingEntity";
import { ContractInfo } from "./ContractInfo";
import { claimDocuments } from "./claimDocuments";
import { Invoice, type LinesUpdate } from "./Invoice";
import { SupportingInfo } from "./SupportingInfo";
import { useBillingParties } from "./useBillingParties";

interface ClaimInvoiceDetailProps {
  claim: Claim;
  /** The lines as they are being corrected; without it changes to them last as long as the screen. */
  corrections?: { lines: readonly InvoiceLineItem[]; setLines?: (update: LinesUpdate) => void };
  /** Off for those who only read the claim. */
  editable?: boolean;
  /** Brings the content of one of the claim's documents, counted from 0. */
  onResolveDocument?: (position: number) => Promise<Attachment | undefined>;
}

/** What a claim is about: policy, who bills, lines and documents. */
export function ClaimInvoiceDetail({
  claim,
  corrections,
  editable = true,
  onResolveDocument,
}: ClaimInvoiceDetailProps) {
  const { clientRef } = useClient();
  const { organization, doctor } = useBillingParties(claim.provider);
  if (!clientRef) return null;

  const coverage = embedded<Coverage>(claim.insurance?.[0]?.coverage);
  const isValidated = (part: "items" | "info") => !!getExtension(claim, `${part}-validated`)?.valueBoolean;
  return (
    <View style={styles.sections}>
      <ContractInfo
        borderless
        policy={parseReference(coverage?.contract?.[0])[1]}
        beneficiary={parseReference(claim.patient)[1]}
        coverage={coverage}
      />
      <BillingEntity organization={organization?.id} doctor={doctor?.id} editable={editable} />
      <Invoice
        borderless
        items={corrections?.lines ?? claimLines(claim)}
        setItems={corrections?.setLines}
        validated={isValidated("items")}
        editable={editable && (!corrections || !!corrections.setLines)}
      />
      <SupportingInfo
        documents={claimDocuments(claim)}
        onResolveDocument={onResolveDocument}
        validated={isValidated("info")}
        editable={editable}
      />
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: space.xl } });
