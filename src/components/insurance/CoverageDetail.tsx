import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { DetailBanner } from "#/components/cards/DetailBanner";
import { partyName } from "#/components/cards/recordTexts";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { Card } from "#/components/foundation/Card";
import { Divider } from "#/components/foundation/Divider";
import { elementId } from "#/components/foundation/elementId";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Placeholder } from "#/components/foundation/Placeholder";
import { space } from "#/components/foundation/spacing";
import { Typography, type TypographyProps } from "#/components/foundation/Typography";
import { OrganizationProfile } from "#/components/organization/OrganizationProfile";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { FhirHumanName } from "#/fhir/humanName";
import { resourceIdentifier } from "#/fhir/identifiers";
import { Icon } from "#/icons/Icon";

/** What a coverage grants to whom, and who manages it. */
export function CoverageDetail({ coverage }: { coverage: ResolvedCoverage }) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const { isLarge } = useWindowSize();
  const { period, beneficiary, subscriber, subscriberId, payor } = coverage;
  const manager = payor?.[0]?.resource;

  return (
    <View {...elementId("ui-coveragedetail-container")} style={styles.blocks}>
      <DetailBanner item={coverage} date={period?.start} />
      <Card id="ui-coveragedetail-policy" bodyStyle={styles.policy}>
        <View style={isLarge && styles.row}>
          <Field
            label={t("ui.coverage_detail.policy")}
            labelColor="primary"
            value={resourceIdentifier(coverage)}
          />
          <Field
            label={`${t("ui.coverage_detail.start_date")}${t("colon")}`}
            value={dateText(period?.start, "L")}
          />
          <Field
            label={`${t("ui.coverage_detail.expiry_date")}${t("colon")}`}
            value={dateText(period?.end, "L")}
          />
        </View>
        <Divider />
        <Person
          id="ui-coveragedetail-mainbeneficiary"
          label={t("ui.coverage_detail.main_beneficiary")}
          name={FhirHumanName.fullName(beneficiary?.resource?.name)}
          number={resourceIdentifier(beneficiary?.resource)}
        />
        <Divider />
        <Person
          id="ui-coveragedetail-subscriber"
          label={t("ui.coverage_detail.subscriber")}
          name={FhirHumanName.fullName(subscriber?.resource?.name)}
          number={subscriberId}
        />
      </Card>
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

interface FieldProps {
  label: string;
  labelColor?: TypographyProps["color"];
  value: string;
}

function Field({ label, labelColor, value }: FieldProps) {
  const { isLarge } = useWindowSize();
  return (
    <View style={isLarge ? styles.share : styles.line}>
      <Typography color={labelColor}>{label}</Typography>
      <Typography family="SEMIBOLD">{value}</Typography>
    </View>
  );
}

interface PersonProps {
  id: string;
  label: string;
  name: string;
  number?: string;
}

function Person({ id, label, name, number }: PersonProps) {
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  return (
    <View style={[styles.row, styles.person]}>
      <View style={[isLarge && styles.share, styles.label]}>
        <Icon id={id} name="user" color={getColor("primary")} />
        <Typography family="SEMIBOLD" style={styles.shrinking}>
          {label}
        </Typography>
      </View>
      <Typography align={isLarge ? "left" : "right"} style={isLarge ? styles.twoShares : styles.farEnd}>
        {[name, number && `(${number})`].filter(Boolean).join(" ")}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: space.xl },
  policy: { gap: space.sm },
  row: { flexDirection: "row", gap: space.md },
  person: { alignItems: "center", flexWrap: "wrap" },
  line: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: space.md },
  share: { flex: 1 },
  twoShares: { flex: 2 },
  label: { flexDirection: "row", alignItems: "center", gap: space.md, maxWidth: "100%" },
  farEnd: { marginLeft: "auto", maxWidth: "100%" },
  shrinking: { flexShrink: 1 },
});
