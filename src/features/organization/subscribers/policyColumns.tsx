/*
 * Builds what a list needs to show contracts in a table and to search them: the texts of a policy,
 * the column definitions and a function that turns a policy into cells. Headings come from the
 * caller, so that each screen can word them with its own translations. A column finds its cell by
 * key, so the keys in `fields` and in the object from `tableMapFn` have to change together.
 */
import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatPeriod } from "#/fhir/dates";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";

type Authority = "administrator" | "intermediary";

/**
 * Takes the first authority for which an extension of the role's name is found, and undefined when
 * the policy has no authorities or none matches.
 */
const authorityOf = ({ authority }: Contract, role: Authority) =>
  authority?.find((member) => getExtension(member, role));

interface Labels {
  policy: string;
  administrator: string;
  intermediary: string;
  status: string;
}

/** The table and the search of an insurer's policies, for a list that shows them as cards on narrow windows. */
export function usePolicyColumns(labels: Labels, onDetail: (policy: Contract) => void) {
  const { t } = useTranslation();
  const periodText = useLocalized(formatPeriod);

  const party = (policy: Contract, role: Authority) => {
    const member = authorityOf(policy, role);
    return <TwoLines first={member?.display} second={member?.identifier?.value} />;
  };
  // The search reaches further than the columns: a subscriber's name, identifier and address count
  // too, though no cell shows them. Absent values stay in the array as undefined.
  return {
    searchedTexts: (policy: Contract) => [
      resourceIdentifier(policy),
      periodText(policy.applies),
      ...(["administrator", "intermediary"] as const).flatMap((role) => {
        const member = authorityOf(policy, role);
        return [member?.display, member?.identifier?.value];
      }),
      policy.status && t(policy.status),
      ...(policy.subject ?? []).flatMap((subscriber) => [
        subscriber.display,
        subscriber.identifier?.value,
        getExtension(subscriber, "address")?.valueString,
      ]),
    ],
    fields: [
      { key: "policy", label: labels.policy },
      { key: "administrator", label: labels.administrator },
      { key: "intermediary", label: labels.intermediary },
      { key: "status", label: labels.status, width: 130 },
      { key: "action", label: "", width: 40 },
    ],
    tableMapFn: (policy: Contract) => ({
      policy: <TwoLines first={resourceIdentifier(policy)} second={periodText(policy.applies)} />,
      administrator: party(policy, "administrator"),
      intermediary: party(policy, "intermediary"),
      status: policy.status && <Badge type="bulk" id="Status3" value={t(policy.status)} />,
      action: (
        <Button
          type="clear"
          icon="export-square"
          color="secondary"
          aria-label={`${labels.policy} ${resourceIdentifier(policy)}`}
          onPress={() => onDetail(policy)}
        />
      ),
    }),
  };
}

/**
 * An empty or absent second text adds no line, while the first line is drawn even without a text.
 */
const TwoLines = ({ first, second }: { first?: string; second?: string }) => (
  <View style={{ flexShrink: 1 }}>
    <Typography>{first}</Typography>
    {second ? <Typography size="sm">{second}</Typography> : null}
  </View>
);
