/*
 * Lists contracts in a container, with Subscriber as the card and with the columns, rows and
 * searched texts that usePolicyColumns builds from the translated headings. One handler serves
 * both the button in a table row and the list itself.
 */
import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { Subscriber } from "#/components/insurance/Subscriber";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { usePolicyColumns } from "./policyColumns";

interface SubscriberPolicyListProps {
  data: Contract[];
  onDetail: (policy: Contract) => void;
  onAdd: () => void;
}

/** The policies that an insurer's subscribers hold. */
export function SubscriberPolicyList({ data, onDetail, onAdd }: SubscriberPolicyListProps) {
  const { t } = useTranslation();
  const columns = usePolicyColumns(
    {
      policy: t("feature_organization.subscriber_policy_list.policy"),
      administrator: t("feature_organization.subscriber_policy_list.administrator"),
      intermediary: t("feature_organization.subscriber_policy_list.intermediary"),
      status: t("feature_organization.subscriber_policy_list.status"),
    },
    onDetail,
  );

  // The spread brings `searchedTexts`, `fields` and `tableMapFn`. It stands first, so a prop of
  // the same name written below it would replace what the hook returned.
  return (
    <Container id="organization-subscriberpolicylist-container">
      <ListWrapper
        {...columns}
        contextualSearch
        id="organization-subscriberpolicylist"
        data={data}
        CardComponent={Subscriber}
        onDetail={onDetail}
        onAdd={onAdd}
        itemLabel={t("feature_organization.subscriber_policy_list.subscriber_policies")}
      />
    </Container>
  );
}
