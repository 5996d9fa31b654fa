/*
 * Draws a claim as a card with the claim's number or type as title, its exchange badge, and a row
 * of amounts. Two states appear apart from each other: the claim's own status in the addon and the
 * progress of the exchange in the body. The reimbursement and the details button are shown only
 * when there is an adjudication or a press handler.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { referredName } from "#/components/cards/recordTexts";
import { serviceIcon } from "#/components/cards/serviceIcon";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";
import { ClaimAmount } from "./ClaimAmount";
import { ClaimStatus } from "./ClaimStatus";
import { claimMoney, type ListedClaim } from "./claimAmounts";
import { exchangeOf } from "./claimExchange";
import { claimTypeText } from "./claimTypeText";
import { ExchangeBadge } from "./ExchangeBadge";

/** A claim as the insurer sees it. */
export function InsurerClaim({ item, onPress, value: _value, ...card }: ResourceCardProps<ListedClaim>) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  // The hook returns a formatter, which is applied to the claim at once.
  const typeLabel = useLocalized(claimTypeText)(item);
  const identifier = resourceIdentifier(item);
  // An absent adjudication hides its amount altogether, whereas ClaimAmount would show a dash for
  // it.
  const adjudication = getExtension(item, "adjudication")?.valueMoney;

  // The type appears once: below the title when there is an identifier, or as the title when there
  // is none. In the second case the subtitle holds just the patient. With neither known, the title
  // is a dash.
  return (
    <ItemCard
      {...card}
      onPress={onPress}
      id={item?.id}
      icon={serviceIcon(codeableConceptCode(item?.type)) ?? "billing"}
      title={identifier || typeLabel || "—"}
      subtitle={[referredName(item?.patient), identifier && typeLabel].filter(Boolean).join(" · ")}
      date={dateText(item?.created, "LL") || "—"}
      addon={item?.status && <ClaimStatus id={`badge-${item.id}`} status={item.status} />}
    >
      <ExchangeBadge
        id={`ui-insurerclaim-exchange-${item?.id}`}
        exchange={exchangeOf(item)}
        containerStyle={styles.standing}
      />
      <Divider />
      <View style={styles.row}>
        <ClaimAmount label={t("total")} money={claimMoney(item)} />
        {adjudication && <ClaimAmount label={t("reimbursements")} money={adjudication} />}
        {onPress && (
          <Button
            id={`${item?.id ?? "claim"}-open`}
            type="clear"
            size="sm"
            color="secondary"
            icon="export-square"
            title={t("details")}
            onPress={onPress}
            containerStyle={styles.farEnd}
          />
        )}
      </View>
    </ItemCard>
  );
}

/**
 * The row may wrap on narrow screens, and the automatic left margin keeps the button at the right
 * edge of its line.
 */
const styles = StyleSheet.create({
  standing: { alignSelf: "flex-start" },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: space.xl,
    rowGap: space.md,
  },
  farEnd: { marginLeft: "auto" },
});
