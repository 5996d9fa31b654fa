/*
 * Renders one patient as a card, with the full name as title and the birth date, marital status
 * and address as subtitle lines. Without an `item` it returns early, either with a card for an
 * unknown patient or with a skeleton. The code and its share button form one block, which
 * `qrBannerLayout` puts into the card's addon on large windows and below the children on others.
 * Sharing doesn't reuse the card's texts: `identityText` composes plain text from the same
 * patient.
 */
import type { Patient } from "fhir/r4";
import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { addressesOf } from "#/components/cards/recordTexts";
import { Button } from "#/components/foundation/Button";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { CardSkeleton } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { FhirHumanName } from "#/fhir/humanName";
import { resourceIdentifier } from "#/fhir/identifiers";
import { shareText } from "#/platform/shareText";
import { QrCode } from "./QrCode";

export type PatientIdentityProps = ItemCardProps &
  Pick<ResourceCardProps, "value"> & {
    item?: Patient;
    /** Shows the code that facilities scan. */
    qr?: boolean;
    /** With `qr`: lets the patient send name, birth date and record number to somebody. */
    share?: boolean;
    /** There is no such patient; without it an absent one is still on the way. */
    missing?: boolean;
  };

const qrBannerLayout = (isLarge: boolean) =>
  isLarge ? ({ placement: "side", size: 100 } as const) : ({ placement: "below", size: 72 } as const);

/**
 * A birth date that formats to nothing appears as "-", so the text keeps its three lines.
 */
const identityText = (patient: Patient, t: TFunction) =>
  [
    FhirHumanName.fullName(patient.name),
    `${t("date_of_birth")}${t("colon")} ${formatDate(patient.birthDate, "LL") || "-"}`,
    `${t("record_number")}${t("colon")} ${resourceIdentifier(patient)}`,
  ].join("\n");

/** Who a patient is; known to outside callers as `Patient.Pure`. */
export function PatientIdentity({
  item,
  value: _value,
  qr = false,
  share = false,
  missing = false,
  children,
  ...card
}: PatientIdentityProps) {
  // The hooks all run before the early return, because React needs them in the same order when
  // `item` arrives on a later render.
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(codeableConceptDisplay);
  const addressText = useLocalized(addressesOf);
  if (!item)
    return missing ? (
      <ItemCard icon="user-circle" title={t("ui.patient.unknown")} {...card} />
    ) : (
      <CardSkeleton style={card.style} />
    );

  const { placement, size } = qrBannerLayout(isLarge);
  // Empty parts are dropped before joining, so a patient without a marital status gets just the
  // date and no stray bullet; without an address the second line goes too.
  const facts = [dateText(item.birthDate, "LL"), labelOf(item.maritalStatus)];
  const lines = [facts.filter(Boolean).join(" • "), addressText(item.address)].filter(Boolean);
  // The code holds nothing but the id. A patient without one gets neither code nor share button,
  // since both sit in this block.
  const code = qr && item.id && (
    <View style={styles[placement]}>
      <QrCode text={item.id} size={size} label={FhirHumanName.fullName(item.name)} />
      {share && (
        <Button
          id={`${card.id}-share`}
          type="clear"
          size="sm"
          icon="export-square"
          color="secondary"
          title={t("share_identity")}
          onPress={() => shareText(identityText(item, t))}
        />
      )}
    </View>
  );

  // `card` is spread after the props set here, so a caller's own title, subtitle or addon replaces
  // them; an addon from outside thus takes the place of the code on large windows.
  return (
    <ItemCard
      icon="user-circle"
      title={FhirHumanName.fullName(item.name)}
      subtitle={lines.map((line) => <Typography key={line}>{line}</Typography>)}
      addon={placement === "side" && code}
      {...card}
    >
      {children}
      {placement === "below" && code}
    </ItemCard>
  );
}

const styles = StyleSheet.create({
  side: { alignItems: "center", gap: space.sm },
  below: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.md },
});
