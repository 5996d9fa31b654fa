/*
 * Shows an insurer's agreement with a healthcare provider in two tabs: its general information and
 * one editable price list per kind. The prices are taken from the contract once and then live in
 * this component's state, from which each list is drawn and to which its edits return. The
 * agreement itself isn't changed by them, so the summary and the general information keep showing
 * the contract as passed in.
 */
import type { Contract } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Agreement } from "#/components/foundation/Agreement";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { ContractGeneralInfo, type ContractParties } from "#/components/insurance/ContractGeneralInfo";
import { Tabs } from "#/components/tabs/Tabs";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { OptionsMap } from "#/fhir/display";
import { HealthcareProviderPrice } from "./HealthcareProviderPrice";
import { codedEntities, PRICE_KINDS, type PriceKind, pricesByKind, type ValuedItem } from "./valuedItem";

/**
 * The providers and organizations aren't used here; they go on to ContractGeneralInfo as they are.
 */
interface InsurerHealthcareProviderDetailProps extends Pick<ContractParties, "providers" | "organizations"> {
  agreement: Contract;
  /** What can be priced: from a reference to its label. */
  healthcareServiceOptions?: OptionsMap;
  medicationOptions?: OptionsMap;
}

/**
 * Needs an entry for each kind, or it doesn't compile. The id is the ending of the list's element
 * id and may differ from the kind, as "optic" does for optics. Flags left out fall back to false
 * in HealthcareProviderPrice.
 */
const LISTS: Record<PriceKind, { id: string; title: string; reference?: boolean; factor?: boolean }> = {
  healthcareServices: {
    id: "healthcareservices",
    title: "feature_organization.insurer_healthcare_provider_detail.prices.healthcare_services",
    reference: true,
    factor: true,
  },
  medications: {
    id: "medications",
    title: "feature_organization.insurer_healthcare_provider_detail.prices.medications",
    reference: true,
  },
  optics: { id: "optic", title: "feature_organization.insurer_healthcare_provider_detail.prices.optic" },
  others: { id: "others", title: "feature_organization.insurer_healthcare_provider_detail.prices.others" },
};

/** An insurer's agreement with a healthcare provider, and the prices that it fixes. */
export function InsurerHealthcareProviderDetail({
  agreement,
  healthcareServiceOptions = {},
  medicationOptions = {},
  ...parties
}: InsurerHealthcareProviderDetailProps) {
  const { t } = useTranslation();
  const entitiesOf = useLocalized(codedEntities);
  // Runs on the first render only. Another agreement passed to the mounted component doesn't reset
  // the prices; that takes a new key.
  const [prices, setPrices] = useState(() => pricesByKind(agreement));
  // Services and medications are chosen from what the caller offers. For optics and others the
  // options come from the current prices, so they are worked out again after each edit.
  const options: Record<PriceKind, OptionsMap> = {
    healthcareServices: healthcareServiceOptions,
    medications: medicationOptions,
    optics: entitiesOf(prices.optics),
    others: entitiesOf(prices.others),
  };
  // Hands the updater just the list of its kind, out of the latest state. An edit of medications
  // leaves the other lists as the same arrays.
  const change = (kind: PriceKind, update: (items: ValuedItem[]) => ValuedItem[]) =>
    setPrices((current) => ({ ...current, [kind]: update(current[kind]) }));

  return (
    <Container detail id="organization-insurerhealthcareproviderdetail-container" style={styles.parts}>
      <Agreement index={0} id="organization-insurerhealthcareproviderdetail-agreement" item={agreement} />
      <Tabs
        keepsPages
        id="organization-insurerhealthcareproviderdetail-tabs"
        items={{
          "feature_organization.insurer_healthcare_provider_detail.general_info": (
            <ContractGeneralInfo {...parties} agreement contract={agreement} />
          ),
          "feature_organization.insurer_healthcare_provider_detail.prices.title": (
            <View style={styles.parts}>
              {PRICE_KINDS.map((kind) => {
                // Takes out what needs work first: the id gets its prefix and the title is
                // translated. Only the reference and factor flags remain to be spread.
                const { id, title, ...list } = LISTS[kind];
                return (
                  <HealthcareProviderPrice
                    {...list}
                    key={kind}
                    id={`featureorganization-insurerhealthcareproviderdetail-prices-${id}`}
                    titleText={t(title)}
                    data={prices[kind]}
                    setData={(update) => change(kind, update)}
                    options={options[kind]}
                  />
                );
              })}
            </View>
          ),
        }}
      />
    </Container>
  );
}

/**
 * Spaces both the parts of the page and the price lists within their tab.
 */
const styles = StyleSheet.create({ parts: { gap: space.xl } });
