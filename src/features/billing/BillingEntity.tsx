/*
 * Draws the titled section that names the organization billing an invoice. `PatientInvoiceDetail`
 * works out which organization that is and passes it in. Without one, the section keeps its title
 * and has nothing below it.
 */
import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Organization } from "#/components/cards/catalogueCards";
import { Captioned } from "#/components/foundation/Captioned";
import { Section } from "#/components/foundation/Section";

/** Who bills. */
export function BillingEntity({ organization }: { organization?: Fhir.Organization }) {
  const { t } = useTranslation();
  return (
    <Section
      borderless
      size="sm"
      id="featureclaim-claiminvoicedetail-billingentity"
      titleText={t("feature_claim.claim_invoice_detail.billing_entity.title")}
    >
      {organization && (
        <Captioned label={t("feature_claim.claim_invoice_detail.billing_entity.organization.label")}>
          <Organization item={organization} />
        </Captioned>
      )}
    </Section>
  );
}
