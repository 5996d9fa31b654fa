/*
 * Shows FHIR addresses as read-only cards in one section. `Address` makes a card for each entry
 * and, with `withMaps`, works out its map link; a card without a link gets no button.
 * `AddressCard` ranks the parts: the address text as title, coordinates and kind as asides, and
 * between them two lines of labelled facts joined by `Separator`. An empty list differs from a
 * missing one, as the placeholder is asked for only when there is no list.
 */
import type { Address as FhirAddress } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Linking, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Facts, Ranked, WHOLE_LINE } from "#/components/foundation/Facts";
import { ReadRecord } from "#/components/foundation/ReadRecord";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Text } from "#/components/foundation/Text";
import { Typography } from "#/components/foundation/Typography";
import { READ } from "#/components/foundation/typeScale";
import { countryName } from "#/core/countryName";
import { useLocalized } from "#/core/hooks/useLocalized";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { addressText, isFormerAddress } from "#/fhir/display";
import { addressGeolocation } from "#/fhir/geolocation";
import { joinPresent } from "#/fhir/tidyText";
import { addressMapUrl } from "./addressMap";

type AddressProps = SectionProps & {
  address?: FhirAddress[];
  /** Offers to open each address on a map. */
  withMaps?: boolean;
};

/** Addresses to read. */
export function Address({ address, withMaps = false, id, bodyStyle, titleText, ...rest }: AddressProps) {
  // The translated title goes before `titleText`, which is used only where the translation is
  // empty.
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

/**
 * `part` ends the id and is the key within its line; `value` is undefined where the address lacks
 * that part.
 */
type AddressPart = [part: string, label: string, value?: string];

/** A comma joins what is known; what isn't stands apart. */
function Separator({ value, next }: { value?: string; next?: AddressPart }) {
  if (!next) return null;
  // With city "Douala", district "Akwa" and no state, a comma follows the city and " ·" the
  // district. If the city is missing as well, a bare "·" follows its label. An empty string counts
  // as missing.
  const isJoined = value && next[2];
  return <Typography style={READ.plain}>{isJoined ? "," : value ? " ·" : "·"}</Typography>;
}

interface AddressCardProps {
  id?: string;
  index: number;
  address: FhirAddress;
  mapUrl?: string;
}

/**
 * Missing parts are still handed to `Text`, with their label and an undefined value, so city,
 * district, state, postal code and country keep their places on the card.
 */
function AddressCard({ id, index, address, mapUrl }: AddressCardProps) {
  const { t } = useTranslation();
  const countryText = useLocalized(countryName);
  // Undefined without a geolocation, and then the coordinates are left out altogether. The check
  // below is on the object, so a latitude of 0 is still shown.
  const place = addressGeolocation(address);
  const fact = (part: string, label: string, value?: string) => (
    <Text id={`${id}-${part}`} label={label} value={value} />
  );
  /** Parts that are known read as one line, as on an envelope. */
  const line = (parts: AddressPart[]) => (
    <Facts inLines style={styles.line}>
      {parts.map(([part, label, value], position) => (
        <Ranked key={part} as="plain">
          <Text
            id={`${id}-${part}`}
            label={label}
            value={value}
            append={<Separator value={value} next={parts[position + 1]} />}
          />
        </Ranked>
      ))}
    </Facts>
  );
  // Both values serve as translation keys. A former postal address gives "postal" and "old", which
  // are translated one by one and joined by a comma; an undefined kind is passed on without
  // calling `t`.
  const kinds = [address.type, isFormerAddress(address) ? "old" : undefined];

  // The lines are joined for the title only where `addressText` gives nothing. Opening the map can
  // fail after the press has returned, so the rejected promise is caught and shown as an error.
  return (
    <ReadRecord inLines id={`${id}-card-${index}`} index={index}>
      <Ranked as="title">
        {fact("line1", t("ui.address.line1"), addressText(address) ?? joinPresent(address.line ?? [], ", "))}
      </Ranked>
      {place && (
        <Ranked as="aside">
          <View style={WHOLE_LINE}>
            {fact("geolocation", t("ui.address.coordinates"), `${place.latitude}, ${place.longitude}`)}
          </View>
        </Ranked>
      )}
      {line([
        ["city", t("ui.address.city"), address.city],
        ["district", t("ui.address.district"), address.district],
        ["state", t("ui.address.state"), address.state],
      ])}
      {line([
        ["postal_code", t("ui.address.postal_code"), address.postalCode],
        ["country", t("ui.address.country"), countryText(address.country)],
      ])}
      <Ranked as="aside">
        {fact(
          "type",
          t("ui.address.use"),
          joinPresent(
            kinds.map((kind) => kind && t(kind)),
            ", ",
          ),
        )}
      </Ranked>
      {mapUrl ? (
        <Button
          id={`${id}-openmaps-${index}`}
          type="outline"
          color="secondary"
          icon="address"
          containerStyle={styles.map}
          title={t("ui.address.open_in_maps")}
          onPress={() => Linking.openURL(mapUrl).catch(showUnexpectedError)}
        />
      ) : null}
    </ReadRecord>
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.md },
  line: { width: "auto", columnGap: space.sm },
  map: { width: "100%", marginTop: space.sm },
});
