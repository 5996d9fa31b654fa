/*
 * Lets a contract be chosen and then one of the patients covered under it, and shows the coverage
 * of the policyholder. The chosen ids live with the caller: they come in as props and changes go
 * out through the setters. The policy id drives a search for coverages, which are reduced to one
 * per patient and then serve both as the options of the second select and as the place to look up
 * the policyholder. Leaving out a setter makes its select read-only.
 */
import type { Contract, Coverage } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { Captioned } from "#/components/foundation/Captioned";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { CardSelect } from "#/components/inputs/CardSelect";
import { Policy } from "#/components/insurance/Policy";
import { PolicyCoverage } from "#/components/insurance/PolicyCoverage";
import { useClient } from "#/core/ClientProvider";
import { useOptionsById } from "#/core/hooks/useOptionsById";
import { type QueryState, useQuery } from "#/core/hooks/useQuery";
import { ownEntry } from "#/fhir/ownEntry";
import { parseReference } from "#/fhir/references";

interface ContractInfoProps extends Omit<SectionProps, "children"> {
  /** Id of a contract. */
  policy: string;
  /** Without it the policy can't be changed here. */
  setPolicy?: (id: string) => void;
  /** Id of the patient who is covered. */
  beneficiary: string;
  /** That of the claim, which may name no contract by which to find it. */
  coverage?: Coverage;
  /** Also gets the coverage under which the patient is insured. */
  setBeneficiary?: (id: string, coverage?: ResolvedCoverage) => void;
}

/**
 * Defined once at module level, because a component created during rendering would be a new type
 * each time and React would remount the cards.
 */
const PolicyCard = (props: ResourceCardProps<Contract>) => <Policy {...props} withSubscriber />;

/** One for each patient, who may have several under a policy: that of the claim, else one that still holds. */
function byBeneficiary(found: readonly Coverage[], claimed?: Coverage): Record<string, ResolvedCoverage> {
  const holding = found.filter(({ status }) => status === "active");
  const own = claimed && (found.find(({ id }) => id === claimed.id) ?? claimed);
  // Later entries overwrite earlier ones with the same key, so the order is the ranking. Take a
  // patient with c1 active and c2 cancelled: the entries are c1, c2, c1 and c1 wins. If the claim
  // names c2, it is appended once more and c2 wins. Of two active ones, the later in `found` is
  // kept.
  const entries = [...found, ...holding, ...(own ? [own] : [])];
  return Object.fromEntries(entries.map((coverage) => [parseReference(coverage.beneficiary)[1], coverage]));
}

/** Under which policy a claim is made, and for whom. */
export function ContractInfo({
  policy,
  setPolicy,
  beneficiary,
  coverage,
  setBeneficiary,
  ...section
}: ContractInfoProps) {
  const { t } = useTranslation();
  const { searchResources } = useClient();
  const policies = useOptionsById(() => searchResources<Contract>("Contract", { status: "policy" }));
  // The result carries the policy it was searched for, so that it can be matched with the current
  // one below. Without a policy no request is made.
  const coverages = useQuery(
    async () => ({
      policy,
      found: policy ? await searchResources<Coverage>("Coverage", { contract: `Contract/${policy}` }) : [],
    }),
    [policy],
  );
  // A result for another policy counts as nothing found, so patients of the former contract aren't
  // offered under the new one. The claim's own coverage is still added in the next step.
  const found = coverages.data?.policy === policy ? coverages.data.found : [];
  const beneficiaries = byBeneficiary(found, coverage);
  // The policyholder is read from the chosen patient's coverage and then looked up among the same
  // coverages by id. One who isn't covered under this policy isn't found, and the placeholder is
  // shown instead.
  const holder = parseReference((ownEntry(beneficiaries, beneficiary) as Coverage | undefined)?.policyHolder);
  const mainBeneficiary = ownEntry(beneficiaries, holder[1]);

  /** What turns out not to be there isn't awaited for ever. */
  const shownId = (
    id: string,
    { isLoaded, error }: Pick<QueryState<unknown>, "isLoaded" | "error">,
    options: object = {},
  ) => ((!isLoaded && !error) || Object.hasOwn(options, id) ? id : "");

  // The selects get an id that isn't among their options only while the query is neither loaded
  // nor failed; after that an unknown id becomes an empty value. The section props are spread
  // last, so a caller can replace the title, size or body style set here.
  return (
    <Section
      id="featureclaim-contractinfo"
      size="sm"
      titleText={t("feature_claim.claim_invoice_detail.contract_info.title")}
      bodyStyle={{ gap: space.md }}
      {...section}
    >
      <CardSelect
        borderless
        id="featureclaim-contractinfo-policy"
        editable={!!setPolicy}
        CardComponent={PolicyCard}
        options={policies.data ?? {}}
        value={shownId(policy, policies, policies.data)}
        onChange={(id) => setPolicy?.(id)}
        label={t("feature_claim.claim_invoice_detail.contract_info.policy.label")}
        placeholder={t("feature_claim.claim_invoice_detail.contract_info.policy.placeholder")}
      />
      <CardSelect
        borderless
        id="featureclaim-contractinfo-beneficiary"
        editable={!!setBeneficiary}
        CardComponent={PolicyCoverage}
        options={beneficiaries}
        value={shownId(beneficiary, coverages, beneficiaries)}
        onChange={(id) => setBeneficiary?.(id, ownEntry(beneficiaries, id))}
        label={t("feature_claim.claim_invoice_detail.contract_info.beneficiary.label")}
        placeholder={t("feature_claim.claim_invoice_detail.contract_info.beneficiary.placeholder")}
      />
      <Captioned label={t("feature_claim.claim_invoice_detail.contract_info.main_beneficiary")}>
        {mainBeneficiary ? (
          <PolicyCoverage id="featureclaim-contractinfo-mainbeneficiary" index={0} item={mainBeneficiary} />
        ) : (
          <Placeholder id="featureclaim-contractinfo-mainbeneficiary" text="no_data" />
        )}
      </Captioned>
    </Section>
  );
}
