/*
 * Lays out one coverage as a banner with its state, a list of facts, and its manager. The people
 * and the manager are taken from the resources that the references already carry; nothing is
 * loaded here. What the manager is decides which of three blocks ends the view.
 */
import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { DetailBanner } from "#/components/cards/DetailBanner";
import { partyName } from "#/components/cards/recordTexts";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { elementId } from "#/components/foundation/elementId";
import { Facts } from "#/components/foundation/Facts";
import { ItemCard } from "#/components/foundation/ItemCard";
import { iconSize } from "#/components/foundation/iconSizes";
import { Placeholder } from "#/components/foundation/Placeholder";
import { space } from "#/components/foundation/spacing";
import { Text } from "#/components/foundation/Text";
import { OrganizationProfile } from "#/components/organization/OrganizationProfile";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { FhirHumanName } from "#/fhir/humanName";
import { resourceIdentifier } from "#/fhir/identifiers";
import { Icon } from "#/icons/Icon";
import { CoverageState } from "./CoverageState";

/** What a coverage grants to whom, and who manages it. */
export function CoverageDetail({ coverage }: { coverage: ResolvedCoverage }) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const { period, beneficiary, subscriber, subscriberId, payor } = coverage;
  // Only the first payor counts. A payor whose reference carries no resource is treated like none,
  // and the placeholder shows.
  const manager = payor?.[0]?.resource;
  const number = resourceIdentifier(coverage);

  // The subscriber's number is left out where it equals the policy's, which stands in the same
  // list: with policy "A1" a subscriber "A1" shows by name alone, while "B2" is added in brackets.
  // The three conditions at the end exclude each other: an organization gets its profile, any
  // other manager a plain card, and no manager the placeholder.
  return (
    <View {...elementId("ui-coveragedetail-container")} style={styles.blocks}>
      {/* The policy below has the number. */}
      <DetailBanner item={NOTHING} date={period?.start} addon={<CoverageState coverage={coverage} />} />
      <Facts id="ui-coveragedetail-policy">
        <Text label={t("ui.coverage_detail.policy")} value={number} />
        <Text label={t("ui.coverage_detail.start_date")} value={dateText(period?.start, "L")} />
        <Text label={t("ui.coverage_detail.expiry_date")} value={dateText(period?.end, "L")} />
        <Text
          label={t("ui.coverage_detail.main_beneficiary")}
          prepend={<PersonIcon id="ui-coveragedetail-mainbeneficiary" />}
          value={personText(beneficiary?.resource, resourceIdentifier(beneficiary?.resource))}
        />
        <Text
          label={t("ui.coverage_detail.subscriber")}
          prepend={<PersonIcon id="ui-coveragedetail-subscriber" />}
          value={personText(subscriber?.resource, subscriberId === number ? undefined : subscriberId)}
        />
      </Facts>
      {manager?.resourceType === "Organization" && (
        <OrganizationProfile organization={manager} operatingHours={[]} />
      )}
      {manager && manager.resourceType !== "Organization" && (
        <ItemCard id="ui-coveragedetail-payor" icon="user" title={partyName(manager)} />
      )}
      {!manager && (
        <Placeholder
          bordered
          id="ui-coveragedetail-nomanager"
          icons={["organization"]}
          text="ui.coverage_detail.no_manager"
        />
      )}
    </View>
  );
}

/**
 * An item without any data keeps the number out of the banner. As a constant it is also the same
 * object in each render.
 */
const NOTHING = {};

/**
 * Empty parts are filtered out before joining, so a missing number leaves neither empty brackets
 * nor a trailing blank. A number 12 adds "(12)" after the name.
 */
const personText = (person?: Pick<Patient, "name">, number?: string) =>
  [FhirHumanName.fullName(person?.name), number && `(${number})`].filter(Boolean).join(" ");

/**
 * A component of its own, so that both facts about people get the same icon in the tenant's
 * primary colour.
 */
function PersonIcon({ id }: { id: string }) {
  const { getColor } = useConfig();
  return <Icon id={id} name="user" size={iconSize.inText} color={getColor("primary")} />;
}

const styles = StyleSheet.create({ blocks: { gap: space.xl } });
