/*
 * Draws a contract as a card: badges on top, then the provider's name and address, then the
 * contract's number and period. Everything about the provider comes from the contract's first
 * subject, and the rest from the contract itself. Props other than `item` go on to `ItemCard`.
 */
import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatPeriod } from "#/fhir/dates";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";
import { Badge } from "./Badge";
import { Divider } from "./Divider";
import { FactColumns } from "./FactColumns";
import { IconTile } from "./IconTile";
import { ItemCard, type ItemCardProps } from "./ItemCard";
import { space } from "./spacing";
import { Typography } from "./Typography";

/**
 * `children` is left out because the card's content is built here from `item`.
 */
type AgreementProps = Omit<ItemCardProps, "children"> & { item: Contract };

/** An insurer's agreement with a healthcare provider. */
export function Agreement({ item, ...rest }: AgreementProps) {
  const { t } = useTranslation();
  const periodText = useLocalized(formatPeriod);
  // Further subjects are not shown. A contract without any still gets its card, with the name left
  // blank.
  const provider = item.subject?.[0];
  // The address is an extension of the subject's reference, not of the contract. Without one, its
  // line is left out and the name stands alone, centred beside the icon.
  const address = getExtension(provider, "address")?.valueString;

  return (
    <ItemCard {...rest}>
      <View style={styles.badges}>
        <Badge
          id={`${item.id}-subscribercode`}
          type="outline"
          value={provider?.identifier?.value}
          containerStyle={styles.top}
        />
        <Badge
          id={`${item.id}-subscribertype`}
          status="secondary"
          value={t("healthcare_provider")}
          containerStyle={styles.top}
        />
        {item.status && (
          <Badge
            type="bulk"
            id={`${item.id}-status`}
            value={t(item.status)}
            containerStyle={styles.pushedRight}
          />
        )}
      </View>
      <View style={styles.provider}>
        <IconTile icon="hospital" />
        <View style={styles.texts}>
          <Typography family="SEMIBOLD">{provider?.display}</Typography>
          {address ? <Typography>{address}</Typography> : null}
        </View>
      </View>
      <Divider />
      <FactColumns
        facts={[
          { label: `${t("contract")} N°`, value: resourceIdentifier(item) },
          { label: t("validity_period"), value: periodText(item.applies) },
        ]}
      />
    </ItemCard>
  );
}

/**
 * The automatic margin of `pushedRight` takes up the row's free width, so the status sits at the
 * far end while the other badges stay on the left.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: "row", flexWrap: "wrap", gap: space.sm, marginBottom: space.sm },
  top: { alignSelf: "flex-start" },
  pushedRight: { marginLeft: "auto" },
  provider: { flexDirection: "row", gap: space.md },
  texts: { flex: 1, alignSelf: "center" },
});
