import type { Contract } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { formatDate } from "#/fhir/display";
import { getExtension } from "#/fhir/helpers";
import { resourceIdentifier } from "#/fhir/identifiers";
import { Icon } from "#/icons/Icon";
import { Badge } from "./Badge";
import { Divider } from "./Divider";
import { ItemCard, type ItemCardProps } from "./ItemCard";
import { Typography } from "./Typography";
import { tint } from "./tint";

export type AgreementProps = Omit<ItemCardProps, "children"> & { item: Contract };

/** An insurer's agreement with a healthcare provider. */
export function Agreement({ item, ...rest }: AgreementProps) {
  const { t } = useTranslation();
  const { theme, getColor } = useConfig();
  const provider = item.subject?.[0];
  const address = getExtension(provider, "address")?.valueString;
  const period = [item.applies?.start, item.applies?.end].map((date) => formatDate(date, "L"));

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
          <Badge id={`${item.id}-status`} value={t(item.status)} containerStyle={styles.pushedRight} />
        )}
      </View>
      <View style={styles.provider}>
        <View style={[styles.tile, { backgroundColor: tint(getColor("primary"), "15") }]}>
          <Icon name="hospital" size={40} color={theme.primary} />
        </View>
        <View style={styles.texts}>
          <Typography family="SEMIBOLD">{provider?.display}</Typography>
          {address ? <Typography>{address}</Typography> : null}
        </View>
      </View>
      <Divider />
      <View style={styles.columns}>
        <Fact label={`${t("contract")} N°`} value={resourceIdentifier(item)} />
        <Divider vertical />
        <Fact label={t("validity_period")} value={period.join(" - ").trim()} />
      </View>
    </ItemCard>
  );
}

function Fact({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.column}>
      <Typography align="center">{label}</Typography>
      <Typography align="center" family="SEMIBOLD">
        {value}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: "row", flexWrap: "wrap", gap: 5, marginBottom: 5 },
  top: { alignSelf: "flex-start" },
  pushedRight: { marginLeft: "auto" },
  provider: { flexDirection: "row", gap: 8 },
  tile: { width: 48, height: 48, borderRadius: 8, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1 },
  columns: { flexDirection: "row" },
  column: { flex: 1 },
});
