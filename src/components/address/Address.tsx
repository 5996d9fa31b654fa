import type { Address as FhirAddress } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Linking, StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Text } from "#/components/foundation/Text";
import { countryName } from "#/core/countryName";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { addressGeolocation } from "#/fhir/geolocation";
import { addressMapUrl } from "./addressMap";

type AddressProps = SectionProps & {
  address?: FhirAddress[];
  /** Offers to open each address on a map. */
  withMaps?: boolean;
};

/** Addresses to read. */
export function Address({ address, withMaps = false, id, bodyStyle, titleText, ...rest }: AddressProps) {
  const { t } = useTranslation();
  return (
    <Section
      {...rest}
      id={id}
      size="sm"
      icon="address-active"
      titleText={t("ui.address.title") || titleText}
      bodyStyle={[styles.rows, bodyStyle]}
      placeholder={address ? undefined : { text: "ui.address.no_address_info", icons: ["address-active"] }}
    >
      {address?.map((entry, index) => (
        <AddressCard
          // biome-ignore lint/suspicious/noArrayIndexKey: addresses have no id, only a place
          key={index}
          id={id}
          index={index}
          address={entry}
          mapUrl={withMaps ? addressMapUrl(entry) : undefined}
        />
      ))}
    </Section>
  );
}

interface AddressCardProps {
  id?: string;
  index: number;
  address: FhirAddress;
  mapUrl?: string;
}

function AddressCard({ id, index, address, mapUrl }: AddressCardProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const countryText = useLocalized(countryName);
  const place = addressGeolocation(address);
  const field = (part: string, label: string, value?: string) => (
    <Text borderless id={`${id}-${part}`} label={label} value={value} />
  );

  return (
    <Card
      id={`${id}-card-${index}`}
      size="sm"
      title={`#${index + 1}`}
      style={{ backgroundColor: getColor("white", "black") }}
      bodyStyle={styles.rows}
    >
      {field("line1", t("ui.address.line1"), address.line?.[0])}
      {place && field("geolocation", t("ui.address.coordinates"), `${place.latitude}, ${place.longitude}`)}
      <FieldRow>
        {field("city", t("ui.address.city"), address.city)}
        {field("district", t("ui.address.district"), address.district)}
        {field("state", t("ui.address.state"), address.state)}
      </FieldRow>
      <FieldRow>
        {field("postal_code", t("ui.address.postal_code"), address.postalCode)}
        {field("country", t("ui.address.country"), countryText(address.country))}
        {field("type", t("ui.address.use"), address.type && t(address.type))}
      </FieldRow>
      {mapUrl ? (
        <Button
          id={`${id}-openmaps-${index}`}
          type="outline"
          color="secondary"
          icon="address"
          title={t("ui.address.open_in_maps")}
          onPress={() => Linking.openURL(mapUrl).catch(showUnexpectedError)}
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.md } });
