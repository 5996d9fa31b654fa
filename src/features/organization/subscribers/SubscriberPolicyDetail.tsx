/*
 * Draws a banner for one subscriber above two tabs, one with the subscriber's general information
 * and one with a list of contracts. The headings are translated here and go to usePolicyColumns,
 * which returns the columns, the rows and the searched texts of that list. Opening a policy goes
 * to the caller's handler both from the button in a table row and from the list itself. The
 * component keeps no state, so saving and opening are the caller's to carry out.
 */
import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Policy } from "#/components/insurance/Policy";
import { PolicySubscriber } from "#/components/insurance/PolicySubscriber";
import {
  SubscriberGeneralInfo,
  type SubscriberGeneralInfoProps,
} from "#/components/insurance/subscriber/SubscriberGeneralInfo";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { Tabs } from "#/components/tabs/Tabs";
import { usePolicyColumns } from "./policyColumns";

interface SubscriberPolicyDetailProps extends Pick<SubscriberGeneralInfoProps, "subscriber" | "onSave"> {
  /**
   * When left out, the list gets an empty array instead of undefined.
   */
  policies?: Contract[];
  onPolicyDetail: (policy: Contract) => void;
}

/** One subscriber of an insurer, and the policies that they hold. */
export function SubscriberPolicyDetail({
  subscriber,
  policies = [],
  onPolicyDetail,
  onSave,
}: SubscriberPolicyDetailProps) {
  const { t } = useTranslation();
  const columns = usePolicyColumns(
    {
      policy: t("feature_organization.subscriber_policy_detail.policy"),
      administrator: t("feature_organization.subscriber_policy_detail.administrator"),
      intermediary: t("feature_organization.subscriber_policy_detail.intermediary"),
      status: t("feature_organization.subscriber_policy_detail.status"),
    },
    onPolicyDetail,
  );

  return (
    <Container detail id="featureorganization-subscriberpolicydetail-container" style={styles.parts}>
      <PolicySubscriber index={0} id="featureorganization-subscriberpolicydetail-banner" item={subscriber} />
      <Tabs
        keepsPages
        id="featureorganization-subscriberpolicydetail-tabs"
        items={{
          "feature_organization.subscriber_policy_detail.general_info": (
            <SubscriberGeneralInfo subscriber={subscriber} onSave={onSave} />
          ),
          "feature_organization.subscriber_policy_detail.policies": (
            <ListWrapper
              {...columns}
              contextualSearch
              id="policy-insurancepolicylist"
              data={policies}
              CardComponent={CompactPolicyCard}
              onDetail={onPolicyDetail}
              itemLabel={t("feature_organization.subscriber_policy_detail.policies").toLowerCase()}
            />
          ),
        }}
      />
    </Container>
  );
}

/**
 * Declared outside the component so that it stays the same component type between renders; one
 * created during a render would be a new type each time, and React would mount the cards afresh.
 * `showSubscriber` follows the spread and so wins over a value in `card`.
 */
const CompactPolicyCard = (card: ResourceCardProps<Contract>) => <Policy {...card} showSubscriber={false} />;

const styles = StyleSheet.create({ parts: { gap: space.xl } });
