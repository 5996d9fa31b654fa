/*
 * Draws a claim as a card: insurer as title, patient and billed service below it, then the claimed
 * and the adjudicated amount side by side. The figures come from claimAmounts and claimCurrency,
 * and ClaimAmount turns them into text. Since item may be undefined, each read of it is optional
 * and the card still renders without one.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { referredName } from "#/components/cards/recordTexts";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { getExtension } from "#/fhir/extensions";
import { useBilledServiceKey } from "../useBilledServiceKey";
import { ClaimAmount } from "./ClaimAmount";
import { ClaimStatus } from "./ClaimStatus";
import { claimAmounts, claimCurrency, insurerTitle, type ListedClaim } from "./claimAmounts";

export type ClaimProps = ResourceCardProps<ListedClaim> & {
  /** How far the claim has come with the insurer, beside its own status. */
  exchangeBadge?: ReactNode;
};

/** A claim as facilities and patients see it. */
export function Claim({ item, exchangeBadge, value: _value, ...card }: ClaimProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const { getColor } = useConfig();
  const serviceKey = useBilledServiceKey(getExtension(item, "reference")?.valueReference?.reference);
  const { total, adjudicated } = claimAmounts(item);
  // One currency serves both amounts, because the adjudicated benefit is a bare number without its
  // own.
  const currency = claimCurrency(item);
  // Missing parts are filtered out before joining, so a claim with only a patient shows no stray
  // separator.
  const about = [referredName(item?.patient), serviceKey && t(serviceKey)].filter(Boolean).join(" · ");

  // The card props are spread first, so the id, icon, title and other props set after them win
  // over what the caller passes.
  return (
    <ItemCard
      {...card}
      id={item?.id}
      icon="billing"
      title={insurerTitle(item)}
      subtitle={
        <>
          {about && <Typography>{about}</Typography>}
          {item?.status && (
            <ClaimStatus id={`badge-${item.id}`} status={item.status} containerStyle={styles.status} />
          )}
        </>
      }
      date={dateText(item?.created, "LL")}
      addon={exchangeBadge}
    >
      <View style={[styles.amounts, { borderTopColor: getColor("grey1", "divider") }]}>
        <ClaimAmount
          label={t("feature_claim.claim_list.total")}
          money={{ value: total, currency }}
          align="right"
          style={styles.amount}
        />
        <View style={[styles.rule, { backgroundColor: getColor("grey1", "divider") }]} />
        <ClaimAmount
          label={t("feature_claim.claim_list.adjudicated")}
          money={{ value: adjudicated, currency }}
          align="right"
          style={styles.amount}
        />
      </View>
    </ItemCard>
  );
}

const styles = StyleSheet.create({
  status: { alignSelf: "flex-start", marginTop: space.xs },
  amounts: {
    flexDirection: "row",
    gap: space.md,
    marginTop: space.sm,
    paddingTop: space.md,
    borderTopWidth: 0.5,
  },
  rule: { width: 0.5 },
  amount: { flex: 1 },
});
