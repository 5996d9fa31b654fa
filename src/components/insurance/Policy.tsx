/*
 * Draws an insurance contract as a card in one of two shapes. `Policy` picks the shape: the
 * compact card, or a full one with badges for the identifier and the status, at times the
 * subscriber's card, and the signing and expiry dates. Nothing is stored here, so what is shown
 * follows from the props, the language and the window size at each render.
 */
import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { FactColumns } from "#/components/foundation/FactColumns";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { CompactPolicy, type CompactPolicyProps } from "./CompactPolicy";
import { Subscriber } from "./Subscriber";

type PolicyProps = CompactPolicyProps & {
  /** Off, the card is a compact one. */
  showSubscriber?: boolean;
  /** Adds the subscriber's own card on small windows. */
  withSubscriber?: boolean;
};

/** An insurance policy. Lists of policies set the distance between them. */
export function Policy({ showSubscriber = true, withSubscriber = false, index, ...props }: PolicyProps) {
  // `index` has been taken out of the props by now, so the compact card doesn't get it, and
  // `withSubscriber` has no effect on this path.
  if (!showSubscriber) return <CompactPolicy {...props} />;
  return <FullPolicy {...props} index={index} withSubscriber={withSubscriber} />;
}

type FullPolicyProps = CompactPolicyProps & { item?: Contract; withSubscriber: boolean };

/**
 * `value` is picked out so that it doesn't reach `ItemCard` with the rest of the card's props.
 */
function FullPolicy({ item, index, withSubscriber, value: _value, ...card }: FullPolicyProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  // On a large window the subscriber's card is left out even when `withSubscriber` is set.
  const { isLarge } = useWindowSize();
  // Without a contract the card is still drawn: an empty or absent identifier becomes "—", and the
  // status badge is left out.
  return (
    <ItemCard {...card}>
      <View style={styles.badges}>
        <Badge id={`${item?.id}-subscribercode`} type="outline" value={resourceIdentifier(item) || "—"} />
        {item?.status && (
          <Badge type="bulk" id={`${item.id}-status`} value={t(item.status)} containerStyle={styles.farEnd} />
        )}
      </View>
      {withSubscriber && !isLarge && (
        <Subscriber
          id={`${card.id}-subscriber`}
          item={item}
          index={index}
          withStatus={false}
          isPressable={false}
          borderless
          style={styles.flush}
        />
      )}
      <FactColumns
        facts={[
          { label: t("ui.policy.signing_date"), value: dateText(item?.applies?.start, "L") },
          { label: t("ui.policy.expiry_date"), value: dateText(item?.applies?.end, "L") },
        ]}
      />
    </ItemCard>
  );
}

/**
 * The automatic left margin takes up the free room of the row and so pushes the status badge to
 * its end.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: "row", flexWrap: "wrap", gap: space.sm },
  farEnd: { marginLeft: "auto" },
  flush: { marginTop: 0 },
});
