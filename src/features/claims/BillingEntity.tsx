/*
 * Lets the user choose the organization and the practitioner who bill, or merely shows them when
 * it is not editable. The given ids seed two pieces of state, and two searches supply the cards to
 * pick from. A choice in either select goes through `choose`, which updates the state and reports
 * both ids together.
 */
import type { Organization as OrganizationRecord, Practitioner } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { CardSelect } from "#/components/inputs/CardSelect";
import { useClient } from "#/core/ClientProvider";
import { useOptionsById } from "#/core/hooks/useOptionsById";
import { useResettingState } from "#/core/hooks/useResettingState";

interface BillingEntityProps {
  /** Id of the facility that bills. */
  organization?: string;
  /** Id of the practitioner. */
  doctor?: string;
  /**
   * Decides what is loaded as well as what can be changed: all candidates while editable,
   * otherwise just the record already given.
   */
  editable?: boolean;
  /** Gets both ids whenever one of them is chosen. */
  onChange?: (parties: { organization: string; doctor: string }) => void;
}

/** Who bills. The user's choice lasts as long as the screen. */
export function BillingEntity({
  organization: givenOrganization,
  doctor: givenDoctor,
  editable = true,
  onChange,
}: BillingEntityProps) {
  const { t } = useTranslation();
  const { searchResources } = useClient();
  // The defaults turn a missing id into an empty string, which stands for "nobody chosen" in the
  // rest of the component.
  const [organization = "", setOrganization] = useResettingState(givenOrganization);
  const [doctor = "", setDoctor] = useResettingState(givenDoctor);
  // While editable the second dependency is `false` whatever is chosen, so picking a card does not
  // change the dependencies of the full list. When read-only it is the id itself, since the search
  // then depends on it.
  const organizations = useOptionsById(async () => {
    if (editable) return searchResources<OrganizationRecord>("Organization", { type: "prov" });
    // Without an id there is nothing to look up, so no request is made.
    return organization ? searchResources<OrganizationRecord>("Organization", { _id: organization }) : [];
  }, [editable, !editable && organization]);
  // Follows the same scheme as the organizations, but searches practitioners without a type
  // filter.
  const doctors = useOptionsById(async () => {
    if (editable) return searchResources<Practitioner>("Practitioner");
    return doctor ? searchResources<Practitioner>("Practitioner", { _id: doctor }) : [];
  }, [editable, !editable && doctor]);

  function choose(choice: { organization?: string; doctor?: string }) {
    // The new choice is laid over the current pair: with organization "a" and doctor "b", choosing
    // doctor "c" gives "a" and "c". The merged object is also what `onChange` gets, because the
    // state variables keep their old values until the next render.
    const chosen = { organization, doctor, ...choice };
    setOrganization(chosen.organization);
    setDoctor(chosen.doctor);
    onChange?.(chosen);
  }

  // Until a search has answered, its select gets an empty set of options.
  return (
    <Section
      borderless
      id="featureclaim-claiminvoicedetail-billingentity"
      size="sm"
      titleText={t("feature_claim.claim_invoice_detail.billing_entity.title")}
      bodyStyle={{ gap: space.md }}
    >
      <CardSelect
        borderless
        id="featureclaim-claiminvoicedetail-organization"
        editable={editable}
        CardComponent={Organization}
        options={organizations.data ?? {}}
        value={organization}
        onChange={(id) => choose({ organization: id })}
        label={t("feature_claim.claim_invoice_detail.billing_entity.organization.label")}
        placeholder={t("feature_claim.claim_invoice_detail.billing_entity.organization.placeholder")}
      />
      <CardSelect
        borderless
        id="featureclaim-claiminvoicedetail-doctor"
        editable={editable}
        CardComponent={Doctor}
        options={doctors.data ?? {}}
        value={doctor}
        onChange={(id) => choose({ doctor: id })}
        label={t("feature_claim.claim_invoice_detail.billing_entity.doctor.label")}
        placeholder={t("feature_claim.claim_invoice_detail.billing_entity.doctor.placeholder")}
      />
    </Section>
  );
}
