/*
 * Shows who billed a patient's claim, followed by its lines and their total. The facility and the
 * doctor are looked up from the claim's provider, while the lines and the total are read from the
 * claim itself, so they can show before the parties are known.
 */
import type { Claim } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { claimMoney } from "#/components/billing/claims/claimAmounts";
import { claimLines } from "#/components/billing/claims/claimLines";
import { InvoiceLines } from "#/components/billing/InvoiceLines";
import { Sum } from "#/components/billing/Sum";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import { Captioned, Parties } from "#/components/foundation/Captioned";
import { Section } from "#/components/foundation/Section";
import { CardSkeleton } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { useBillingParties } from "../useBillingParties";

/**
 * Prefix of the ids below, which keeps them unique and alike.
 */
const ID = "featureclaim-patientclaiminvoicedetail";

/** Who billed what a patient claims. */
export function PatientClaimInvoiceDetail({ claim }: { claim: Claim }) {
  const { t } = useTranslation();
  // While this loads, both captions are shown with nothing filled in, as it isn't known yet which
  // party exists. Afterwards a party that wasn't found loses its caption, and with neither of them
  // the section has no content of its own.
  const { organization, doctor, isLoading } = useBillingParties(claim.provider);
  // May be missing; the line with the total is then left out instead of showing a zero.
  const total = claimMoney(claim);
  return (
    <View style={styles.sections}>
      <Section
        borderless
        size="sm"
        id={`${ID}-billingentity`}
        titleText={t("feature_claim.claim_invoice_detail.billing_entity.title")}
        placeholder={{ text: "no_data" }}
      >
        {(isLoading || organization || doctor) && (
          <Parties>
            {(isLoading || organization) && (
              <Captioned
                id={`${ID}-provider`}
                label={t("feature_claim.claim_invoice_detail.billing_entity.organization.label")}
              >
                {organization ? (
                  <Organization id={`${ID}-organization`} item={organization} />
                ) : (
                  <CardSkeleton />
                )}
              </Captioned>
            )}
            {(isLoading || doctor) && (
              <Captioned
                id={`${ID}-doctor`}
                label={t("feature_claim.claim_invoice_detail.billing_entity.doctor.label")}
              >
                <Doctor id={`${ID}-doctorcard`} item={doctor} />
              </Captioned>
            )}
          </Parties>
        )}
      </Section>
      <InvoiceLines items={claimLines(claim)} />
      {total && <Sum id={`${ID}-total`} label={t("ui.invoice.total")} sums={[total]} />}
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: space.xl } });
